using Kelm.DataModel;
using Kelm.DataModel.EditUnit;

namespace Kelm.Scene.Battle;

/// <summary>Units of players whom nobody has seen play: to try a stage with, as strong as it asks for.</summary>
public static class BattleUnits
{
    /// <summary>The cards that a new player owns.</summary>
    public static readonly string[] First = ["102", "202", "302", "502"];

    /// <summary>Three of them heal: no unit takes longer.</summary>
    public static readonly string[] Healers = ["201", "301", "501", "801"];

    /// <summary>One of each sort: those, then top cards with three healers, with two, with one and with none.</summary>
    public static readonly string[][] Sorts =
        [First, Healers, ["101", "201", "301", "501"], ["101", "201", "401", "601"], ["101", "501", "601", "701"]];

    /// <summary>The levels at which a player who keeps up has raised his Kings by a grade.</summary>
    static readonly uint[] GradeUpLevels = [21, 40, 60, 80];

    /// <summary>
    /// Kings with these cards, raised until the unit has this power; at the latest to the last level. Neither boards nor equipment help.
    /// </summary>
    /// <param name="cards">The ids of cards; one that ends in "s" or "t" has its Sacred or Tyrant form.</param>
    public static BattleStartData.BattleUnit OfPower(uint power, params IReadOnlyList<string> cards)
    {
        for (var level = 1u; ; level++)
        {
            var unit = OfLevel(level, cards);
            if (level == KingLevelMaster.Table.All.Last.Level || GetPower(unit) >= power) return unit;
        }
    }

    public static BattleStartData.BattleUnit OfLevel(uint level, params IReadOnlyList<string> cards)
    {
        var shield = ShieldMaster.Default;
        return new()
        {
            Shield = new() { ShieldId = shield.ShieldId, Level = 1, BattleParameter = BattleParameter.Create(ShieldLevelMaster.Get(shield.ShieldId, 1)) },
            // A player's own level grows about three eighths as fast as his Kings'.
            UserLevel = UserLevelMaster.Get(Math.Clamp(level * 3 / 8, 1, UserLevelMaster.Table.All.Last.Level)),
            Characters = [.. cards.Select(card => MakeKing(card, level))],
        };
    }

    /// <summary>The number that the player sees beside a stage's recommended power.</summary>
    public static uint GetPower(BattleStartData.BattleUnit unit)
    {
        var power = BattleParameterHelper.GetUserTotalBattleValue(CompositeBattleParameter.Create(unit.UserLevel) + unit.Shield.BattleParameter);
        foreach (var chara in unit.Characters ?? [])
            if (chara != null)
                power += BattleParameterHelper.GetTotalBattleValue(chara.GetParameter(), chara.SkillLevels, chara.MainCardMaster, chara.King!.Grade);
        return power;
    }

    /// <summary>Why nobody can fight with these cards; null when they are a unit.</summary>
    public static string? FindFault(IEnumerable<string> cards)
    {
        HashSet<uint> kings = [];
        foreach (var word in cards)
        {
            if (!uint.TryParse(word.TrimEnd('s', 't'), out var id) || CardMaster.GetOrDefault(id) is not { } card) return $"There is no card \"{word}\".";
            if (!kings.Add(card.King.Id)) return $"{word} is a second card of the same King.";
        }
        return null;
    }

    static BattleStartData.BattleUnitChara MakeKing(string word, uint level)
    {
        var form = word[^1] switch { 's' => CardImageMode.Sacred, 't' => CardImageMode.Tyrant, _ => CardImageMode.Default };
        var card = UserCard.Generate(uint.Parse(form == CardImageMode.Default ? word : word[..^1]), OpenPanelType.None);
        if (form == CardImageMode.Sacred) card.UltimateSacredSkillLevel = 1;
        if (form == CardImageMode.Tyrant) card.UltimateTyrantSkillLevel = 1;
        return new()
        {
            King = UserKing.Generate(card.KingId, grade: 1 + (uint)GradeUpLevels.Count(up => level >= up), level, exp: 0),
            MainCard = new(card),
            ImageMode = form,
        };
    }
}
