using Kelm.DataModel;

namespace Kelm.UIParts.Equipment;

/// <summary>A piece of equipment as the player looks at it: his own, or one that he could get.</summary>
public sealed class EquipmentViewModel
{
    const int ConfirmedOptions = 3;

    public EquipmentViewModel(UserEquipmentDataModel data) =>
        (Master, Data, Parameter, OptionList) = (data.Master, data, data.BattleParameter ?? new CompositeBattleParameter(), data.OptionList);

    /// <summary>The piece at its best, with the traits that it has from the beginning.</summary>
    public EquipmentViewModel(EquipmentMaster master)
    {
        (IsDemo, Master, Parameter) = (true, master, master.GetMaxParameter() ?? new CompositeBattleParameter());
        var open = EquipmentGradeMaster.Get(master.Rarity, 1).OptionLotteryNum;
        uint[] confirmed = [master.ConfirmedOptionId1, master.ConfirmedOptionId2, master.ConfirmedOptionId3];
        OptionList = new EquipmentOptionMaster?[EquipmentGradeMaster.GetMaxOptionNum(master.Rarity)];
        for (var i = 0; i < OptionList.Length && i < open; i++)
            OptionList[i] = (i < ConfirmedOptions ? EquipmentOptionMaster.GetOrDefault(confirmed[i]) : null) ?? CreateBlankOption();
    }

    /// <summary>Nobody owns it.</summary>
    public bool IsDemo { get; }
    public EquipmentMaster Master { get; }
    public UserEquipmentDataModel? Data { get; }
    public IBattleParameter Parameter { get; }

    /// <summary>One for each place. Null: the place is still shut; id 0: nothing has been drawn for it.</summary>
    public EquipmentOptionMaster?[] OptionList { get; }

    static EquipmentOptionMaster CreateBlankOption() =>
        new(0, "", EquipmentRarity.None, EquipmentOptionType.None, 0, EquipmentActivateConditionType.None, 0, "", EquipmentSlot.None);
}
