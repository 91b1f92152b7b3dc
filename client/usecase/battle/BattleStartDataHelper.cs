/*
 * Turns a unit from the edit screen's model into the data with which a battle starts. Cards,
 * equipment, gambits and starting values are gathered here in one step.
 */
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Scene.Battle.Model;
using Kelm.UseCase.Gambit;

namespace Kelm.UseCase.Battle;

public static class BattleStartDataHelper
{
    /// <summary>The unit as it goes into battle: only the frames that hold a King.</summary>
    public static BattleStartData.BattleUnit? CreateBattleUnit(EditUnitDataModel? unit)
    {
        // No unit gives no battle unit, so callers must be ready for null.
        if (unit == null) return null;
        var gambits = UserGambitUseCaseFactory.Create();
        // A frame counts when it has a main card, which is why MainCard is taken as present below.
        // Of 5 frames with 2 empty, 3 characters remain in their order. Empty slots for sub cards
        // and equipment are dropped as well.
        return new()
        {
            UnitId = unit.UnitId,
            Shield = unit.Shield,
            UserLevel = unit.UserLevel,
            Characters = [.. unit.FrameList.Where(static frame => frame?.MainCard != null).Select(frame => new BattleStartData.BattleUnitChara
            {
                King = frame.King,
                MainCard = frame.MainCard!,
                SubCards = [.. frame.SubCards.OfType<UserCardDataModel>()],
                Equipments = [.. frame.Equipments.OfType<UserEquipmentDataModel>()],
                Gambits = gambits.GetOrEmpty(frame.MainCard!.MasterId),
                ImageMode = frame.GetImageMode(),
                InitTension = unit.GetInitTension(frame.MainCard.King),
            })],
            InitHpPpm = unit.GetInitHpPpm(),
            BuffList = unit.GetUnitBuffList(),
        };
    }
}
