/*
 * Picks the targets of one step from the list of its level and writes them to the list one level
 * up, where the following level finds its candidates. Filters come first, then a barrier owner,
 * the limit on the number, a provoker and the additional targets. Each stage works on what the one
 * before left, so their order decides who is hit.
 */
using Kelm.Extensions;

namespace Kelm.Scene.Battle.Model;

partial class BattleCharacterActionCalculatorRegion
{
    readonly List<int> _additionalTargetList = new(MaxCharacterNum);

    /// <summary>The targets in the order in which the effects reach them.</summary>
    List<int> GetActionTargets(BattleCharacterSkillData.ActionData action)
    {
        // Reading and writing use different lists, so clearing the targets leaves the candidates
        // intact.
        var candidates = _refTable[action.Hierarchy];
        var targets = _refTable[action.Hierarchy + 1];
        targets.Clear();
        _additionalTargetList.Clear();
        var provoker = -1;
        var wholeBarrierOwner = -1;

        foreach (var index in candidates)
        {
            if (action.UseHierarchyRest && _hierarchyUsed[action.Hierarchy][index]) continue;
            if (action.UseAlreadyTarget && !_alreadyTargets[index]) continue;
            var chara = _targetTable[index]!;
            // Additional targets skip the normal filter and wait in their own list, out of reach
            // of the replacements and the limit below.
            if (action.Filter.IsAdditionalTarget(chara))
            {
                _additionalTargetList.Add(index);
                continue;
            }
            if (!action.Filter.IsTarget(chara)) continue;
            // Only opponents of the owner can draw the action; if several do, the last candidate
            // wins.
            if (chara.Team != _currentOwner.Team)
            {
                if (chara.Status.Provocation.Value) provoker = index;
                if (chara.Status.WholeBarrier.Value) wholeBarrierOwner = index;
            }
            targets.Add(index);
        }

        if (wholeBarrierOwner >= 0)
        {
            targets.Clear();
            targets.Add(wholeBarrierOwner);
            if (action.TargetNum >= 2) _wholeBarrierOwnerIndex = wholeBarrierOwner;
        }
        if (action.TargetNum >= 1 && targets.Count > action.TargetNum) KeepFirst(targets, (int)action.TargetNum, action.Filter);
        // Done after the limit, which could otherwise drop the provoker. Targets 3 and 7 with
        // provoker 5 become 5 and 7 or 3 and 5, so the number stays the same.
        if (provoker >= 0 && targets.Count > 0 && !targets.Contains(provoker)) targets[Dice.Next(0, targets.Count)] = provoker;
        targets.AddRange(_additionalTargetList);
        return targets;
    }

    void KeepFirst(List<int> targets, int count, BattleActionTargetFilter filter)
    {
        var ordered = targets.RandomSort();
        if (_searchTargetStrategy?.GetValueOrDefault(filter.OriginalTargetTeam) is { } strategy)
            ordered = ordered.OrderByDescending(index => strategy.GetPriority(_targetTable[index]!)); // equals stay as the shuffle left them
        // Copied before the list is cleared, because the query is lazy and may still read from it.
        var kept = ordered.Take(count).ToArray();
        targets.Clear();
        targets.AddRange(kept);
    }
}
