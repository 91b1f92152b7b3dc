/*
 * Runs the show of the drawn cards together with the state machine. Initialize resets the state,
 * ReadyAsync preloads the sounds, and PlayAsync sets up the first card and waits for _isFinished.
 * In between, the clips call the public methods, which play sounds and steer the machine through
 * triggers, numbers and its speed. ToNextResult leads from card to card, called by a clip or by
 * OnSkip, until Finish raises the flag.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Presentation.UIParts;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.GachaProduction;

/// <summary>
/// Leads through the show. The state machine beside it plays the clips, and they call what stands here: sounds, the song, the
/// next card. What the player taps goes back to the machine as triggers.
/// </summary>
public sealed class GachaProductionAnimatorController : Component
{
    const float FadeOutSeconds = 0.5f, EffectInterval = 0.01f;

    /// <summary>
    /// ReadyAsync loads these ahead. An effect that a clip plays belongs in this list too, or it
    /// isn't ready in advance.
    /// </summary>
    static readonly SE[] s_effects =
    [
        SE.GachaExpectationHigh, SE.GachaExpectationLow, SE.GachaAdvance, SE.GachaMakerPink, SE.GachaMakerBlue, SE.GachaMakerGreen, SE.GachaMakerOrange,
        SE.GachaLightR, SE.GachaLightSR, SE.GachaLightSSR, SE.GachaDecisionR, SE.GachaDecisionSR, SE.GachaDecisionSSR, SE.GachaReversal,
    ];

    readonly StateMachine _animator = null!;
    readonly GachaProductionTapLabelView _tapButtonView = null!;
    readonly GachaProductionCardInfoView _cardInfoView = null!;
    readonly ButtonView _screenButton = null!;
    readonly ButtonView _skipButton = null!;
    readonly SpriteRenderer[] _cardSprites = [];
    readonly RichLabel _cardMessage = null!;
    readonly GachaProductionRarityViewManager _rarityViewManager = null!;
    readonly GachaProductionMakerView _makerView = null!;

    /// <summary>To be silenced by a skip.</summary>
    [Live] readonly List<AudioPlayback> _monitoringAudioPlaybackList = [];
    [Live] GachaProductionViewModel _model = null!;
    [Live] GachaProductionCardViewModel[] _cardList = [];
    [Live] GachaProductionCardViewModel _current = null!;
    [Live] CompositeDisposable _disposables = new();

    /// <summary>The wait for the tap that leads on from a card.</summary>
    [Live] IDisposable? _clickToNextDisposable;
    [Live] IDisposable? _tapLoopButtonDisposable;
    /// <summary>
    /// Where TapLoopEnd jumps back to. Null means that no loop is open.
    /// </summary>
    string? _tapLoopState;
    /// <summary>
    /// _lastBgmTime is the position of the music when a song took over, from which RestartMusic
    /// goes on.
    /// </summary>
    float _tapLoopStartTime, _lastBgmTime;
    /// <summary>
    /// _currentCardIndex is the card that ShowNextCard has set up; _fixedCardIndex catches up when
    /// UpdateCardSprites puts its picture on. While it is smaller, the player hasn't seen the
    /// current card yet, and OnSkip depends on that.
    /// </summary>
    int _currentCardIndex, _fixedCardIndex;
    bool _tapLoopFinished, _isFinished, _isSingle, _withoutBGM;

    static IBGMPlayer? Music => SoundManager.Instance?.BGMPlayer;

    bool HasNext => _currentCardIndex < _cardList.Length - 1;

    public void Initialize(GachaProductionViewModel model)
    {
        // Drops the subscriptions of an earlier show, or one tap on skip would be handled twice. A
        // new container is needed because a disposed one disposes at once whatever is added to it.
        _disposables.Dispose();
        _disposables = new();
        _disposables.RegisterTo(DestroyToken);
        (_model, _cardList, _isSingle, _withoutBGM) = (model, model.Results, model.IsSingle, model.WithoutBGM);
        // Before the first card, as ShowNextCard counts up before it reads.
        _currentCardIndex = _fixedCardIndex = -1;
        _tapButtonView.Initialize();
        _rarityViewManager.Initialize(model);
        _makerView.Initialize(model);
        (_tapLoopState, _tapLoopStartTime, _tapLoopFinished, _isFinished) = (null, 0, false, false);
        _skipButton.Object.IsOn = model.CanSkip;
        _skipButton.OnClick().Where(_ => model.CanSkip).Subscribe(_ => OnSkip()).AddTo(_disposables);
    }

    /// <summary>
    /// To be called after Initialize, which sets _withoutBGM. The music is stopped and loaded here,
    /// but it starts with the player's tap in ShowTapButton.
    /// </summary>
    public async Task ReadyAsync()
    {
        await Task.WhenAll(s_effects.Select(static effect => effect.PreloadAsync()));
        if (_withoutBGM || Music is not { } music) return;
        music.Stop();
        await music.AudioPlayer.PreloadAsync(BgmNames.Gacha);
    }

    /// <summary>Ends after the last card.</summary>
    public async Task PlayAsync(CancellationToken ct)
    {
        _animator.SetFlag("IsSingle", _isSingle);
        // Comes first because the calls from the clips read _current. There must be at least one
        // card.
        ShowNextCard();
        // Without an opening nobody taps, so the loop is closed here and the machine sent straight
        // on to the first card.
        if (_model.WithoutOpening)
        {
            FinishTapLoop();
            TriggerToFirstCard();
        }
        // Finish only raises the flag; the subscriptions to taps and skip are released here, once
        // the wait is over.
        await Wait.Until(() => _isFinished, ct);
        _disposables.Dispose();
    }

    // What the clips call

    public void ShowTapButton()
    {
        // A skip may have ended the loop before the clip gets here, and then the prompt must not
        // come back.
        if (_tapLoopFinished) return;
        _tapButtonView.Show();
        // The clip can pass here again as the loop repeats. Without this, each pass would leave
        // another handler for the same tap.
        _tapLoopButtonDisposable?.Dispose();
        _tapLoopButtonDisposable = _screenButton.OnClick().Take(1).Subscribe(_ =>
        {
            FinishTapLoop();
            if (!_withoutBGM && Music is { } music) SoundHelper.Play(music, BgmNames.Gacha);
        }).AddTo(_disposables);
    }

    public void TapLoopStart()
    {
        // Only the first pass sets the mark; later rounds of the loop keep it.
        if (_tapLoopState == null && !_tapLoopFinished) (_tapLoopState, _tapLoopStartTime) = (_animator.Current, _animator.NormalizedTime);
    }

    /// <summary>Back to the start of the loop, until the player has tapped.</summary>
    public void TapLoopEnd()
    {
        // FinishTapLoop clears the state, so after the tap the clip runs on past this point.
        if (_tapLoopState != null) _animator.Play(_tapLoopState, _tapLoopStartTime);
    }

    public void ShowFeaturingMaker() => _makerView.ShowFeaturingMaker();
    public void PlayOpeningSe() => (_model.IsRareOpening ? SE.GachaExpectationHigh : SE.GachaExpectationLow).Play(interval: EffectInterval);
    public void PlayGachaAdvanceSe() => SE.GachaAdvance.Play(interval: EffectInterval);

    public void PlayMakerSe()
    {
        var effect = _makerView.FeaturingMaker switch
        {
            Npc.Anoixi => SE.GachaMakerPink,
            Npc.Kalokairi => SE.GachaMakerBlue,
            Npc.Fthinoporo => SE.GachaMakerGreen,
            Npc.Cheimonas => SE.GachaMakerOrange,
            _ => null,
        };
        // Remembered so that OnSkip can fade it out. Without a match for the featured maker
        // nothing is played.
        if (effect != null) _monitoringAudioPlaybackList.Add(effect.Play(interval: 0));
    }

    /// <param name="index">Of the card whose light goes on.</param>
    public void PlayRaritySe(int index)
    {
        // The index comes from the clip, which may have more lights than there are cards: with one
        // card, index 5 stays silent.
        if (index < _cardList.Length) ByFirstLook(_cardList[index], SE.GachaLightR, SE.GachaLightSR, SE.GachaLightSSR).Play(interval: 0);
    }

    /// <summary>For an opening after which the first door doesn't knock by itself.</summary>
    public void PlayDecisionRaritySeUnderSROnce()
    {
        if (_currentCardIndex == 0) PlayDecisionRaritySeUnderSR();
    }

    /// <summary>
    /// Goes by ListViewRarity, not by the card's real rarity. SSR gets no sound here, as
    /// PlayDecisionRaritySeSSR has its own.
    /// </summary>
    public void PlayDecisionRaritySeUnderSR() => ByFirstLook(_current, SE.GachaDecisionR, SE.GachaDecisionSR, SE.None).Play(interval: EffectInterval);

    public void PlayDecisionRaritySeSSR()
    {
        if (_current.ViewType is GachaProductionResultViewType.SSR or GachaProductionResultViewType.RToSSR or GachaProductionResultViewType.SRToSSR)
            _monitoringAudioPlaybackList.Add(SE.GachaDecisionSSR.Play(interval: 0));
    }

    public void PlayReversalRaritySe()
    {
        // Relies on the order of the enum: RToSR and whatever follows it count as a reversal, so
        // the place of a new value matters.
        if (_current.ViewType >= GachaProductionResultViewType.RToSR) SE.GachaReversal.Play(interval: EffectInterval);
    }

    public void TriggerToFirstCard() => _animator.SetTrigger("TriggerToNext");

    public void EmitEffectAnimation(int value)
    {
        // Set before the trigger, so that the machine finds the new number when it reacts.
        _animator.SetNumber("EffectAnimationId", value);
        _animator.SetTrigger("EffectAnimationEmit");
    }

    /// <summary>The King sings, and his card shows what it really is.</summary>
    public void StartVocalSong()
    {
        // Must be read before the song replaces the music, or the position would be that of the
        // song.
        _lastBgmTime = Music?.Playback.Value.Time ?? 0;
        if (Music is { } music && _current.CardMaster.GetMusicMaster(CardImageMode.Default) is { } song) SoundHelper.Play(music, song.GetBattleBgmName());
        _rarityViewManager.UpdateCurrent(_current.CardMaster.Rarity);
    }

    public void UpdateCardSprites()
    {
        // Marks the card as seen, so a skip from now on leads past it. The skip button, which
        // OnSkip hides, comes back here as well.
        _fixedCardIndex = _currentCardIndex;
        _skipButton.Object.IsOn = _model.CanSkip;
        foreach (var renderer in _cardSprites) SpriteFocusPointApplierHelper.Apply(renderer, _current.CardSprite);
    }

    public void ShowCardInfo() => _cardInfoView.Object.IsOn = true;

    /// <summary>The clip stands still until the player has seen enough.</summary>
    public void EnableToClickNext()
    {
        // The tap sets the speed back to 1 if a card follows. After the last card the clip stays
        // still and the show ends.
        _animator.Speed = 0;
        _clickToNextDisposable = _screenButton.OnClick().Take(1).Subscribe(_ =>
        {
            if (HasNext) _animator.Speed = 1;
            else Finish();
        }).AddTo(_disposables);
    }

    public void ToNextResult()
    {
        // Checked first, since ShowNextCard would read past the end of the list.
        if (CheckExit()) return;
        ShowNextCard();
        _animator.SetTrigger("TriggerToNext");
    }

    /// <summary>Ends the show if there is no further card.</summary>
    public bool CheckExit()
    {
        if (!HasNext) Finish();
        return !HasNext;
    }

    /// <summary>
    /// Rarities other than SR and SSR fall to the sound for R.
    /// </summary>
    static SE ByFirstLook(GachaProductionCardViewModel card, SE r, SE sr, SE ssr) => card.ListViewRarity switch
    {
        CardRarity.SR => sr,
        CardRarity.SSR => ssr,
        _ => r,
    };

    /// <summary>Leads to the next card of a top rarity; those are never passed over.</summary>
    void OnSkip()
    {
        _clickToNextDisposable?.Dispose(); // or it would lead on once more
        // The clip may be standing still in EnableToClickNext, and then no trigger would move it
        // on.
        _animator.Speed = 1;
        FinishTapLoop();
        _skipButton.Object.IsOn = false;
        foreach (var playback in _monitoringAudioPlaybackList.Where(static playback => playback.IsPlaying)) playback.StopAsync(FadeOutSeconds).Forget();
        _monitoringAudioPlaybackList.Clear();
        // A top card that is set up but not yet seen, such as an SSR in first place during the
        // opening, is led to instead of being passed over.
        if (_fixedCardIndex < _currentCardIndex && _current.CardMaster.Rarity.IsMaxRarity())
        {
            _animator.SetTrigger("TriggerToNext");
            return;
        }
        while (HasNext && !_cardList[_currentCardIndex + 1].CardMaster.Rarity.IsMaxRarity()) _currentCardIndex++;
        // The loop stops one short of the top card, because ToNextResult moves on by one itself.
        // From index 0 in R, R, SR, SSR it counts to 2, and the card at 3 is shown. With no top
        // card left it reaches the last index, and CheckExit ends the show.
        ToNextResult();
    }

    void FinishTapLoop()
    {
        // A tap, a skip and a show without opening all lead here, so a second call has to be
        // harmless.
        if (_tapLoopFinished) return;
        _tapLoopFinished = true;
        _tapButtonView.Hide();
        (_tapLoopState, _tapLoopStartTime) = (null, 0);
        _tapLoopButtonDisposable?.Dispose();
    }

    void ShowNextCard()
    {
        _current = _cardList[++_currentCardIndex];
        _cardInfoView.Object.IsOn = false;
        _cardInfoView.UpdateView(_current.CardMaster);
        _animator.SetNumber("ResultViewType", (int)_current.ViewType);
        _rarityViewManager.UpdateCurrent(_current.ListViewRarity);
        _cardMessage.Object.IsOn = false;
        _cardMessage.Text = _current.CardMaster.GachaMessage;
        // No song has played before the first card, so there is nothing to bring back.
        if (_currentCardIndex > 0) RestartMusic();
        // The last card has no successor and hands over its own rarity: with three cards, index 2
        // gives Math.Min(3, 2).
        _animator.SetNumber("NextViewRarity", (int)_cardList[Math.Min(_currentCardIndex + 1, _cardList.Length - 1)].ListViewRarity);
    }

    void Finish()
    {
        // The last card's song may still be playing, so the gacha music is brought back before the
        // show ends.
        RestartMusic();
        _isFinished = true;
    }

    /// <summary>After a song the music goes on where it was.</summary>
    void RestartMusic()
    {
        if (!_withoutBGM) Music?.PlayWithSettings(BgmNames.Gacha, new() { IsLoop = true, StartTime = _lastBgmTime, FadeTime = 0 });
    }
}
