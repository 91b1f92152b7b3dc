/*
 * Changes the picture around the story by wipes, shakes, jumps and effects, and sets whether music
 * is held at the end. ADVCommandTransition plays its nested commands behind a captured picture.
 * Shakes, jumps and effects find their objects through ADVViewObjectManager, and the times of
 * wipes, shakes and jumps are multiplied by ViewSpeed. Of the two sub commands, a cancel stops the
 * shake but leaves the effect alone.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Keeps the picture as it is while the commands inside change the stage at once, then wipes it away.</summary>
[ADVCommand("@Transition")]
public sealed class ADVCommandTransition : ADVCommandBase, IADVCommandNest
{
    [ADVCommandParam(isRequired: true)] readonly string _transitionName = "";
    [ADVCommandParam("Ease")] readonly string _easeType = nameof(Ease.Unset);
    [ADVCommandParam("時間")] readonly float _duration = 1;

    public List<ADVCommandBase> NestedCommandList { get; private set; } = [];

    public void SetNestedCommands(List<ADVCommandBase> commandList) => NestedCommandList = commandList;

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        var manager = args.Provider.Get<ADVScreenTransitionManager>()!;
        // Has to come before the nested commands, for it holds the picture that hides their work.
        // The using disposes of it after the wipe, or when a command throws.
        using var capture = await manager.CaptureAsync(args.CancellationToken);
        // The nested commands run in skip mode. The finally gives back the former value even when
        // they fail or are cancelled, so that the reader's own mode is in force again for the
        // wipe.
        var wasSkipping = args.Status.IsSkipMode;
        args.Status.SkipMode.Set(true);
        try { await new ADVCommandPlayer(NestedCommandList).DoCommandAsync(args); }
        finally { args.Status.SkipMode.Set(wasSkipping); }
        await manager.TransitionAsync(_transitionName, _duration * args.Status.ViewSpeed, ADVTweenExtensions.ParseEase(_easeType), args.CancellationToken);
    }
}

[ADVCommand("シェイク")]
public sealed class ADVCommandShake : ADVCommandBase, IADVSubCommand
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";
    [ADVCommandParam("大きさ", true)] readonly float _power;
    [ADVCommandParam("時間", true)] readonly float _duration;

    /// <summary>Not 0: until another shake of the same objects, while the story goes on.</summary>
    [ADVCommandParam("ループ")] readonly int _loop;

    CancellationTokenSource? _cancellationTokenSource;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        // A second run of this command ends its own former shake first. The new source is linked
        // to the story's token, so either of them can stop the shake.
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(args.CancellationToken);
        var (manager, duration, token) = (args.Provider.Get<ADVViewObjectManager>()!, _duration * args.Status.ViewSpeed, _cancellationTokenSource.Token);
        var shakes = Wait.All(manager.SplitObjectNames(_objectName).Select(name => manager.ShakeAsync(name, _power, duration, _loop != 0, token)).ToArray());
        // A looping shake has no end to wait for and would hold up the script, so it is left
        // running until a cancel.
        if (_loop == 0) return shakes;
        shakes.Forget();
        return Task.CompletedTask;
    }

    public void DoCancelCommand(ADVCommandArgs args)
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = null;
    }
}

[ADVCommand("ジャンプ")]
public sealed class ADVCommandJump : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";
    [ADVCommandParam("ジャンプ力", true)] readonly float _power;
    [ADVCommandParam("回数", true)] readonly int _count;
    [ADVCommandParam("時間", true)] readonly float _duration;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var (manager, duration) = (args.Provider.Get<ADVViewObjectManager>()!, _duration * args.Status.ViewSpeed);
        // The named objects jump together, and the script waits for the last of them.
        return Wait.All(manager.SplitObjectNames(_objectName).Select(name => manager.JumpAsync(name, _power, _count, duration, args.CancellationToken))
            .ToArray());
    }
}

/// <summary>Shows an effect of the table, or hides it.</summary>
[ADVCommand("演出表示")]
public sealed class ADVCommandEffectControl : ADVCommandBase, IADVSubCommand
{
    [ADVCommandParam(isRequired: true)] readonly string _effectName = "";

    /// <summary>The effect comes above or below this object.</summary>
    [ADVCommandParam("対象")] readonly string? _target;
    [ADVCommandParam("位置")] readonly string? _positionName;
    [ADVCommandParam("終了")] readonly int _isFinish;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        var effects = args.Provider.Get<ADVScreenEffectManager>()!;
        // Hiding needs only the name; the place and the target are not looked at.
        if (_isFinish > 0) return effects.HideAsync(_effectName, args.Provider, args.CancellationToken);
        var manager = args.Provider.Get<ADVViewObjectManager>()!;
        var place = manager.CreatePositionTarget(_positionName);
        // X comes from the named place, else from the target, else it is 0; Y comes only from the
        // place. A target at X 200 without a place gives (200, 0).
        return effects.ShowAsync(_effectName, new(place?.PosX ?? manager.Get(_target)?.Position.X ?? 0, place?.PosY ?? 0), args.Provider,
            args.CancellationToken);
    }

    /// <summary>Plays on when the page turns.</summary>
    public void DoCancelCommand(ADVCommandArgs args) { }
}

/// <summary>What is left of a story when it is over.</summary>
[ADVCommand("終了設定")]
public sealed class ADVCommandExitSetting : ADVCommandBase
{
    [ADVCommandParam("BGMの保持")] readonly int _holdBGM = -1;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        // The default -1 leaves the sound manager as it is; 0 turns holding off, and anything
        // above turns it on.
        if (_holdBGM >= 0) args.Provider.Get<ADVSoundManager>()!.SetHoldBgmOnExit(_holdBGM > 0);
        return Task.CompletedTask;
    }
}
