/*
 * Lets the player set, for each King of the unit, which rule his actions follow, with one tab and
 * one view model per frame. A tab change runs UpdateView, which gives each row a fresh item view
 * model for that King. A tapped team button opens SelectGambitPopup, and the answer goes into the
 * King's view model, whose OnChange stream rewrites the button's text. Changes gather in the view
 * models until Yes saves them all.
 */
using Kelm.Core.Utility;
using Kelm.DataModel;
using Kelm.Popup.SelectGambit.View;
using Kelm.Popup.SelectGambit.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.UnitEditGambit;

[MasterStringHolder]
public static class UnitEditGambitPopupStrings
{
    public static readonly MasterString PopupTitle = "思考変更";
    public static readonly MasterString ButtonTextRevertToDefault = "デフォルトに戻す";
    public static readonly MasterString ResetConfirmPopupTitle = "確認";
    public static readonly MasterString ResetConfirmPopupMessage = "思考設定をリセットします。\nよろしいですか？";
    public static readonly MasterString ResetFinished = "思考設定をリセットしました";
    public static readonly MasterString GambitName = "{0}";
    public static readonly MasterString NobodyInTab = "空き";
}

/// <summary>The director's notes: whom each King goes for with each of his actions. Only OK keeps what is changed.</summary>
public sealed class UnitEditGambitPopup : DefaultPopupContentBase<UnitEditGambitPopup, UnitEditGambitPopupViewModel[]>
{
    readonly CardSkillView _skillView = null!;
    readonly UnitEditGambitPopupItemView[] _gambitItemViews = null!;

    /// <summary>One for each frame, as the tabs are.</summary>
    readonly CardImageView[] _cardImageViews = null!;
    readonly SceneObject[] _carImageObjs = null!;
    readonly TabButtonListView _tabButtonListView = null!;
    readonly SceneObject _noneSetKingObj = null!;
    readonly CompositeDisposable _dispose = [];
    UnitEditGambitPopupViewModel[] _viewModels = null!;

    public override async Task InitializeAsync(UnitEditGambitPopupViewModel[] viewModels)
    {
        PopupFrame.SetTitle(UnitEditGambitPopupStrings.PopupTitle);
        _viewModels = viewModels;
        UpdateView(0);
        // Runs over the images, not the view models, so there must be at least as many view models
        // as images; an empty frame still needs one, with a null card.
        for (var i = 0; i < _cardImageViews.Length; i++)
        {
            var card = viewModels[i].Card;
            _carImageObjs[i].IsOn = card != null;
            _tabButtonListView.SetText(i, card?.King.CharacterName ?? UnitEditGambitPopupStrings.NobodyInTab);
            if (card != null) _cardImageViews[i].UpdateCardView(card.Master!, CardImageMode.Default);
        }
        // The first tab has been drawn above, so the value that the tab index gives on subscribing
        // is skipped.
        _tabButtonListView.TabIndex.Skip(1).Subscribe(UpdateView).RegisterTo(DestroyToken);
        var reset = await AddButtonAsync(PopupButtonData.Normal(UnitEditGambitPopupStrings.ButtonTextRevertToDefault), ButtonTaskIdOverride);
        reset.ButtonView.OnClick(PopupButtonData.Reset.SE).Subscribe(_ => ResetAsync()).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Cancel);
        // Saving starts as the popup hides and nobody waits for it, so the popup's answer doesn't
        // tell whether the rules have reached the server.
        await AddButtonAsync(PopupButtonData.Yes, onHideAction: () => UnitEditGambitPopupViewModel.SaveAllAsync(viewModels).Forget());
    }

    protected override void OnDestroyed() => _dispose.Dispose();

    void UpdateView(int index)
    {
        var viewModel = _viewModels[index];
        _noneSetKingObj.IsOn = viewModel.Card == null;
        // Everything goes off first, so an empty frame shows no rows; for a King, Initialize
        // switches on those that he can use.
        foreach (var row in _gambitItemViews) row.Object.IsOn = false;
        if (viewModel.Card is not { } card) return;
        // The rows are shared by all tabs. Without this, a tap would also open the choice for the
        // Kings whose tabs were shown before.
        _dispose.Clear();
        _skillView.UpdateView(card.Master!, card.UserCard, CardImageMode.Default);
        foreach (var row in _gambitItemViews)
        {
            row.Initialize(new(viewModel, row.ActionIndex));
            row.OnSelectGambit.Subscribe(team => ChooseAsync(viewModel, row.ActionIndex, team)).AddTo(_dispose);
        }
    }

    static async Task ChooseAsync(UnitEditGambitPopupViewModel viewModel, KingActionIndex action, BattleFilterTargetTeam team)
    {
        var choice = new SelectGambitPopupViewModel(team) { CurrentId = viewModel.Get(action, team) };
        // Below 0 means that nothing was picked and the rule stays. 0 is a real choice, the rule
        // with id 0, so the test must not become > 0.
        if (await SelectGambitPopup.ShowAsync(choice) is var gambit and >= 0) viewModel.Update(action, team, (uint)gambit);
    }

    async Task ResetAsync()
    {
        if (!await CommonPopup.ShowConfirmAsync(UnitEditGambitPopupStrings.ResetConfirmPopupTitle, UnitEditGambitPopupStrings.ResetConfirmPopupMessage)) return;
        // Resets the Kings of all tabs, not only of the open one. The buttons follow through
        // OnChange, and the server hears of it only after Yes.
        foreach (var viewModel in _viewModels) viewModel.Reset();
        CommonPopup.ShowNoticeAsync(UnitEditGambitPopupStrings.ResetFinished).Forget();
    }
}

/// <summary>One action of a King: his skill for it, and a button for each side that it can aim at.</summary>
public sealed class UnitEditGambitPopupItemView : Component
{
    /// <summary>
    /// Tells which action the row stands for; the popup uses it both to find the skill and as the
    /// key under which the rule is kept.
    /// </summary>
    readonly KingActionIndex _actionIndex;
    readonly SceneObject _toggleButton = null!, _randomView = null!;
    readonly ButtonAndTextView _buttonBase = null!;
    readonly Subject<BattleFilterTargetTeam> _onSelectGambit = new();
    readonly CompositeDisposable _dispose = [];
    OrderedComponentPool<ButtonAndTextView>? _buttonPool;

    public KingActionIndex ActionIndex => _actionIndex;

    /// <summary>The side for which the player wants another rule.</summary>
    public Observable<BattleFilterTargetTeam> OnSelectGambit => _onSelectGambit;

    public void Initialize(UnitEditGambitPopupItemViewModel viewModel)
    {
        var isNormalAttack = _actionIndex == KingActionIndex.NormalAttack;
        // A normal attack has no skill in the view model, so it needs its own test or its row
        // would vanish.
        Object.IsOn = viewModel.Skill != null || isNormalAttack;
        if (!Object.IsOn) return;
        _toggleButton.IsOn = !isNormalAttack;
        // With no side to choose for, the row has no buttons and shows this instead.
        _randomView.IsOn = viewModel.Teams.Length == 0;
        // Has to come before the buttons are used again: an old subscription would go on writing
        // another King's rule into a button that now serves this one.
        _dispose.Clear();
        _buttonBase.ReturnClones(ref _buttonPool);
        foreach (var team in viewModel.Teams)
        {
            var button = _buttonPool.Get();
            button.GetComponent<GambitTeamView>()?.UpdateView(team);
            // Must come before the subscription, which at once replays the rules already set and
            // would be overwritten otherwise. If there is none for this side, the name of rule 0
            // stays.
            button.Text = GambitMaster.Get(0).Name;
            // The replay may bring the same config several times, but it is one object that is
            // changed in place, so each pass reads its present id and the text ends up right.
            viewModel.Gambits.Where(config => config.Team == team)
                .Subscribe(config => button.Text = UnitEditGambitPopupStrings.GambitName.Format(GambitMaster.Get(config.GambitId).Name)).AddTo(_dispose);
            button.OnClick().Subscribe(_ => _onSelectGambit.OnNext(team)).AddTo(_dispose);
        }
    }

    protected override void OnDestroyed() => _dispose.Dispose();
}

/// <summary>Whether a rule is for enemies or for Kings.</summary>
public sealed class GambitTeamView : Component
{
    readonly SceneObject _opponent = null!, _same = null!;

    /// <summary>
    /// Any other side leaves both signs off.
    /// </summary>
    public void UpdateView(BattleFilterTargetTeam team) =>
        (_opponent.IsOn, _same.IsOn) = (team == BattleFilterTargetTeam.OpponentTeam, team == BattleFilterTargetTeam.SameTeam);
}
