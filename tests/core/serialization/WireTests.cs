/*
 * Fixes the exact bytes of requests, responses, battle logs and save data, so that a changed key
 * order or number type is noticed. Hex writes a value and Read reads one, both with the Json
 * options. Tables of examples cover normal, shorter, longer and broken input. A last test finds
 * the record types by reflection, lets Filled build a value of each and sends it through
 * ComesBack.
 */
#nullable disable
using System.Collections;
using System.Reflection;
using Kelm.Network;
using MessagePack;

namespace Tests;

/// <summary>What travels, byte for byte, before it is compressed.</summary>
public class WireTests
{
    /// <summary>
    /// The runtime type is passed on because the parameter is declared as object, which alone would
    /// not select the record's own format.
    /// </summary>
    static string Hex(object value) => Convert.ToHexString(MessagePackSerializer.Serialize(value.GetType(), value, SerializerOptions.Json));

    /// <summary>
    /// The spaces in the tables are for the reader, and Convert.FromHexString would refuse them.
    /// </summary>
    static object Read(Type type, string hex) =>
        MessagePackSerializer.Deserialize(type, Convert.FromHexString(hex.Replace(" ", "")), SerializerOptions.Json);

    /// <summary>
    /// Each row pairs a record with its bytes. In the first, 96 opens an array of six, A0 is the
    /// empty text, CD012C is 300 in two bytes and CE00010000 is 65536 in four, so a number takes
    /// the shortest form that holds it. Floats keep their full form, as in CA3F800000 for 1. C0 is
    /// null, C2 false and C3 true. Changing a key in a record moves its value in the row and breaks
    /// the exchange with data already stored.
    /// </summary>
    public static TheoryData<object, string> Written => new()
    {
        { new CommonRequest { ApplicationVersion = "", MasterDataVersion = 300, UnixTime = 65536, OS = OS.Android }, "96 00 A0 CD012C CE00010000 02 00" },
        { new Api.Quest.List.Request { CommonRequest = new() }, "91 96 00 C0 00 00 00 00" },
        { new Api.Quest.List.Request { ErrorHandler = _ => null }, "91 C0" },
        { new Api.Information.Top.Request(), "94 C0 00 00 00" },
        { new Api.User.Equipment.Rename.Request { UserEquipmentId = 1UL << 32, NewName = "" }, "93 C0 CF0000000100000000 A0" },
        { new Api.MissionPass.Reward.Receipt.Request { NormalRewardRanks = [], MissionPassId = 1 }, "94 C0 01 90 C0" },
        { new Api.Debug.SendReward.Request { GainRewards = [new() { RewardType = RewardType.Stamina, RewardId = 5, RewardNum = 2 }] },
            "93 C0 C2 91 93 CD03E8 05 02" },
        { new Api.Inherit.Top.Response { RegisteredTypes = [InheritType.Twitter, InheritType.Debug] }, "92 C0 92 01 CD03E7" },
        { new Api.Inherit.Oauth.Register.Callback.Request { ParamMap = new() { ["id_token"] = "x" } }, "94 C0 00 00 81 A869645F746F6B656E A178" },

        // The same four numbers in three answers, in two orders.
        { new Api.MissionPass.Point.Receipt.Response { CurrentRank = 1, MaxRank = 2, CurrentPoint = 3, NextRankPoint = 4 }, "95 C0 01 03 02 04" },
        { new Api.MissionPass.List.Response { CurrentRank = 1, MaxRank = 2, CurrentPoint = 3, NextRankPoint = 4 },
            "9E C0 00 01 02 03 04 00 00 C0 C0 C0 C2 C0 00" },
        { new Api.MissionPass.Status.Purchase.Response { CurrentRank = 1, MaxRank = 2, CurrentPoint = 3, NextRankPoint = 4 }, "97 C0 C0 00 01 02 03 04" },

        { new Api.Purchase.List.PurchaseItem { CanPurchase = true }, "DC0016 C0 C3 00 00 00 00 C0 C0 00 00 00 00 00 C0 00 00 00 C0 00 C0 00 00" },
        { new Api.Event.Ranking.List.RankingUserInfo { Score = 1500, Rank = 3, RankingTabFlags = RankingTabFlags.Top20 | RankingTabFlags.Border },
            "99 CD05DC 03 06 00 C0 C0 C0 00 00" },
        { new UserGameStatus { Notifications = new() { [NotificationType.Shop] = -1 } }, "93 C0 C2 81 03 FF" },
        { new ScenarioFlag { FlagId = 1, Value = -33, UpdateAt = -1 }, "93 01 D0DF FF" },
        { new UserUnitCharacter { MainCardId = 1, SubCardIds = [2, 0], Flags = UserUnitCharacterFlag.Tyrant }, "94 01 92 02 00 01 C0" },
        { new BattleParameter { MaxHp = 1, PhysicAttack = 2, PhysicDefense = 3, MagicAttack = 4, MagicDefense = 5, Speed = 6, ResistRed = 7, ResistBlue = 8,
            ResistYellow = 9, ResistGreen = 10, ResistWhite = 11, ResistBlack = 12 }, "9C 01 02 03 04 05 06 07 08 09 0A 0B 0C" },

        { new BattleLog.Damage { SourceContextId = -12, BattleTime = 1 }, "9B 00 CA3F800000 F4 00 00 00 00 00 C2 00 00" },
        { new BattleLog.Recover { TargetCharaId = 4, EffectValue = 5, RecoverValue = 6, RestHp = 7 }, "98 00 CA00000000 00 04 C0 05 06 07" },
        { new BattleLog.PackData { SkillLogs = [new() { MasterType = BattleLog.SkillMasterType.ExtraSkill }] },
            "99 C0 91 98 00 CA00000000 00 00 00 06 00 00 C0 C0 C0 C0 C0 C0 C0" },

        // What players have stored on their devices.
        { new GameOptionSaveData { Version = 4, Sound = new() { BgmMute = true } }, "96 CA40800000 96 CA00000000 CA00000000 CA00000000 C3 C2 C2 C0 C0 C0 C0" },
        { new UserAccountSaveData { UserId = 1, HmacKey = [7, 8], Uuid = "" }, "96 CA00000000 01 C4020708 C0 A0 C2" },
        { new EventSaveData { EventEntities =
            [new() { EventId = 1, LastAccessAt = 2, LastPlayedStageId = 3, LastPlayedQuestStageId = 4, LastBossDifficulty = 5 }], ShowedKeys = [9] },
                "93 00 91 95 01 02 03 04 05 91 09" },
        { new CardListSortFilterSaveData { Version = 6 }, "93 06 C0 C0" },
        { CardSortGroupOrder.Create(), "91 92 93 00 C2 00 93 01 C3 00" },
        { TradePieceFilterData.Create(), "91 91 95 93 01 C2 00 93 02 C2 00 93 03 C2 00 93 04 C2 00 93 05 C2 00" },
        { new UserGambitConfig { ActionIndex = KingActionIndex.Passive1, Team = BattleFilterTargetTeam.SameTeam, GambitId = 7 }, "93 0A 02 07" },
    };

    [Theory, MemberData(nameof(Written))]
    public void A_record_is_written_as_an_array_in_the_order_of_its_keys(object record, string bytes)
    {
        Assert.Equal(bytes.Replace(" ", ""), Hex(record));
        // Reading and writing again checks the reader's order too: had two values been swapped on
        // reading, they would come out in the wrong places.
        Assert.Equal(bytes.Replace(" ", ""), Hex(Read(record.GetType(), bytes)));
    }

    /// <summary>
    /// The third column is what the value writes after it was read. UserItem has two keys, so in
    /// its first row the map and the null after 01 02 are dropped, nested content included. Missing
    /// members of a request become null, but ErrorLogSaveData turns 90 into 91 90 because its list
    /// starts out empty rather than null. A repeated 05 in FriendInvitationSaveData is kept once.
    /// </summary>
    [Theory]
    [InlineData(typeof(Api.Scenario.Record.Read.Request), "90", "94 C0 00 00 C0")] // what is missing is 0, false or null
    [InlineData(typeof(ErrorResponse), "92 07 A178", "95 07 A178 C0 C0 C0")]
    [InlineData(typeof(BattleStageWaveData), "94 01 90 02 A0", "95 01 90 02 A0 00")]
    [InlineData(typeof(UserItem), "94 01 02 81 A178 92 01 80 C0", "92 01 02")] // what is too much is skipped whole
    [InlineData(typeof(BattleLog.Recover), "98 00 CA00000000 00 04 91 A178 05 06 07", "98 00 CA00000000 00 04 C0 05 06 07")]
    [InlineData(typeof(UserItem), "92 CF0000000000000005 D005", "92 05 05")] // any form of a number that fits
    [InlineData(typeof(DungeonFloor), "94 01 CD03E7 01 C0", "94 01 CD03E7 01 C0")] // a value that no name stands for
    [InlineData(typeof(Api.Gacha.Top.Response), "93 C0 91 C0 90", "93 C0 91 C0 90")]
    [InlineData(typeof(CardListSortFilterSaveData), "91 06", "93 06 C0 C0")]
    [InlineData(typeof(ErrorLogSaveData), "90", "91 90")] // save data start from their own initial values
    [InlineData(typeof(FriendInvitationSaveData), "91 92 05 05", "91 91 05")]
    [InlineData(typeof(FilterEntity), "91 05", "93 05 C2 00")]
    [InlineData(typeof(MusicFilterData), "91 91 C0", "90")]
    public void Shorter_longer_and_foreign_arrays_are_read(Type type, string bytes, string same) =>
        Assert.Equal(same.Replace(" ", ""), Hex(Read(type, bytes)));

    /// <summary>
    /// Announced sizes must be checked against the bytes left before memory is taken: DD000186A0
    /// promises 100000 entries where two bytes follow. Numbers must fit their member, so FF, which
    /// is -1, and 2 to the power of 32 are both refused for UserItem.
    /// </summary>
    [Theory]
    [InlineData(typeof(UserItem), "")]
    [InlineData(typeof(UserItem), "92 01")] // cut
    [InlineData(typeof(Api.Quest.List.Response), "92 C0 DD000186A0 C0 C0")] // more entries announced than bytes left
    [InlineData(typeof(KingActionResult), "92 01 DF7FFFFFFF 01 01")]
    [InlineData(typeof(Api.User.Create.Response), "93 C0 01 C67FFFFFFF 01")]
    [InlineData(typeof(UserItem), "92 01 A131")] // a text for a number
    [InlineData(typeof(UserItem), "92 01 C0")] // nothing for a number
    [InlineData(typeof(UserItem), "92 01 FF")] // below 0
    [InlineData(typeof(UserItem), "92 01 CF0000000100000000")] // too large
    [InlineData(typeof(Api.Scenario.Record.Read.Response), "92 C0 01")] // a number for a yes
    [InlineData(typeof(Api.User.Data.Update.Request), "93 C0 C0 C0")] // nothing for an enumeration
    [InlineData(typeof(UserItem), "82 00 01 01 02")] // a map for a record
    [InlineData(typeof(BattleLog.PackData), "94 C0 C0 C0 91 C0")] // nothing for a log entry
    [InlineData(typeof(CardSortGroupOrder), "91 91 93 00 00 00")]
    [InlineData(typeof(UserItem), "92 D46203 C403 FFFFFF")] // damaged compression
    public void Broken_input_gives_one_error_that_names_the_type(Type type, string bytes)
    {
        // Whatever goes wrong inside, the caller sees one exception type. It names the type that
        // was asked for, and the actual cause is kept as the inner exception.
        var error = Assert.Throws<MessagePackSerializationException>(() => Read(type, bytes));
        Assert.Contains(type.FullName, error.Message);
        Assert.NotNull(error.InnerException);
    }

    [Fact]
    public void However_deep_the_nesting_it_is_skipped_or_refused()
    {
        // A million arrays, each inside the other, around one null. A reader that called itself
        // for each level would overflow the stack, which .NET cannot catch and which would end the
        // whole test run.
        var deep = string.Concat(Enumerable.Repeat("91", 1_000_000)) + "C0";
        // Here the nesting is a surplus third entry and is skipped. In the next line it stands
        // where a number belongs, so it is refused.
        Assert.Equal("920102", Hex(Read(typeof(UserItem), "930102" + deep)));
        Assert.Throws<MessagePackSerializationException>(() => Read(typeof(UserItem), "9201" + deep));
    }

    [Fact]
    public void Every_message_and_record_comes_back_as_it_was()
    {
        // New record types in these namespaces are picked up without a change here.
        var types = typeof(Request).Assembly.GetTypes().Where(type => type.IsDefined(typeof(MessagePackObjectAttribute)) && IsWire(type)).ToArray();
        var check = typeof(WireTests).GetMethod(nameof(ComesBack), BindingFlags.NonPublic | BindingFlags.Static)!;
        // The type is known only at run time, so the generic check is built by reflection.
        // Assert.All goes through the whole list and reports the failing types together.
        Assert.All(types, type => check.MakeGenericMethod(type).Invoke(null, [Filled(type, new())]));

        // Types nested in BattleLog are accepted whatever the first part of their name is.
        static bool IsWire(Type type) => type.FullName!.Split('.')[0] is "Api" or "Model" or "Kelm" || type.DeclaringType == typeof(BattleLog);
    }

    static void ComesBack<T>(T record)
    {
        var bytes = MessagePackSerializer.Serialize(record, SerializerOptions.Json);
        // Comparing bytes works for records without value equality. It shows values lost or moved
        // on reading, while the order itself is held by the Written table.
        Assert.Equal(bytes, MessagePackSerializer.Serialize(MessagePackSerializer.Deserialize<T>(bytes, SerializerOptions.Json), SerializerOptions.Json));
    }

    /// <summary>A value in which every number and text is another one.</summary>
    static object Filled(Type type, Counter counter)
    {
        // Text and bool must be handled before the general cases: a string has no parameterless
        // constructor, and bool would otherwise be taken as a number.
        if (type == typeof(string)) return $"text {++counter.Last}";
        if (type == typeof(bool)) return true;
        // The remainder keeps values from 0 to 99, so they fit even the smallest number types. An
        // enumeration may get a value without a name, which must survive as well.
        if (type.IsEnum) return Enum.ToObject(type, ++counter.Last % 100);
        if (type.IsPrimitive) return Convert.ChangeType(++counter.Last % 100, type);
        if (type.IsArray)
        {
            // One element is enough to send the element type through the serializer.
            var array = Array.CreateInstance(type.GetElementType()!, 1);
            array.SetValue(Filled(type.GetElementType(), counter), 0);
            return array;
        }
        // Needs a parameterless constructor. Maps and lists get one entry, and other types have
        // their keyed properties filled in turn. A record that contains its own type as a keyed
        // member would make this recursion endless.
        var value = Activator.CreateInstance(type)!;
        var arguments = type.GetGenericArguments();
        if (value is IDictionary map) map.Add(Filled(arguments[0], counter), Filled(arguments[1], counter));
        else if (value is IList list) list.Add(Filled(arguments[0], counter));
        else foreach (var member in type.GetProperties().Where(member => member.IsDefined(typeof(KeyAttribute))))
            member.SetValue(value, Filled(member.PropertyType, counter));
        return value;
    }

    /// <summary>
    /// A class rather than a plain number, so that the nested calls of Filled go on with the same
    /// count.
    /// </summary>
    sealed class Counter { public int Last; }
}
