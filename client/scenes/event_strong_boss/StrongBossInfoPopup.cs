/*
 * Shows a boss's picture, name, attribute, way of attacking and gauges in a popup with a close
 * button. The view model takes its values from the selected boss when it is made, so a popup that
 * is already open does not follow later changes. InitializeAsync loads the pictures first and then
 * fills in the rest.
 */
using Kelm.Core.AssetLoader;
using Kelm.EventBoss.View;
using Kelm.Scene.Battle.Popup;
using Kelm.Scene.StrongBossEvent.ViewModel;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Popup;

namespace Kelm.Scene.StrongBossEvent.View
{
    [MasterStringHolder]
    public static class StrongBossInfoPopupStrings
    {
        public static readonly MasterString PopupTitle = "ボス詳細";
    }

    /// <summary>What the boss does only now and then, what makes him totter, and how close both are.</summary>
    public sealed class StrongBossInfoPopup : DefaultPopupContentBase<StrongBossInfoPopup, StrongBossInfoPopViewModel>
    {
        readonly EventBossEnemyView _bossView = null!;
        readonly RichLabel _bossNameText = null!;
        readonly AttributeIconView _attributeIconView = null!;

        /// <summary>The first for those who hit, the second for those who conjure.</summary>
        readonly SceneObject[] _calcTypes = [];
        readonly BattleEnemyTriggerSkillInfoView _skillInfoView = null!;
        readonly Image _background = null!;

        public override async Task InitializeAsync(StrongBossInfoPopViewModel viewModel)
        {
            var boss = viewModel.BossEnemyMaster;
            PopupFrame.SetTitle(StrongBossInfoPopupStrings.PopupTitle);
            await _background.AssetLoadAndSetSpriteAsync(viewModel.BackgroundPath);
            await _bossView.InitializeAsync(boss);
            // He is held still here, and this has to come after his view has been initialized.
            _bossView.SetFreeze();
            _bossNameText.Text = boss.EnemyName;
            _attributeIconView.UpdateView(boss.Attribute);
            // The enum counts from 1 and the array from 0: value 1 lights the first mark and value
            // 2 the second. A value with no place in the array turns all marks off.
            for (var i = 0; i < _calcTypes.Length; i++) _calcTypes[i].IsOn = (int)boss.CalcType == i + 1;
            _skillInfoView.Initialize(boss, viewModel.SpecialSkillGauge, viewModel.WeaknessGauge);
            await AddButtonAsync(PopupButtonData.Close);
        }
    }
}

namespace Kelm.Scene.StrongBossEvent.ViewModel
{
    /// <summary>Both gauges are empty without a challenge.</summary>
    public sealed class StrongBossInfoPopViewModel(StrongBossEventBossViewModel boss)
    {
        public EnemyMaster BossEnemyMaster { get; } = boss.BossEnemyData.Master;
        /// <summary>
        /// The background depends on the event and on the difficulty of the boss's stage.
        /// </summary>
        public AssetPath<Sprite> BackgroundPath { get; } = new(boss.StageMaster.EventMaster.GetQuestListBackgroundPath(boss.StageMaster.EventQuestGroupType));
        /// <summary>
        /// The boss info or the status inside it may be missing, and either case gives 0. The popup
        /// therefore can't tell a missing challenge from a gauge that is still empty.
        /// </summary>
        public uint SpecialSkillGauge { get; } = boss.BossInfo?.BossStatusInfo?.BossSpecialSkillGauge ?? 0;
        public uint WeaknessGauge { get; } = boss.BossInfo?.BossStatusInfo?.BossWeaknessGauge ?? 0;
    }
}
