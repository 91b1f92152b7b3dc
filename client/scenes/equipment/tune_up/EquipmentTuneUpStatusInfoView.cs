/*
 * Draws the status panel of the piece and previews what a choice would change. InitializeAsync
 * binds the panel to a view model: its gauge drives the experience bar and the level text, and its
 * differences fill the small gain labels. UpdateLevelView then picks between the level layout and
 * the grade layout, which share the same labels, image and animation player. InitializeAsync has
 * to come first, because the other methods read the view model it stores.
 */
using Kelm.Common.Animation;
using Kelm.SpriteTables;
using Kelm.UIParts.Campaign;
using Kelm.UIParts.Equipment;
using Kelm.UIParts.Gauge;
using Model.Level;

namespace Kelm.Scene.EquipmentTuneUp;

/// <summary>The piece itself, with its level, grade and values, and what they would become.</summary>
public sealed class EquipmentTuneUpStatusInfoView : Component
{
    readonly EquipmentView _equipmentView = null!;
    readonly RectGaugeView _levelGaugeView = null!;
    readonly SceneObject _levelMaxImage = null!;
    readonly RichLabel _levelText = null!, _maxLevelText = null!, _gradeText = null!, _expText = null!;
    readonly Image _gradeImage = null!;
    readonly RichLabel _diffAttackText = null!, _diffSpeedText = null!, _diffMagicAttackText = null!;
    readonly RichLabel _diffHpText = null!, _diffDefenseText = null!, _diffMagicDefenseText = null!;
    readonly RichLabel _diffResistRedText = null!, _diffResistBlueText = null!, _diffResistYellowText = null!;
    readonly RichLabel _diffResistGreenText = null!, _diffResistWhiteText = null!, _diffResistBlackText = null!;
    /// <summary>
    /// These may be missing, so every use goes through OrNull and a missing effect is skipped.
    /// </summary>
    readonly AnimationClipPlayer? _expUpEffect, _levelUpEffect, _levelUpIconEffect;
    readonly AnimationClipsPlayer _statusAnimationPlayer = null!;
    readonly CompositeDisposable _disposables = [];
    EquipmentTuneUpStatusInfoViewModel _viewModel = null!;

    public Task InitializeAsync(EquipmentTuneUpStatusInfoViewModel viewModel)
    {
        _disposables.Clear();
        // Stored before the subscription below, whose handler reaches UpdateLevelView and reads
        // this field.
        _viewModel = viewModel;
        viewModel.DemoGaugeData.Subscribe(UpdateExpGaugeView).AddTo(_disposables);
        UpdateParameterView();
        Show(viewModel.DiffPhysicAttack, _diffAttackText);
        Show(viewModel.DiffPhysicDefense, _diffDefenseText);
        Show(viewModel.DiffSpeed, _diffSpeedText);
        Show(viewModel.DiffMaxHp, _diffHpText);
        Show(viewModel.DiffMagicAttack, _diffMagicAttackText);
        Show(viewModel.DiffMagicDefense, _diffMagicDefenseText);
        Show(viewModel.DiffResistRed, _diffResistRedText);
        Show(viewModel.DiffResistBlue, _diffResistBlueText);
        Show(viewModel.DiffResistYellow, _diffResistYellowText);
        Show(viewModel.DiffResistGreen, _diffResistGreenText);
        Show(viewModel.DiffResistWhite, _diffResistWhiteText);
        Show(viewModel.DiffResistBlack, _diffResistBlackText);
        // Effects of the previous state are cut off here, so a new one must be started after this
        // method and not before.
        _expUpEffect.OrNull()?.Stop();
        _levelUpEffect.OrNull()?.Stop();
        _levelUpIconEffect.OrNull()?.Stop();
        return Task.CompletedTask;

        // A gain of 0 leaves the label empty, and 1250 is shown as +1,250. The subscription ends
        // with the next InitializeAsync.
        void Show(Observable<uint> diff, RichLabel label) =>
            diff.Subscribe(value => label.Text = value == 0 ? "" : EquipmentTuneUpStrings.Plus.Format(value)).AddTo(_disposables);
    }

    public void UpdateParameterView() => _equipmentView.UpdateView(_viewModel.Data);

    /// <summary>
    /// Passes 0 as the level, so a change of tab shows the present level and not an earlier
    /// preview.
    /// </summary>
    public void ChangeShowType(ShowType showType) => UpdateLevelView(showType, 0);

    public void OnPlayExpUpEffect() => _expUpEffect.OrNull()?.Play();

    public void OnPlayLevelUpEffect()
    {
        _levelUpEffect.OrNull()?.Play();
        _levelUpIconEffect.OrNull()?.Play();
    }

    public void OnPlayLotteryEffect() => _equipmentView.PlayOptionAnimation(isRarity: false);

    protected override void OnDestroyed() => _disposables.Dispose();

    /// <summary>The campaign that colours the text is the Kings' one.</summary>
    void UpdateExpGaugeView(ExpGaugeDataModel gauge)
    {
        // Asked anew at each gauge update, so a campaign that begins or ends shows with the next
        // one.
        var hasCampaign = new CampaignModel(CampaignCategory.TrainingExp).HasCampaign;
        _expText.Text = (hasCampaign ? EquipmentTuneUpStrings.ExpValueAndMaxWithCampaign : EquipmentTuneUpStrings.ExpValueAndMax)
            .Format(gauge.CurrentExp, gauge.NextExp);
        _levelGaugeView.Initialize(gauge.NextExp);
        _levelGaugeView.SetValue(gauge.CurrentExp, 0);
        // A gauge update puts up the level layout whatever tab is open, which is why the scene
        // view applies the grade tab again after a rebuild.
        UpdateLevelView(ShowType.LevelUp, gauge.Level);
    }

    /// <param name="demoLevel">The level that a choice would give; 0 is the present one.</param>
    void UpdateLevelView(ShowType showType, uint demoLevel)
    {
        var level = _viewModel.Data.LevelDataModel;
        // Replaced before the layouts are called, so both of them receive a real level and can
        // compare it.
        if (demoLevel == 0) demoLevel = level.Level;
        if (showType == ShowType.GradeUp) ShowGradeUp(demoLevel);
        else ShowLevelUp(showType, demoLevel);
    }

    void ShowLevelUp(ShowType showType, uint demoLevel)
    {
        var (data, level) = (_viewModel.Data, _viewModel.Data.LevelDataModel);
        _levelMaxImage.IsOn = level.IsLevelMax;
        ShowGrade(EquipmentTuneUpStrings.KingGradeValue, data.Grade);
        _maxLevelText.Text = EquipmentTuneUpStrings.LevelTextSmall.Format(level.MaxLevel);
        PlayStatusAnimation(showType, level.Level < demoLevel);
        // The order matters, because a piece already at its limit would also pass the second test.
        // At level 8 of 10, a preview of 8 gives the default text, 9 the raised one and 10 the
        // maximum one; at level 10 the first text is taken.
        var text = level.IsLevelMax ? EquipmentTuneUpStrings.LevelTextMaxDefault
            : demoLevel >= level.MaxLevel ? EquipmentTuneUpStrings.LevelTextMax
            : demoLevel > level.Level ? EquipmentTuneUpStrings.LevelTextUp
            : EquipmentTuneUpStrings.LevelTextDefault;
        _levelText.Text = text.Format(demoLevel);
    }

    void ShowGradeUp(uint demoLevel)
    {
        var data = _viewModel.Data;
        // Decides whether there is a next grade. Without one, the animation rests and the panel
        // keeps the present grade and its level limit.
        var isMax = data.Grade >= data.MaxGrade;
        PlayStatusAnimation(ShowType.GradeUp, !isMax);
        _levelMaxImage.IsOn = false;
        _levelText.Text = EquipmentTuneUpStrings.LevelTextSmall.Format(demoLevel);
        // The limit of Grade + 1 is looked up only when that grade exists.
        _maxLevelText.Text = isMax
            ? EquipmentTuneUpStrings.MaxLevel2.Format(data.LevelDataModel.MaxLevel)
            : EquipmentTuneUpStrings.MaxLevel.Format(EquipmentLevelMaster.GetMaxLevel(data.Rarity, data.Grade + 1));
        // Grade 3 of 5 is shown as 4, and grade 5 of 5 stays 5.
        ShowGrade(EquipmentTuneUpStrings.GradeText, isMax ? data.Grade : data.Grade + 1);
    }

    void ShowGrade(MasterString text, uint grade)
    {
        _gradeText.Text = text.Format(grade);
        // Number and panel sprite are set together from one grade, so they can't disagree.
        _gradeImage.Sprite = KingGradeSpriteTable.Instance.GetPanelSprite(grade);
    }

    /// <summary>What would change is alive; else everything rests.</summary>
    void PlayStatusAnimation(ShowType showType, bool isShowStatusAnimation)
    {
        // The numbers are positions in the clip player: 0 for levels, 1 for the rest. The lottery
        // tab doesn't get this far, since it previews the present level and so has no gain to
        // animate.
        if (isShowStatusAnimation) _statusAnimationPlayer.Play(showType == ShowType.LevelUp ? 0 : 1);
        else CancelAnimation();
    }

    void CancelAnimation() => _statusAnimationPlayer.Stop();
}
