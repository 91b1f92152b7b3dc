using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.UseCase.PlayGuide;
using Vintrel.Input;

namespace Kelm.Presentation;

public readonly record struct PopupModuleOptions
{
    /// <summary>The way there and back is covered like a change of screen.</summary>
    public bool WithTransit { get; init; }

    /// <summary>Awaited when the module is seen, before the player may use it.</summary>
    public Func<Task>? OnStartWaitAsync { get; init; }
}

/// <summary>
/// A screen of its own over the present one: it gets an input and is awaited for its result. One of a class can be open at a
/// time, and different ones over one another.
/// </summary>
public abstract class PopupModulePresenterBase<TPresenter, TInput, TResult> : Component, IModulePresenter
    where TPresenter : PopupModulePresenterBase<TPresenter, TInput, TResult>
{
    static TPresenter? _current;

    CanvasGroup? _canvasGroup;
    OpenScreens.Layer? _layer;
    Task<TResult>? _use;

    CanvasGroup Group => _canvasGroup ??= Object.GetComponentBelow<Canvas>()!.Object.GetOrAddComponent<CanvasGroup>();

    /// <summary>Canvases below this layer are not drawn while the module waits for its result.</summary>
    protected virtual CanvasSortOrder BottomCanvasSortOrder => CanvasSortOrder.Default;

    protected virtual float FadeInOutDuration => 0.2f;

    /// <summary>The scene goes when the module closes, instead of waiting for the next time.</summary>
    protected virtual bool WithUnload => false;

    protected virtual string PlayGuideName => PresenterLoader.GetSceneName<TPresenter>();

    /// <summary>Music while the module is open; none leaves the present one playing.</summary>
    protected virtual string? BgmName => null;

    /// <summary>
    /// Opens the module and gives its result when it has closed. One that is open already comes back with the new input, and what lies over it
    /// closes; the default result if it is still opening or loading.
    /// </summary>
    public static async Task<TResult> ShowModuleAsync(TInput input, PopupModuleOptions options = default)
    {
        var module = await PresenterLoader.GetOrAddModuleAsync<TPresenter>();
        if (!module) return default!;
        if (!_current) return await (module._use = UseAsync(module, input, options));
        if (module._layer is not { CanLeave: true } layer)
        {
            Debug.LogError($"すでに開いているPopupModuleを開こうとしました。{typeof(TPresenter).Name}");
            return default!;
        }
        await layer.CallBackAsync(() => module.ReadyAsync(input));
        return await module._use!;
    }

    static async Task<TResult> UseAsync(TPresenter module, TInput input, PopupModuleOptions options)
    {
        _current = module;
        using var layer = module._layer = OpenScreens.Add(module, module.OnReturnAsync, module.OnNewDayAsync);
        var showing = new Showing(module, options.WithTransit);
        try
        {
            using (InputBlockController.BlockWithUsing())
            {
                await module.ReadyAsync(input);
                await showing.CoverAsync();
                showing.TakeHeaderAndMusic();
                await module.ShowAsync();
                await showing.UncoverAsync();
            }
            if (options.OnStartWaitAsync != null) await options.OnStartWaitAsync();
            await module.CheckPlayGuideAsync();
            if (!module) throw new OperationCanceledException("Module was destroyed");
            await showing.ShowForceTipsAsync();
            var waiting = module.WaitUntilDoneAsync(layer, showing);
            var result = await (module.BottomCanvasSortOrder > 0 ? HideCanvasAsync(waiting, module.BottomCanvasSortOrder) : waiting);
            using (InputBlockController.BlockWithUsing())
            {
                await showing.CoverAsync();
                showing.GiveBackHeaderAndMusic();
                await layer.ReturnAsync();
                await module.HideAsync();
                await showing.UncoverAsync();
                if (module.WithUnload) await PresenterLoader.UnloadModuleSceneAsync(module);
            }
            _current = null;
            return result;
        }
        catch
        {
            using var hold = InputBlockController.BlockWithUsing();
            try { await showing.AbandonAsync(); }
            catch (Exception e) // the caller must learn of the first failure
            {
                if (e is not OperationCanceledException) Debug.LogException(e);
            }
            _current = null;
            throw;
        }
    }

    /// <summary>For a screen whose content the module is. The screen owns everything else.</summary>
    public async Task LoadByScenePresenterAsync(TInput input)
    {
        OpenScreens.Add(this, OnReturnAsync, OnNewDayAsync).RegisterTo(DestroyToken);
        await ReadyAsync(input);
        await ShowAsync();
        await CheckPlayGuideAsync();
    }

    public virtual Task OnLoadAsync()
    {
        Group.CatchesTouches = false;
        Group.Alpha = 0;
        return Task.CompletedTask;
    }

    public virtual Task OnInjectAsync(IScenePresenter? scenePresenter) => Task.CompletedTask;
    public Task OpenAsync(bool showAnimation) => Task.CompletedTask;
    public Task CloseAsync(bool showAnimation) => Task.CompletedTask;

    /// <summary>Prepares the views before anything is seen.</summary>
    protected abstract Task ReadyAsync(TInput input);

    /// <summary>Ends when the player is done. The token fires when the module is destroyed.</summary>
    protected abstract Task<TResult> WaitForResult(CancellationToken ct);

    /// <summary>Something was done over the module, and the player is back: what that can have changed is shown anew. Touches are off.</summary>
    protected virtual Task OnReturnAsync() => Task.CompletedTask;

    /// <summary>A new day has begun while the module was open, and nothing lies over it: what it shows of the day is shown anew. Touches are off.</summary>
    protected virtual Task OnNewDayAsync() => Task.CompletedTask;

    protected Task CheckPlayGuideAsync() => PlayGuideUseCaseFactory.Create().CheckBeginAsync(PlayGuideName);

    /// <summary>Until the player has done with the module, or another door leads to one below it. A door to this one begins anew.</summary>
    async Task<TResult> WaitUntilDoneAsync(OpenScreens.Layer layer, Showing showing)
    {
        var destroyed = DestroyToken;
        while (true)
        {
            using var use = layer.BeginUse(destroyed);
            var result = default(TResult)!;
            try { result = await WaitForResult(use.Token); }
            catch (OperationCanceledException) when (use.IsCancellationRequested && !destroyed.IsCancellationRequested) { }
            if (layer.NewBeginning is not { } begin) return result;
            using var hold = InputBlockController.BlockWithUsing();
            try { await begin(); }
            catch (OperationCanceledException) when (!destroyed.IsCancellationRequested) { } // it stays as it was; the player knows why
            showing.RenewHeader();
        }
    }

    async Task ShowAsync()
    {
        Object.IsOn = true;
        await Resources.BringBackPicturesAsync(Object, DestroyToken);
        await Group.FadeTo(1, FadeInOutDuration);
        Group.CatchesTouches = true;
    }

    async Task HideAsync()
    {
        Group.CatchesTouches = false;
        await Group.FadeTo(0, FadeInOutDuration);
        Object.IsOn = false;
    }

    static async Task<TResult> HideCanvasAsync(Task<TResult> task, CanvasSortOrder sortOrder)
    {
        using var scope = ManagedCanvasManager.CreateHideScope(sortOrder);
        return await task;
    }

    /// <summary>What a module changes around itself while it is open, and how that is undone.</summary>
    sealed class Showing(TPresenter module, bool withTransit)
    {
        readonly IBGMPlayer? _music = SoundManager.Instance?.BGMPlayer;
        readonly string? _musicBefore = SoundManager.Instance?.BGMPlayer?.CurrentAudioName;
        IGlobalUIScope? _header;
        IDisposable? _hiddenScreens;
        bool _isCovered, _hasChangedMusic;

        public async Task CoverAsync()
        {
            if (!withTransit) return;
            _isCovered = true;
            await PresenterLoader.OpenTransitAsync();
        }

        public async Task UncoverAsync()
        {
            if (!_isCovered) return;
            _isCovered = false;
            await PresenterLoader.CloseTransitAsync();
        }

        public void TakeHeaderAndMusic()
        {
            if (module.Object.GetComponentBelow<ManagedCanvasHolder>(inactiveToo: true) is { } screen)
                _hiddenScreens = ManagedCanvasManager.HideScreensOver(screen);
            if (module is IGlobalUIHolder holder)
            {
                holder.GlobalUI.Object.IsOn = true;
                _header = holder.CreateScope();
            }
            if (_music == null || string.IsNullOrEmpty(module.BgmName) || module.BgmName == _musicBefore) return;
            _hasChangedMusic = true;
            SoundHelper.Play(_music, module.BgmName);
        }

        /// <summary>Also closes the menu.</summary>
        public void RenewHeader()
        {
            if (module is not IGlobalUIHolder holder) return;
            _header?.Dispose();
            _header = holder.CreateScope();
        }

        public void GiveBackHeaderAndMusic()
        {
            _hiddenScreens?.Dispose();
            _hiddenScreens = null;
            _header?.Dispose();
            _header = null;
            if (_hasChangedMusic && _music is not Component { IsActive: false }) SoundHelper.Play(_music!, _musicBefore ?? "");
            _hasChangedMusic = false;
        }

        public Task ShowForceTipsAsync() => _header?.ShowForceTipsAsync() ?? Task.CompletedTask;

        /// <summary>After a failure: nothing of the module may stay on the screen, or nobody could ever close it.</summary>
        public async Task AbandonAsync()
        {
            GiveBackHeaderAndMusic();
            if (module)
            {
                module.Group.CatchesTouches = false;
                module.Group.Alpha = 0;
                module.Object.IsOn = false;
            }
            await UncoverAsync();
            if (module && module.WithUnload) await PresenterLoader.UnloadModuleSceneAsync(module);
        }
    }
}
