/*
 * Shows what a new player level has brought: maximum HP, both defenses and stamina, each compared
 * with the level before. InitializeAsync leaves the panel out when the level is unchanged.
 * Otherwise it fills the texts, and ShowGain collects those that have something to tell in a list.
 * ShowAsync plays the sound after the fade, and WaitNextAsync lets the collected texts rise
 * through BattleResultGain before it waits for the button.
 */
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.User;
using Kelm.UseCase.UserData;
using Vintrel.Input;

namespace Kelm.Scene.BattleResult.View;

/// <summary>The player has reached another level.</summary>
public sealed class BattleResultUserLevelUpView : BattleResultPhaseViewBase
{
    readonly UserImageView _userImageView = null!;
    readonly RichLabel _userBeforeLevelText = null!, _userLevelText = null!;
    readonly RichLabel _maxHpText = null!, _diffMaxHpText = null!;
    readonly RichLabel _physicDefenseText = null!, _diffPhysicDefenseText = null!;
    readonly RichLabel _magicDefenseText = null!, _diffMagicDefenseText = null!;
    readonly RichLabel _beforeStaminaText = null!, _afterStaminaText = null!, _messageText = null!;
    readonly ButtonView _nextButtonView = null!;
    /// <summary>
    /// Filled by ShowGain during InitializeAsync and read by WaitNextAsync, so the order of these
    /// calls matters.
    /// </summary>
    readonly List<RichLabel> _tweenTargets = [];

    public override bool IsOverlay => true;

    public override async Task<bool> InitializeAsync(BattleResultSceneViewModel model)
    {
        // Data must exist on both sides. Missing data is treated like an unchanged level.
        if (model is not { BeforeData: { } before, AfterData: { } after } || before.LevelAndExp.Level == after.LevelAndExp.Level) return false;
        // Input is blocked just for the preload. The using lifts the block when loading ends, even
        // by an exception.
        using (InputBlockController.BlockWithUsing()) await SE.UserLevelUp.PreloadAsync();
        _userImageView.UpdateView(UserDataUseCaseFactory.Create().Get().UserGender.Value);
        var (old, now) = (UserLevelMaster.Get(before.LevelAndExp.Level), UserLevelMaster.Get(after.LevelAndExp.Level));
        _userBeforeLevelText.Text = BattleResultStrings.ParamValue.Format(old.Level);
        _userLevelText.Text = BattleResultStrings.ParamValue.Format(now.Level);
        ShowGain(_maxHpText, _diffMaxHpText, old.Hp, now.Hp);
        ShowGain(_physicDefenseText, _diffPhysicDefenseText, old.PhysicDefense, now.PhysicDefense);
        ShowGain(_magicDefenseText, _diffMagicDefenseText, old.MagicDefense, now.MagicDefense);
        ShowStamina(before.Stamina ?? new(), after.Stamina ?? new(), model.ConsumedStamina);
        return true;
    }

    public override async Task ShowAsync()
    {
        // The fade is awaited first, so the sound falls on a panel that is fully seen.
        await base.ShowAsync();
        SE.UserLevelUp.Play();
    }

    public override Task WaitNextAsync()
    {
        foreach (var text in _tweenTargets) BattleResultGain.Rise(text).LinkTo(Object);
        return _nextButtonView.OnClickAsync();
    }

    /// <summary>
    /// From 100 to 120 the value shows 120, the gain shows 20, and the gain text is set down to
    /// rise. From 100 to 100 the gain stays empty and is not animated.
    /// </summary>
    void ShowGain(RichLabel value, RichLabel gain, uint before, uint after)
    {
        value.Text = BattleResultStrings.ParamValue.Format(after);
        gain.Text = after == before ? "" : BattleResultStrings.ParamValuePlus.Format(after - before);
        if (after != before) _tweenTargets.Add(gain);
    }

    void ShowStamina(Stamina before, Stamina after, uint consumed)
    {
        var hasGrown = before.Max < after.Max;
        // What the battle cost is taken off the old stamina. Min keeps the unsigned subtraction
        // from going below zero: 10 with 4 consumed gives 6, 10 with 15 consumed gives 0.
        _beforeStaminaText.Text = BattleResultStrings.StaminaValueAndMax.Format(before.Current - Math.Min(before.Current, consumed), before.Max);
        _afterStaminaText.Text = (hasGrown ? BattleResultStrings.StaminaValueAndMax : BattleResultStrings.StaminaValueAndMaxNoChangeMax)
            .Format(after.Current, after.Max);
        _messageText.Text = hasGrown ? BattleResultStrings.UserLevelUpMessage : BattleResultStrings.UserLevelUpMessageNoChangeMax;
    }
}

/// <summary>How much a value has grown rises into its place.</summary>
static class BattleResultGain
{
    /// <summary>
    /// Rise sets the text to Low and makes it transparent in no time, then moves it to High over
    /// Duration. Without fading in, the alpha returns to 1 as the movement starts.
    /// </summary>
    const float Low = -0.25f, High = 30.5f, Duration = 0.5f;

    /// <param name="fadesIn">Else it is seen from the start.</param>
    public static Sequence Rise(RichLabel gain, bool fadesIn = true) => new Sequence()
        .Append(gain.Rect.MoveYTo(Low, 0)).Join(gain.FadeTo(0, 0))
        .Append(gain.Rect.MoveYTo(High, Duration)).Join(gain.FadeTo(1, fadesIn ? Duration : 0));
}
