/*
 * Resolves a signed value id. Zero or above reads a table by level; a negative id looks up a
 * reference, counts something on the owner or the target, may map that count through a table, then
 * scales and shifts it. Counting can consume what it counts, and the amounts taken are remembered
 * per reference id and character. One instance therefore has to serve the whole use, and the order
 * of calls can change the results.
 */
namespace Kelm.Scene.Battle.Model;

/// <summary>
/// Turns the value ids of a skill into numbers, for one use of it. What the use consumes from a character still counts for its
/// later effects.
/// </summary>
public sealed class BattleActionValueCalculator(IBattleCharacterModel owner)
{
    /// <summary>
    /// Null until something is consumed. References that share a RefId share the entry of a
    /// character.
    /// </summary>
    Dictionary<(uint RefId, int CharaId), uint>? _consumed;

    public enum RefTargetType { Owner = 1, Target = 2 }

    /// <summary>A negative id refers to something counted in the battle. Without a target, what refers to it is 0.</summary>
    public int GetEffectValue(int effectId, uint level, IBattleCharacterModel? target, BattleSkillContext? context)
    {
        if (effectId >= 0) return GetEffectValueWithRefCount((uint)effectId, 0, level);

        var refMaster = BattleActionValueRefMaster.Get((uint)-effectId);
        if (GetRefCharacter(refMaster, target) is not { } refCharacter) return 0;
        var count = GetRefValue(refMaster, refCharacter, context);
        if (refMaster.RelayValueId != 0) count = (uint)GetEffectValueWithRefCount(refMaster.RelayValueId, count, level);
        // Floor rounds towards negative infinity: with offset 10 and count 5, a multiplier of 0.5
        // gives 12 and one of -0.5 gives 7.
        return refMaster.ValueOffset + (int)MathF.Floor(refMaster.ValueMultiplier * (int)count);
    }

    /// <summary>The value of a table for a skill level; levels beyond its end take the last one.</summary>
    public static int GetEffectValueWithRefCount(uint tableId, uint refCount, uint level)
    {
        var master = BattleActionValuesMaster.GetOrDefault(tableId, refCount);
        // A count without a row of its own falls back to the row for 0. Only table 0 may be
        // missing altogether.
        if (master == null && refCount != 0) master = BattleActionValuesMaster.GetOrDefault(tableId, 0);
        if (master == null) return tableId == 0 ? 0 : throw new KeyNotFoundException($"BattleActionValuesMasterが見つかりません。ID={tableId}");
        // Level 0 reads the first entry; with five entries, level 8 reads index 4.
        return master.Values is { Length: > 0 } values ? values[Math.Min(values.Length, Math.Max(level, 1)) - 1] : 0;
    }

    IBattleCharacterModel? GetRefCharacter(BattleActionValueRefMaster refMaster, IBattleCharacterModel? target) => (RefTargetType)refMaster.RefTargetType switch
    {
        RefTargetType.Owner => owner,
        RefTargetType.Target => target,
        _ => throw new ArgumentOutOfRangeException("RefTargetType", refMaster.RefTargetType, null),
    };

    /// <summary>
    /// RefMax caps the sum of what was consumed earlier and what is there now. With a cap of 10, 4
    /// consumed and 8 present, the room is 6 and the result 10; after consuming those 6, a later
    /// call returns 10 without touching the character. A cap of 0 means no limit.
    /// </summary>
    uint GetRefValue(BattleActionValueRefMaster refMaster, IBattleCharacterModel refCharacter, BattleSkillContext? context)
    {
        var consumed = GetConsumedCount(refMaster, refCharacter);
        if (refMaster.RefMax == 0) return consumed + GetRefValueWithConsume(refMaster, refCharacter, uint.MaxValue, context);
        return consumed >= refMaster.RefMax
            ? refMaster.RefMax
            : consumed + GetRefValueWithConsume(refMaster, refCharacter, refMaster.RefMax - consumed, context);
    }

    uint GetRefValueWithConsume(BattleActionValueRefMaster refMaster, IBattleCharacterModel refCharacter, uint room, BattleSkillContext? context)
    {
        var getter = BattleRefValueGetter.Get(refMaster.RefValue)!;
        var value = getter.GetValue(refCharacter, context);
        if (value <= 0) return 0;
        var count = Math.Min((uint)value, room);
        // Only the counted part is consumed, and it is recorded so that later calls still add it.
        if (count != 0 && refMaster.ConsumeType != 0)
        {
            getter.Consume(refCharacter, (int)count);
            AddConsumedCount(refMaster, refCharacter, count);
        }
        return count;
    }

    static (uint, int) GetConsumedCountKey(BattleActionValueRefMaster refMaster, IBattleCharacterModel chara) =>
        (refMaster.RefValue.RefId, chara.BattleCharaId);

    uint GetConsumedCount(BattleActionValueRefMaster refMaster, IBattleCharacterModel chara) =>
        _consumed?.GetValueOrDefault(GetConsumedCountKey(refMaster, chara)) ?? 0;

    void AddConsumedCount(BattleActionValueRefMaster refMaster, IBattleCharacterModel chara, uint value) =>
        (_consumed ??= [])[GetConsumedCountKey(refMaster, chara)] = GetConsumedCount(refMaster, chara) + value;
}
