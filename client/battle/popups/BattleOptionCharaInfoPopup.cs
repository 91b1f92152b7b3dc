/*
 * Shows details of one king, enemy or guardian in a battle, with the states that are active on it.
 * The view model turns the three kinds of info view models into common properties, of which
 * CardMaster or EnemyMaster tells the popup what to display. The popup fills the matching views
 * and hands StatusList to the list view, whose items draw the icon, the texts and the owner of a
 * state. States and gauges are taken when the view model is built, so an open popup doesn't follow
 * the battle.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.UI.Popup;
using Kelm.Rule.AssetPathDefines;
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Enemy;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.King;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Scroll;
using Kelm.UIParts.User;
using Kelm.UseCase.UserData;
using Vintrel.List;

namespace Kelm.Scene.Battle.Popup;

/// <summary>
/// The texts with {0} are filled by string.Format, so the placeholder must survive a change of
/// wording.
/// </summary>
[MasterStringHolder]
public static class BattleOptionCharaInfoPopupStrings
{
    public static readonly MasterString PopupTitle = "状況詳細";
    public static readonly MasterString LabelCharacterName = "｜{0}";
    public static readonly MasterString StateRestTime = "{0:0}秒";
    public static readonly MasterString StateRestCount = "{0}回";
    public static readonly MasterString StateRemainToNextWave = "1wave";
    public static readonly MasterString LabelSkillName = "｜{0}";
    public static readonly MasterString TabLabelKingSkill = "スキル";
    public static readonly MasterString TabLabelEnemySkill = "情報";
}

/// <summary>Who somebody in the battle is, and what he is under.</summary>
public sealed class BattleOptionCharaInfoPopup : DefaultPopupContentBase<BattleOptionCharaInfoPopup, BattleOptionCharaInfoPopupViewModel>
{
    /// <summary>
    /// Index of the tab whose caption depends on whether a king or an enemy is shown.
    /// </summary>
    const int SkillTab = 1;

    readonly TabButtonListView _tabButtonListView = null!;
    readonly RichLabel _nameText = null!;
    readonly CardImageView _cardImageView = null!;
    readonly SkeletonAnimation _userImageView = null!;
    readonly EnemyInfoView _enemyInfoView = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly BattleOptionCharaInfoStatusListView _statusListView = null!;
    readonly CardSkillView _skillView = null!;
    readonly BattleEnemyTriggerSkillInfoView _enemySkillView = null!;

    /// <summary>The first for those who hit, the second for those who conjure.</summary>
    readonly SceneObject[] _calcTypes = [];

    public static void Open(IBattleOptionInfoViewModel infoViewModel) => ShowAsync(new(infoViewModel)).Forget();

    public override async Task InitializeAsync(BattleOptionCharaInfoPopupViewModel viewModel)
    {
        var (card, enemy) = (viewModel.CardMaster, viewModel.EnemyMaster);
        PopupFrame.SetTitle(BattleOptionCharaInfoPopupStrings.PopupTitle);
        _cardImageView.Object.IsOn = card != null;
        _enemyInfoView.Object.IsOn = enemy != null;
        // The guardian has no master of his own here: he is what remains when both card and enemy
        // are null.
        _userImageView.Object.IsOn = card == null && enemy == null;
        // All three start switched off, so the branches below need only switch on what they use,
        // and the guardian's branch nothing.
        _skillView.Object.IsOn = _enemySkillView.Object.IsOn = _tabButtonListView.Object.IsOn = false;

        if (card != null)
        {
            _tabButtonListView.Object.IsOn = true;
            _tabButtonListView.SetText(SkillTab, BattleOptionCharaInfoPopupStrings.TabLabelKingSkill);
            _nameText.Text = string.Format(BattleOptionCharaInfoPopupStrings.LabelCharacterName, card.King.CharacterName);
            _cardImageView.UpdateCardView(card, CardImageMode.Default);
            _skillView.Object.IsOn = true;
            _skillView.UpdateView(card, viewModel.SkillLevels, viewModel.CardImageMode);
            SetCalcType(card.CalcType);
        }
        else if (enemy != null)
        {
            _nameText.Text = string.Format(BattleOptionCharaInfoPopupStrings.LabelCharacterName, enemy.EnemyName);
            _enemyInfoView.UpdateView(enemy);
            SetCalcType(enemy.CalcType);
            // Initialize reports whether the enemy has a special skill or a weakness. Without
            // either, the tabs stay hidden as well, since the second would be empty.
            var hasTriggers = _enemySkillView.Initialize(enemy, viewModel.EnemySpecialSkillGauge, viewModel.EnemyWeaknessGauge);
            _enemySkillView.Object.IsOn = _tabButtonListView.Object.IsOn = hasTriggers;
            _tabButtonListView.SetText(SkillTab, BattleOptionCharaInfoPopupStrings.TabLabelEnemySkill);
        }
        else
        {
            _nameText.Text = "";
            // The manager must exist, so this popup needs a running battle scene. A missing
            // guardian view or shield attachment is tolerated and leaves the image as it is.
            BattleSceneView.Manager!.GetGuardianView()?.GetAttachment<BattleCharacterShieldView>()?.ShowOn(_userImageView);
            SetCalcType(BattleCalcType.None);
        }

        _statusListView.Initialize(Unit.Default);
        _statusListView.SetList(viewModel.StatusList);
        _statusListView.Object.IsOn = true;
        _tabButtonListView.UpdateContent();
        _attributeIconView.UpdateView(viewModel.Attribute);
        await AddButtonAsync(PopupButtonData.Close);
    }

    public void SetCalcType(BattleCalcType calcType)
    {
        // The type's number is one above the index of its mark: 1 lights the first, 2 the second.
        // A number outside that range, such as 0, lights none.
        for (var i = 0; i < _calcTypes.Length; i++) _calcTypes[i].IsOn = (int)calcType == i + 1;
    }
}

public sealed class BattleOptionCharaInfoPopupViewModel
{
    public BattleOptionCharaInfoPopupViewModel(IBattleOptionInfoViewModel infoViewModel)
    {
        // Properties that a case doesn't set keep their defaults, and the popup relies on this: a
        // guardian leaves both masters null, and a king leaves the gauges at 0.
        switch (infoViewModel)
        {
            case BattleOptionEnemyInfoViewModel enemy:
                StatusList = ListStates(enemy.Model.Status);
                EnemyMaster = enemy.Master;
                Attribute = enemy.Master.Attribute;
                EnemySpecialSkillGauge = CountOf(enemy.Model.TriggerSpecialSkill);
                EnemyWeaknessGauge = CountOf(enemy.Model.TriggerWeakness);
                break;
            case BattleOptionKingInfoViewModel king:
                StatusList = ListStates(king.KingData.Status);
                CardMaster = king.Master;
                (SkillLevels, CardImageMode) = (king.KingData.KingModel.SkillLevels, king.KingData.KingModel.ImageMode);
                Attribute = king.Master.Attribute;
                break;
            case BattleOptionGuardianInfoViewModel guardian:
                StatusList = ListStates(guardian.GuardianData.Status);
                Attribute = guardian.GuardianData.Attribute;
                break;
        }

        // Takes the first counter of the trigger. A missing trigger and a missing or empty counter
        // list give 0.
        static uint CountOf(BattleTriggerModel? trigger) => trigger?.CounterList is [var first, ..] ? first.ViewValue.Value : 0;
    }

    public BattleOptionCharaInfoStatusListItemViewModel[] StatusList { get; } = [];
    public CardMaster? CardMaster { get; }
    public ICardSkillLevels? SkillLevels { get; }
    public EnemyMaster? EnemyMaster { get; }
    public CardImageMode CardImageMode { get; }
    public BattleAttribute Attribute { get; }
    public uint EnemySpecialSkillGauge { get; }
    public uint EnemyWeaknessGauge { get; }

    /// <summary>The guardian may have granted any of them, and he looks like the player.</summary>
    static BattleOptionCharaInfoStatusListItemViewModel[] ListStates(BattleCharacterStatusModel status)
    {
        // Read once for the whole list and passed to each entry, which needs it to draw a guardian
        // as the owner.
        var gender = UserDataUseCaseFactory.Create().Get().UserGender.Value;
        // Active states that are marked as not visible are left out, so the list can be shorter
        // than what really affects the character.
        return [.. status.GetActiveStateList().Where(static state => state.IsVisible)
            .Select(state => new BattleOptionCharaInfoStatusListItemViewModel(gender, state))];
    }
}

/// <summary>One state, and who has brought it.</summary>
public sealed class BattleOptionCharaInfoStatusListItemViewModel(Gender userGender, BattleCharacterStatusModel.StateModel stateModel)
{
    /// <summary>What ends later than this doesn't end by time.</summary>
    const float Endless = 9999;

    /// <summary>
    /// Requires a state with a definition, because the name, the icon and the value format are read
    /// from it without a check.
    /// </summary>
    readonly BattleStateDefinitionMaster _definition = stateModel.StateMaster.Definition!;

    public Gender UserGender => userGender;
    public BattleCharacterModelBase Owner => stateModel.SkillContext.Owner;
    public string IconPath => AssetPathBattle.GetBattleBuffIconPath(_definition.ResourceName);
    public string StateName => _definition.StateName;
    public string ValueText => field ??= BuildValueText();
    public string TimeText => field ??= BuildTimeText();

    /// <summary>
    /// {Stack} must be replaced first, since string.Format accepts only numbered placeholders and
    /// would throw on it. With a format of "{0}% x{Stack}", a RestCount of 3 and a buff of -20, the
    /// result is "20% x3": the sign is dropped, so the wording has to tell a rise from a fall.
    /// </summary>
    public string BuildValueText() =>
        string.Format(_definition.ValueFormat.Replace("{Stack}", stateModel.RestCount.ToString()),
            [.. stateModel.BuffStateList.Select(static buff => (object)Math.Abs(buff.Value))]);

    /// <summary>
    /// The first case that fits wins, so a state with both an end time and a consume trigger shows
    /// its time. A RestTime of 12.4 becomes "12秒". A state without end time or trigger shows
    /// nothing if it outlasts the wave, and otherwise one wave.
    /// </summary>
    public string BuildTimeText() =>
        stateModel.EndTime < Endless ? string.Format(BattleOptionCharaInfoPopupStrings.StateRestTime, stateModel.RestTime)
        : stateModel.StateMaster.ConsumeTrigger != null ? string.Format(BattleOptionCharaInfoPopupStrings.StateRestCount, stateModel.RestCount)
        : stateModel.Flag.IsKeepOnWaveChange() ? ""
        : BattleOptionCharaInfoPopupStrings.StateRemainToNextWave;
}

public sealed class BattleOptionCharaInfoStatusListView : VerticalGridListManager<BattleOptionCharaInfoStatusListItemView,
    BattleOptionCharaInfoStatusListItemViewModel>;

public sealed class BattleOptionCharaInfoStatusListItemView : ListItemViewAnimation<BattleOptionCharaInfoStatusListItemViewModel>
{
    readonly BattleOptionCharaInfoCharacterImageView _ownerCharaImageView = null!;
    readonly Image _stateIconImage = null!;
    readonly RichLabel _stateNameText = null!, _effectValueText = null!, _effectTimeText = null!;

    /// <summary>
    /// ValueText and TimeText are built at their first reading and then kept in the data, so an
    /// entry that is shown again repeats the same figures and doesn't count down.
    /// </summary>
    public override void UpdateData(BattleOptionCharaInfoStatusListItemViewModel data)
    {
        _ownerCharaImageView.UpdateView(data.UserGender, data.Owner);
        _stateIconImage.AssetLoadAndSetSprite(new(data.IconPath));
        _stateNameText.Text = data.StateName;
        _effectValueText.Text = data.ValueText;
        _effectTimeText.Text = data.TimeText;
    }
}

/// <summary>Anybody of a battle in small.</summary>
public sealed class BattleOptionCharaInfoCharacterImageView : Component
{
    readonly UserImageView _userImageView = null!;
    readonly KingImageView _kingImageView = null!;
    readonly EnemyInfoView _enemyInfoView = null!;

    /// <summary>
    /// At most one of the three images is visible. A null character matches none of the types, so
    /// all are hidden and nothing is filled.
    /// </summary>
    public void UpdateView(Gender userGender, BattleCharacterModelBase? character)
    {
        _userImageView.Object.IsOn = character is BattleGuardianModel;
        _kingImageView.Object.IsOn = character is BattleKingModel;
        _enemyInfoView.Object.IsOn = character is BattleEnemyModel;
        if (character is BattleGuardianModel) _userImageView.UpdateView(userGender);
        else if (character is BattleKingModel king) _kingImageView.UpdateView(king.KingMaster);
        else if (character is BattleEnemyModel enemy) _enemyInfoView.UpdateView(enemy.EnemyMaster);
    }
}

/// <summary>What a boss does only now and then, what makes him totter, and how close both are.</summary>
public sealed class BattleEnemyTriggerSkillInfoView : Component
{
    readonly SceneObject _specialSkillView = null!, _weaknessSkillView = null!;
    readonly RichLabel _specialSkillName = null!, _specialSkillText = null!, _weaknessSkillText = null!;
    readonly GaugeViewBase _specialSkillGauge = null!, _weaknessSkillGauge = null!;

    /// <summary>Whether there is anything to tell.</summary>
    public bool Initialize(EnemyMaster enemy, uint specialSkillGaugeValue, uint weaknessSkillGaugeValue)
    {
        // Either may be null for an enemy that lacks it. The two sections are switched
        // independently, so one can appear without the other.
        var (special, weakness) = (enemy.GetBossSpecialSkill(), enemy.GetBossWeakness());
        _specialSkillView.IsOn = special != null;
        if (special != null)
        {
            _specialSkillName.Text = string.Format(BattleOptionCharaInfoPopupStrings.LabelSkillName, special.SkillName);
            Fill(special, _specialSkillText, _specialSkillGauge, specialSkillGaugeValue);
        }
        _weaknessSkillView.IsOn = weakness != null;
        if (weakness != null) Fill(weakness, _weaknessSkillText, _weaknessSkillGauge, weaknessSkillGaugeValue);
        // The popup uses this result to decide whether to show this view and the tabs.
        return special != null || weakness != null;

        // Shared by both sections. The gauge gets the count needed for activation before the
        // current one, for example 10 and then 7, and the value is set at once, without a run-up
        // from the previous content.
        static void Fill(TriggerSkillMaster skill, RichLabel text, GaugeViewBase gauge, uint value)
        {
            text.Text = skill.Description;
            gauge.Initialize(skill.ActivateCount);
            gauge.SetImmediateValue(value);
        }
    }
}
