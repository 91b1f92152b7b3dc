/*
 * Checks the saved sort and filter choices of the list screens: their defaults, their lifetime and
 * the repair of incomplete records. LoadOrRegeneration either returns what was saved or builds the
 * defaults, depending on the version. That version comes partly from the master data, so each test
 * starts with the master value 0 loaded and raises it to invalidate a record.
 */
using Kelm.Core.SortFilter;
using MessagePack;
using Tests.Master;

namespace Tests.Data;

public class SortFilterSettingsTests : IDisposable
{
    readonly SaveStore _store = new();

    public SortFilterSettingsTests() => LoadVersion(0);

    public void Dispose() => _store.Dispose();

    static void LoadVersion(int version) =>
        MasterRows.Load(new CommonValueMaster((uint)CommonValueType.KingSortFilterSaveDataVersion, version.ToString()));

    /// <summary>
    /// The leading 3 is the version while the master value is 0. The filters follow, then the sort
    /// order and the sort topic. Each entry begins with its enum value and whether it is selected.
    /// </summary>
    const string KingDefaults =
        "[3,[[[[1,false,0],[2,false,0]]],[[[9006,false,0],[9007,false,0],[9008,false,0],[9009,false,0]]]],"
        + "[[[[0,true,0],[1,false,0]]],[[[0,true,0],[1,false,0],[2,false,0],[3,false,0],[4,false,0],[5,false,0],[6,false,0],[7,false,0],[8,false,0]]]]]";

    [Fact]
    public void Kings_start_with_nothing_filtered()
    {
        var settings = KingListSortFilterSaveData.LoadOrRegeneration();
        Assert.Equal(KingDefaults, MessagePackSerializer.SerializeToJson(settings));
        // No selected entry counts the same as a full selection: nothing is filtered out.
        Assert.True(settings.Filter.Gender.IsAllOrEmpty());
        Assert.Equal("キャラクター順", settings.Sort.Topic.GetSortName());
    }

    [Fact]
    public void The_other_lists_start_as_stated()
    {
        var cards = CardListSortFilterSaveData.LoadOrRegeneration();
        // The attributes are not in numeric order, so the sequence itself is part of the
        // expectation.
        Assert.Equal([1, 2, 4, 3, 5, 6], cards.Filter.Attribute.Entities.Select(x => x.EnumValue));
        Assert.Equal([0, 1], cards.Filter.Dress.Entities.Select(x => x.EnumValue));
        Assert.Equal([1, 2], cards.Filter.BattleCalcType.Entities.Select(x => x.EnumValue));
        Assert.Equal((SortOrderType.Descend, "レア度順"), (cards.Sort.Order.GetOrderType(), cards.Sort.Topic.GetSortName()));

        Assert.Equal(SortOrderType.Descend, EquipmentListSortFilterSaveData.LoadOrRegeneration().Sort.Order.GetOrderType());
        Assert.Equal(SortOrderType.Descend, TradePieceListSortFilterSaveData.LoadOrRegeneration().Sort.Order.GetOrderType());
        Assert.Equal(SortOrderType.Ascend, MusicListSortFilterSaveData.LoadOrRegeneration().Sort.Order.GetOrderType());
        Assert.Equal(
            "[2,[[[[1,false,0],[2,false,0],[3,false,0],[4,false,0],[5,false,0],[6,false,0],[7,false,0],[8,false,0]]],"
                + "[[[1,false,0],[2,false,0]]]],[[[[0,true,0],[1,false,0]]]]]",
            MessagePackSerializer.SerializeToJson(PresentListFilterSaveData.LoadOrRegeneration()));
    }

    [Fact]
    public void A_choice_lasts_until_the_version_changes()
    {
        var settings = KingListSortFilterSaveData.LoadOrRegeneration();
        settings.Filter.Gender.Entities[1].IsSelect = true;
        // The first entry is deselected and no other is chosen, yet the order then reads as
        // Descend.
        settings.Sort.Order.Entities[0].IsSelect = false;
        settings.Save();

        settings = KingListSortFilterSaveData.LoadOrRegeneration();
        Assert.False(settings.Filter.Gender.IsAllOrEmpty());
        Assert.Equal([Gender.Women], settings.Filter.Gender.GetSelectItems());
        Assert.Equal(SortOrderType.Descend, settings.Sort.Order.GetOrderType());

        // Raising the master value by 1 turns the expected version from 3 into 4. The saved record
        // no longer matches, and its choice is lost.
        LoadVersion(1);
        settings = KingListSortFilterSaveData.LoadOrRegeneration();
        Assert.Equal(4, settings.Version);
        Assert.Empty(settings.Filter.Gender.GetSelectItems());
    }

    /// <summary>
    /// The version 3 is current in each case, so the record is not rejected for its age and the
    /// gaps themselves have to be filled. They range from absent groups over null lists and null
    /// entries to a surplus element, which is ignored.
    /// </summary>
    [Theory]
    [InlineData("[3]")]
    [InlineData("[3,null,[null,[null]]]")]
    [InlineData("[3,[[null]],[[[null]],[[]],7]]")]
    public void What_is_missing_becomes_the_default(string stored)
    {
        MessagePackSerializer.Deserialize<KingListSortFilterSaveData>(MessagePackSerializer.ConvertFromJson(stored)).Save();
        Assert.Equal(KingDefaults, MessagePackSerializer.SerializeToJson(KingListSortFilterSaveData.LoadOrRegeneration()));
    }
}
