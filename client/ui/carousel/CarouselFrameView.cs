/*
 * Holds the scroller, buttons, indicator and message that a carousel works with. The optional ones
 * pass through OrNull, so that CarouselViewBase can reach them with a plain null check.
 */
using Kelm.UIParts.Button;
using Kelm.UIParts.Indicator;

namespace Kelm.UIParts.Carousel;

/// <summary>What lies around the items of a carousel.</summary>
public sealed class CarouselFrameView : Component
{
    /// <summary>
    /// Used for moves that aren't immediate; those take 0 instead.
    /// </summary>
    float _scrollDuration = 0.4f;
    ButtonView? _prevCellButton;
    ButtonView? _nextCellButton;
    CellScroller _scroller = null!;
    IndicatorBase? _indicator;
    SceneObject? _emptyMessage;

    public float ScrollDuration => _scrollDuration;
    public ButtonView? PrevCellButton => _prevCellButton.OrNull();
    public ButtonView? NextCellButton => _nextCellButton.OrNull();
    public CellScroller Scroller => _scroller;
    public IndicatorBase? Indicator => _indicator.OrNull();
    public SceneObject? EmptyMessage => _emptyMessage.OrNull();
}
