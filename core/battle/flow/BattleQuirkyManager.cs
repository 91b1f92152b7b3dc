/*
 * Draws on two occasions: for each King when a wave change is done, and for one King when a
 * tension change of 0 or more is reported and his tension is above Normal. Both go through
 * DrawLots, which takes the chance from the tension and spends two limits, one per quirk and one
 * for the whole battle. A win is raised as the Quirky event.
 */
namespace Kelm.Scene.Battle.Manager;

/// <summary>Draws lots for the Kings' quirks: the better a King feels, the likelier he shows one.</summary>
public sealed class BattleQuirkyManager
{
    readonly BattleWholeEventManager _eventManager;
    readonly QuirkyData[] _dataList;
    readonly BattleKingModel[] _kingModels;
    uint _totalRemainingCount;

    public BattleQuirkyManager(BattleProvider provider, BattleStartData.BattleQuirky[]? quirkyList, uint totalLimit, BattleKingModel[] kingModels)
    {
        _eventManager = provider.EventManager;
        _dataList = [.. (quirkyList ?? []).Select(static quirky => new QuirkyData(quirky))];
        _kingModels = kingModels;
        _totalRemainingCount = totalLimit;
        _eventManager.TensionChange.Subscribe(OnTensionChange).AddTo(provider.Disposable);
    }

    public void OnWaveStart()
    {
        foreach (var king in _kingModels) DrawLots(king, king.Status.Tension.Value.Value);
    }

    /// <summary>By quirk, how often those were shown that were shown at all.</summary>
    public IReadOnlyDictionary<uint, uint> GetInvokeCounts() =>
        _dataList.Where(static data => data.InvokeCount > 0).ToDictionary(static data => data.KingQuirky.KingQuirkyMasterId, static data => data.InvokeCount);

    void OnTensionChange((IBattleCharacterModel Target, int Change) e)
    {
        if (e.Change >= 0 && e.Target is BattleKingModel king && king.Status.Tension.Value.Value is > (int)Tension.Normal and var tension)
            DrawLots(king, tension);
    }

    void DrawLots(BattleKingModel king, int tension)
    {
        var rate = BattleTensionEffectMaster.Get((uint)tension).QuirkyBehaviorRate;
        foreach (var data in _dataList)
        {
            // Asked again for each quirk, since one King can win several in a call and the total
            // is unsigned: taking 1 from 0 would wrap.
            if (_totalRemainingCount == 0) return;
            // At a rate of 30, draws of 0 to 29 win.
            if (data.InvokeCount >= data.LimitCount || data.KingId != king.KingId || Dice.Next(0, 100) >= rate) continue;
            // Counted before the event, so a listener that moves the tension and so comes back
            // here finds the new counts.
            data.InvokeCount++;
            _totalRemainingCount--;
            _eventManager.Quirky.Observer?.OnNext((king, data.KingQuirky));
        }
    }

    sealed class QuirkyData(BattleStartData.BattleQuirky quirky)
    {
        public readonly UserKingQuirky KingQuirky = quirky.KingQuirky;
        public readonly uint KingId = quirky.KingQuirky.Master.KingId;
        public readonly uint LimitCount = quirky.Limits;
        public uint InvokeCount;
    }
}
