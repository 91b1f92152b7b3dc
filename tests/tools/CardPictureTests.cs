/*
 * Compares the paths that master rows lead to with the paths that the content's paths.txt tables
 * provide. Most tests build the expected names from the rows, take away those in s_pictures and
 * want nothing left, so a failure lists what is missing. AllHaveTheirOwn also looks into s_made,
 * where each path has its source and recipe, to find two paths that would show the same.
 */
using Kelm.Shared.Master;
using Pack;

namespace Tests;

/// <summary>Who is in the master rows can be seen: no screen has to show a stand-in.</summary>
public class CardPictureTests
{
    /// <summary>What each path is made of.</summary>
    static readonly Dictionary<string, string> s_made = Directory.GetFiles(GameRules.ContentFolder, "paths.txt", SearchOption.AllDirectories)
        .SelectMany(PathTable.Read).DistinctBy(static line => line.Path).ToDictionary(static line => line.Path,
            static line => string.Join(' ', [line.Source, .. line.Recipe]));
    /// <summary>
    /// Has to stand below s_made, because static fields are filled in the order in which they are
    /// written.
    /// </summary>
    static readonly HashSet<string> s_pictures = [.. s_made.Keys];

    /// <summary>
    /// Runs after the fields above are filled; they need only the content folder, not the rows.
    /// </summary>
    static CardPictureTests() => GameRules.Load();

    /// <summary>
    /// The skills of a card tell its forms: a sacred ultimate asks for pictures ending in _s, a
    /// tyrant one for _t, and the rest share the plain name. Each form needs five sizes, a focus
    /// point and a small figure, which is named after the King in ten digits: King 4 has
    /// FullSD_0000000004.
    /// </summary>
    [Fact]
    public void Every_card_has_its_pictures_in_all_sizes_and_forms() => Assert.Empty(
        from card in CardMaster.Table.All
        from form in CardSkillReferenceMaster.Table.All.Where(skill => skill.Id == card.Id)
            .Select(skill => (KingActionIndex)skill.SkillIndex switch
            {
                KingActionIndex.UltimateSacred => "_s",
                KingActionIndex.UltimateTyrant => "_t",
                _ => "",
            }).Distinct()
        from picture in new[] { "FullScreen", "Home", "LargeThumbnail", "Thumbnail", "CardThumbnail" }
            .Select(size => $"{size}/{size}_{card.CardResourceName}{form}")
            .Append($"FullScreen/FullScreen_{card.CardResourceName}{form}_FocusPoint")
            .Append($"SDChara/FullSD_{card.King.Id:0000000000}{form}")
        where !s_pictures.Contains("CardImage/" + picture)
        select picture);

    /// <summary>
    /// The resource name of equipment is already a whole path, while that of an item lacks its
    /// folder.
    /// </summary>
    [Fact]
    public void Every_item_and_piece_of_equipment_has_a_picture_of_its_own() => AllHaveTheirOwn(
        [.. ItemMaster.Table.All.Select(static item => "Icons/ItemIcon/" + item.ResourceName),
            .. EquipmentMaster.Table.All.Select(static piece => piece.ResourceName)]);

    /// <summary>
    /// Kinds with an empty resource name are passed over.
    /// </summary>
    [Fact]
    public void Every_reward_without_a_picture_of_its_own_has_one_for_its_kind() => Assert.Empty(
        RewardTypeMaster.Table.All.Where(static type => !string.IsNullOrEmpty(type.ResourceName))
            .Select(static type => "Icons/RewardIcon/" + type.ResourceName).Except(s_pictures));

    [Fact]
    public void Every_enemy_has_a_picture_of_its_own_and_a_figure()
    {
        AllHaveTheirOwn([.. EnemyMaster.Table.All.Select(static enemy => "Icons/EnemyThumbnail/EnemyThumbnail_" + enemy.ResourceId)]);
        Assert.Empty(EnemyMaster.Table.All.Select(static enemy => "Battle/ImportFiles/SkeletonChara/" + enemy.SkeletonDataPath).Except(s_pictures));
        // The figure's template is looked for as a file on the disk, not among the paths. The
        // prefab's name is given as the message, so a failure tells which one.
        Assert.All(EnemyMaster.Table.All, static enemy =>
            Assert.True(File.Exists(Path.Combine(GameRules.ContentFolder, $"templates/Battle/BattleCharacter/{enemy.BattleCharacterPrefabName}.xml")),
                enemy.BattleCharacterPrefabName));
    }

    [Fact]
    public void Every_song_can_be_heard_whole_and_in_battle_and_has_its_words() => Assert.Empty(
        MusicMaster.Table.All.SelectMany(static song =>
            new[] { $"Sound/BGM/{song.Resources}", $"Sound/BGM/{song.GetBattleBgmName()}", $"MusicLyrics/MusicLyricsData_M{song.Id}" })
            .Except(s_pictures));

    /// <summary>
    /// Chapters and the first two kinds of stages hold whole paths; the others hold names that need
    /// the folder in front.
    /// </summary>
    [Fact]
    public void Every_chapter_and_stage_that_names_a_picture_has_it() => Assert.Empty(
        MainQuestChapterMaster.Table.All.Select(static chapter => chapter.ChapterImgPath)
            .Concat(MainQuestStageMaster.Table.All.Select(static stage => stage.VignetteIconPath))
            .Concat(AreaQuestStageMaster.Table.All.Select(static stage => stage.VignetteIconPath))
            .Concat(MaterialQuestStageMaster.Table.All.Select(static stage => "QuestSelect/Thumbnail/Material/" + stage.ThumbnailPath))
            .Concat(RuinsQuestStageMaster.Table.All.Select(static stage => "QuestSelect/Thumbnail/Ruins/" + stage.ThumbnailPath))
            .Concat(BattleResultTipsMaster.Table.All.Select(static tip => "Tips/" + tip.ResourceName))
            .Except(s_pictures));

    /// <summary>None is missing, and none shows what another one shows.</summary>
    static void AllHaveTheirOwn(string[] paths)
    {
        // Must come first: the next line looks each path up in s_made, which throws for one that
        // isn't there.
        Assert.Empty(paths.Except(s_pictures));
        // Paths with the same source and recipe fall into one group. A path that two rows name is
        // in its group twice, so sharing a picture fails as well.
        Assert.Empty(paths.GroupBy(static path => s_made[path]).Where(static same => same.Count() > 1).SelectMany(static same => same));
    }

    /// <summary>
    /// Ids are filled up to four digits, as in character_L_0004. Of the other persons only makers
    /// need an icon.
    /// </summary>
    [Fact]
    public void Every_King_and_maker_has_his_pictures() => Assert.Empty(
        KingMaster.Table.All.SelectMany(king =>
            new[] { "L", "M", "sd", "tyrant" }.Select(size => $"CharaImage/character_{size}/character_{size}_{king.Id:0000}"))
            .Concat(NpcMaster.Table.All.Where(npc => npc.NpcType == (uint)NpcType.Maker).Select(maker => $"Icons/Maker/maker_icon_{maker.Id:0000}"))
            .Except(s_pictures));
}
