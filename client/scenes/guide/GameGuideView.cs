/*
 * Plays a guide step by step on an overlay. Initialize must run before the first PlayAsync, which
 * fades in, sends each step through ShowAgainIfRefusedAsync to ShowAsync, and fades out. ShowAsync
 * goes through the parts of a step in a fixed order. Cancellation reaches the waits through
 * _cancellationToken, which fires by the caller's token or when the overlay is destroyed. The
 * actions in _disposeList put moved or lifted objects back; Undo runs them after each step, or at
 * the end of PlayAsync if a step broke off.
 */
using Kelm.ADV;
using Kelm.Core.AssetLoader;
using Kelm.Core.Reboot;
using Kelm.Core.UI;
using Kelm.GameGuide.View;
using Kelm.Presentation;
using Kelm.Scene.Tips;
using Kelm.UIParts.Button;
using Kelm.UseCase.PlayGuide;
using Vintrel.Input;

namespace Kelm.GameGuide.Presenter;

[MasterStringHolder]
public static class GameGuideStrings
{
    public static readonly MasterString NoticeErrorToTitle = "再生中にエラーが発生したため強制終了します。再起動後に再度お試しください";
}

/// <summary>
/// Dims the screen and leads the player through it. While its content is seen, nothing but what it points at can be reached; whatever
/// it has moved or changed for that is put back at the end of each step, however that ends.
/// </summary>
public sealed partial class GameGuideView : Component
{
    const float FadeDuration = 0.5f;
    const int SearchSeconds = 10;

    readonly UiRect _tmpObjectParent = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly ButtonView _coverButton = null!;
    readonly Image _coverButtonImage = null!;
    readonly CanvasGroup _canvasGroup = null!;
    readonly GameGuidePointerView _pointerView = null!;
    readonly GameGuideCharacterView _characterView = null!;
    readonly GameGuideFullScreenView _fullScreenView = null!;

    /// <summary>
    /// Run from front to back. Move and Lift add at the end; ReplaceByLink puts its action at the
    /// front.
    /// </summary>
    readonly List<Action> _disposeList = [];
    CancellationTokenSource? _playing;
    CancellationToken _cancellationToken;

    public void Initialize()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.GameGuide);
        _coverButtonImage.CatchesTouches = false;
        Hide();
    }

    public async Task PlayAsync(GameGuideViewModel viewModel, CancellationToken ct)
    {
        using var playing = _playing = CancellationTokenSource.CreateLinkedTokenSource(ct);
        _cancellationToken = playing.Token;
        using var backKey = BackKeyBlocker.BlockWithUsing();
        Scenes.GetComponents<InputField>().FirstOrDefault(static field => field.IsFocused)?.Leave(); // nor may keys get past the guide
        Object.IsOn = true;
        try
        {
            using (InputBlockController.BlockWithUsing()) await FadeAsync(1);
            // Compared by reference because steps are records, and two with equal content could
            // otherwise both pass for the last. With no steps the body, and so the index, is never
            // reached.
            foreach (var step in viewModel.Array) await ShowAgainIfRefusedAsync(step, ReferenceEquals(step, viewModel.Array[^1]));
            await FadeAsync(0);
        }
        catch (Exception e) when (e is not (OperationCanceledException or RebootApplicationException { Message: "" })) // nobody has called it off
        {
            // A failure during a story puts that story's file name on the Failed list; then the
            // guide is given up and the exception goes on to the caller.
            if (ADVInstanceManager.Current?.Provider.Get<ADVProjectDataManager>() is { } story) ADVScenarioPlayer.Failed.Add(story.ScenarioMaster.FileName);
            await PlayGuideUseCaseFactory.Create().GiveUpAsync();
            throw;
        }
        finally
        {
            // Must be null before the using disposes the source, since Cancel on a disposed one,
            // called by OnDestroyed, would throw.
            _playing = null;
            Undo();
            Hide();
        }
    }

    /// <summary>What was moved in here belongs to its screen, and must not go down with the overlay.</summary>
    protected override void OnDestroyed()
    {
        _playing?.Cancel();
        Undo();
    }

    /// <summary>When the screen to which a step leads can't be had, the player stands where he was.</summary>
    async Task ShowAgainIfRefusedAsync(GameGuideData step, bool isLast)
    {
        // True at first so that the step is shown at least once. A refusal during the showing sets
        // it again, and the whole step, its function call included, is repeated from the first
        // part.
        var isRefused = true;
        PresenterLoader.OnLoadRefused += Refuse;
        try
        {
            while (isRefused)
            {
                isRefused = false;
                await ShowAsync(step, isLast);
            }
        }
        finally { PresenterLoader.OnLoadRefused -= Refuse; }

        void Refuse() => isRefused = true;
    }

    async Task ShowAsync(GameGuideData data, bool isLast)
    {
        _cancellationToken.ThrowIfCancellationRequested();
        if (data.Character is { ImagePath: not null } character) await _characterView.ShowAsync(character);
        if (data.Pointer is { ObjectName: not null } pointer) await ShowPointerViewAsync(pointer);
        if (data.Tips is { KeyName: { Length: > 0 } tips }) await ShowTipsViewAsync(tips);
        if (data.Prefab is { ResourcePath: not null } panel) await ShowPrefabViewAsync(panel);
        if (data.Wait is { } wait && wait.Any()) await WaitAsync(wait, isLast);
        if (data.Function is { Type: not null } function) function.Invoke();
        if (data.FullScreen is { } card && card.Any()) await ShowFullScreenViewAsync(card);
        // Only now, so an object moved or lifted for the pointer stays so while the later parts
        // run. If a part throws, the finally in PlayAsync does this instead.
        Undo();
        _characterView.Object.IsOn = false;
    }

    static Task ShowTipsViewAsync(string key) => TipsPresenter.OpenByTipsMasterKeyAsync(key);

    async Task ShowPrefabViewAsync(GameGuidePrefabData data)
    {
        var template = await CommonAssetLoader.LoadAsync<GameGuidePrefabView>(data.ResourcePath!)
            ?? throw new FileNotFoundException("There is no such panel.", data.ResourcePath);
        var panel = template.Clone(_tmpObjectParent);
        try { await panel.ShowAsync(_cancellationToken); }
        finally { panel.Object.Destroy(); }
    }

    async Task ShowFullScreenViewAsync(GameGuideFullScreenData data)
    {
        await _fullScreenView.ShowAsync(data);
        await WaitClickCoverButtonAsync();
        _fullScreenView.Object.IsOn = false;
    }

    async Task WaitAsync(GameGuideWaitData data, bool isLast)
    {
        // Started before the fade, so that what happens within that half second isn't missed.
        var waiting = WaitCoreAsync(data);
        if (!data.EnableInput && data.RequireButtonClick <= 0)
        {
            await waiting;
            return;
        }
        await FadeAsync(0);
        _canvasGroup.Object.IsOn = false;
        await waiting;
        _canvasGroup.Object.IsOn = true;
        // After the last step the overlay stays clear: Alpha is already 0, so the closing
        // FadeAsync(0) in PlayAsync is over at once.
        if (!isLast) await FadeAsync(1);
    }

    async Task WaitCoreAsync(GameGuideWaitData data)
    {
        if (data.ObjectName != null)
        {
            if (await FindObjectAsync(data.ObjectName, data.Condition, data.SkipIfNotFound) is not { } found) return;
            // When clicks are asked for, StateType isn't looked at. Otherwise an object that is
            // destroyed ends the wait, whichever state was asked for.
            if (data.RequireButtonClick > 0) await Clicks(found.GetComponentBelow<ClickButton>()!, data.RequireButtonClick);
            else await Wait.Until(() => !found || found.IsActive == (data.StateType == GameGuideWaitData.UntilActive), _cancellationToken);
        }
        if (data.WaitSceneLoad)
        {
            // First comes the wait for loading to begin; without it, the wait for its end would
            // pass at once if loading hadn't started yet.
            await Wait.Until(static () => PresenterLoader.IsLoading.Value, _cancellationToken);
            await Wait.While(static () => PresenterLoader.IsLoading.Value, _cancellationToken);
        }
        if (data.WaitSeconds > 0) await Wait.Seconds(data.WaitSeconds, _cancellationToken);
        if (data.WaitTap) await WaitClickCoverButtonAsync();
        if (data.WaitInputBlock) await Wait.While(static () => InputBlockController.IsBlocking, _cancellationToken);
    }

    /// <summary>Looks for it in every frame until it is there. None only where it may be missing.</summary>
    async Task<SceneObject?> FindObjectAsync(string objectName, GameGuideObjectCondition? condition, bool enableNotFound)
    {
        // At 60 frames a second the limit is 600, which allows 601 looks in about ten seconds.
        var limit = Time.TargetFrameRate * SearchSeconds;
        SceneObject? found = null;
        for (var count = 0; !found && count <= limit; count++)
        {
            // Looking everywhere needs a condition. A name alone gives that object; a name with a
            // condition gives its first child that fits, or the object itself if the condition has
            // no type.
            found = objectName == GameGuideObjectCondition.FindAllObjectName ? condition!.FindFromAll()
                : condition == null ? Scenes.FindObject(objectName) : condition.Find(Scenes.FindObject(objectName));
            if (enableNotFound) return found;
            _cancellationToken.ThrowIfCancellationRequested();
            // The frame is waited out even after a hit, so an object destroyed meanwhile is looked
            // for again instead of being returned.
            await Wait.NextFrame();
        }
        if (found) return found;
        Debug.LogError("オブジェクトが見つかりません：" + objectName);
        throw new RebootApplicationException(GameGuideStrings.NoticeErrorToTitle);
    }

    /// <summary>A guide that is called off stops where it is.</summary>
    Task FadeAsync(float endValue) => _canvasGroup.Alpha == endValue || _cancellationToken.IsCancellationRequested
        ? Task.CompletedTask
        : _canvasGroup.FadeTo(endValue, FadeDuration).Unscaled().AsTask(_cancellationToken, WhenCancelled.Kill);

    /// <summary>The cover lies above everything, also above what the guide points at.</summary>
    async Task WaitClickCoverButtonAsync()
    {
        // Touches are caught only during this wait. The finally lets them go even on cancellation,
        // or the cover would keep taking those meant for what lies below it.
        _coverButtonImage.CatchesTouches = true;
        try { await _coverButton.OnClickAsync(ct: _cancellationToken); }
        finally { _coverButtonImage.CatchesTouches = false; }
    }

    void Undo()
    {
        Action[] undoing = [.. _disposeList];
        _disposeList.Clear(); // a step that ends by what is undone comes here too
        foreach (var undo in undoing) undo();
    }

    void Hide()
    {
        if (!this) return;
        // WaitAsync may have been cancelled while this was off, and then the next guide could not
        // be seen fading in.
        _canvasGroup.Object.IsOn = true;
        _canvasGroup.Alpha = 0;
        _pointerView.Object.IsOn = _characterView.Object.IsOn = _fullScreenView.Object.IsOn = false;
        Object.IsOn = false;
    }
}
