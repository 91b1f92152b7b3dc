using Kelm.DataModel.EditUnit;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.Shield;
using Kelm.UseCase.UserStatus;
using Model.Level;

namespace Kelm.Scene.BattleResult.Model;

/// <summary>The player and the unit that fights, before or after what a run brings.</summary>
public sealed class BattleBeforeAfterData
{
    /// <summary>As they go into the battle.</summary>
    public BattleBeforeAfterData(EditUnitDataModel editUnitDataModel) : this()
    {
        UnitId = editUnitDataModel.UnitId;
        UserShield = editUnitDataModel.Shield;
        UserKingList = [.. editUnitDataModel.FrameList.Select(static frame => frame?.King).OfType<UserKing>()];
    }

    /// <summary>The same, as they are now.</summary>
    public BattleBeforeAfterData(BattleBeforeAfterData other) : this()
    {
        var kings = UserKingUseCaseFactory.Create();
        UnitId = other.UnitId;
        UserShield = other.UserShield is { } shield ? UserShieldUseCaseFactory.Create().Get(shield.ShieldId) ?? shield : null;
        UserKingList = Array.ConvertAll(other.UserKingList, king => kings.GetOrDefault(king.KingMaster) ?? king);
    }

    BattleBeforeAfterData()
    {
        var status = UserStatusUseCaseFactory.Create().Get();
        LevelAndExp = status.LevelAndExp.Value;
        Stamina = status.Stamina.Value;
    }

    /// <summary>0 for a unit that the player hasn't stored.</summary>
    public uint UnitId { get; }
    public UserShield? UserShield { get; }

    /// <summary>In the order of their frames.</summary>
    public UserKing[] UserKingList { get; } = [];
    public LevelDataModel LevelAndExp { get; }

    /// <summary>The record itself: time goes on giving AP back to it until the server sends another.</summary>
    public Stamina? Stamina { get; }
}
