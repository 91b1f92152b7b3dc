using Kelm.ADV;
using Kelm.Core.Reboot;
using Kelm.Core.UI.Popup;
using Kelm.Network;
using Vintrel;
using Vintrel.Input;

namespace Kelm.Presentation;

/// <summary>
/// The present screen and what lies over it: modules, popups, stories and the menu. What lies below grows old meanwhile: with a new day, and when
/// something was done above. It is renewed as soon as it is on top again, so that nothing changes under an open question.
/// </summary>
public static class OpenScreens
{
    /// <summary>Screens and modules, the topmost last.</summary>
    static readonly List<Layer> s_layers = [];

    static readonly Subject<Unit> s_opening = new();

    /// <summary>Ends when nothing lies over the screen or module, and it takes touches.</summary>
    public static Task WaitUntilOnTopAsync(Component screen, CancellationToken cancellation) =>
        Wait.Until(() => IsOnTop(screen) && !InputBlockController.IsBlocking, cancellation);

    /// <summary>A screen or module has begun to open.</summary>
    internal static Observable<Unit> Opening => s_opening;

    /// <param name="onReturn">Shows anew what can have changed above.</param>
    /// <param name="onNewDay">Shows anew what a day changes.</param>
    internal static Layer Add(Component screen, Func<Task> onReturn, Func<Task> onNewDay)
    {
        var layer = new Layer(screen, onReturn, onNewDay);
        s_layers.Add(layer);
        s_opening.OnNext(Unit.Default);
        return layer;
    }

    /// <summary>The menu opens, whose header sells AP for crystals.</summary>
    internal static void OnMenuOpened() => Top?.FollowMenuAsync().Forget();

    /// <summary>A new day has begun, and touches are off: whoever is on top follows before they are on again.</summary>
    internal static async Task OnNewDayAsync()
    {
        foreach (var layer in s_layers.ToArray()) layer.GrowOld(isNewDay: true);
        if (Top is { } top) await top.RenewAsync();
    }

    /// <summary>What belonged to a game that has gone back to the title is gone with it.</summary>
    static Layer? Top => s_layers.FindLast(static layer => layer.Screen);

    static bool IsMenuOpen => GlobalModulesPresenter.Instance is { GlobalUI.IsMenuOpen: true };

    static bool IsOnTop(Component screen) => Top is { } top && top.Screen == screen && !top.IsCovered;

    /// <summary>A screen or module from its opening to its end.</summary>
    internal sealed class Layer(Component screen, Func<Task> onReturn, Func<Task> onNewDay) : IDisposable
    {
        /// <summary>A module can be opened from a popup, and lies over it then.</summary>
        readonly SceneObject[] _popupsBelow = [.. PopupCreator.OpenPopups];

        readonly CancellationTokenSource _end = new();
        readonly double _openedAt = Time.UnscaledNow;
        CancellationTokenSource? _use;
        double _refusedAt = double.NegativeInfinity;
        bool _isOfYesterday, _isOld, _isWaiting;

        public Component Screen => screen;
        bool IsFresh => !_isOfYesterday && !_isOld;

        /// <summary>A module that waits for the player, and for nothing else.</summary>
        public bool CanLeave => _use is { IsCancellationRequested: false };

        public bool IsCovered => PresenterLoader.IsLoading.Value || !ADVInstanceManager.IsReady || PopupCreator.OpenPopups.Except(_popupsBelow).Any()
            || IsMenuOpen;

        /// <summary>What follows the present use instead of the end: a door has led back here.</summary>
        public Func<Task>? NewBeginning { get; private set; }

        /// <summary>Cancelled when the player leaves by a door that leads below.</summary>
        public CancellationTokenSource BeginUse(CancellationToken destroyed)
        {
            NewBeginning = null;
            return _use = CancellationTokenSource.CreateLinkedTokenSource(destroyed);
        }

        /// <summary>Closes what lies over it, the topmost first, and begins anew. If it ends by itself meanwhile, that was all.</summary>
        public async Task CallBackAsync(Func<Task> begin)
        {
            using var hold = InputBlockController.BlockWithUsing();
            await DismissPopupsAsync();
            while (CanLeave && Top is { CanLeave: true } top && top != this)
            {
                top._use!.Cancel();
                await Wait.While(() => s_layers.Contains(top));
                await DismissPopupsAsync(); // those that it had hidden
            }
            if (!CanLeave) return;
            NewBeginning = begin;
            _use!.Cancel();
        }

        /// <summary>Takes it off, and renews what is on top then. Whoever calls this keeps touches off.</summary>
        public async Task ReturnAsync()
        {
            var isCalledBack = !CanLeave;
            Dispose();
            if (isCalledBack) return; // what lies below closes, too, or begins anew
            if (Request.Core.AnsweredAt > _openedAt) Top?.GrowOld(isNewDay: false);
            if (Top is { } top) await top.RenewAsync();
        }

        public void GrowOld(bool isNewDay)
        {
            if (isNewDay) _isOfYesterday = true;
            else _isOld = true;
            RenewOnTopAsync().Forget();
        }

        public async Task FollowMenuAsync()
        {
            var openedAt = Time.UnscaledNow;
            await Wait.While(static () => IsMenuOpen, _end.Token);
            if (Request.Core.AnsweredAt > openedAt) GrowOld(isNewDay: false);
        }

        /// <summary>What is refused stays as it was, and is tried again as soon as another call is answered.</summary>
        public async Task RenewAsync()
        {
            if (IsFresh || !IsOnTop(screen)) return;
            var (isOfYesterday, isOld) = (_isOfYesterday, _isOld);
            _isOfYesterday = _isOld = false;
            using var renewal = Renewal.BeginWithUsing();
            try
            {
                if (isOfYesterday) await onNewDay();
                if (isOld) await onReturn();
            }
            catch (OperationCanceledException) when (!RebootApplicationHandler.IsRebooting)
            {
                (_isOfYesterday, _isOld, _refusedAt) = (isOfYesterday, isOld, Time.UnscaledNow);
                RenewOnTopAsync().Forget();
            }
            catch (Exception e) when (e is not (OperationCanceledException or RebootApplicationException))
            {
                Debug.LogException(e, screen); // whoever has just closed something gets his answer all the same
            }
        }

        public void Dispose()
        {
            s_layers.Remove(this);
            _use = null;
            _end.Cancel();
        }

        async Task DismissPopupsAsync()
        {
            var popups = PopupCreator.OpenPopups.Except(_popupsBelow).Select(static popup => popup.GetComponent<PopupFrame>());
            PopupFrame[] above = [.. popups.OfType<PopupFrame>()]; // stories stand there, too
            foreach (var popup in above) popup.Dismiss();
            await Wait.While(() => Array.Exists(above, static popup => popup && popup.Object.IsOn));
        }

        async Task RenewOnTopAsync()
        {
            if (_isWaiting) return;
            _isWaiting = true;
            await Wait.Until(() => IsFresh || (IsOnTop(screen) && !InputBlockController.IsBlocking && Request.Core.AnsweredAt > _refusedAt), _end.Token);
            _isWaiting = false;
            using var hold = InputBlockController.BlockWithUsing();
            await RenewAsync();
        }
    }
}
