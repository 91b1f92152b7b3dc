/// <summary>How a reward is called and described.</summary>
public static class RewardDataHelper
{
    /// <summary>
    /// Stands in for a text when a switch below does not list the reward type, so such a reward
    /// shows this word instead of throwing.
    /// </summary>
    const string NotSupported = "NotSupported";

    /// <summary>
    /// The type decides in which table RewardId is looked up. For both kinds of dia and for stamina
    /// RewardId is ignored, and the name comes from the row of the type itself.
    /// </summary>
    public static string GetNameWithoutNum(this RewardData m) => m.RewardType switch
    {
        RewardType.Item => ItemMaster.Get(m.RewardId).Name,
        RewardType.Card => CardMaster.Get(m.RewardId).CardAndKingName,
        RewardType.Shield => ShieldMaster.Get(m.RewardId).ShieldName,
        RewardType.EventQuestStageOpen => EventQuestStageMaster.Get(m.RewardId).StageName,
        RewardType.EventResource => EventResourceMaster.Get(m.RewardId).Name,
        RewardType.Equipment => EquipmentMaster.Get(m.RewardId).Name,
        RewardType.FreeDia or RewardType.PaymentDia or RewardType.Stamina => GetMaster(m.RewardType).RewardTypeName,
        _ => NotSupported,
    };

    /// <summary>The name, with the number when there are several.</summary>
    public static string GetName(this RewardData m) => m.RewardNum < 2 ? m.GetNameWithoutNum() : m.GetNameAndNum();

    /// <summary>
    /// Adds the number even when it is 0 or 1, which GetName leaves out.
    /// </summary>
    public static string GetNameAndNum(this RewardData m) =>
        MasterExtensionsStrings.RewardNameAndNum.Format(m.GetNameWithoutNum(), m.RewardNum);

    /// <summary>
    /// An empty string means the type is known but has no description. A shield's text is stored
    /// per level, so the row of level 1 is used.
    /// </summary>
    public static string GetDescription(this RewardData m) => m.RewardType switch
    {
        RewardType.Item => ItemMaster.Get(m.RewardId).Description,
        RewardType.Shield => ShieldLevelMaster.Get((m.RewardId, 1)).Description,
        RewardType.EventResource => EventResourceMaster.Get(m.RewardId).Description,
        RewardType.Equipment => EquipmentMaster.Get(m.RewardId).Description,
        RewardType.Card or RewardType.EventQuestStageOpen or RewardType.FreeDia or RewardType.PaymentDia or RewardType.Stamina => "",
        _ => NotSupported,
    };

    /// <summary>
    /// The enum's number is the row id, so the two have to stay in step.
    /// </summary>
    public static RewardTypeMaster GetMaster(this RewardType type) => RewardTypeMaster.Get((uint)type);

    /// <summary>
    /// The number is taken as given, 0 included.
    /// </summary>
    public static RewardData ToRewardData(this ItemMaster master, uint num) =>
        new() { RewardType = RewardType.Item, RewardId = master.Id, RewardNum = num };

    /// <summary>
    /// The number is fixed at 1, so GetName shows the equipment's name alone.
    /// </summary>
    public static RewardData ToRewardData(this EquipmentMaster master) =>
        new() { RewardType = RewardType.Equipment, RewardId = master.Id, RewardNum = 1 };
}
