/*
 * Joins one UserEquipment with its master row, battle values, level table and traits, all looked
 * up once in the constructor. Grade, IsLocked and the name read Data on each call, but
 * BattleParameter, LevelDataModel and OptionList stay as they were at construction. After a change
 * of grade, level or traits a new model must therefore be built.
 */
using Model.Level;

namespace Kelm.DataModel;

/// <summary>A piece of the player's equipment together with what master data says of it.</summary>
public class UserEquipmentDataModel
{
    public UserEquipmentDataModel(UserEquipment data)
    {
        Data = data;
        Master = data.Master;
        BattleParameter = data.BattleParameter;
        LevelDataModel = EquipmentLevelMaster.ToLevelData(data.LevelAndExp, Master.Rarity, data.Grade);

        List<EquipmentOptionMaster?> options = [];
        // An id without a master row is skipped and the later ones move up: if only the second is
        // unknown, the third trait lands at index 1. An index in OptionList is therefore not the
        // number of the OptionId.
        foreach (var id in (uint[])[data.OptionId1, data.OptionId2, data.OptionId3])
            if (EquipmentOptionMaster.GetOrDefault(id) is { } option) options.Add(option);
        // This is a minimum length, not a cut: one trait and three places give two nulls, while
        // three traits and two places keep all three.
        var places = EquipmentGradeMaster.GetMaxOptionNum(Master.Rarity);
        while (options.Count < places) options.Add(null);
        OptionList = [.. options];
    }

    public UserEquipment Data { get; }
    public EquipmentMaster Master { get; }
    public LevelDataModel LevelDataModel { get; }

    /// <summary>Null when the piece adds no battle values.</summary>
    public IBattleParameter? BattleParameter { get; }

    /// <summary>The traits, then null for every place that is still free.</summary>
    public EquipmentOptionMaster?[] OptionList { get; }

    /// <summary>
    /// A name of nothing but spaces counts as no name, and DisplayName then falls back to the
    /// master's.
    /// </summary>
    public bool IsEditName => !string.IsNullOrWhiteSpace(Data.EditedName);
    public string DisplayName => IsEditName ? Data.EditedName : Master.Name;
    public ulong UserEquipmentId => Data.UserEquipmentId;
    public EquipmentRarity Rarity => Master.Rarity;
    public uint Grade => Data.Grade;
    public uint MaxGrade => EquipmentGradeMaster.GetMaxGrade(Rarity);
    public bool IsLocked => Data.IsLocked;
    /// <summary>
    /// The comparison is strict, so SR itself does not count; for a free place it compares null,
    /// which yields false.
    /// </summary>
    public bool HasSSROption => OptionList.Any(static x => x?.Rarity > EquipmentRarity.SR);

    /// <summary>The battle values that the piece raises.</summary>
    public EquipmentFilterParameter[] ParameterTypes =>
        BattleParameter is { } p ? Array.FindAll(Enum.GetValues<EquipmentFilterParameter>(), x => GetValue(p, x) != 0) : [];

    /// <summary>What the traits add for a King who fights with this card.</summary>
    public IBattleParameter CalcOptionParameter(UserCardDataModel mainCard)
    {
        // Each trait reckons from the card's own values and not from the running sum, so traits do
        // not compound. With no match the empty sum is returned, never null.
        var sum = new CompositeBattleParameter();
        foreach (var option in OptionList)
            if (option?.IsMatchCondition(mainCard.Master) == true) sum += option.CalcBattleParameter(mainCard.BattleParameter);
        return sum;
    }

    /// <summary>
    /// Free places pass, so a piece without traits matches every card.
    /// </summary>
    public bool IsAllMatchOption(UserCardDataModel mainCard) =>
        Array.TrueForAll(OptionList, x => x == null || x.IsMatchCondition(mainCard.Master));

    /// <summary>
    /// A type without an arm here yields 0, and ParameterTypes then leaves it out, so a new filter
    /// value needs its own arm.
    /// </summary>
    static uint GetValue(IBattleParameter parameter, EquipmentFilterParameter type) => type switch
    {
        EquipmentFilterParameter.Hp => parameter.MaxHp,
        EquipmentFilterParameter.PhysicAttack => parameter.PhysicAttack,
        EquipmentFilterParameter.PhysicDefense => parameter.PhysicDefense,
        EquipmentFilterParameter.Speed => parameter.Speed,
        EquipmentFilterParameter.MagicAttack => parameter.MagicAttack,
        EquipmentFilterParameter.MagicDefense => parameter.MagicDefense,
        EquipmentFilterParameter.RedResist => parameter.ResistRed,
        EquipmentFilterParameter.BlueResist => parameter.ResistBlue,
        EquipmentFilterParameter.YellowResist => parameter.ResistYellow,
        EquipmentFilterParameter.GreenResist => parameter.ResistGreen,
        EquipmentFilterParameter.WhiteResist => parameter.ResistWhite,
        EquipmentFilterParameter.BlackResist => parameter.ResistBlack,
        _ => 0,
    };
}
