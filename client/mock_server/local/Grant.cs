/*
 * Turns rewards into changes of the player's data and one result group for the client. A caller
 * uses Of, or makes an instance, calls Add as often as needed and ends with ToGroup. Add puts what
 * Fits turns down into the present box, lets TryAddOwn handle the kinds it knows, and leaves the
 * rest to MockLogicReward. New equipment waits in a list until ToGroup stores it, so without that
 * call it is lost.
 */
using MockServer.Database;
using MockServer.Logic;

namespace MockServer.Local;

/// <summary>
/// Gives the player rewards of every kind and gathers what changed. What doesn't fit any more goes to the present box.
/// </summary>
sealed class Grant
{
    readonly MockLogicReward.ResultBuilder _builder = new();
    readonly List<EquipmentRow> _equipments = [];
    /// <summary>
    /// Keyed by resource, so that one given twice is reported once, with the row of the last
    /// addition.
    /// </summary>
    readonly Dictionary<uint, EventResourceRow> _resources = [];
    readonly List<QuirkyRow> _quirks = [];
    readonly List<QuestStageId> _stages = [];
    bool _hasStaminaChanged;
    bool _hasOverflow;

    public static RewardResultGroup Of(IEnumerable<RewardData> rewards)
    {
        var grant = new Grant();
        foreach (var reward in rewards) grant.Add(reward);
        return grant.ToGroup();
    }

    public void Add(IEnumerable<IRewardMaster> rewards, RewardGetType from = RewardGetType.None)
    {
        foreach (var reward in rewards) Add(reward.ToRewardData(), from);
    }

    public void Add(RewardData reward, RewardGetType from = RewardGetType.None)
    {
        if (reward.RewardType == RewardType.None) return;
        // A reward is never split: one that doesn't fit goes to the box whole, yet still gets its
        // entry in the result below.
        if (!Fits(reward))
        {
            Presents.PutOverflow(reward);
            _hasOverflow = true;
        }
        else if (!TryAddOwn(reward))
        {
            MockLogicReward.SendReward(_builder, reward);
            // SendReward isn't told where the reward comes from, so this is written onto the last
            // result afterwards.
            _builder.Last.RewardGetType = from;
            if (reward.RewardType == RewardType.Item) Missions.Note(new(MissionConditionType.ItemGet, reward.RewardNum) { ItemId = reward.RewardId });
            return;
        }
        _builder.Add(new RewardResult { Reward = reward, RewardGetType = from });
    }

    /// <summary>
    /// An item without a master or with a MaxNum of 0 has no limit. With MaxNum 99 and 95 held, 4
    /// more fit and 5 don't. Equipment gathered here but not yet stored counts towards its limit,
    /// too.
    /// </summary>
    public bool Fits(RewardData reward) => reward.RewardType switch
    {
        RewardType.Item => ItemMaster.GetOrDefault(reward.RewardId) is not { MaxNum: > 0 } item
            || (ulong)(MockDatabaseUserItem.Instance.FindByKey(item.Id)?.Number ?? 0) + reward.RewardNum <= item.MaxNum,
        RewardType.Equipment =>
            CommonValueType.EquipmentMaxNum.GetUInt(uint.MaxValue) >= EquipmentTable.Instance.Count() + _equipments.Count + reward.RewardNum,
        _ => true,
    };

    /// <summary>To be asked for once, at the end: only then the player has the equipment.</summary>
    public RewardResultGroup ToGroup()
    {
        if (_equipments.Count > 0) EquipmentTable.Instance.InsertRange(_equipments);
        var group = _builder.ToResultGroup();
        group.UserEquipmentList = [.. _equipments];
        group.UserEventResources = [.. _resources.Values];
        group.UserKingQuirkyList = [.. _quirks];
        group.UserEventQuestStages = [.. _stages.Select(Stages.Get)];
        group.UserStatus = _hasStaminaChanged ? MockLogicUserStatus.Get() : null;
        group.IsExistsPresentAdd = _hasOverflow;
        return group;
    }

    /// <summary>The kinds of which the mock server knows nothing.</summary>
    bool TryAddOwn(RewardData reward)
    {
        switch (reward.RewardType)
        {
            case RewardType.Equipment:
                for (var i = 0; i < reward.RewardNum; i++) _equipments.Add(Equipments.Make(EquipmentMaster.Get(reward.RewardId)));
                return true;
            case RewardType.EventResource:
                var before = EventResources.Get(reward.RewardId).CumulativeNumber;
                var resource = _resources[reward.RewardId] = EventResources.Add(reward.RewardId, reward.RewardNum);
                // Pays the thresholds that this addition crossed: going from 90 to 110 pays those
                // at 100 and 110, but not the one at 90, which was reached before. These rewards
                // pass through Add themselves and so stand in the result ahead of the resource.
                var reached = EventRewardMaster.Table.All.Where(next =>
                    next.EventResourceId == reward.RewardId && before < next.NeedResourceNum && next.NeedResourceNum <= resource.CumulativeNumber);
                Add(reached, RewardGetType.EventReward);
                return true;
            case RewardType.Quirky:
                var quirk = QuirkyTable.Instance.FindByKey(reward.RewardId);
                // A quirk that the player already has keeps its level; a new one starts at
                // InitLevel, but at least at 1.
                quirk ??= new() { KingQuirkyMasterId = reward.RewardId, Level = Math.Max(1, KingQuirkyMaster.Get(reward.RewardId).InitLevel) };
                QuirkyTable.Instance.Update(quirk);
                _quirks.Add(quirk);
                return true;
            case RewardType.EventQuestStageOpen:
                // A stage that already has a row is left as it is and isn't reported as opened.
                if (MockDatabaseQuestStage.Instance.FindByKey(new() { Type = QuestStageType.Event, Id = reward.RewardId }) == null)
                    MockLogicQuestStage.OpenStage(_stages, EventQuestStageMaster.Get(reward.RewardId));
                return true;
            case RewardType.Stamina:
                Player.AddStamina(reward.RewardNum);
                _hasStaminaChanged = true;
                return true;
            default: return false;
        }
    }
}
