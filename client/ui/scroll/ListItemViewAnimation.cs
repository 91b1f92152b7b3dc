#nullable disable
using Kelm.Common.Animation;
using Vintrel.List;

namespace Kelm.UIParts.Scroll;

/// <summary>
/// A list item that appears: when the list gets new records, its items come one after another, also while the game pauses. What they look like meanwhile
/// is the business of a template whose clip moves its first child; for that time the child holds the item's content.
/// </summary>
public abstract class ListItemViewAnimation<TData, TContext> : ListItemViewBase<TData, TContext>
{
    SceneObject _animationTemplate;
    CancellationTokenSource _cancellationTokenSource;

    /// <summary>Seconds from one item to the next.</summary>
    protected virtual float DelayTimeByItemIndex => 0.048f;

    public override void OnListUpdated(int index)
    {
        if (_animationTemplate == null) return;
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = new();
        WaitAndRestore(index, _cancellationTokenSource.Token).Forget();
    }

    protected override void OnDestroyed() => _cancellationTokenSource?.Cancel();

    async Task WaitAndRestore(int index, CancellationToken ct)
    {
        var content = Transform.Children.ToArray();
        var animation = _animationTemplate.Clone(Transform);
        var animateRoot = animation.Transform.Children[0];
        ChangeChildRoot(content, animateRoot);
        try
        {
            if (animation.GetComponent<AnimationClipPlayer>() is not { } player)
            {
                Log.Error($"{animation.Name}: AnimationClipPlayerが見つかりません", this);
                return;
            }
            player.NormalizedTime = 0;
            player.Speed = 0;
            await Wait.Delay((int)(index * DelayTimeByItemIndex * 1000), ct, unscaled: true);
            await Tween.Between(0f, 1f, player.Length, time => player.NormalizedTime = time).Unscaled().AsTask(ct);
        }
        finally
        {
            if (animateRoot && Object)
            {
                ChangeChildRoot(animateRoot.Children.ToArray(), Transform);
                animation.Destroy();
            }
        }
    }

    /// <summary>The local places stay: item and template cover each other, and a motion that was cut off leaves no trace.</summary>
    static void ChangeChildRoot(Transform[] content, Transform target)
    {
        foreach (var part in content) part.SetParent(target, keepWorld: false);
    }
}

public abstract class ListItemViewAnimation<TData> : ListItemViewAnimation<TData, Unit>;
