using System.Reflection;
using MessagePack;
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>
/// What a call names must exist, be the player's where it can be owned, and stand in a list once. The names that fields bear in all
/// requests say what they mean, so that a new call is checked without a word of its own. Whether a thing is open to the player and fits the
/// purpose only the call itself knows.
/// </summary>
static class Claims
{
    public static void Check(object request) => CheckFields(request, null);

    /// <param name="named">What else the same list names; null outside of one.</param>
    static void CheckFields(object record, HashSet<object>? named)
    {
        foreach (var field in record.GetType().GetProperties())
            if (field.IsDefined(typeof(KeyAttribute)) && field.GetValue(record) is { } value) Check(field, value, named);
    }

    static void Check(PropertyInfo field, object value, HashSet<object>? named)
    {
        switch (value)
        {
            case 0u or 0ul: break; // names nothing
            case uint or ulong:
                if (Find(field, Convert.ToUInt64(value)) is not { } thing || (!MayRepeat(field) && named?.Add(thing) == false))
                    throw Refusal.Because(Refusal.OtherState);
                break;
            case uint[] or ulong[]:
                named ??= [];
                foreach (var id in (Array)value) Check(field, id, named);
                break;
            case QuestStageId stage:
                if (Find(stage) == null) throw Refusal.Because(Refusal.OtherState);
                break;
            case object?[] records:
                HashSet<object> beside = [];
                foreach (var record in records.OfType<object>()) Check(field, record, beside);
                break;
            default:
                if (value.GetType().IsDefined(typeof(MessagePackObjectAttribute))) CheckFields(value, named);
                break;
        }
    }

    /// <summary>All units can wear one shield, and a King gives up one step of his good mood each time.</summary>
    static bool MayRepeat(PropertyInfo field) => field.Name is "ShieldId" or "TensionDownKingIds";

    /// <summary>Null when there is no such thing. Of what isn't here, only its call knows whether it is there.</summary>
    static object? Find(PropertyInfo field, ulong id) => field.Name switch
    {
        "KingMasterId" when field.DeclaringType == typeof(KingActionResult) => KingMaster.GetOrDefault((uint)id), // a stage can lend him
        "KingMasterId" or "KingId" or "TensionDownKingIds" => MockDatabaseUserKing.Instance.FindByKey((uint)id),
        "CardMasterId" or "MainCardId" or "SubCardIds" or "MyPageCardId" or "ProfileCardId" => MockDatabaseUserCard.Instance.FindByKey((uint)id),
        "UserEquipmentId" or "UserEquipmentIds" => EquipmentTable.Instance.FindByKey(id),
        "ShieldId" => MockDatabaseUserShield.Instance.FindByKey((uint)id),
        "UnitId" => MockDatabaseUserUnit.Instance.FindByKey((uint)id),
        "ItemMasterId" => ItemMaster.GetOrDefault((uint)id),
        "EventId" => EventMaster.GetOrDefault((uint)id),
        "ScenarioId" => ScenarioMaster.GetOrDefault((uint)id),
        "FlagId" => ScenarioFlagMaster.GetOrDefault((uint)id),
        "FinishedPlayGuideIds" => PlayGuideMaster.GetOrDefault((uint)id),
        "RecoveryMasterId" => RecoveryMaster.GetOrDefault((uint)id),
        "TradeId" => EventTradeMaster.GetOrDefault((uint)id),
        "RewardIds" => EventQuestStarRewardMaster.GetOrDefault((uint)id),
        _ => new(),
    };

    static object? Find(QuestStageId stage) =>
        stage.Type == QuestStageType.Dungeon ? DungeonQuestStageMaster.GetOrDefault(stage.Id) : MockLogicQuestStage.FindMaster(stage);
}
