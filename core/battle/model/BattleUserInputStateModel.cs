namespace Kelm.Scene.Battle.Model;

/// <summary>
/// The skills that the player has asked for, in the order in which he did. The streams tell the place of a request from 1 on,
/// and -1 when it has left the queue.
/// </summary>
public sealed class BattleUserInputStateModel
{
    public enum SkillInputType { ActiveSkill = 0, UltSkill = 1 }

    public sealed record SkillInputData(BattleKingModel Model, SkillInputType InputType)
    {
        public bool IsActiveSkill() => InputType == SkillInputType.ActiveSkill;
        public bool IsUltSkill() => InputType == SkillInputType.UltSkill;
    }

    readonly Dictionary<BattleKingModel, Subject<int>> _activeSkillReady = [];
    readonly Subject<(BattleKingModel? King, int Place)> _ultSkillReady = new();
    readonly List<SkillInputData> _queue = [];

    public ReactiveValue<BattleAutoModeType> AutoMode { get; } = new();

    public bool HasAnyQueue() => _queue.Count > 0;

    public Observable<int> GetActiveSkillReadyObservable(BattleKingModel target) => GetActiveSkillReady(target);

    /// <summary>0 while another King's ultimate waits: there is one request for all.</summary>
    public Observable<int> GetUltSkillReadyObservable(BattleKingModel target) =>
        _ultSkillReady.Select(ready => ready.King == null ? -1 : ready.King == target ? ready.Place : 0);

    public void SetActiveSkillReady(BattleKingModel target)
    {
        if (!_queue.Exists(request => request.IsActiveSkill() && request.Model == target)) Add(new(target, SkillInputType.ActiveSkill));
    }

    public void SetUltSkillReady(BattleKingModel target)
    {
        if (!_queue.Exists(static request => request.IsUltSkill())) Add(new(target, SkillInputType.UltSkill));
    }

    public bool TryGetNext(BattleKingModel target, out SkillInputType inputType)
    {
        var isNext = _queue is [var head, ..] && head.Model == target;
        inputType = isNext ? _queue[0].InputType : SkillInputType.ActiveSkill;
        return isNext;
    }

    /// <summary>Takes the request at the head of the queue, if it is this King's.</summary>
    public bool TryInvoke(BattleKingModel target, out SkillInputType inputType)
    {
        if (!TryGetNext(target, out inputType)) return false;
        Remove(_queue[..1]);
        return true;
    }

    /// <summary>Takes the requests of a King who leaves the battle out of the queue: nobody else could.</summary>
    public void Remove(BattleKingModel target) => Remove(_queue.FindAll(request => request.Model == target));

    void Add(SkillInputData request)
    {
        _queue.Add(request);
        Publish(request, _queue.Count);
    }

    void Remove(List<SkillInputData> requests)
    {
        if (requests.Count == 0) return;
        _queue.RemoveAll(requests.Contains);
        foreach (var request in requests) Publish(request, -1);
        SkillInputData[] rest = [.. _queue];
        for (var i = 0; i < rest.Length; i++) Publish(rest[i], i + 1);
    }

    void Publish(SkillInputData request, int place)
    {
        if (request.IsActiveSkill()) GetActiveSkillReady(request.Model).OnNext(place);
        else _ultSkillReady.OnNext(place < 0 ? (null, place) : (request.Model, place));
    }

    Subject<int> GetActiveSkillReady(BattleKingModel target)
    {
        if (!_activeSkillReady.TryGetValue(target, out var ready)) _activeSkillReady[target] = ready = new();
        return ready;
    }
}
