using Kelm.Shared.Master;
using Pack;

namespace Tests;

/// <summary>Who is in the master rows can be seen: no screen has to show a stand-in.</summary>
public class CardPictureTests
{
    static readonly HashSet<string> s_pictures =
    [
        .. Directory.GetFiles(GameRules.ContentFolder, "paths.txt", SearchOption.AllDirectories).SelectMany(PathTable.Read).Select(line => line.Path),
    ];

    static CardPictureTests() => GameRules.Load();

    [Fact]
    public void Every_card_has_its_pictures_in_all_sizes_and_forms() => Assert.Empty(
        from card in CardMaster.Table.All
        from form in CardSkillReferenceMaster.Table.All.Where(skill => skill.Id == card.Id)
            .Select(skill => (KingActionIndex)skill.SkillIndex switch { KingActionIndex.UltimateSacred => "_s", KingActionIndex.UltimateTyrant => "_t", _ => "" }).Distinct()
        from picture in new[] { "FullScreen", "Home", "LargeThumbnail", "Thumbnail", "CardThumbnail" }.Select(size => $"{size}/{size}_{card.CardResourceName}{form}")
            .Append($"FullScreen/FullScreen_{card.CardResourceName}{form}_FocusPoint")
            .Append($"SDChara/FullSD_{card.King.Id:0000000000}{form}")
        where !s_pictures.Contains("CardImage/" + picture)
        select picture);

    [Fact]
    public void Every_King_and_maker_has_his_pictures() => Assert.Empty(
        KingMaster.Table.All.SelectMany(king => new[] { "L", "M", "sd", "tyrant" }.Select(size => $"CharaImage/character_{size}/character_{size}_{king.Id:0000}"))
            .Concat(NpcMaster.Table.All.Where(npc => npc.NpcType == (uint)NpcType.Maker).Select(maker => $"Icons/Maker/maker_icon_{maker.Id:0000}"))
            .Except(s_pictures));
}
