/*
 * Story commands that change the background or clear the stage by handing their parameters to a
 * view or manager from args.Provider. Written times are multiplied by Status.ViewSpeed, so a time
 * of 2 at speed 0.5 is passed on as 1, and speed 0 gives 0. The image and colour commands keep a
 * token source of their own, through which DoCancelCommand can stop them alone; the other two
 * depend on args.CancellationToken.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

[ADVCommand("背景")]
public sealed class ADVCommandBackgroundImage : ADVCommandBase, IADVSubCommand
{
    [ADVCommandParam(isRequired: true)] public string BackgroundName = "";
    [ADVCommandParam("演出")] readonly string? _transitionType;
    [ADVCommandParam("時間")] readonly float _duration;

    CancellationTokenSource? _cancellationTokenSource;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        // Running the same command object again first cancels its earlier run, so that the two
        // don't compete for the view.
        _cancellationTokenSource?.Cancel();
        // The linked token ends the run when either the story's token or DoCancelCommand cancels.
        _cancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(args.CancellationToken);
        return args.Provider.Get<ADVBackgroundView>()!.ShowImageAsync(BackgroundName, _duration * args.Status.ViewSpeed, _transitionType,
            _cancellationTokenSource.Token);
    }

    /// <summary>
    /// Cancelling the linked source doesn't reach back to args.CancellationToken, so the rest of
    /// the story goes on. Without an earlier run nothing happens.
    /// </summary>
    public void DoCancelCommand(ADVCommandArgs args)
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = null;
    }
}

[ADVCommand("色背景")]
public sealed class ADVCommandBackgroundColor : ADVCommandBase, IADVSubCommand
{
    [ADVCommandParam(isRequired: true)] readonly string _colorStr = "";
    [ADVCommandParam("時間")] readonly float _duration;

    CancellationTokenSource? _cancellationTokenSource;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        _cancellationTokenSource?.Cancel();
        // The source belongs to this command object, so cancelling it doesn't cancel the source of
        // an image command.
        _cancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(args.CancellationToken);
        return args.Provider.Get<ADVBackgroundView>()!.ShowColorAsync(_colorStr, _duration * args.Status.ViewSpeed, _cancellationTokenSource.Token);
    }

    public void DoCancelCommand(ADVCommandArgs args)
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = null;
    }
}

/// <summary>Lets what lies behind the story be seen, or covers it again.</summary>
[ADVCommand("消背景")]
public sealed class ADVCommandBackgroundHide : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly float _duration;

    /// <summary>Above 0: it comes back.</summary>
    [ADVCommandParam("終了")] readonly int _isFinish;

    /// <summary>
    /// If 終了 is not written, _isFinish is 0 and FadeOut is chosen.
    /// </summary>
    public override Task DoCommandAsync(ADVCommandArgs args) => args.Provider.Get<ADVBackgroundView>()!
        .FadeAsync(_isFinish > 0 ? FadeType.FadeIn : FadeType.FadeOut, _duration * args.Status.ViewSpeed, args.CancellationToken);
}

/// <summary>Clears the stage behind a colour that covers it.</summary>
[ADVCommand("リセット")]
public sealed class ADVCommandViewReset : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly float _duration;
    [ADVCommandParam("背景")] readonly string? _backgroundName;
    [ADVCommandParam("色背景")] readonly string? _backgroundColor;
    [ADVCommandParam("演出色")] readonly string? _colorStr;

    /// <summary>
    /// Background and colours that are not written go on as null; nothing is filled in for them
    /// here.
    /// </summary>
    public override Task DoCommandAsync(ADVCommandArgs args) => args.Provider.Get<ADVResetViewManager>()!
        .ViewResetAsync(args.Provider, _backgroundName, _backgroundColor, _colorStr, _duration * args.Status.ViewSpeed, args.CancellationToken);
}
