/*
 * Plays skeleton motions for a pooled effect. Attach finds or adds the player on the skeleton's
 * object, and SetUp resolves motion names once so that Play can queue the start and the main
 * motion. Stop switches to the end motion, or empties the skeleton when there is none. _cts stands
 * for the current play: a new Play cancels it, which ends waits and pending hiding that belong to
 * the earlier one.
 */
using Kelm.Extensions;

namespace Kelm.Scene.Battle.View;

/// <summary>Plays an effect that is a skeleton: its start, then its main motion, and its end when it is stopped.</summary>
public sealed class SkeletonEffectPlayer : Component, IEffectPlayer
{
    readonly string _startAnimation = "", _endAnimation = "";

    /// <summary>None: what the skeleton plays by itself.</summary>
    string _mainAnimation = "";

    /// <summary>The main motion never begins anew.</summary>
    readonly bool _loopHold;

    /// <summary>Each play takes one of them instead of the main motion.</summary>
    readonly string[] _randomAnimations = [];
    readonly AudioClip? _startAudioClip, _endAudioClip;
    readonly BattleSECategory _seCategory;

    [Live] SkeletonAnimation _root = null!;
    [Live] SkeletonMotion? _start, _main, _end;
    [Live] SkeletonMotion[] _random = [];
    [Live] CancellationTokenSource? _cts;
    bool _controlActivation, _isWaiting;

    public static SkeletonEffectPlayer? Attach(Component component) =>
        Attach(component.Object.GetComponentBelow<SkeletonAnimation>(), controlActivation: false);

    /// <param name="controlActivation">The skeleton is seen only while it plays.</param>
    public static SkeletonEffectPlayer? Attach(SkeletonAnimation? root, bool controlActivation)
    {
        if (root == null) return null;
        var player = root.Object.GetOrAddComponent<SkeletonEffectPlayer>();
        player.SetUp(root, controlActivation);
        return player;
    }

    public void Play(EffectPlaySetting setting)
    {
        _cts?.Cancel();
        _cts = new();
        if (_controlActivation) _root.Object.IsOn = true;
        // With no motion to play the method leaves here, but _cts is already set, so a later Stop
        // still plays the end.
        if ((_random.Length > 0 ? _random.Random() : _main) is not { } main) return;
        var loops = setting.Loop && !_loopHold;
        if (_start != null) _root.Set(_start);
        var entry = _start == null ? _root.Set(main, loops) : _root.Add(main, loops);
        // Fits the main motion into the wanted time: a length of 2 with an AnimationTime of 0.5
        // gives a scale of 4. The start motion keeps its own pace.
        if (setting.AnimationTime > 0) entry.TimeScale = main.Length / setting.AnimationTime;
        _root.Advance(0);
        BattleSoundManager.PlaySE(_startAudioClip, _seCategory, Transform, default, 1);
        // Tests setting.Loop and not loops: a held motion that was asked to loop runs once, yet
        // stays visible until Stop.
        if (_controlActivation && !setting.Loop) HideAtEndAsync(_cts.Token).Forget();
    }

    public void Stop()
    {
        // Without a current play there is nothing to end, so neither the end motion nor its sound
        // begins.
        if (_cts == null || !_root) return;
        BattleSoundManager.PlaySE(_endAudioClip, _seCategory, Transform, default, 1);
        if (_end != null)
        {
            _root.Set(_end);
            if (_controlActivation) HideAtEndAsync(_cts.Token).Forget();
            return;
        }
        _root.SetEmpty();
        if (_controlActivation) _root.Object.IsOn = false;
    }

    public Task WaitFinished()
    {
        if (!IsBusy()) return Task.CompletedTask;
        _isWaiting = true;
        // The condition itself writes _isWaiting, so the flag falls when the motion ends and a
        // later OnDisabled reports no error.
        return Wait.While(() => _isWaiting = IsBusy(), _cts?.Token ?? DestroyToken);

        // One that loops has ended once it has been played whole.
        bool IsBusy() => _root && _root.Current() is { } entry && (!entry.IsComplete || entry.Next != null);
    }

    public void ToggleLoop(bool isActive)
    {
        if (isActive) Play(EffectPlaySetting.Retain);
        else Stop();
    }

    protected override void OnDisabled()
    {
        // With _controlActivation the player switches the object off itself, so being disabled is
        // no error there. Otherwise the wait is cancelled below, since it might not end on a
        // hidden object.
        if (!_isWaiting || _controlActivation || this == null) return; // destroyed with its battle, it misses nobody
        Debug.LogError($"エフェクトが終了待ち状態で非表示になりました:{Object.Name}", this);
        _isWaiting = false;
        _cts?.Cancel();
        _cts = null;
    }

    protected override void OnDestroyed() => _cts?.Cancel();

    void SetUp(SkeletonAnimation root, bool controlActivation)
    {
        (_root, _controlActivation) = (root, controlActivation);
        // A name that is already set is kept, so attaching again doesn't take whatever motion
        // happens to be running for the main one.
        if (_mainAnimation.Length == 0) _mainAnimation = root.Current()?.Motion.Name ?? root.Motion;
        (_start, _main, _end) = (Find(_startAnimation), Find(_mainAnimation), Find(_endAnimation));
        // Names that the skeleton doesn't know are dropped. If none is left, Play falls back to
        // _main.
        _random = [.. _randomAnimations.Select(Find).OfType<SkeletonMotion>()];
        if (controlActivation) root.Object.IsOn = false;

        SkeletonMotion? Find(string name) => name.Length == 0 ? null : root.Data?.FindMotion(name);
    }

    /// <summary>Unless something new has begun by then.</summary>
    async Task HideAtEndAsync(CancellationToken token)
    {
        try { await WaitFinished(); }
        catch (OperationCanceledException) { return; }
        if (!token.IsCancellationRequested && _root) _root.Object.IsOn = false;
    }
}
