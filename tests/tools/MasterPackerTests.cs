/*
 * Checks the master data packer from both ends: what a MemoryDatabase reads out of the packed
 * bytes, and which problems are told when the text tables are wrong. Each test writes its tables
 * into a temporary folder of its own, then loads the packed result or goes through Problems, which
 * expects packing to fail. Problems are compared as whole ordered lists, so a changed wording or
 * order breaks a test just as a missing check does.
 */
using Kelm.Shared.Master;
using Pack.Master;

namespace Tests;

public sealed class MasterPackerTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    /// <summary>
    /// The table name may carry a subfolder in front, which must exist already because
    /// File.WriteAllText creates none.
    /// </summary>
    void Write(string table, string text) => File.WriteAllText(Path.Combine(_folder, table + ".txt"), text);

    /// <summary>
    /// Packing has to throw here, with one problem on each line of the message; the folder is cut
    /// out so that expectations begin with the relative path. Without arguments Pack gets null in
    /// place of an empty list.
    /// </summary>
    string[] Problems(params string[] assets)
    {
        var told = Assert.Throws<FormatException>(() => MasterPacker.Pack(_folder, assets is [] ? null : assets)).Message;
        return told.Replace(_folder + Path.DirectorySeparatorChar, "").Split('\n');
    }

    [Fact]
    public void Rows_are_written_singly_or_as_a_table_and_stored_in_key_order()
    {
        // Level 5 comes first to show that the stored order follows the key. In the table, ..4
        // continues from Level 1 and gives the rows 2, 3 and 4, while ..300 spreads NeedExp evenly
        // over them from the 0 of the empty cell: 100, 200, 300. NeedGrade 2 has no dots and is
        // repeated in all three.
        Write("KingLevelMaster", """
            # Levels of all Kings
            * StartAt: 2000/01/01
            * EndAt: 2999/12/31 23:59:59

            Level: 5
            NeedExp: 5000

            Level | NeedExp | NeedGrade
            1     |         | 1
            ..4   | ..300   | 2
            """);
        // A raw string hands the backslashes on as written, so it is the packer that has to make a
        // line break of one and a bar inside the value of the other.
        Write("TextDataMaster", """
            Category | VarName | Value
            Strings  | Two     | 一行目\n二行目 \| 終
            """);
        ResolverSettingRuntimeInitializer.RegisterResolvers();

        var db = new MemoryDatabase(MasterPacker.Pack(_folder));
        Assert.Equal([(1u, 0u, 1u), (2u, 100u, 2u), (3u, 200u, 2u), (4u, 300u, 2u), (5u, 5000u, 0u)],
            db.KingLevelMasterTable.All.Select(row => (row.Level, row.NeedExp, row.NeedGrade)));
        Assert.All(db.KingLevelMasterTable.All, row => Assert.Equal(new DateTime(2999, 12, 31, 23, 59, 59), row.EndAt));
        Assert.Equal("一行目\n二行目 | 終", db.TextDataMasterTable.All.First.Value);
    }

    [Fact]
    public void Rows_of_one_table_may_lie_in_several_folders()
    {
        foreach (var (feature, row) in new[] { ("a", 2), ("b", 1), ("c", 2) })
        {
            Directory.CreateDirectory(Path.Combine(_folder, feature));
            Write(Path.Combine(feature, "ItemMaster"), $"Id: {row}");
        }
        // Folder c repeats the Id of folder a, and the later file is the one blamed. Once it is
        // gone, the rows of a and b form one table in key order.
        Assert.Equal([Path.Combine("c", "ItemMaster.txt:1: Unique failed: Id, value = 2")], Problems());
        File.Delete(Path.Combine(_folder, "c", "ItemMaster.txt"));
        ResolverSettingRuntimeInitializer.RegisterResolvers();
        Assert.Equal([1u, 2u], new MemoryDatabase(MasterPacker.Pack(_folder)).ItemMasterTable.All.Select(row => row.Id));
    }

    [Fact]
    public void Every_fault_is_named_with_file_and_line()
    {
        Write("Unknown", "");
        // 4294967296 is one more than a UInt32 holds, and ..0 cannot count up from the Id 3 before
        // it. The unknown column is told at the first row, not at the heading.
        Write("ItemMaster", """
            Id | ItemType | Value1     | MaxNum | Cheap
            1  | Nothing  |            |        |
            2  |          | 4294967296 |        |
            2  |          |            | -1     |
            3  |          |            |        | 1 | 2
            ..0|          |            |        |
            """);
        Write("EquipmentGradeMaster", """
            Rarity: R
            Grade: 1
            __ItemId1__: 2

            Rarity: R
            Grade: 3
            __ItemId1__: 7

            Rarity: SR
            """);
        // Unknown is written first but told last, since problems are ordered by file and line.
        Assert.Equal(
        [
            "EquipmentGradeMaster.txt:5: Item1: ItemMaster has no row 7",
            "EquipmentGradeMaster.txt:5: R has no Grade 2",
            "EquipmentGradeMaster.txt:9: the row has no Grade",
            "ItemMaster.txt:2: ItemMaster has no column Cheap",
            "ItemMaster.txt:2: ItemType: Nothing is no ItemType",
            "ItemMaster.txt:3: Value1: 4294967296 is no UInt32",
            "ItemMaster.txt:4: MaxNum: -1 is no UInt32",
            "ItemMaster.txt:4: Unique failed: Id, value = 2",
            "ItemMaster.txt:5: 6 values for 5 columns",
            "ItemMaster.txt:6: .. needs a row before it with a lower Id",
            "Unknown.txt:1: there is no master table Unknown",
        ], Problems());
    }

    [Fact]
    public void Of_a_thing_that_needs_rows_in_several_tables_the_forgotten_ones_are_named()
    {
        Write("StarConditionMaster", "ConditionId: 1");
        Write("QuestFieldMaster", "FieldId: 1");
        Write("QuestStarConditionMaster", """
            Id | __ConditionId1__ | __ConditionId2__ | __ConditionId3__
            0  | 1                | 1                | 1
            1  | 1                | 1                | 1
            """);
        // Stage 1 has rows in none of the three tables it needs, which makes one problem naming
        // all three. Stage 2 lacks waves and drop rewards too, yet only its king is expected to be
        // told.
        Write("SubQuestStageMaster", """
            Id | __StarConditionId__ | LimitEditKingId
            1  | 1                   |
            2  | 0                   | 8
            """);
        Write("SubQuestStageWaveMaster", """
            StageId | Wave | __FieldId__ | EnemyIds
            3       | 2    | 1           | 5, 6
            """);
        // The type decides which table the id is looked up in: Sub 1 is found in
        // SubQuestStageMaster, Main 1 has no row to point at.
        Write("SubQuestOpenConditionMaster", """
            StageId | Index | RequiredQuestStageType | RequiredQuestStageId
            2       | 1     | Sub                    | 1
            2       | 2     | Main                   | 1
            """);
        Assert.Equal(
        [
            "SubQuestOpenConditionMaster.txt:3: RequiredQuestStageId: MainQuestStageMaster has no row 1",
            "SubQuestStageMaster.txt:2: 1 needs rows in SubQuestDropRewardMaster (StageId 1), SubQuestStageWaveMaster (StageId 1), "
                + "SubQuestOpenConditionMaster (StageId 1)",
            "SubQuestStageMaster.txt:3: LimitEditKingId: KingMaster has no row 8",
            "SubQuestStageWaveMaster.txt:2: EnemyIds: EnemyMaster has no row 5",
            "SubQuestStageWaveMaster.txt:2: EnemyIds: EnemyMaster has no row 6",
            "SubQuestStageWaveMaster.txt:2: 3 has no Wave 1",
            "SubQuestStageWaveMaster.txt:2: StageId: nothing in SubQuestStageMaster has 3",
        ], Problems());
    }

    [Fact]
    public void Rewards_and_files_that_are_not_there_are_named()
    {
        Write("ItemMaster", """
            Id | ResourceName
            1  | medal
            2  | crown
            """);
        // Here too RewardType picks the table for RewardId. Item 2 exists and FreeDia with 0
        // points nowhere, so neither is told.
        Write("QuestClearRewardMaster", """
            TableId | Index | RewardType          | RewardId
            1       | 1     | Item                | 2
            1       | 2     | Item                | 3
            1       | 3     | EventQuestStageOpen | 4
            1       | 4     | Quirky              | 5
            1       | 5     | FreeDia             | 0
            """);
        // The one asset given matches medal, which leaves crown as the missing file. Problems that
        // mention TableId are left out of the comparison.
        Assert.Equal(
        [
            "ItemMaster.txt:3: ResourceName: there is no file crown",
            "QuestClearRewardMaster.txt:3: RewardId: ItemMaster has no row 3",
            "QuestClearRewardMaster.txt:4: RewardId: EventQuestStageMaster has no row 4",
            "QuestClearRewardMaster.txt:5: RewardId: KingQuirkyMaster has no row 5",
        ], Problems("Icon/Item/icon_medal.png").Where(static problem => !problem.Contains("TableId")));
    }
}
