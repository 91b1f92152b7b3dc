/*
 * Keeps a set of layers that can be on or off and lets one skeleton play for the highest active
 * one. Initialize comes first, as it looks up the layers' motions. SetLayerActive then finds the
 * new top layer and goes up (start, then loop) or down (the old layer's end, then the lower loop
 * or hiding). A change of top layer cancels the token of the one before, for a start that is still
 * waiting.
 */
namespace Kelm.Scene.Battle.View;

/// <summary>Several conditions shown by one skeleton: it plays the animation of the topmost that holds.</summary>
public sealed class LayeredSkeletonAnimationController : Component
{
    public sealed class AnimationLayer
    {
        /// <summary>Seconds for each place in the row, so that a row of them starts one after another.</summary>
        readonly float _startDelayPerIndex;
        readonly string _start = "";
        readonly float _loopMixDuration;
        readonly string _loop = "";
        readonly float _endMixDuration;
        readonly string _end = "";

        public float StartDelayPerIndex => _startDelayPerIndex;
        public float LoopMixDuration => _loopMixDuration;
        public float EndMixDuration => _endMixDuration;
        [Live] public SkeletonMotion? AnimStart { get; private set; }
        [Live] public SkeletonMotion? AnimLoop { get; private set; }
        [Live] public SkeletonMotion? AnimEnd { get; private set; }
        [Live] public int LayerIndex { get; private set; }
        [Live] public bool IsActive { get; set; }

        /// <summary>
        /// Without skeleton data the motions are null, and the steps that would play them are
        /// skipped.
        /// </summary>
        public void Initialize(SkeletonData? data, int layerIndex)
        {
            (LayerIndex, IsActive) = (layerIndex, false);
            (AnimStart, AnimLoop, AnimEnd) = (data?.FindMotion(_start), data?.FindMotion(_loop), data?.FindMotion(_end));
        }
    }

    readonly SkeletonAnimation _skeletonGraphic = null!;
    readonly AnimationLayer[] _animationLayers = [];
    [Live] CancellationTokenSource _cts = new();
    [Live] AnimationLayer? _currentLayer;
    int _index;

    /// <param name="index">The place in the row.</param>
    public void Initialize(int index)
    {
        _index = index;
        foreach (var (i, layer) in _animationLayers.Index()) layer.Initialize(_skeletonGraphic.Data, i);
        _skeletonGraphic.Object.IsOn = false;
    }

    public void SetLayerActive(int layerIndex, bool value)
    {
        var layer = _animationLayers[layerIndex];
        if (layer.IsActive == value) return;
        layer.IsActive = value;
        // The last active layer in the array is the topmost; switching one below it changes
        // nothing on screen.
        var (previous, current) = (_currentLayer, Array.FindLast(_animationLayers, static l => l.IsActive));
        if (previous == current) return;
        _currentLayer = current;
        _cts.Cancel();
        _cts = new();
        // With layer 2 switched off and layer 0 still active, 2 >= 0 leads down. With no previous
        // layer the comparison is false and leads up. Where current is null, previous cannot be,
        // since the two differ.
        if (current == null || previous?.LayerIndex >= current.LayerIndex) GoDown(previous!, current);
        else GoUpAsync(current, _cts.Token).Forget();
    }

    async Task GoUpAsync(AnimationLayer layer, CancellationToken ct)
    {
        // At 0.1 seconds per place, place 3 waits 0.3 seconds and place 0 starts at once.
        if (layer.StartDelayPerIndex * _index is > 0 and var delay) await Wait.Seconds(delay, ct);
        _skeletonGraphic.Object.IsOn = true;
        if (layer.AnimStart != null) _skeletonGraphic.Set(layer.AnimStart);
        if (layer.AnimLoop != null) _skeletonGraphic.Add(layer.AnimLoop, loops: true).MixTime = layer.LoopMixDuration;
    }

    void GoDown(AnimationLayer previous, AnimationLayer? current)
    {
        var end = previous.AnimEnd == null ? null : _skeletonGraphic.Set(previous.AnimEnd);
        end?.MixTime = previous.EndMixDuration;
        if (current?.AnimLoop != null) _skeletonGraphic.Add(current.AnimLoop, loops: true);
        // Only with no active layer left is the skeleton hidden: at once, or when the end motion
        // completes.
        if (current != null) return;
        if (end == null) _skeletonGraphic.Object.IsOn = false;
        else end.Completed += _ => _skeletonGraphic.Object.IsOn = false;
    }

    /// <summary>
    /// Keeps a delayed start from reaching for the skeleton after destruction.
    /// </summary>
    protected override void OnDestroyed() => _cts.Cancel();
}
