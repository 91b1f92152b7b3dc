/*
 * Plays the animation that presents one or two cards. PlayAsync chooses a clip from the opening
 * type, the number of cards and their films, fills in the first card, runs the clip and waits for
 * a last tap. Meanwhile the clip calls the controller, whose subjects bring the scene view to show
 * the next card or to pause until a tap or until the film is nearly over. Both paths share
 * _viewModel and _nextCardIndex, which PlayAsync must set before the clip starts.
 */
using Kelm.Common.Animation;
using Kelm.Presentation.UIParts;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;
using Kelm.UseCase.AppealProduction;

namespace Kelm.Scene.GachaAppeal;

/// <summary>What the clips of an appeal call.</summary>
public sealed class GachaAppealAnimationController : Component
{
    /// <summary>
    /// The limit for WaitVideoEndingAsync: with a film of 8 seconds the clip goes on once 7.5 have
    /// played.
    /// </summary>
    const float VideoFadeOutDuration = 0.5f;

    public Subject<Unit> OnNextCard { get; } = new();
    public Subject<Unit> OnWaitClick { get; } = new();

    /// <summary>Tells how much of the film may be left.</summary>
    public Subject<float> OnWaitVideoEnding { get; } = new();

    public void ToNextCard() => OnNextCard.OnNext(Unit.Default);
    public void WaitClick() => OnWaitClick.OnNext(Unit.Default);
    public void WaitVideoEnding() => OnWaitVideoEnding.OnNext(VideoFadeOutDuration);
}

/// <summary>Plays the clip that fits the cards. It stands still where the player reads or a film runs.</summary>
public sealed class GachaAppealSceneView : Component
{
    readonly ButtonView _screenButtonView = null!;
    readonly AnimationClipsPlayer _animationClipsPlayer = null!;
    readonly GachaAppealAnimationController _controller = null!;
    readonly Image _cardRarityImage = null!;
    readonly Image _cardAttributeImage = null!;
    readonly RichLabel _charaNameText = null!;
    readonly RichLabel _cardNameText = null!;
    readonly RichLabel _cardMessageText = null!;
    readonly RichLabel _cvNameText = null!;
    readonly RichLabel _singerNameText = null!;
    readonly SpriteRenderer[] _cardSprites = [];
    readonly VideoPlayer _videoPlayer = null!;
    readonly RichLabel[] _skillNameTexts = [];
    readonly RichLabel[] _skillDescriptionTexts = [];
    readonly Image[] _skillIconImages = [];
    [Live] GachaAppealViewModel _viewModel = null!;
    /// <summary>
    /// The card that ToNextCard will show, not the one on the screen. It equals the length of the
    /// list when none is left.
    /// </summary>
    int _nextCardIndex;

    /// <summary>The place of each clip in the list of the player.</summary>
    public enum ClipIndex
    {
        /// <summary>
        /// No clip fits. PlayAsync must catch this value before it uses the number as a place in
        /// the list.
        /// </summary>
        Undefined = -1,
        OneCharacterNoMovie = 0,
        TwoCharacterNoMovie = 1,
        TwoCharacterNoMovieSkipMsg = 2,
        OneCharacterWithMovie = 3,
        TwoCharacterWithMovie = 4,
        TwoCharacterNoMovieSkipMsgPickup = 5,
        TwoCharacterNoMovieSkipMsgEventReward = 6,
        TwoCharacterNoMoviePickup = 7,
    }

    /// <summary>
    /// Needs the cards' resources loaded, since a film path is null until then and a clip without
    /// movie would be chosen.
    /// </summary>
    public static ClipIndex GetAnimationClipIndex(GachaAppealViewModel viewModel)
    {
        var cards = viewModel.CardList;
        var isOneCard = cards.DistinctBy(static card => card.CardMaster.Id).Count() == 1; // though perhaps in two forms
        // A single card without a film is enough to rule out the clips with movies.
        var hasMovies = cards.All(static card => card.VideoFilePath != null);
        // The arms are tried from the top, so two new cards that both have films get
        // TwoCharacterWithMovie even if they are the same card; isOneCard matters only after that.
        // Two different cards as an EventRankingReward, or one card from a PickupGacha, match no
        // arm and end as Undefined.
        return (viewModel.OpeningType, cards.Length) switch
        {
            (AppealProductionOpeningType.PickupGacha, 2) => isOneCard ? ClipIndex.TwoCharacterNoMovieSkipMsgPickup : ClipIndex.TwoCharacterNoMoviePickup,
            (AppealProductionOpeningType.EventRankingReward, 2) when isOneCard => ClipIndex.TwoCharacterNoMovieSkipMsgEventReward,
            (AppealProductionOpeningType.NewCard, 1) => hasMovies ? ClipIndex.OneCharacterWithMovie : ClipIndex.OneCharacterNoMovie,
            (AppealProductionOpeningType.NewCard, 2) when hasMovies => ClipIndex.TwoCharacterWithMovie,
            (AppealProductionOpeningType.NewCard, 2) => isOneCard ? ClipIndex.TwoCharacterNoMovieSkipMsg : ClipIndex.TwoCharacterNoMovie,
            _ => ClipIndex.Undefined,
        };
    }

    /// <summary>Ends with a tap.</summary>
    public async Task PlayAsync(GachaAppealViewModel viewModel, CancellationToken ct)
    {
        var clip = GetAnimationClipIndex(viewModel);
        if (clip == ClipIndex.Undefined)
        {
            // Returning here ends the play normally, so the caller goes on without a tap.
            Debug.LogError("再生できない設定です");
            return;
        }
        (_viewModel, _nextCardIndex) = (viewModel, 0);
        // Done before the clip starts, so the first call of ToNextCard from the clip brings the
        // second card.
        ToNextCard();
        await _animationClipsPlayer.PlayAsync((int)clip, ct);
        await WaitForTapAsync(ct);
    }

    protected override void OnCreated()
    {
        // The button is on only while WaitForTapAsync waits, so a tap at another time isn't taken
        // as an answer.
        _screenButtonView.Object.IsOn = false;
        _controller.OnNextCard.Subscribe(_ => ToNextCard()).RegisterTo(DestroyToken);
        _controller.OnWaitClick.Subscribe(_ => WaitClickAsync()).RegisterTo(DestroyToken);
        _controller.OnWaitVideoEnding.Subscribe(WaitVideoEndingAsync).RegisterTo(DestroyToken);
    }

    void ToNextCard()
    {
        // A call after the last card changes nothing, so a clip may ask once too often.
        if (_nextCardIndex < _viewModel.CardList.Length) SetCharacterView(_viewModel.CardList[_nextCardIndex++]);
    }

    async Task WaitClickAsync()
    {
        _animationClipsPlayer.Pause();
        await WaitForTapAsync(default);
        _animationClipsPlayer.Restart();
    }

    async Task WaitForTapAsync(CancellationToken ct)
    {
        _screenButtonView.Object.IsOn = true;
        await _screenButtonView.OnClickAsync(ct: ct);
        _screenButtonView.Object.IsOn = false;
    }

    /// <summary>A film that can't be shown holds nobody up.</summary>
    async Task WaitVideoEndingAsync(float endingDuration)
    {
        _animationClipsPlayer.Pause();
        // A film that isn't playing ends the wait at once. One that plays but isn't prepared yet
        // is waited for, as its length can't be relied on before. After that the time left
        // decides: of 10 seconds, 9.4 still waits and 9.5 goes on.
        await Wait.While(() => _videoPlayer.IsPlaying && (!_videoPlayer.IsPrepared || _videoPlayer.Length - _videoPlayer.Time > endingDuration), DestroyToken);
        _animationClipsPlayer.Restart();
    }

    void SetCharacterView(GachaAppealCardViewModel card)
    {
        card.PlayVocalSong();
        var master = card.CardMaster;
        _cardRarityImage.Sprite = RarityIconSpriteTableHelper.GetIconSprite(master.Rarity);
        _cardAttributeImage.Sprite = BattleAttributeIconSpriteTableHelper.GetIconSprite(master.Attribute);
        _charaNameText.Text = master.King.CharacterName;
        _cardNameText.Text = master.CardName;
        _cardMessageText.Text = master.GachaMessage;
        _cvNameText.Text = master.King.CharacterVoice;
        _singerNameText.Text = master.King.GetSingerName();
        // A card without a film leaves the source as it is.
        if (card.VideoFilePath is { } film) _videoPlayer.Source = film.Path;
        foreach (var renderer in _cardSprites) SpriteFocusPointApplierHelper.Apply(renderer, card.CardSprite);
        // Everything below needs a skill, so whatever applies to all cards has to stand above this
        // line.
        if (card.SkillMaster is not { } skill) return;
        foreach (var text in _skillNameTexts) text.Text = skill.SkillName;
        foreach (var text in _skillDescriptionTexts) text.Text = skill.Description;
        foreach (var icon in _skillIconImages) icon.Sprite = card.SkillIconSprite;
    }
}
