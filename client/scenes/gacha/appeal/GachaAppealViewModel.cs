/*
 * Holds what an appeal shows and loads it. The constructors of GachaAppealViewModel all end in the
 * primary one, which wraps each card in a GachaAppealCardViewModel. That one derives the form of
 * the card from the action index, but its film, sprite and icon stay empty until
 * LoadResourcesAsync has finished, which must happen before the scene view plays.
 */
using Kelm.Common.Sound;
using Kelm.Core.AssetLoader;
using Kelm.Core.Sound;
using Kelm.Presentation.UIParts;
using Kelm.Rule.AssetPathDefines;
using Kelm.UseCase.AppealProduction;

namespace Kelm.Scene.GachaAppeal;

/// <summary>The cards that are shown off together, and why.</summary>
public sealed class GachaAppealViewModel(AppealProductionOpeningType openingType,
    IEnumerable<(CardMaster Card, KingActionIndex ActionIndex, bool WithMovie)> cards)
{
    public GachaAppealViewModel(AppealProductionModel model) : this(model.OpeningType, model.Cards) { }

    /// <summary>
    /// The one flag is copied to each card, whereas the primary constructor takes a flag for each.
    /// </summary>
    public GachaAppealViewModel(AppealProductionOpeningType openingType, IEnumerable<(CardMaster Card, KingActionIndex ActionIndex)> cards, bool withMovie)
        : this(openingType, cards.Select(card => (card.Card, card.ActionIndex, withMovie))) { }

    public AppealProductionOpeningType OpeningType { get; } = openingType;
    /// <summary>
    /// Made into an array at once: a lazy query would build new view models at each pass, without
    /// the loaded resources.
    /// </summary>
    public GachaAppealCardViewModel[] CardList { get; } =
        [.. cards.Select(static card => new GachaAppealCardViewModel(card.Card, card.ActionIndex, card.WithMovie))];
}

/// <summary>A card with the skill that it is known for.</summary>
public sealed class GachaAppealCardViewModel(CardMaster master, KingActionIndex actionIndex, bool withMovie)
{
    const float VocalSongFadeTime = 0.2f;

    readonly bool _withMovie = withMovie;
    /// <summary>
    /// Decides the sprite, the film and the song together. Other action indexes, UltimateVelorin
    /// among them, take the default form.
    /// </summary>
    readonly CardImageMode _imageMode = actionIndex switch
    {
        KingActionIndex.UltimateTyrant => CardImageMode.Tyrant,
        KingActionIndex.UltimateSacred => CardImageMode.Sacred,
        _ => CardImageMode.Default,
    };

    public CardMaster CardMaster { get; } = master;

    /// <summary>None when the card has nothing in that place.</summary>
    public KingSkillMaster? SkillMaster { get; } = master.GetSkill(actionIndex);

    /// <summary>Few cards have a film.</summary>
    public LocalFilePath? VideoFilePath { get; private set; }
    public SpriteAndFocusPoint CardSprite { get; private set; }
    public Sprite? SkillIconSprite { get; private set; }

    public async Task LoadResourcesAsync()
    {
        // Without the flag no film is asked for, and the null leads the scene view to a clip
        // without movie.
        VideoFilePath = _withMovie ? await new AssetPath<LocalFilePath>(AssetPathCard.GetProductMoviePath(CardMaster, _imageMode)).LoadAsync() : null;
        CardSprite = await AssetPathCard.LoadFullScreeSpriteAsync(CardMaster, _imageMode);
        SkillIconSprite = SkillMaster == null ? null : await new AssetPath<Sprite>(SkillMaster.GetSkillIconPath()).LoadAsync();
    }

    public void PlayVocalSong()
    {
        // Without a player or a song for this form, the current music simply goes on.
        if (SoundManager.Instance?.BGMPlayer is { } player && CardMaster.GetMusicMaster(_imageMode) is { } song)
            SoundHelper.Play(player, song.GetBattleBgmName(), isLoop: false, fadeTime: VocalSongFadeTime);
    }
}
