/*
 * Holds what one place in the list of Kings shows. The constructor works everything out once and
 * the properties have no setters, so the spoken line stays the same however often it is read.
 * GetSerif chooses that line from the master table by pattern and speaking order.
 */
using Kelm.SpriteTables;
using Vintrel.Extensions;

namespace Kelm.Scene.BattleResult.ViewModel;

/// <summary>A King at his curtain call.</summary>
public sealed class BattleResultKingResultListItemViewModel
{
    /// <param name="serifOrder">0 begins the talk, 1 answers.</param>
    public BattleResultKingResultListItemViewModel(UserKing beforeUserKing, UserKing? userKing, bool isFixedUnit,
        ResultSerifPattern pattern, int serifOrder, Tension tension, QuirkyType[] quirkyBonusTypes)
    {
        BeforeUserKing = beforeUserKing;
        UserKing = userKing;
        IsFixedUnit = isFixedUnit;
        // Without a King after the battle the rest keeps its defaults: an empty line, no bonus
        // types and no sprite.
        if (userKing == null) return;
        GradeSprite = KingGradeSpriteTable.Instance.GetPanelSprite(userKing.Grade);
        QuirkyBonusTypes = quirkyBonusTypes;
        Serif = GetSerif(beforeUserKing.KingMasterId, pattern, serifOrder);
        Tension = tension;
    }

    public UserKing BeforeUserKing { get; }

    /// <summary>After the battle. None leaves all but his picture away.</summary>
    public UserKing? UserKing { get; }

    /// <summary>Empty for whoever is silent.</summary>
    public string Serif { get; } = "";
    public QuirkyType[] QuirkyBonusTypes { get; } = [];
    public bool IsFixedUnit { get; }
    public Sprite? GradeSprite { get; }
    public Tension Tension { get; }

    /// <summary>A King without a line is silent.</summary>
    static string GetSerif(uint kingId, ResultSerifPattern pattern, int order)
    {
        // The first row of this King counts. Without a row master is null, and each arm gives null
        // too.
        var master = BattleResultSerifMaster.Table.All.FirstOrDefault(serif => serif.KingId == kingId);
        // Normal draws any line, the other patterns take the one at the order. With a single line
        // in SerifPraise, order 0 gets it and order 1 gets null, which ends as an empty string.
        return (pattern switch
        {
            ResultSerifPattern.Normal => master?.SerifNormal?.RandomOrDefault(),
            ResultSerifPattern.Praise => master?.SerifPraise?.ElementAtOrDefault(order),
            ResultSerifPattern.Boast => master?.SerifBoast?.ElementAtOrDefault(order),
            ResultSerifPattern.Tease => master?.SerifTease?.ElementAtOrDefault(order),
            _ => null,
        }) ?? "";
    }
}
