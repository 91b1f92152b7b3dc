/*
 * Puts an old and a new buff side by side, each with what it would add to the player's current
 * unit, and asks for a yes or no. InitializeAsync picks one unit and uses it for both texts, so
 * that the two numbers can be compared. The popup only asks; it replaces nothing itself.
 */
using Kelm.DataModel.Dungeon;
using Kelm.DataModel.EditUnit;
using Kelm.MasterData.Extensions.Dungeon;
using Kelm.Scene.DungeonEvent;
using Kelm.UIParts.Popup;
using Kelm.UseCase.UnitEdit;
using Vintrel.Helpers;

namespace Kelm.Popup.DungeonEventOverrideBuff;

[MasterStringHolder]
public static class DungeonEventOverrideBuffPopupStrings
{
    public static readonly MasterString PopupTitle = "確認";
    public static readonly MasterString ButtonTextChoose = "OK";
    public static readonly MasterString Effect = "いまの編成で {0}+{1:#,##0}";
    public static readonly MasterString NoEffect = "いまの編成には効きません";
}

public sealed record DungeonEventOverrideBuffPopupLogic(DungeonBuffDataModel OldBuff, DungeonBuffDataModel NewBuff);

/// <summary>Asks whether a new buff may take the place of an old one of its kind.</summary>
public sealed class DungeonEventOverrideBuffPopup : YesNoPopupContentBase<DungeonEventOverrideBuffPopup, DungeonEventOverrideBuffPopupLogic>
{
    readonly DungeonEventBuffView _oldBuffView = null!, _newBuffView = null!;
    readonly RichLabel _oldEffectText = null!, _newEffectText = null!;

    public override async Task InitializeAsync(DungeonEventOverrideBuffPopupLogic logic)
    {
        PopupFrame.SetTitle(DungeonEventOverrideBuffPopupStrings.PopupTitle);
        _oldBuffView.UpdateView(logic.OldBuff, isActive: false);
        _newBuffView.UpdateView(logic.NewBuff, isActive: false);
        var units = UnitEditUseCaseFactory.Create();
        // Falls back to the first unit when the saved id finds none; with no units at all, First
        // throws.
        var unit = units.Get(UnitIdSaveData.Instance.UnitId) ?? units.GetListAll().First();
        _oldEffectText.Text = DescribeEffect(logic.OldBuff, unit);
        _newEffectText.Text = DescribeEffect(logic.NewBuff, unit);
        await AddButtonAsync(PopupButtonData.Cancel);
        await AddButtonAsync(PopupButtonData.Decision(DungeonEventOverrideBuffPopupStrings.ButtonTextChoose), YesTaskId);
    }

    /// <summary>What a buff adds to all Kings together: one may tell a number, the other per cent. Empty when it adds to no value.</summary>
    static string DescribeEffect(DungeonBuffDataModel buff, EditUnitDataModel unit)
    {
        // Tested before the effect type, so a buff of any type says so when its condition isn't
        // met.
        if (!buff.IsMatchCondition(Array.ConvertAll(unit.FrameList, static frame => frame.MainCard))) return DungeonEventOverrideBuffPopupStrings.NoEffect;
        if (buff.Master.EffectType is not (DungeonBuffEffectType.ParameterAdd or DungeonBuffEffectType.ParameterCoef)) return "";
        // The target id is read as a parameter only after the check above has left the two
        // parameter effects.
        var value = (DungeonBuffTargetParameter)buff.Master.EffectTargetId;
        // Empty frames are skipped, and parameters are taken without buffs so that those already
        // active don't count. If two Kings gain 1,000 and 500, the text shows +1,500.
        var sum = unit.FrameList.Where(static frame => frame.HasData)
            .Sum(frame => value.GetValue(buff.GetBuffParameter(frame.GetTotalBattleParameter(withBuff: false))!));
        return DungeonEventOverrideBuffPopupStrings.Effect.Format(EnumHelper.GetName(value), sum);
    }
}
