using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVTitleWindowViewModel(string? header, string? title, string? category)
{
    public ADVTitleWindowViewModel(ScenarioMaster? master) : this(master?.TitleHeaderText, master?.ScenarioName, master?.TitleCategoryText) { }

    public string? Header => header;
    public string? Title => title;
    public string? Category => category;
}

public sealed class ADVTitleWindowView : Component
{
    public Task ShowAsync(ADVTitleWindowViewModel viewModel, CancellationToken token) => throw new NotImplementedException();
}

public sealed class ADVTitleWindowViewContainer : Component, IADVObjectInitializer
{
    public Task InitializeAsync(ADVProvider provider) => throw new NotImplementedException();
    public ADVTitleWindowView Get(int index) => throw new NotImplementedException();
}
