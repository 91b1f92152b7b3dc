using Kelm.UIParts.Button;

namespace Kelm.UIParts.Carousel;

public sealed class SelectableCarouselContext
{
    /// <summary>The index of a cell that was tapped.</summary>
    public Subject<int> OnClick { get; } = new();
}

/// <summary>A cell that can be tapped.</summary>
public abstract class SelectableCarouselCell<TData> : CarouselCell<TData, SelectableCarouselContext>
{
    ButtonView _buttonView = null!;

    protected override void OnCreated() => _buttonView.OnClick().Subscribe(_ => Context.OnClick.OnNext(Index)).RegisterTo(DestroyToken);
}

/// <summary>A tap selects a cell; on the selected one it means that item.</summary>
public abstract class SelectableCarouselViewBase<TData> : CarouselViewBase<TData, SelectableCarouselContext>
{
    readonly Subject<TData> _onSelectedDataClicked = new();
    bool _hearsCells;

    public Observable<TData> OnSelectedDataClicked => _onSelectedDataClicked;

    public override void Initialize()
    {
        base.Initialize();
        if (_hearsCells) return;
        _hearsCells = true;
        Context.OnClick.Subscribe(index =>
        {
            if (index == SelectedIndex) _onSelectedDataClicked.OnNext(SelectedData.Value!);
            else UpdateSelection(index);
        });
    }
}
