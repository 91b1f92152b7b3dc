using MessagePack;
using Kelm.Extensions;
using Vintrel.Helpers;

namespace MockServer.Logic;

/// <summary>The dungeon as it stands. It is drawn by lot at the first call and forgotten when the game ends.</summary>
public static class MockDungeonCache
{
    const uint RecoverPanelValue = 20;
    const uint FirstFloor = 1;

    static readonly DungeonPanelType[] RandomTypes =
        [
            DungeonPanelType.Battle1, DungeonPanelType.Battle2, DungeonPanelType.Battle3,
            DungeonPanelType.Reward1, DungeonPanelType.Recover, DungeonPanelType.Buff,
        ];

    static DungeonPartyState? _partyState;
    static DungeonFloor? _floor;

    /// <summary>As it would come out of the wire: nothing is shared with the original.</summary>
    public static T? Clone<T>(T? value) => MessagePackSerializer.Deserialize<T?>(MessagePackSerializer.Serialize(value));

    /// <summary>The state itself, to be changed. What earlier calls handed out is no longer part of it.</summary>
    public static DungeonPartyState GetPartyState() => _partyState = Clone(_partyState) ?? CreatePartyState();

    public static DungeonFloor GetFloor() => _floor = Clone(_floor) ?? CreateFloor(FirstFloor);

    public static void Reset() => (_partyState, _floor) = (null, null);

    /// <summary>Calling the result makes it stand again as it does now.</summary>
    internal static Action Remember()
    {
        var (partyState, floor) = (_partyState, _floor);
        return () => (_partyState, _floor) = (partyState, floor);
    }

    public static DungeonFloor NextFloor(uint floorNo) => _floor = CreateFloor(floorNo);

    static DungeonPartyState CreatePartyState() => new()
    {
        KingStateList = [.. KingMaster.Table.All.Select(static king => new DungeonKingState
        {
            KingId = king.Id,
            Tension = (uint)Dice.Next(0, 5),
            IsInvalid = Dice.Next(0f, 1f) < 0.3f,
            EnableFloorNo = 3,
        })],
        RestHpPpm = (uint)Dice.Next(100_000, 1_000_000),
        BuffList = [],
    };

    static DungeonFloor CreateFloor(uint floorNo)
    {
        var pattern = DungeonPanelPatternMaster.Table.All.First;
        var attribute = GetRandomAttribute(withUndefined: true);
        return new()
        {
            FloorNo = floorNo,
            FloorAttribute = attribute,
            PanelPatternId = pattern.PatternId,
            Panels = [.. pattern.Panels.Select(panel => CreatePanel(panel, ToPanelType(panel, pattern.MaxDepth), attribute))],
        };
    }

    static DungeonPanel CreatePanel(DungeonPanelMaster panel, DungeonPanelType type, BattleAttribute floorAttribute) => new()
    {
        PanelId = panel.PanelId,
        CoverPanelType = type is not (DungeonPanelType.Start or DungeonPanelType.End) && Dice.Next(1, 100) < 10
            ? DungeonPanelType.Happening
            : DungeonPanelType.None,
        PanelType = type,
        NeedStamina = 1,
        State = panel.Depth == 0 ? 1u : 0,
        PanelAttribute = floorAttribute == BattleAttribute.Undefined ? GetRandomAttribute(withUndefined: false) : floorAttribute,
        RecoverValue = type.IsRecover() ? RecoverPanelValue : 0,
    };

    static DungeonPanelType ToPanelType(DungeonPanelMaster panel, uint maxDepth) =>
        panel.Depth == 0 ? DungeonPanelType.Start : panel.Depth >= (int)maxDepth - 1 ? DungeonPanelType.End : RandomTypes.Random();

    /// <summary>A floor without an attribute of its own has one for each panel.</summary>
    static BattleAttribute GetRandomAttribute(bool withUndefined) => EnumHelper.GetValues<BattleAttribute>()
        .Where(attribute => attribute is not (BattleAttribute.None or BattleAttribute.Multi) && (withUndefined || attribute != BattleAttribute.Undefined))
        .ToArray().Random();
}
