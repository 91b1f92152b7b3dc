/*
 * Shows the ability board of one card and lets the player open its panels. ReadyAsync builds the
 * logic and the view models for the card and connects the views, then WaitForResult keeps the
 * popup until the player goes back from the root pattern. Choosing a closed root panel opens it,
 * choosing an open one leads to its branch. Both patterns open panels through OpenPanelAsync,
 * which asks, sends, plays the animations and then refreshes status and progress. The shared state
 * lies in _logic: the card, the chosen root panel and the pattern on view.
 */
using Kelm.Common.Animation;
using Kelm.Core.Sound;
using Kelm.DataModel;
using Kelm.Popup.Review;
using Kelm.Presentation;
using Kelm.Scene.OpenAnimation;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Popup;
using Vintrel.Input;

namespace Kelm.AbilityBoard;

/// <summary>The board on which a card grows: first its forms, and behind each of them a branch with panels.</summary>
public sealed class AbilityBoardPresenter : PopupModulePresenterBase<AbilityBoardPresenter, UserCardDataModel, Unit>, IGlobalUIHolder
{
    const float ShowStatusViewDuration = 0.2f;
    /// <summary>
    /// Indexes into the clips of _openUltPanelAnimation, so they have to agree with the order of
    /// the clips there.
    /// </summary>
    const int SacredClip = 0, TyrantClip = 1;

    [Module] readonly GlobalModulesPresenter _globalModules = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly UiRect _statusViewRectTransform = null!;
    readonly ButtonView _statusButtonView = null!;
    readonly AbilityBoardStatusView _statusView = null!;
    readonly UiRect _statusViewIconRectTransform = null!;
    readonly float _openStatusViewPosition, _closeStatusViewPosition;
    readonly AbilityBoardRootPatternView _rootPatternView = null!;
    readonly AbilityBoardBranchPatternView _branchPatternView = null!;
    readonly AbilityBoardSpecialSkillOpenConfirmView _specialSKillOpenConfirmView = null!;
    readonly AbilityBoardRootOpenConfirmView _rootOpenConfirmView = null!;
    readonly AbilityBoardPanelOpenConfirmView _panelOpenConfirmView = null!;
    readonly CardImageView[] _openUltPanelAnimationCardViews = [];

    /// <summary>The card as it was until now.</summary>
    readonly CardImageView _oldFormCardView = null!;
    readonly AnimationClipsPlayer _openUltPanelAnimation = null!;
    readonly RichLabel _openedSkillText = null!;
    readonly ButtonView _tapButtonView = null!, _openedSkillTapButtonView = null!;
    readonly AbilityBoardSkillLevelUpAnimationView _skillLevelUpView = null!;
    /// <summary>
    /// The subscriptions that belong to the card on show. ReadyAsync empties it for the next card,
    /// and only OnDestroyed disposes of it for good.
    /// </summary>
    readonly CompositeDisposable _disposable = [];
    Tween? _sequence;
    bool _isCloseStatusView;
    /// <summary>
    /// Null until ReadyAsync has run; whatever reads it has to come later.
    /// </summary>
    AbilityBoardPresenterLogic _logic = null!;

    public GlobalUIPresenter GlobalUI => _globalModules.GlobalUI;

    protected override CanvasSortOrder BottomCanvasSortOrder => _canvasHolder.CanvasSortOrder.Value;
    protected override string BgmName => BgmNames.Training;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableBackButton();
        // The check runs when the player uses the menu, not now, so _logic needn't exist yet. From
        // the root pattern he may leave at once; in a branch ConfirmResetAsync decides.
        setting.EnableGlobalMenu(withHome: true, () => _logic.IsShowRootPatternView ? Task.FromResult(true) : _branchPatternView.ConfirmResetAsync());
    }

    public override async Task OnLoadAsync()
    {
        await base.OnLoadAsync();
        _canvasHolder.UpdateOrder(CanvasSortOrder.AbilityBoard);
        // Bound to the life of the presenter and not to _disposable, so that it outlasts the
        // clearing in ReadyAsync and isn't subscribed again for each card.
        _statusButtonView.OnClick().Subscribe(_ =>
        {
            _isCloseStatusView = !_isCloseStatusView;
            DoMoveStatusView(ShowStatusViewDuration);
        }).RegisterTo(DestroyToken);
    }

    protected override async Task ReadyAsync(UserCardDataModel card)
    {
        // Without this, a second card would leave the old subscriptions in place, and one tap
        // would be handled twice.
        _disposable.Clear();
        _logic = new(card);
        // Pattern 0 is the root. It is made before the board is checked, because the status needs
        // its panel counts.
        var root = _logic.CreatePatternViewModel(0);
        _logic.StatusViewModel = new(card, root.CardOpenedPanelCount, (uint)root.AbilityBoardPanelNum);
        _openUltPanelAnimation.Object.IsOn = false;
        // A card without a board gets a caution and no connected views. OnReturnAsync makes the
        // same check, as there is nothing to refresh then.
        if (_logic.BoardPattern == null)
        {
            GlobalUIHelper.ShowCaution(AbilityBoardStrings.CautionNoData);
            return;
        }
        await _statusView.InitializeAsync(_logic.StatusViewModel);
        await _rootPatternView.InitializeAsync(root);
        _rootPatternView.OnSelect.Subscribe(panel => SelectRootPanelAsync(root, panel)).AddTo(_disposable);
        _branchPatternView.OnSelect.Subscribe(SelectBranchPanelsAsync).AddTo(_disposable);
        // The two patterns take turns: setting the type anywhere switches one view on and the
        // other off.
        _logic.ReactivePatternViewType.Subscribe(type =>
        {
            _rootPatternView.Object.IsOn = type == PatternViewType.Root;
            _branchPatternView.Object.IsOn = type == PatternViewType.Branch;
        }).AddTo(_disposable);
        _isCloseStatusView = false;
        // A duration of 0 puts the status view in its open place without a visible movement.
        DoMoveStatusView(0);
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        using var _ = MultiTouchController.EnableWithUsing(); // two fingers zoom
        while (!ct.IsCancellationRequested)
        {
            // Back leaves the board only from the root pattern. In a branch it leads to the root
            // if the player confirms; if he declines, the loop waits for the next press in the
            // same branch.
            await GlobalUI.CurrentScope.OnClickBackButtonAsync(ct);
            if (_logic.IsShowRootPatternView) break;
            if (await _branchPatternView.ConfirmResetAsync()) _logic.ReactivePatternViewType.Set(PatternViewType.Root);
        }
        return default;
    }

    /// <summary>The menu's shop sells what panels cost.</summary>
    protected override Task OnReturnAsync()
    {
        if (_logic.BoardPattern == null) return Task.CompletedTask;
        _rootPatternView.UpdateSelectable();
        // The branch view is first filled when a root panel is chosen, so it is refreshed only
        // while it is on show.
        if (!_logic.IsShowRootPatternView) _branchPatternView.UpdateSelectable();
        return Task.CompletedTask;
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    async Task SelectRootPanelAsync(AbilityBoardPatternViewModel root, AbilityBoardPanelViewModel panel)
    {
        // A closed panel is only opened by this tap; its branch needs another one. The selectable
        // panels are worked out again even when the player declined or the opening failed.
        if (!panel.IsOpen)
        {
            await OpenPanelAsync([panel]);
            root.UpdateSelectable();
            return;
        }
        // Kept for ConfirmAsync, which needs to know from which root panel the branch was reached.
        _logic.SelectedRootPanelType = panel.PanelType;
        _logic.ReactivePatternViewType.Set(PatternViewType.Branch);
        // The index stored with the root panel says which pattern hangs behind it.
        await _branchPatternView.InitializeAsync(_logic.CreatePatternViewModel(panel.CardPanel.ToConnectPatternArrayIndex));
    }

    async Task SelectBranchPanelsAsync(AbilityBoardPanelViewModel[] panels)
    {
        await OpenPanelAsync(panels);
        _branchPatternView.UpdateSelectable();
    }

    /// <summary>From the question whether to open them to the last of what is celebrated.</summary>
    async Task OpenPanelAsync(AbilityBoardPanelViewModel[] panels)
    {
        // Only null means that the player declined; an empty list of items would still go on to
        // the opening.
        if (await ConfirmAsync(panels) is not { } items) return;
        // On failure the method ends here, before any animation or refresh could show panels as
        // open.
        if (!await _logic.OpenPanelAsync(panels, items))
        {
            await CommonPopup.ShowErrorAsync(AbilityBoardStrings.ErrorOpenFailed);
            return;
        }
        // One animation for each type, one after the other: three panels of ActiveSkill and two of
        // Lock give two rounds, with counts 3 and 2.
        foreach (var group in panels.GroupBy(static panel => panel.PanelType)) await PlayUnLockAnimationAsync(group.Key, group.Count());
        // Comes after the animations, and reads the card from _logic again instead of keeping one
        // from before the opening.
        _logic.StatusViewModel.UpdateCardData(_logic.CardDataModel);
        _logic.StatusViewModel.GaugeViewModel?.UpdateProgressGauge();
        // The first panel stands for all, so the list mustn't be empty and its panels must come
        // from one pattern.
        _rootPatternView.UpdateProgress(panels[0].CardPanel.PatternArrayIndex);
    }

    /// <summary>The items to pay with; none when the player changes his mind.</summary>
    async Task<AbilityBoardPanelOpenNeedItemViewModel[]?> ConfirmAsync(AbilityBoardPanelViewModel[] panels)
    {
        // The pattern on view decides which question is asked. A branch may pass several panels,
        // while the root question deals with the first alone.
        if (!_logic.IsShowRootPatternView)
        {
            var branch = new AbilityBoardPanelOpenConfirmViewModel(_logic.CardDataModel, panels, _logic.SelectedRootPanelType);
            return await _panelOpenConfirmView.ShowAsync(branch) ? branch.ItemList : null;
        }
        var root = new AbilityBoardRootOpenConfirmViewModel(_logic.CardDataModel, panels[0]);
        // The declared type is needed: the two views differ in class and share only this base,
        // through which ShowAsync is called.
        AbilityBoardRootPaymentView view =
            AbilityBoardHelper.IsSelectedRootSacredOrTyrantPanel(panels[0].PanelType) ? _specialSKillOpenConfirmView : _rootOpenConfirmView;
        if (!await view.ShowAsync(root)) return null;
        // Read after the dialog has closed, so that the way of paying which is set by then decides
        // which list is used.
        return root.ConsumeItemViewType == ConsumeItemViewType.ArtSupplies ? root.ArtSuppliesItemList : root.ItemList;
    }

    async Task PlayUnLockAnimationAsync(AbilityBoardPanelType type, int count)
    {
        // Types that aren't listed pass without an animation.
        switch (type)
        {
            case AbilityBoardPanelType.ActiveSkill or AbilityBoardPanelType.AutoSkill1 or AbilityBoardPanelType.AutoSkill2
                or AbilityBoardPanelType.UltimateVelorin or AbilityBoardPanelType.UltimateSacred or AbilityBoardPanelType.UltimateTyrant:
                _skillLevelUpView.Prepare(type, _logic.CardDataModel.SkillLevels!, count);
                await _skillLevelUpView.PlayAsync();
                break;
            // The animation isn't awaited, so the limit in the status changes while it is still
            // running, and a following group doesn't wait for it.
            case AbilityBoardPanelType.Lock or AbilityBoardPanelType.RootVelorin
                or AbilityBoardPanelType.RootSacredLock or AbilityBoardPanelType.RootTyrantLock:
                OpenAnimationPresenter.ShowModuleAsync(new() { Title = OpenAnimationStrings.AbilityBoard, IsShowUnderTitleView = true }).Forget();
                _logic.StatusViewModel.UpdateLimit((uint)count);
                break;
            case AbilityBoardPanelType.RootSacred or AbilityBoardPanelType.RootTyrant:
                await PlayNewFormAsync(type, count);
                break;
        }
    }

    /// <summary>The card turns into its new form. The production waits for two taps.</summary>
    async Task PlayNewFormAsync(AbilityBoardPanelType type, int count)
    {
        var isSacred = AbilityBoardHelper.IsSelectedRootSacredPanel(type);
        // Input is blocked only while the sounds load. The block has to end before the animation,
        // which can't go on without the player's taps.
        using (InputBlockController.BlockWithUsing())
        {
            await SE.StartAbilityBoardSkillUnlockEffect.PreloadAsync();
            await SE.AbilityBoardSkillUnlock.PreloadAsync();
            await SE.AbilityBoardSkillUnlockExit.PreloadAsync();
        }
        SE.StartAbilityBoardSkillUnlockEffect.Play();
        // Lives as long as this method. The buttons stay, so subscriptions left behind would add
        // up with each new form.
        using var taps = new CompositeDisposable();
        _openedSkillText.Text = AbilityBoardStrings.OpenedSkill.Format(isSacred ? AbilityBoardStrings.PanelTypeSacred : AbilityBoardStrings.PanelTypeTyrant);
        var card = _logic.CardDataModel;
        // Before the sacred form the old picture is the default one. Before the tyrant form it is
        // whatever mode CardViewModel settles on for this card, as it needn't be the default.
        _oldFormCardView.UpdateCardView(card.Master!, isSacred ? CardImageMode.Default : new CardViewModel(card, CardImageMode.Default).ImageMode);
        foreach (var view in _openUltPanelAnimationCardViews) view.UpdateCardView(card.Master!, isSacred ? CardImageMode.Sacred : CardImageMode.Tyrant);
        _openUltPanelAnimation.Object.IsOn = true;
        _logic.StatusViewModel.UpdateLimit((uint)count);
        // Both buttons are connected before PlayAsync is awaited, because their taps call Restart
        // on the animation while it is playing.
        _tapButtonView.OnClick(SE.AbilityBoardSkillUnlock).Subscribe(_ => _openUltPanelAnimation.Restart()).AddTo(taps);
        _openedSkillTapButtonView.OnClick(SE.AbilityBoardSkillUnlockExit).Subscribe(_ => _openUltPanelAnimation.Restart()).AddTo(taps);
        // Returns when the clip is over; the token ends the wait if the presenter is destroyed
        // meanwhile.
        await _openUltPanelAnimation.PlayAsync(isSacred ? SacredClip : TyrantClip, DestroyToken);
        _openUltPanelAnimation.Object.IsOn = false;
        // Not awaited, so the remaining groups and the refresh of the status don't wait for the
        // popup.
        ReviewPopup.ShowAsync().Forget();
    }

    void DoMoveStatusView(float duration)
    {
        // The icon is mirrored by its height: 1 while the view is closed, -1 while it is open.
        _statusViewIconRectTransform.LocalScale = new(1, _isCloseStatusView ? 1 : -1, 1);
        // A second press within the 0.2 seconds would otherwise leave two tweens pulling the view
        // to different places.
        _sequence?.Kill();
        _sequence = _statusViewRectTransform.MoveYTo(_isCloseStatusView ? _closeStatusViewPosition : _openStatusViewPosition, duration).LinkTo(this);
    }
}
