/*
 * Puts pictures and windows on the stage and shows, hides, moves or scales them. The creating
 * commands register an object in ADVViewObjectManager under a name, and the others reach it only
 * by that name, so creation has to come first. The others are also IADVSubCommands:
 * ADVCommandMessage can start them behind a line of text and cancel them when the player skips or
 * leaves the page. Show and scale answer a cancel by asking for their result with duration 0, hide
 * and move by cancelling a token of their own.
 */
namespace Vintrel.ADV;

/// <summary>Creates a picture under a name.</summary>
[ADVCommand("画像作成")]
public sealed class ADVCommandCreateItem : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";
    [ADVCommandParam("画像名", true)] readonly string _itemName = "";

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        var factory = args.Provider.Get<IADVItemFactory>() ?? throw new InvalidOperationException("A story with pictures needs an IADVItemFactory.");
        // The object gets its name only when the factory has finished, and the command lasts until
        // then.
        args.Provider.Get<ADVViewObjectManager>()!.Add(_objectName, await factory.CreateAsync(_itemName));
    }
}

/// <summary>Creates a message window under a name.</summary>
[ADVCommand("ウインドウ作成")]
public sealed class ADVCommandCreateWindow : ADVCommandBase
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";
    [ADVCommandParam("ウインドウ名", true)] readonly string _windowName = "";

    public override async Task DoCommandAsync(ADVCommandArgs args)
    {
        var factory = args.Provider.Get<IADVMessageWindowFactory>()
            ?? throw new InvalidOperationException("A story with windows needs an IADVMessageWindowFactory.");
        // Windows go into the same manager as pictures, so the commands below address both in the
        // same way.
        args.Provider.Get<ADVViewObjectManager>()!.Add(_objectName, await factory.CreateAsync(_windowName));
    }
}

/// <summary>
/// Shows an object, at 位置 if given, within the fade time. A cancel asks for the same once more with
/// duration 0, so that the object needn't wait for its fade.
/// </summary>
[ADVCommand("表示")]
public sealed class ADVCommandShowObject : ADVCommandBase, IADVSubCommand
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";
    [ADVCommandParam("位置")] readonly string? _position;

    /// <summary>Seconds.</summary>
    [ADVCommandParam("フェード")] readonly float _fade;

    /// <summary>
    /// Set while there is a showing that a cancel may have to complete; null makes DoCancelCommand
    /// do nothing.
    /// </summary>
    Action? _cancelAction;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        _cancelAction ??= () => ShowAsync(args, 0).Forget();
        return ShowAsync(args, _fade * args.Status.ViewSpeed);
    }

    public void DoCancelCommand(ADVCommandArgs args)
    {
        _cancelAction?.Invoke();
        // A line can be cancelled twice, by skipping and again by leaving the page; cleared, the
        // second call has no effect.
        _cancelAction = null;
    }

    Task ShowAsync(ADVCommandArgs args, float duration) =>
        args.Provider.Get<ADVViewObjectManager>()!.ShowAsync(_objectName, _position, duration, args.CancellationToken);
}

/// <summary>Takes objects off the stage for good.</summary>
[ADVCommand("消")]
public sealed class ADVCommandHideObject : ADVCommandBase, IADVSubCommand
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";

    /// <summary>Seconds, also while the player skips.</summary>
    [ADVCommandParam("フェード")] readonly float _fade;

    /// <summary>
    /// Linked to the token of args, so a run ends with the scene or by DoCancelCommand alone,
    /// without cancelling anything else that uses args.
    /// </summary>
    CancellationTokenSource? _cancellationTokenSource;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        // A run of this command that is still going ends before the next begins, as only the
        // newest source is kept.
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(args.CancellationToken);
        var (manager, token) = (args.Provider.Get<ADVViewObjectManager>()!, _cancellationTokenSource.Token);
        // One text may name several objects; their fades all start together and the command waits
        // for the last. _fade is not multiplied by ViewSpeed, unlike the times of the other
        // commands.
        return Wait.All(manager.SplitObjectNames(_objectName).Select(name => manager.HideAsync(name, _fade, token)).ToArray());
    }

    public void DoCancelCommand(ADVCommandArgs args)
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = null;
    }
}

/// <summary>
/// Moves an object and, if フェード asks for it, fades it in or out meanwhile. Both share one duration
/// and one token, so a single cancel reaches both.
/// </summary>
[ADVCommand("移動")]
public sealed class ADVCommandMoveObject : ADVCommandBase, IADVSubCommand
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";
    [ADVCommandParam("To")] readonly string? _moveTo;
    [ADVCommandParam("時間")] readonly float _duration;
    [ADVCommandParam("フェード")] readonly string _fadeTypeParam = "";
    [ADVCommandParam("Ease")] readonly string _easeType = nameof(Ease.Unset);

    FadeType _fadeType;
    CancellationTokenSource? _cancellationTokenSource;

    /// <summary>
    /// Runs after the parameters are filled in. Any other text, a misspelt one too, counts as None
    /// and leaves only the move.
    /// </summary>
    public override void Initialize() => _fadeType = _fadeTypeParam switch
    {
        "フェードイン" => FadeType.FadeIn,
        "フェードアウト" => FadeType.FadeOut,
        _ => FadeType.None,
    };

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = CancellationTokenSource.CreateLinkedTokenSource(args.CancellationToken);
        var (manager, token) = (args.Provider.Get<ADVViewObjectManager>()!, _cancellationTokenSource.Token);
        // 時間：2 at a ViewSpeed of 0.5 gives 1 second, for the move and the fade alike.
        var duration = _duration * args.Status.ViewSpeed;
        var ease = ADVTweenExtensions.ParseEase(_easeType);
        var move = manager.MoveAsync(_objectName, manager.CreatePositionTarget(_moveTo), ease, duration, token);
        return _fadeType == FadeType.None ? move : Wait.All(move, manager.FadeAsync(_objectName, _fadeType, duration, token));
    }

    public void DoCancelCommand(ADVCommandArgs args)
    {
        _cancellationTokenSource?.Cancel();
        _cancellationTokenSource = null;
    }
}

/// <summary>
/// Scales the body of an object to 倍率 within 時間. A cancel asks for the same scaling with duration
/// 0.
/// </summary>
[ADVCommand("拡大縮小")]
public sealed class ADVCommandScaleObject : ADVCommandBase, IADVSubCommand
{
    [ADVCommandParam(isRequired: true)] readonly string _objectName = "";
    [ADVCommandParam("倍率", true)] readonly float _scale;
    [ADVCommandParam("時間", true)] readonly float _duration;

    /// <summary>0: it springs back.</summary>
    [ADVCommandParam("固定")] readonly int _fix;

    Action? _cancelAction;

    public override Task DoCommandAsync(ADVCommandArgs args)
    {
        // Takes no token, because ADVCommandMessage cancels its lines even when args is already
        // cancelled; with that token the closing call would start out cancelled.
        _cancelAction ??= () => ScaleAsync(args, 0, default).Forget();
        return ScaleAsync(args, _duration * args.Status.ViewSpeed, args.CancellationToken);
    }

    public void DoCancelCommand(ADVCommandArgs args)
    {
        _cancelAction?.Invoke();
        _cancelAction = null;
    }

    Task ScaleAsync(ADVCommandArgs args, float duration, CancellationToken token) =>
        args.Provider.Get<ADVViewObjectManager>()!.ChangeScaleToBodyAsync(_objectName, _scale, duration, _fix != 0, token);
}
