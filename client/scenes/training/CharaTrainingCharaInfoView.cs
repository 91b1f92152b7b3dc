/*
 * Shows a King's level, grade, experience and battle values, with a preview of a level-up or a
 * grade-up. InitializeAsync has to come first: it stores the view model that the other methods
 * read and subscribes to its demo gauge, demo level and gains. Demo levels are drawn as a
 * level-up, while ChangeLevelView draws either preview from the King's real level. Both ways meet
 * in UpdateLevelView, which fills the labels and starts or stops the status animation.
 */
using Kelm.Common.Animation;
using Kelm.Scene.CharaTraining.ViewModel;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.King;
using Model.Level;

namespace Kelm.Scene.CharaTraining.View;

/// <summary>What a preview is about. Each has the tab of its number.</summary>
public enum ShowType
{
    /// <summary>
    /// The number is also passed to the status animation player, so renumbering changes which clip
    /// a preview plays.
    /// </summary>
    LevelUp = 0,
    GradeUp = 1,
}

/// <summary>The sheet with a King's level, grade and values, and what they would become.</summary>
public sealed class CharaTrainingCharaInfoView : Component
{
    readonly RectGaugeView _levelGaugeView = null!;
    readonly SceneObject _levelMaxImage = null!;
    readonly RichLabel _levelText = null!, _maxLevelText = null!, _gradeText = null!, _expText = null!;
    readonly Image _gradeImage = null!;
    readonly RichLabel _attackText = null!, _speedText = null!, _magicAttackText = null!, _hpText = null!, _defenseText = null!, _magicDefenseText = null!;
    readonly RichLabel _diffAttackText = null!, _diffSpeedText = null!, _diffMagicAttackText = null!;
    readonly RichLabel _diffHpText = null!, _diffDefenseText = null!, _diffMagicDefenseText = null!;
    readonly AnimationClipPlayer _expUpEffect = null!, _levelUpEffect = null!, _levelUpCharaFlashEffect = null!;
    readonly KingImageView _kingImageForAnimation = null!;
    readonly AnimationClipsPlayer _statusAnimationPlayer = null!;
    readonly CompositeDisposable _disposable = [];
    CharaTrainingCharaInfoViewModel _viewModel = null!;

    public Task InitializeAsync(CharaTrainingCharaInfoViewModel viewModel)
    {
        // Clear ends the subscriptions to an earlier view model but leaves the container usable,
        // so the sheet can be initialized again. Dispose in OnDestroyed is final.
        _disposable.Clear();
        // The callbacks subscribed below read this field, so it has to be set before them.
        _viewModel = viewModel;
        UpdateParameterView();
        viewModel.DemoGaugeDataModel.Subscribe(UpdateExpGaugeView).AddTo(_disposable);
        viewModel.DemoKingLevel.Subscribe(level => UpdateLevelView(ShowType.LevelUp, level)).AddTo(_disposable);
        viewModel.Gain.Subscribe(ShowGain).AddTo(_disposable);
        foreach (var effect in new[] { _expUpEffect, _levelUpEffect, _levelUpCharaFlashEffect }) effect.Stop();
        return Task.CompletedTask;
    }

    public void EnableLevelMaxImage(bool isShown) => _levelMaxImage.IsOn = isShown;

    public void ChangeLevelView(ShowType showType) => UpdateLevelView(showType, _viewModel.KingLevel);

    public void OnPlayExpUpEffect() => _expUpEffect.Play();

    public void OnPlayLevelUpEffect()
    {
        _levelUpEffect.Play();
        // The image gets this King before the flash starts, so that the flash doesn't show one
        // from an earlier call.
        _kingImageForAnimation.UpdateView(_viewModel.UserKing.KingMaster);
        _levelUpCharaFlashEffect.Play();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void UpdateParameterView()
    {
        var values = _viewModel.BattleParameter;
        Show(_hpText, values.MaxHp);
        Show(_attackText, values.PhysicAttack);
        Show(_magicAttackText, values.MagicAttack);
        Show(_defenseText, values.PhysicDefense);
        Show(_magicDefenseText, values.MagicDefense);
        Show(_speedText, values.Speed);

        static void Show(RichLabel label, uint value) => label.Text = BattleParameterStrings.Status.Format(value);
    }

    void ShowGain(BattleParameterGain gain)
    {
        Show(_diffHpText, gain.MaxHp);
        Show(_diffAttackText, gain.PhysicAttack);
        Show(_diffMagicAttackText, gain.MagicAttack);
        Show(_diffDefenseText, gain.PhysicDefense);
        Show(_diffMagicDefenseText, gain.MagicDefense);
        Show(_diffSpeedText, gain.Speed);

        // A gain of 0 empties the label, which also removes the text of an earlier preview.
        static void Show(RichLabel label, uint value) => label.Text = value == 0 ? "" : CharaTrainingStrings.Plus.Format(value);
    }

    void UpdateExpGaugeView(ExpGaugeDataModel gauge)
    {
        _expText.Text = (_viewModel.HasCampaign ? CharaTrainingStrings.ExpValueAndMaxWithCampaign : CharaTrainingStrings.ExpValueAndMax)
            .Format(gauge.CurrentExp, gauge.NextExp);
        // The gauge is set up anew each time, because the experience needed can differ from one
        // demo level to the next.
        _levelGaugeView.Initialize(gauge.NextExp);
        _levelGaugeView.SetValue(gauge.CurrentExp, 0);
    }

    void UpdateLevelView(ShowType showType, uint level)
    {
        if (showType == ShowType.LevelUp) ShowLevelUp(level);
        else ShowGradeUp(level);
    }

    void ShowLevelUp(uint level)
    {
        _gradeText.Text = CharaTrainingStrings.KingGradeValue.Format(_viewModel.KingGrade);
        _gradeImage.Sprite = _viewModel.CurrentGradeSprite;
        _maxLevelText.Text = CharaTrainingStrings.LevelTextSmall.Format(_viewModel.MaxLevel);
        // Only a level above the King's own counts as a change. With the real level, as from
        // ChangeLevelView, the animation stops.
        PlayStatusAnimation(ShowType.LevelUp, _viewModel.KingLevel < level);
        _levelText.Text = GetLevelText(level).Format(level);
    }

    /// <summary>
    /// The order of the tests matters. With King level 40 and maximum 50, level 50 gives
    /// LevelTextMax, 45 gives LevelTextUp and 40 gives LevelTextDefault. A King already at 50 must
    /// be caught first, or he would get LevelTextMax as if he were just reaching it.
    /// </summary>
    MasterString GetLevelText(uint level) =>
        _viewModel.KingLevel >= _viewModel.MaxLevel ? CharaTrainingStrings.LevelTextMaxDefault
        : level >= _viewModel.MaxLevel ? CharaTrainingStrings.LevelTextMax
        : level > _viewModel.KingLevel ? CharaTrainingStrings.LevelTextUp
        : CharaTrainingStrings.LevelTextDefault;

    /// <summary>
    /// Previews the next grade: a King of grade 3 who can still rise is shown with grade 4, its
    /// sprite and its maximum level. At the highest grade there is no next one to look up, so his
    /// current grade, sprite and maximum stay and the animation stops. The level itself is shown as
    /// passed in.
    /// </summary>
    void ShowGradeUp(uint level)
    {
        var isMax = _viewModel.IsGradeMax;
        PlayStatusAnimation(ShowType.GradeUp, !isMax);
        _levelText.Text = CharaTrainingStrings.LevelTextSmall.Format(level);
        _maxLevelText.Text = isMax
            ? CharaTrainingStrings.MaxLevel2.Format(_viewModel.MaxLevel)
            : CharaTrainingStrings.MaxLevel.Format(KingLevelMaster.GetMaxLevel(_viewModel.KingGrade + 1));
        _gradeText.Text = CharaTrainingStrings.GradeText.Format(isMax ? _viewModel.KingGrade : _viewModel.KingGrade + 1);
        _gradeImage.Sprite = isMax ? _viewModel.CurrentGradeSprite : _viewModel.NextGradeSprite;
    }

    /// <summary>What would change is alive; else everything rests.</summary>
    void PlayStatusAnimation(ShowType showType, bool isPlayed)
    {
        if (isPlayed) _statusAnimationPlayer.Play((int)showType);
        else CancelAnimation();
    }

    void CancelAnimation() => _statusAnimationPlayer.Stop();
}
