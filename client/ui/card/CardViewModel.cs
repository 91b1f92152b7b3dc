using Kelm.Battle.Parameter;
using Kelm.DataModel;

namespace Kelm.UIParts.Card;

/// <summary>A card as the player looks at it, his own or one that he could get.</summary>
public sealed class CardViewModel
{
    /// <summary>A card of the player. Once its Sacred form is learned, that takes the place of the usual one.</summary>
    public CardViewModel(UserCardDataModel card, CardImageMode mode)
    {
        Master = card.Master!;
        Parameter = card.BattleParameter;
        SkillLevels = card.SkillLevels!;
        SelectableImageModes = [.. card.GetEnableImageModes()];
        ImageMode = mode == CardImageMode.Default && SelectableImageModes.Contains(CardImageMode.Sacred) ? CardImageMode.Sacred : mode;
    }

    /// <summary>A card that nobody owns, with as much of its ability board open.</summary>
    public CardViewModel(CardMaster card, OpenPanelType type)
    {
        var sample = UserCard.Generate(card.Id, type);
        Master = card;
        Parameter = sample.BattleParameter;
        SkillLevels = sample;
        SelectableImageModes = [.. Enum.GetValues<CardImageMode>().Where(mode => card.GetSkill(mode.ToUltimateSkill()) != null)];
        ImageMode = type switch
        {
            OpenPanelType.Sacred => CardImageMode.Sacred,
            OpenPanelType.Tyrant => CardImageMode.Tyrant,
            _ => CardImageMode.Default,
        };
    }

    public CardMaster Master { get; }
    public BattleParameter Parameter { get; }
    public ICardSkillLevels SkillLevels { get; }
    public CardImageMode[] SelectableImageModes { get; }
    public CardImageMode ImageMode { get; private set; }

    /// <summary>Hides the ways out to other screens.</summary>
    public bool HideSceneChangeButtons { get; set; }

    public void ChangeImageMode(CardImageMode mode) => ImageMode = mode;

    public uint GetTotalBattleValue() => BattleParameterHelper.GetTotalBattleValue(Parameter, SkillLevels, Master, grade: 0);
}

static class CardImageModeExtensions
{
    /// <summary>The slot of the ultimate skill that belongs to a form.</summary>
    public static KingActionIndex ToUltimateSkill(this CardImageMode mode) => mode switch
    {
        CardImageMode.Sacred => KingActionIndex.UltimateSacred,
        CardImageMode.Tyrant => KingActionIndex.UltimateTyrant,
        _ => KingActionIndex.UltimateVelorin,
    };
}
