using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Holds the whole stage, and brings one point of it near.</summary>
public sealed class ADVFocusView : ADVViewObjectBase, IADVObjectInitializer
{
    const float StageHeight = 750; // that of a wide screen; a higher one has more sky

    /// <summary>Whoever comes near grows from the middle of the stage, and not down behind the words.</summary>
    protected override void OnRectChanged() => RectTransform.Pivot = new(0.5f, StageHeight / 2 / RectTransform.Size.Y);

    public Task InitializeAsync(ADVProvider provider)
    {
        provider.Get<ADVResetViewManager>()?.OnReset += Reset;
        return Task.CompletedTask;
    }

    public Task FocusAsync(ADVViewObjectManager.PositionTarget? position, float scale, float duration, Ease easeType, CancellationToken cancellationToken)
    {
        var place = -new Vector2(position?.PosX ?? 0, position?.PosY ?? 0);
        if (duration <= 0)
        {
            (Position, RectTransform.LocalScale) = (place, new(scale));
            return Task.CompletedTask;
        }
        return new Sequence()
            .Append(RectTransform.MoveTo(place, duration).With(easeType))
            .Join(RectTransform.ScaleTo(new(scale), duration).With(easeType))
            .CompleteWithCancel(cancellationToken);
    }

    public void Reset() => (Position, RectTransform.LocalScale) = (default, Vector3.One);
}
