/*
 * Fills one place in the list of Kings and hands out its animations. Initialize sets the gauges to
 * the state before the battle, while the grade comes from the King after it, and AnimateAsync then
 * runs the gauges up to the later experience. Initialize has to come first, since it stores the
 * view model that AnimateAsync reads.
 */
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.UIParts.Fukidashi;
using Kelm.UIParts.Icon.TensionIcon;
using Kelm.UIParts.King;

namespace Kelm.Scene.BattleResult.View;

/// <summary>A King, what he has learnt, and what he says to it.</summary>
public sealed class BattleResultKingResultListItemView : Component
{
    const float SpeechDuration = 0.5f;

    readonly SceneObject _allView = null!, _infoView = null!;
    readonly KingImageView _kingImageView = null!;
    readonly RichLabel _gradeText = null!, _maxLevelText = null!;
    readonly Image _gradeImage = null!;
    readonly BattleResultGaugeViewBase _levelGaugeView = null!, _closenessGaugeView = null!;
    readonly FukidashiView _fukidashiView = null!;
    readonly BattleResultBonusIconView _expBonusIcon = null!, _closenessBonusIcon = null!;
    readonly TensionIconView _tensionIconView = null!;
    BattleResultKingResultListItemViewModel? _viewModel;

    /// <summary>None hides the whole place.</summary>
    public void Initialize(BattleResultKingResultListItemViewModel? viewModel)
    {
        _viewModel = viewModel;
        if (viewModel == null)
        {
            _allView.IsOn = _kingImageView.Object.IsOn = false;
            return;
        }
        _kingImageView.UpdateView(viewModel.BeforeUserKing.KingMaster);
        // A fixed unit is treated like a missing King: the picture stays, while info, speech and
        // tension are hidden.
        var king = viewModel.IsFixedUnit ? null : viewModel.UserKing;
        _infoView.IsOn = _fukidashiView.Object.IsOn = _tensionIconView.Object.IsOn = king != null;
        if (king == null) return;

        var before = viewModel.BeforeUserKing;
        var level = before.LevelDataModel;
        _gradeText.Text = king.Grade.ToString();
        _gradeImage.Sprite = viewModel.GradeSprite;
        _maxLevelText.Text = (level.IsLevelMax ? BattleResultStrings.LevelTextMax : BattleResultStrings.LevelTextDefault).Format(level.MaxLevel);
        _levelGaugeView.Initialize(level);
        _closenessGaugeView.Initialize(before.ClosenessLevelDataModel);
        if (viewModel.Serif != "") _fukidashiView.SetSerifText(viewModel.Serif);
        // A type other than these two gives null, and the ?. passes over it. KingExpUp, for
        // example, calls Show on the experience icon alone.
        foreach (var type in viewModel.QuirkyBonusTypes)
            (type switch
            {
                QuirkyType.KingClosenessExpUp => _closenessBonusIcon,
                QuirkyType.KingExpUp => _expBonusIcon,
                _ => null,
            })?.Show([before.KingMasterId]);
        _tensionIconView.UpdateView(viewModel.Tension, withAnimation: true, isInit: false);
    }

    /// <summary>The King speaks, and each gauge that has something to count is a step.</summary>
    public IEnumerable<Task> AnimateAsync(CancellationToken ct)
    {
        // The pattern fails without a view model, for a fixed unit and without a King after the
        // battle. The sequence is then empty, so the caller counts no step for this place.
        if (_viewModel is not { IsFixedUnit: false, UserKing: { } king }) yield break;
        // As an iterator the method does nothing until it is walked through, so the speech starts
        // with the caller's ToArray.
        if (_viewModel.Serif != "") _fukidashiView.OnShowAnimation(SpeechDuration, 0, 0);
        // The gauges don't wait for each other: walking on starts the second while the first still
        // runs.
        if (_levelGaugeView.AnimateAsync(king.LevelDataModel.TotalExp, ct) is { } level) yield return level;
        if (_closenessGaugeView.AnimateAsync(king.ClosenessLevelDataModel.TotalExp, ct) is { } trust) yield return trust;
    }
}
