/*
 * Shows the pause of a battle with a tab for the state of the fight and one for the volumes, or
 * the volumes alone when the logic has no battle. InitializeAsync fills the views, makes the three
 * buttons and then lets the tab index decide which of them are seen. The id that closes the popup
 * reaches HandleResultAsync, which applies the options only for the save button. Giving up takes
 * another path: the button asks for confirmation, and a yes completes a close task whose answer is
 * Retire, on which BattlePresenter ends the battle.
 */
using Kelm.Core.UI.Popup;
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Option;
using Kelm.UIParts.Popup;
using Kelm.UseCase.GameOption;

namespace Kelm.Scene.Battle.Popup;

[MasterStringHolder]
public static class BattleOptionPopupStrings
{
    public static readonly MasterString ButtonTextRetire = "リタイア";
    public static readonly MasterString RetirePopupTitle = "リタイア";
    public static readonly MasterString RetirePopupMessage = "リタイアすると報酬が獲得できず、\nAPが1消費されます。\nよろしいですか？";
    public static readonly MasterString RetirePopupMessageNotConsumeAP = "リタイアします。\nよろしいですか？";
    public static readonly MasterString RetirePopupMessageStrongBoss = "リタイアすると、\nこのバトルでの結果は反映されません。\nよろしいですか？";
    public static readonly MasterString RetirePopupMessageMockBattle = "バトルを終了します。\nよろしいですか？";
    public static readonly MasterString RetirePopupMessageDungeon = "リタイアしてバトルを終了しますか？\n\n※次のマスへ進めるには\nバトルに勝利する必要があります";
    public static readonly MasterString PopupTitle = "戦闘状況";
    public static readonly MasterString PopupTitleVolume = "音量";
    public static readonly MasterString PopupTitleOption = "オプション";
}

/// <summary>The pause of a battle: how everybody is, the volumes, and the way out.</summary>
public sealed class BattleOptionPopup : DefaultPopupContentBase<BattleOptionPopup, BattleOptionPopupLogic>
{
    /// <summary>The answer when the player gives up.</summary>
    public const int Retire = -2;
    /// <summary>
    /// Given to the save button and looked for in HandleResultAsync. It must differ from Retire and
    /// from the ids of the other buttons, or closing by those would apply the options too.
    /// </summary>
    const int SaveOptionTaskId = 1;

    readonly BattleOptionPopupBattleView _battleView = null!;
    readonly GameOptionSoundSettingView _soundView = null!;
    readonly TabButtonListView _tabButtonListView = null!;
    /// <summary>
    /// Kept because HandleResultAsync and AskAsync need the logic after InitializeAsync is done.
    /// </summary>
    [Live] BattleOptionPopupLogic _logic = null!;

    /// <summary>
    /// The numbers are tab indices, cast in both directions, so they must keep to the order of the
    /// tabs in the list.
    /// </summary>
    public enum ShowViewType { Battle = 0, Sound = 1 }

    public override async Task InitializeAsync(BattleOptionPopupLogic viewModel)
    {
        _logic = viewModel;
        var battle = viewModel.BattleViewModel;
        // Without a battle this view is never filled, only switched off; the tab list goes as
        // well, since the volumes are then the only page.
        if (battle != null) await _battleView.InitializeAsync(battle);
        _battleView.Object.IsOn = battle != null;
        _soundView.Object.IsOn = battle == null;
        _tabButtonListView.TabIndex.Set((int)(battle != null ? ShowViewType.Battle : ShowViewType.Sound));
        _tabButtonListView.Object.IsOn = battle != null;
        await _soundView.InitializeAsync(viewModel.SoundViewModel);

        var close = await AddButtonAsync(PopupButtonData.Close);
        var save = await AddButtonAsync(PopupButtonData.Yes, SaveOptionTaskId);
        var retire = await AddButtonAsync(PopupButtonData.Decision(BattleOptionPopupStrings.ButtonTextRetire), ButtonTaskIdOverride);
        retire.IsMain = false;
        if (viewModel.ShowRetire)
        {
            // Completed only by a yes. A no leaves it open, so the popup stays and the player can
            // press the button and be asked again.
            var retired = new TaskCompletionSource();
            PopupFrame.AddCloseTask(retired.Task, Retire);
            retire.ButtonView.OnClick().Subscribe(_ => AskAsync(retired).Forget()).RegisterTo(DestroyToken);
        }
        // Has to come after the buttons are made, because the callback switches all three. On the
        // volume tab save is shown and is what counts; on any other index retire is shown and
        // close becomes the main button.
        _tabButtonListView.TabIndex.Subscribe(index =>
        {
            var isSound = index == (int)ShowViewType.Sound;
            (save.Object.IsOn, retire.Object.IsOn) = (isSound, !isSound);
            close.IsMain = !isSound; // most who pause want to go on
            PopupFrame.SetTitle((ShowViewType)index switch
            {
                ShowViewType.Battle => BattleOptionPopupStrings.PopupTitle,
                ShowViewType.Sound => BattleOptionPopupStrings.PopupTitleVolume,
                _ => BattleOptionPopupStrings.PopupTitleOption,
            });
        }).RegisterTo(DestroyToken);
    }

    public override Task<int> HandleResultAsync(int closeTaskId)
    {
        // Closing or retiring passes this by, so the options are applied only when the player
        // chose to save.
        if (closeTaskId == SaveOptionTaskId) _logic.Apply();
        return base.HandleResultAsync(closeTaskId);
    }

    async Task AskAsync(TaskCompletionSource retired)
    {
        // TrySetResult rather than SetResult: a second yes, from a confirmation opened twice, does
        // nothing instead of throwing.
        if (await CommonPopup.ShowConfirmAsync(BattleOptionPopupStrings.RetirePopupTitle, _logic.GetRetireConfirmMessage())) retired.TrySetResult();
    }
}

public sealed class BattleOptionPopupLogic
{
    /// <summary>
    /// One instance for the life of the logic, so the settings shown by the sound view and the
    /// later Apply belong to the same use case.
    /// </summary>
    readonly IGameOptionUseCase _optionUseCase = GameOptionUseCaseFactory.Create();
    readonly IQuestStageMaster? _stageMaster;
    readonly bool _isMockBattle;

    /// <summary>The volumes alone.</summary>
    public BattleOptionPopupLogic() { }

    public BattleOptionPopupLogic(IQuestStageMaster? stageMaster, bool isMockBattle, BattleCharacterViewModelManager battleCharacterViewModelManager,
        bool showRetire)
    {
        (_stageMaster, _isMockBattle, ShowRetire) = (stageMaster, isMockBattle, showRetire);
        BattleViewModel = new(battleCharacterViewModelManager);
    }

    /// <summary>
    /// Null only after the constructor without arguments, which the popup takes as the sign to show
    /// the volumes alone.
    /// </summary>
    public BattleOptionPopupBattleViewModel? BattleViewModel { get; }
    public ReactiveSoundSettingsModel SoundViewModel => _optionUseCase.SoundSettings;
    public bool ShowRetire { get; }

    /// <summary>Keeps the options as they are.</summary>
    public void Apply() => _optionUseCase.Apply();

    /// <summary>
    /// The first match wins, so a mock battle on a dungeon stage still gets the mock text. Cost is
    /// looked at only after the special stages. A missing stage compares as null &gt; 0, which is
    /// false, and ends at the text without AP.
    /// </summary>
    public string GetRetireConfirmMessage() =>
        _isMockBattle ? BattleOptionPopupStrings.RetirePopupMessageMockBattle
        : _stageMaster is EventQuestStageMaster { EventMaster.EventType: EventType.StrongBoss } ? BattleOptionPopupStrings.RetirePopupMessageStrongBoss
        : _stageMaster is DungeonQuestStageMasterWrapper ? BattleOptionPopupStrings.RetirePopupMessageDungeon
        : _stageMaster?.GetNeedStaminaWithCampaign() > 0 ? BattleOptionPopupStrings.RetirePopupMessage
        : BattleOptionPopupStrings.RetirePopupMessageNotConsumeAP;
}

/// <summary>Everybody who is in the battle when it pauses.</summary>
public sealed class BattleOptionPopupBattleViewModel(BattleCharacterViewModelManager characters)
{
    /// <summary>
    /// Copied into an array when the popup's logic is made, as the kings are; characters added to
    /// or taken from the manager afterwards do not change what the pause shows.
    /// </summary>
    public BattleEnemyViewModel[] EnemyDataList { get; } = [.. characters.Enemies];
    public BattleGuardianViewModel? GuardianViewModel { get; } = characters.Guardian;
    public BattleKingViewModel[] KingDataList { get; } = [.. characters.Kings];
}
