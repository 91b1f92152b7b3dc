using Kelm.Core.AssetLoader;
using Kelm.Scene.Battle.Animation.EffectTree;
using Kelm.SpriteTables;

namespace Kelm.Scene.Battle.View;

/// <summary>Shows every effect and every number of a battle. Nothing is made while a skill plays that was there before.</summary>
public sealed class BattlePooledEffectManager
{
    /// <summary>Seconds after the last hit.</summary>
    const float TotalDamageDelay = 1;
    const int WholeTarget = -1;

    static readonly Vector3 s_wholeTargetPosition = new(0, 460, 0);

    readonly Transform _parent;
    readonly Dictionary<object, BattleOneShotEffectPool> _oneShotEffectPoolDict = [];
    readonly Dictionary<object, BattleRetainEffectPool> _retainEffectPoolDict = [];
    readonly Dictionary<string, BattleCommonEffectSettings> _commonEffects = [];
    readonly SortedDictionary<int, TotalDamageData> _totalDamageHolder = [];

    public BattlePooledEffectManager(Transform parent, BattleDamageValueEffectView damageView, BattleRecoveryValueEffectView recoverView,
        BattleTotalDamageEffectView totalDamageView)
    {
        _parent = parent;
        DamageValue = new(parent, damageView);
        RecoveryValue = new(parent, recoverView);
        TotalDamage = new(parent, totalDamageView);
        Observable.EveryUpdate().Subscribe(_ => EmitDueTotalDamage()).RegisterTo(parent.DestroyToken);
    }

    public BattleDamageValueEffectPool DamageValue { get; }
    public BattleRecoveryValueEffectPool RecoveryValue { get; }
    public BattleTotalDamageEffectPool TotalDamage { get; }

    /// <summary>The first number of a battle would hold up its frame.</summary>
    public Task RehearseAsync() =>
        Wait.All([DamageValue.RehearseAsync(Vector3.Zero), RecoveryValue.RehearseAsync(Vector3.Zero), TotalDamage.RehearseAsync(Vector3.Zero)]);

    public void OneShot(BattleOneShotEffectType type, IBattlePooledEffectOwner owner, Vector3 position, IBattlePooledEffectParent? parent) =>
        OneShotAsync(type, owner, position, parent).Forget();

    /// <summary>Ends with the effect.</summary>
    public Task OneShotAsync(BattleOneShotEffectType type, IBattlePooledEffectOwner owner, Vector3 position, IBattlePooledEffectParent? parent)
    {
        if (BattleOneShotEffectTable.Get()[type] is { } define)
            return OneShotAsync(define, new(owner, null, new(parent, parent == null ? 0 : EffectViewParentExtensions.Front, position), null, 1));
        Debug.LogError($"BattleOneShotEffectDefine is null.Type={type}");
        return Task.CompletedTask;
    }

    public Task OneShotAsync(BattleOneShotEffectDefine? define, BattlePooledEffectArgs args)
    {
        if (define == null)
        {
            Debug.LogError("BattleOneShotEffectDefine is null.");
            return Task.CompletedTask;
        }
        if (!_oneShotEffectPoolDict.TryGetValue(define, out var pool)) _oneShotEffectPoolDict[define] = pool = new(_parent, define.Template);
        return pool.EmitAsync(args);
    }

    /// <summary>Plays already; whoever wants it to end stops it.</summary>
    /// <param name="define">None: nothing is seen, but other effects can follow it.</param>
    public BattleRetainEffectView CreateRetainEffect(BattlePooledEffectArgs args, BattleRetainEffectDefine? define, IRetainEffectSetting? effectSetting)
    {
        object key = define.OrNull() ?? (object)this;
        if (!_retainEffectPoolDict.TryGetValue(key, out var pool)) _retainEffectPoolDict[key] = pool = new(_parent, define.OrNull()?.Template ?? MakeEmpty());
        return pool.Create(args, effectSetting);
    }

    /// <summary>The effect of a state, by its name.</summary>
    public void ShowActionTreeEffect(BattleActionTreeAnimator animator, string resourceName) => ShowActionTreeEffectAsync(animator, resourceName).Forget();

    /// <summary>A King's special skill that hits somebody twice or more shows the sum when it is over.</summary>
    public void AddTotalDamageData(BattleDamageData damageData, BattleCharacterView target)
    {
        if (damageData is not { Value: >= 1, Context: { Owner: BattleKingModel } context } || !context.ActionType.IsSpecialAction()) return;
        if (!_totalDamageHolder.TryGetValue(context.ContextId, out var total)) _totalDamageHolder[context.ContextId] = total = new();
        (total.EmitTime, total.BattleTime, total.CalcType) = (Time.Now + TotalDamageDelay, context.CreateTime, damageData.CalcType);
        var key = context.IsFlag(BattleSkillContext.Flag.WholeTargetAttack) ? WholeTarget : target.ViewModelBase.Model.BattleCharaId;
        var (count, sum) = total.DamageTable.GetValueOrDefault(key);
        total.DamageTable[key] = (count + 1, sum + damageData.Value);
    }

    /// <summary>What the last wave has suffered would else be told over the next one: the battle's clock stands between them.</summary>
    public void ForgetTotalDamage() => _totalDamageHolder.Clear();

    async Task ShowActionTreeEffectAsync(BattleActionTreeAnimator animator, string resourceName)
    {
        if (!_commonEffects.TryGetValue(resourceName, out var settings))
        {
            if (await CommonAssetLoader.LoadAsync<BattleCommonEffectSettings>($"Battle/BattleCommonEffect/{resourceName}") is not { } loaded) return;
            settings = _commonEffects[resourceName] = loaded;
        }
        if (_parent && animator && animator.View.Object.IsActive) await settings.PlayAsync(animator, _parent.DestroyToken);
    }

    BattleRetainEffectView MakeEmpty()
    {
        var empty = new SceneObject("NoEffect", _parent) { IsOn = false };
        return empty.AddComponent<BattleRetainEffectView>();
    }

    /// <summary>One skill a frame.</summary>
    void EmitDueTotalDamage()
    {
        if (_totalDamageHolder.Count == 0 || BattleProviderFactory.Instance?.ProgressManager is not { } progress) return;
        foreach (var (id, total) in _totalDamageHolder)
        {
            if (total.EmitTime > Time.Now || total.BattleTime >= progress.BattleTime.Value) continue;
            _totalDamageHolder.Remove(id);
            EmitTotalDamage(total);
            return;
        }
    }

    void EmitTotalDamage(TotalDamageData total)
    {
        if (total.DamageTable.Values.Any(static hits => hits.Count > 1)) TotalDamage.MakeRoom();
        foreach (var (key, (count, sum)) in total.DamageTable)
        {
            if (count < 2) continue;
            if (key == WholeTarget) TotalDamage.ShowAsync(total.CalcType, (uint)sum, s_wholeTargetPosition).Forget();
            else if (BattleSceneView.Manager?.GetCharacterView(key) is { } view)
                TotalDamage.ShowAsync(total.CalcType, (uint)sum, view.Position.Center).Forget();
        }
    }

    sealed class TotalDamageData
    {
        /// <summary>Game time from which it may be shown.</summary>
        public double EmitTime { get; set; }

        /// <summary>When the skill began, on the battle's clock.</summary>
        public float BattleTime { get; set; }
        public BattleCalcType CalcType { get; set; }

        /// <summary>Hits and their sum for each target.</summary>
        public Dictionary<int, (int Count, int Sum)> DamageTable { get; } = [];
    }
}
