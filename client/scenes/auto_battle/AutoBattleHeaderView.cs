/*
 * Binds the header of an automatic run, and the objects that depend on the player's options, to
 * reactive values. Initialize subscribes once for the whole run, and later songs and rounds arrive
 * through those subscriptions. A song or battle that is still null leaves the display as it is.
 * The flashing end text follows a value of its own, worked out again whenever the round or the
 * wish to stop changes.
 */
using Kelm.Scene.AutoBattle.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UseCase.GameOption;

namespace Kelm.Scene.AutoBattle.View;

/// <summary>The round, the song, and how the battle stands.</summary>
public sealed class AutoBattleHeaderView : Component
{
    const float FlashSeconds = 1;

    readonly RichLabel _titleText = null!, _characterText = null!, _singerText = null!;
    readonly RichLabel _loopCountText = null!, _loopMaxText = null!;
    readonly CanvasGroup _endAutoBattleText = null!;
    readonly BattleSpeedButtonView _speedButtonView = null!;
    readonly ButtonView _optionButton = null!;
    readonly BattleWaveView _waveView = null!;
    readonly BattleRestTimeView _restTimeView = null!;
    /// <summary>
    /// Joins two sources, the round count and the player's wish to stop, into one value that drives
    /// the flashing text.
    /// </summary>
    [Live] readonly ReactiveValue<bool> _isEnding = new();
    [Live] Tween? _flash;

    public Observable<Unit> OnClickAutoBattleOptionButton => _optionButton.OnClick(SE.BattleMenuOpen);

    public void Initialize(AutoBattleViewModel viewModel)
    {
        viewModel.CurrentMusic.Subscribe(UpdateMusicInfoText).RegisterTo(DestroyToken);
        _loopMaxText.Text = viewModel.TotalLoopCount.ToString();
        viewModel.LoopCount.Subscribe(count =>
        {
            _loopCountText.Text = count.ToString();
            _isEnding.Set(viewModel.IsEnding);
        }).RegisterTo(DestroyToken);
        // IsEnding is a plain value that reports no change by itself, so it is read again here as
        // well as at each new round.
        viewModel.IsWaitingLoopBreak.Subscribe(_ => _isEnding.Set(viewModel.IsEnding)).RegisterTo(DestroyToken);
        _isEnding.Subscribe(UpdateEndAutoBattleText).RegisterTo(DestroyToken);
        viewModel.CurrentBattle.Subscribe(UpdateCurrentBattle).RegisterTo(DestroyToken);
    }

    public void UpdateCurrentBattle(BattleSceneViewModel? viewModel)
    {
        // There is no battle before the first round. Each later round brings a new view model, and
        // the three parts are bound to it again.
        if (viewModel == null) return;
        _speedButtonView.Initialize(viewModel);
        _waveView.Initialize(viewModel.WaveViewModel);
        _restTimeView.Initialize(viewModel);
    }

    /// <summary>Flashes while the last round is fought.</summary>
    public void UpdateEndAutoBattleText(bool isActive)
    {
        // The old loop has to go first, or two of them would pull at the same alpha.
        _flash?.Kill();
        _flash = null;
        // A stopped fade may leave the text half transparent, so it starts again from full.
        _endAutoBattleText.Alpha = 1;
        _endAutoBattleText.Object.IsOn = isActive;
        if (!isActive) return;
        // One cycle takes two seconds, from 1 to 0 and back to 1, and ends where it began, so
        // repeating shows no jump.
        _flash = new Sequence().Append(Fade(0)).Append(Fade(1)).Repeat().LinkTo(this);

        Tween Fade(float alpha) => _endAutoBattleText.FadeTo(alpha, FlashSeconds).With(Ease.Linear);
    }

    public void UpdateMusicInfoText(AutoBattleMusicViewModel? musicViewModel)
    {
        // Stays null when no song can be played; the texts are then left untouched.
        if (musicViewModel == null) return;
        _titleText.Text = musicViewModel.Master.MusicName;
        _characterText.Text = AutoBattleStrings.Character.Format(musicViewModel.Master.GetCharacterName());
        var singer = musicViewModel.Master.GetSingerName();
        _singerText.Text = AutoBattleStrings.Singer.Format(singer);
        _singerText.Object.IsOn = singer != ""; // not everybody gives his name
    }
}

/// <summary>Shows the song's title and its lines as the player's options say.</summary>
public sealed class AutoBattleOptionBindingView : Component
{
    readonly SceneObject[] _songTitleObjects = [], _lyricsObjects = [];

    public void Initialize(ReactiveBattleSettingsModel settings)
    {
        // Bound to the settings model itself, so a switch changed there takes effect without
        // another call.
        settings.IsDisplaySongTitle.Subscribe(isShown => Show(_songTitleObjects, isShown)).RegisterTo(DestroyToken);
        settings.IsDisplayLyrics.Subscribe(isShown => Show(_lyricsObjects, isShown)).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// One option can govern several objects; an empty array is fine.
    /// </summary>
    static void Show(SceneObject[] objects, bool isShown)
    {
        foreach (var each in objects) each.IsOn = isShown;
    }
}
