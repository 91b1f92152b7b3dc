using Kelm.Common.Animation;

namespace Kelm.UIParts.Carousel;

/// <summary>One item. Its clip says how it looks and where it lies from one end of the view (the clip's end) to the other.</summary>
public abstract class CarouselCell<TData, TContext> : Cell<TData, TContext> where TContext : class
{
    AnimationClipPlayer _animation = null!;

    public override void UpdatePosition(float position) => _animation.NormalizedTime = 1 - position;
}

public abstract class CarouselCell<TData> : CarouselCell<TData, object>;
