/*
 * Shows a King's level above a gauge that the base counts up. The base calls OnLevelUp for the
 * starting level and again at each change; the first rise turns on the extra objects and an
 * endless blinking.
 */
using Kelm.Sound;

namespace Kelm.Scene.BattleResult.View;

/// <summary>The experience or the trust of a King.</summary>
public sealed class BattleResultKingGaugeView : BattleResultGaugeViewBase
{
    const float FadeDuration = 0.5f, ReturnDuration = 0.1f, HoldDuration = 1;

    readonly RichLabel _levelText = null!;

    /// <summary>Blinks from the first level on.</summary>
    readonly Image _levelUpImage = null!;

    /// <summary>Seen from the first level on.</summary>
    readonly SceneObject[] _levelUpObjects = [];
    bool _hasRisen;

    protected override void OnLevelUp()
    {
        // The maximum is asked first, so a King who starts there gets its text, yet no sound. From
        // 8 with a maximum of 10, the texts are default at 8, up at 9 and max at 10.
        var isMax = CurrentLevel == Before.MaxLevel;
        var isFirst = CurrentLevel == Before.Level;
        _levelText.Text = (isMax ? BattleResultStrings.LevelTextMax : isFirst ? BattleResultStrings.LevelTextDefault : BattleResultStrings.LevelTextUp)
            .Format(CurrentLevel);
        if (isFirst) return;
        (isMax ? SE.ResultKingLevelMax : SE.ResultKingLevelUp).Play();
        // The blinking repeats without end, so a second rise must not start another.
        if (_hasRisen) return;
        _hasRisen = true;
        foreach (var view in _levelUpObjects) view.IsOn = true;
        new Sequence()
            .Append(_levelUpImage.FadeTo(0, FadeDuration)).Append(_levelUpImage.FadeTo(1, ReturnDuration)).Pause(HoldDuration)
            .Repeat().LinkTo(Object);
    }
}
