/*
 * Keeps the characters of a battle, once in a common list and once in a list per kind, and picks
 * the one who acts next. AddCharacter and RemoveCharacter change both lists together and pass the
 * news to the view model; adding also tells subscribers, the appear event and the log.
 * GetNextActionChara first lets auto mode and the enemies ask for skills, then compares the orders
 * that the characters report. The position in the lists matters, because it decides between
 * equals.
 */
using Kelm.DataModel;
using Vintrel.Extensions;

namespace Kelm.Scene.Battle.Manager;

/// <summary>Everybody on the field, and who acts next.</summary>
public sealed class BattleCharaManager
{
    readonly BattleProvider _provider;
    /// <summary>
    /// Everybody in the order of arrival, whatever the kind. The lists per kind below must hold the
    /// same characters, since some methods search this one and others those.
    /// </summary>
    readonly List<BattleCharacterModelBase> _charaModels = [];
    readonly ReplaySubject<BattleCharacterModelBase> _replaySubject = new();

    public BattleCharaManager(BattleProvider provider)
    {
        _provider = provider;
        _replaySubject.AddTo(provider.Disposable);
    }

    public List<BattleGuardianModel> Guardians { get; } = [];
    public List<BattleKingModel> Kings { get; } = [];
    public List<BattleEnemyModel> Enemies { get; } = [];

    /// <summary>Whoever subscribes hears first of everybody added before.</summary>
    public Observable<BattleCharacterModelBase> OnAddCharacter => _replaySubject;

    public void AddCharacter<T>(T model) where T : BattleCharacterModelBase
    {
        switch (model)
        {
            case BattleKingModel king: Kings.Add(king); break;
            case BattleEnemyModel enemy: Enemies.Add(enemy); break;
            case BattleGuardianModel guardian: Guardians.Add(guardian); break;
        }
        // The model is in both lists before anybody is told, so a subscriber that looks it up
        // finds it. From here on the provider's Disposable holds it too.
        _charaModels.Add(model);
        _provider.Disposable.Add(model);
        _replaySubject.OnNext(model);
        // Somebody who arrives dead is listed, announced and logged like the rest, but gets no
        // view.
        if (!model.Status.IsDead) _provider.ViewModel.AddCharacter(model);
        _provider.EventManager.Appear.Observer?.OnNext(model);
        Log(model);
    }

    void Log(BattleCharacterModelBase model)
    {
        if (_provider.Logger is not { } logger) return;
        var (type, masterId) = BattleLoggerModel.GetBattleLogCharaId(model);
        logger.Add(new BattleLog.AddCharacter
        {
            CharaId = model.BattleCharaId,
            CharacterType = (uint)type,
            MasterId = masterId,
            BaseParameter = BattleParameter.Create(((BattleFinalParameter)model.Status.FinalParameter).GetBaseParameter()),
            RestHp = model.Status.Hp,
            Level = model.Level,
            Equipments = GetEquipments(model),
        });
    }

    /// <summary>
    /// Only a King with slots has equipment to log; OfType also drops the empty slots, so the array
    /// can be shorter than the slots.
    /// </summary>
    static UserEquipment[] GetEquipments(BattleCharacterModelBase model) =>
        model is BattleKingModel { Equipments: { } slots } ? [.. slots.OfType<UserEquipmentDataModel>().Select(static equipment => equipment.Data)] : [];

    /// <summary>
    /// Undoes the listing but not the announcement: the replay subject still tells later
    /// subscribers of a removed character, and the provider's Disposable keeps the model.
    /// </summary>
    public void RemoveCharacter(BattleCharacterModelBase? model)
    {
        switch (model)
        {
            case BattleKingModel king:
                Kings.Remove(king);
                _provider.UserInputState.Remove(king); // a request that nobody serves would block all others
                break;
            case BattleEnemyModel enemy: Enemies.Remove(enemy); break;
            case BattleGuardianModel guardian: Guardians.Remove(guardian); break;
        }
        _provider.ViewModel.RemoveCharacter(model);
        if (model != null) _charaModels.Remove(model);
    }

    /// <summary>The first of its kind for which the condition holds.</summary>
    public T? FindModel<T>(Func<T, bool>? predicate = null) where T : BattleCharacterModelBase =>
        _charaModels.OfType<T>().FirstOrDefault(predicate ?? (static _ => true));

    /// <summary>The list itself: it changes as characters come and go.</summary>
    public IReadOnlyList<BattleCharacterModelBase> GetCharacterModelList() => _charaModels;

    /// <summary>
    /// A copy, so the caller can go through it while Kings come and go.
    /// </summary>
    public BattleKingModel[] GetKingModels() => [.. Kings];

    /// <summary>Of several that acted last, or when none has acted, the last in the list; null without Kings.</summary>
    public BattleKingModel? GetLastActionKingModel()
    {
        BattleKingModel? last = null;
        foreach (var king in Kings)
            if (last == null || king.LastActionTimeMs >= last.LastActionTimeMs) last = king;
        return last;
    }

    /// <summary>Whose action starts now; null when nobody's.</summary>
    public BattleCharacterModelBase? GetNextActionChara()
    {
        // Both run before any order is read, so that a request made in this call is already in
        // place when the characters are compared.
        SetAutoModeAction();
        SetEnemyAction();

        BattleCharacterModelBase? next = null;
        // Stands for "doesn't act": the comparison is strict, so a character reporting this value
        // is never chosen. Of equal orders the first in the list wins; with int.MaxValue, 3 and 3
        // it is the second character.
        var lowest = int.MaxValue;
        foreach (var chara in _charaModels)
        {
            var order = chara.GetNextActionOrder();
            if (order < lowest) (next, lowest) = (chara, order);
        }
        return next;
    }

    /// <summary>Asks for skills as a player would, one at a time.</summary>
    void SetAutoModeAction()
    {
        var input = _provider.UserInputState;
        if (input.AutoMode.Value == BattleAutoModeType.None || input.HasAnyQueue()) return;

        // The ultimate comes first, but only in AllAuto and with the players' gauge full. If no
        // living King has one to use, the choice falls through to an active skill.
        if (input.AutoMode.Value == BattleAutoModeType.AllAuto && _provider.SceneModel.IsMax(BattleTeam.Player)
            && Kings.Find(static king => !king.Status.IsDead && king.EnableUltimateSkills.First?.SkillMaster != null) is { } ultimate)
            input.SetUltSkillReady(ultimate);
        else if (FindFullestKing() is { } ready) input.SetActiveSkillReady(ready);
    }

    /// <summary>Of those whose gauge is full; of equal ones the last in the list.</summary>
    BattleKingModel? FindFullestKing()
    {
        BattleKingModel? fullest = null;
        foreach (var king in Kings)
        {
            if (king.Status.IsDead || !king.Status.SkillGauge.IsMax) continue;
            if (fullest == null || king.Status.SkillGauge.Value >= fullest.Status.SkillGauge.Value) fullest = king;
        }
        return fullest;
    }

    void SetEnemyAction()
    {
        if (!_provider.SceneModel.IsMax(BattleTeam.Antagonist)) return;
        // Stops at the first enemy that answers true, so those behind it aren't asked in this
        // call.
        foreach (var enemy in Enemies)
            if (enemy.CheckAddActionPlanForUltSkill()) return;
    }
}
