/*
 * Holds a figure together: its body, its animator and the attachments found below it or loaded for
 * it. InitializeAsync collects the attachments, loads gauge, tension icon and aura as the model
 * needs them, and only then tells all of them that they are attached. Afterwards death, timelines
 * and sorting orders are passed on to each one through the shared list. The list exists only after
 * Collect, so InitializeAsync has to come before the calls that pass things on; UpdateSortingOrder
 * collects for itself.
 */
using Kelm.Core.AssetLoader;

namespace Kelm.Scene.Battle.View;

/// <summary>The figure of a character, with all that belongs to it.</summary>
public sealed class BattleCharacterView : Component, IBattlePooledEffectOwner
{
    readonly BattleCharacterViewBody _viewBody = null!;
    readonly BattleCharacterAnimator? _animator;
    readonly float _effectScale = 1;
    [Live] BattleCharacterViewModelBase? _viewModel;
    [Live] Canvas[]? _canvases;
    /// <summary>
    /// Null until Collect has run; AddAsync adds to it what is loaded later.
    /// </summary>
    [Live] List<BattleCharacterViewAttachmentBase>? _attachmentList;

    /// <summary>
    /// False as long as there is no view model, so InitializeAsync sets that before it places the
    /// body.
    /// </summary>
    public bool IsLeftward => _viewModel?.Model.Team == BattleTeam.Player;
    public BattleCharacterViewBody ViewBody => _viewBody;
    public BattleCharacterPosition Position => _viewBody.Position;
    public IBattleCharacterViewModel? ViewModel => _viewModel;
    public BattleCharacterViewModelBase ViewModelBase => _viewModel!;
    public int SortingOrder => _viewBody.SortingOrder;
    public float ViewScale => _effectScale;

    /// <summary>Above his gauge. The guardian, who has none here, bears them above his head, and not over the Kings behind him.</summary>
    public Vector3 NumberOffset
    {
        get
        {
            const float highest = 430; // whoever flies may be near the edge of the screen
            var place = GetAttachment<BattleHpGaugeViewCanvas>() is { } gauge ? BattleSceneView.Manager!.ToLocalPosition(gauge.Top)
                : Position.Get(BattleActionTargetPositionType.Top, new(20, 20, 0));
            // An offset from his centre, with the height capped first: a place at Y 500 over a
            // centre at 300 gives 430 - 300 = 130.
            return place with { Y = Math.Min(place.Y, highest) } - Position.Center;
        }
    }

    /// <summary>The template of a figure. What its skills show is read with it, and has been drawn once where nobody sees it.</summary>
    public static async Task<BattleCharacterView?> LoadTemplateAsync(string path)
    {
        var template = await CommonAssetLoader.LoadAsync<BattleCharacterView>(path);
        await Resources.PreparePicturesAsync();
        await DrawingRehearsal.DrawTemplatesAsync();
        return template;
    }

    public static string GetHpGaugePrefabPath(IBattleCharacterModel model) =>
        model is BattleEnemyModel { TriggerSpecialSkill: not null } ? "Battle/Prefabs/HPGaugeViewWithTrigger" : "Battle/Prefabs/HPGaugeView";

    public async Task InitializeAsync(BattleCharacterViewModelBase? viewModel, Vector3 initialPosition)
    {
        // Comes first, as AddAsync appends to the list made here.
        Collect();
        _viewModel = viewModel;
        // Stays off while parts are loading, so nobody sees a half-built figure. Without a view
        // model it remains off.
        Object.IsOn = false;
        if (viewModel == null) return;
        _viewBody.Initialize(initialPosition, IsLeftward);
        _animator.OrNull()?.RegisterAnimations(this, viewModel);

        // Only this team gets a gauge here, and it is loaded before the attaching below so that it
        // is told as well.
        if (viewModel.Model.Team == BattleTeam.Antagonist) await AddAsync(GetHpGaugePrefabPath(viewModel.Model), _viewBody.Transform);
        if (viewModel.Status.Tension.IsEnable)
            await AddAsync(viewModel.Model is BattleEnemyModel ? "Battle/Prefabs/BattleTensionIconCanvasForEnemy" : "Battle/Prefabs/BattleTensionIconCanvas",
                _viewBody.Transform);
        // The aura goes under the magic circle where there is one, even an inactive one, and
        // otherwise under the body.
        if (viewModel.Model.IsGhostKing())
            await AddAsync("Battle/Prefabs/GhostKingAura", Object.GetComponentBelow<BattleCharacterMagicCircleView>(inactiveToo: true)?.Transform
                ?? _viewBody.Transform);
        // The figure can have been destroyed during the loading above.
        if (this == null) return;

        Object.IsOn = true;
        // Every part is in the list by now, so an attachment can find any other through
        // GetAttachment.
        foreach (var attachment in _attachmentList!) attachment.OnAttached(this);
        StartAnimation(BattleAnimationType.Idle);
    }

    public void StartAnimation(BattleAnimationType type) => _animator.OrNull()?.StartAnimation(type);

    /// <summary>Follows the party to where it has marched.</summary>
    public async Task RunToMovedPositionAsync(CancellationToken ct)
    {
        // Compares squares: 1e-10 stands for a distance of 0.00001, which counts as having
        // arrived.
        if (Vector3.DistanceSquared(Position.Position, Position.PositionMoveTo) < 1e-10f) return;
        StartAnimation(BattleAnimationType.Run);
        // A cancellation stops the run where it is. He goes idle, and the run is planned again
        // behind the actions that interrupted it; by then the goal is read anew.
        await Position.RunToPositionMoveToAsync(ct);
        StartAnimation(BattleAnimationType.Idle);
        // Whoever was called on his way runs on when he is done.
        if (ct.IsCancellationRequested) _viewModel!.Model.AddActionPlan(RunToMovedPositionAsync, interrupt: false, cancelPreAction: false);
    }

    public void OnDeadHide()
    {
        _viewBody.OnDeadHide();
        foreach (var attachment in _attachmentList!) attachment.OnDeadHide();
    }

    public void OnTimelineStart(BattleActionTimelineType type)
    {
        foreach (var attachment in _attachmentList!) attachment.OnTimelineStart(type);
    }

    public void OnTimelineEnd(BattleActionTimelineType type)
    {
        foreach (var attachment in _attachmentList!) attachment.OnTimelineEnd(type);
    }

    public void UpdateSortingOrder(int sortingOrder)
    {
        _viewBody.UpdateSortingOrder(sortingOrder);
        // The order can be set before InitializeAsync has run.
        if (_attachmentList == null) Collect();
        // Canvases come before the attachments, so that an attachment can still set its own canvas
        // apart. One that has been destroyed is passed over.
        foreach (var canvas in _canvases!)
            if (canvas) canvas.Order = sortingOrder;
        foreach (var attachment in _attachmentList!) attachment.UpdateSortingOrder(sortingOrder);
    }

    /// <summary>
    /// Before Collect the objects below are searched directly; afterwards the first match in the
    /// list is taken. Null means that the figure has no such part.
    /// </summary>
    public T? GetAttachment<T>() where T : BattleCharacterViewAttachmentBase =>
        _attachmentList == null ? Object.GetComponentBelow<T>() : _attachmentList.Find(static a => a is T) as T;

    protected override void OnDestroyed() => BattleSceneView.Manager?.SetCharacterView(null, this);

    void Collect()
    {
        // Inactive attachments are included, as they need the same calls once they are switched
        // on.
        _attachmentList = [.. GetComponentsBelow<BattleCharacterViewAttachmentBase>(inactiveToo: true)];
        // Parts that AddAsync brings later are not in this array; the sorting order reaches them
        // through their attachments.
        _canvases = [.. GetComponentsBelow<Canvas>()];
    }

    async Task AddAsync(string path, Transform parent)
    {
        // The figure is tested again after the wait: a part must not be cloned under one that is
        // gone. A template that is not found is left out.
        if (await CommonAssetLoader.LoadAsync<SceneObject>(path) is not { } template || this == null) return;
        // Takes only the attachments on the clone's own object, not those on objects below it.
        _attachmentList!.AddRange(template.Clone(parent).GetComponents<BattleCharacterViewAttachmentBase>());
    }
}
