using Kelm.UIParts.Popup;
using Kelm.UIParts.Popup.LayoutElement;

namespace Kelm.Popup.GroupedDescription;

/// <summary>Titled texts, one below the other. Without a text of its own the button says 「閉じる」.</summary>
public sealed class GroupedDescriptionViewModel(string popupTitle, string? closeButtonText = null)
{
    readonly List<(string Title, string Body)> _descriptionGroups = [];

    public string PopupTitle => popupTitle;
    public string CloseButtonText { get; } = string.IsNullOrEmpty(closeButtonText) ? CommonStrings.PopupButtonClose : closeButtonText;
    public IReadOnlyList<(string Title, string Body)> DescriptionGroups => _descriptionGroups;

    public GroupedDescriptionViewModel AddDescriptionGroup(string title, string body)
    {
        _descriptionGroups.Add((title, body));
        return this;
    }
}

/// <summary>What there is to know about something, in the order in which it was added.</summary>
public sealed class GroupedDescriptionPopup : DefaultPopupContentBase<GroupedDescriptionPopup, GroupedDescriptionViewModel>
{
    readonly GroupedDescriptionPopupElement _element = null!;
    readonly ScrollElement _scroll = null!;

    public override async Task InitializeAsync(GroupedDescriptionViewModel viewModel)
    {
        PopupFrame.SetTitle(viewModel.PopupTitle);
        _scroll.OnInstantiate(PopupFrame);
        foreach (var (title, body) in viewModel.DescriptionGroups) _element.Clone().SetText(title, body);
        await AddButtonAsync(PopupButtonData.Normal(viewModel.CloseButtonText.ToMasterString()));
    }

    protected override void OnCreated() => _element.Object.IsOn = false;
}

public sealed class GroupedDescriptionPopupElement : Component
{
    readonly RichLabel _titleText = null!, _bodyText = null!;

    /// <summary>A new one behind those that are there.</summary>
    public GroupedDescriptionPopupElement Clone()
    {
        var clone = this.Clone(Transform.Parent);
        clone.Object.IsOn = true;
        return clone;
    }

    public void SetText(string title, string body) => (_titleText.Text, _bodyText.Text) = (title, body);
}
