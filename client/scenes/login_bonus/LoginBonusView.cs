/*
 * Shows one login bonus as a page with a row for each day, and plays the receipt of today's
 * reward. InitializeAsync loads the pictures, fills the texts and clones a row per day, keeping
 * today's in _currentDayView. PlayAsync relies on that row: with it there is an animation before
 * the closing tap, without it the first tap ends the page. LoginBonusRewardInfoView is such a row,
 * and carries the animation.
 */
using Kelm.ADV;
using Kelm.Common.Animation;
using Kelm.Core.AssetLoader;
using Kelm.Core.Utils;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.LoginBonus;

/// <summary>One bonus: its days, and whatever there is to see today.</summary>
public sealed class LoginBonusView : Component
{
    /// <summary>
    /// The nullable parts may be missing from a layout, in which case InitializeAsync skips their
    /// step.
    /// </summary>
    readonly Image? _groupResourceImage, _dayResourceImage;
    readonly ADVCharacterViewImage? _advCharacterImage;
    readonly Vector2 _advImageOffset;
    readonly RichLabel? _titleText;
    readonly SceneObject? _termView;
    readonly RichLabel? _startAtText, _endAtText;
    readonly LoginBonusRewardInfoView _rewardInfoView = null!;
    readonly SceneObject _rewardListContext = null!;
    readonly ButtonView _tapScreenButtonView = null!;
    LoginBonusRewardInfoView? _currentDayView;

    public async Task InitializeAsync(Model.LoginBonus.LoginBonus loginBonus)
    {
        if (_groupResourceImage) await _groupResourceImage.AssetLoadAndSetSpriteAsync(new(loginBonus.ResourceName));
        if (Array.Find(loginBonus.LoginBonusDayInfos, info => info.Day == loginBonus.CurrentDay) is { } today) await ShowDayAsync(today);
        _titleText?.Text = loginBonus.Title;
        _termView?.IsOn = loginBonus.IsTermView;
        _startAtText?.Text = LoginBonusStrings.Term.Format(TimeUtility.FromUnixTimeToLocalTime(loginBonus.StartAt));
        _endAtText?.Text = LoginBonusStrings.Term.Format(TimeUtility.FromUnixTimeToLocalTime(loginBonus.EndAt));
        foreach (var info in loginBonus.LoginBonusDayInfos)
        {
            var view = _rewardInfoView.Clone(_rewardListContext.Transform);
            view.Object.IsOn = true;
            // Only days before today count as received: with CurrentDay 2, day 1 is marked and
            // days 2 and 3 are not, as today's row is left to the animation.
            view.UpdateView(info, isReceived: info.Day < loginBonus.CurrentDay);
            if (info.Day == loginBonus.CurrentDay) _currentDayView = view;
        }
        // This row is only the pattern for the clones, which are turned on one by one above.
        _rewardInfoView.Object.IsOn = false;
    }

    /// <summary>A tap shows at once what the player has got; the next one leaves the page.</summary>
    public async Task PlayAsync(CancellationToken ct)
    {
        if (_currentDayView)
        {
            // The linked source ends the loser of the race: after a tap the animation is cancelled
            // and jumps to its end, after the animation the waiting tap is dropped. A cancelled ct
            // reaches both.
            using var either = CancellationTokenSource.CreateLinkedTokenSource(ct);
            await Wait.First(_currentDayView.PlayGetAnimationAsync(either.Token), _tapScreenButtonView.OnClickAsync(ct: either.Token));
            either.Cancel();
        }
        await _tapScreenButtonView.OnClickAsync(ct: ct);
    }

    public async Task LoadAdvCharacterAsync(CharacterParam model)
    {
        var param = new ADVCharacterParam
        {
            CharacterName = model.CharacterName,
            BodyName = model.BodyName,
            PoseName = model.PoseName,
            FaceName = model.FaceName,
            StateName = model.StateName,
        };
        param.AddExtraParts(model.ExtraParts);
        var loader = new ADVCharacterSpriteLoader(param);
        // A result that is not null is an error: it is logged, and no sprites are set.
        if (await loader.InitializeAsync() is { } error)
        {
            Log.Error(error, this);
            return;
        }
        _advCharacterImage!.SetSprites(loader, withRenderEffect: false);
        _advCharacterImage.SetCharaOffsetPosition(_advImageOffset);
    }

    async Task ShowDayAsync(LoginBonusDayInfo today)
    {
        // Without a picture for the day there is nothing to swap, so a character is not loaded
        // either.
        if (!_dayResourceImage) return;
        var hasCharacter = today.AdvCharacter != null && _advCharacterImage;
        _dayResourceImage.Object.IsOn = !hasCharacter;
        _advCharacterImage?.Object.IsOn = hasCharacter;
        if (hasCharacter) await LoadAdvCharacterAsync(today.AdvCharacter!);
        else await _dayResourceImage.AssetLoadAndSetSpriteAsync(new(today.ResourceName));
    }
}

/// <summary>What one day brings.</summary>
public sealed class LoginBonusRewardInfoView : Component
{
    readonly RewardInfoView _rewardInfoView = null!;
    readonly AnimationClipPlayer _getAnimation = null!;
    readonly RichLabel? _dayText;

    public void UpdateView(LoginBonusDayInfo info, bool isReceived)
    {
        _getAnimation.NormalizedTime = 0;
        _dayText?.Text = $"{info.Day}日目";
        _rewardInfoView.UpdateView(new(info.RewardData, isReceived, forceShowOnlyNum: true));
    }

    /// <summary>Cut short it is at its end.</summary>
    public async Task PlayGetAnimationAsync(CancellationToken ct)
    {
        SE.RewardReceive.Play();
        try { await _getAnimation.PlayAsync(ct); }
        catch (OperationCanceledException) { }
        // The row may have been destroyed while the animation ran, so that is checked first.
        if (this) _getAnimation.NormalizedTime = 1;
    }
}
