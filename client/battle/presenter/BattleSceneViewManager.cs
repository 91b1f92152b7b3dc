/*
 * Keeps the figures of the battle as a list of pairs, each a view-model with its view, and answers
 * searches over it by model, id, type or team. SetCharacterView fills and empties that list, and
 * the lists of views leave out views that no longer exist. A count of hidings for each character
 * type is kept beside it, so that a figure arriving while its type is hidden starts out hidden
 * too. Other calls go on to the field view, the locations, the scene effects or the optional UI
 * view, or convert places and directions between world and field.
 */
using Kelm.Scene.Battle.Timeline;

namespace Kelm.Scene.Battle.View;

/// <summary>Where figures, effects, cut-ins and the camera of the present battle reach each other.</summary>
public sealed class BattleSceneViewManager(
    BattlePooledEffectManager pooledEffect, IBattleSceneEffectView sceneEffect, BattleFieldView fieldView, BattleUIView? uiView, BattleLocations locations,
    BattleTimelineBindings timelineBindings)
{
    /// <summary>In the order in which the figures came.</summary>
    readonly List<(IBattleCharacterViewModel ViewModel, BattleCharacterView View)> _characterViews = [];
    /// <summary>
    /// Hidings minus showings. A type without an entry counts as 0, and figures are on only while
    /// the number is below 1.
    /// </summary>
    readonly Dictionary<BattleCharacterType, int> _typedViewHide = [];

    public BattleEffectPositionManager EffectPosition { get; } = new();
    public BattlePooledEffectManager PooledEffect => pooledEffect;
    public IBattleSceneEffectView SceneEffect => sceneEffect;
    public BattleTimelineBindings TimelineBindings => timelineBindings;
    public BattleSoundManager SoundManager { get; } = fieldView.SoundManager;

    public BattleFieldCamera FieldCamera => fieldView.FieldCamera;
    public BattleLocations Locations => locations;

    // Places on the stage are told as the field counts them.
    public Transform FieldTransform => fieldView.FieldTransform;
    public Vector3 CameraLocalPosition => ToLocalPosition(FieldCamera.MainCamera);
    public Vector3 ToLocalPosition(Component obj) => ToLocalPosition(obj.Transform.Position);
    public Vector3 ToLocalPosition(Vector3 worldPosition) => FieldTransform.PointToLocal(worldPosition);
    public Vector3 LocalToWorld(Vector3 position) => FieldTransform.PointToWorld(position);
    /// <summary>
    /// TransformNormal leaves out the translation, so where the field stands does not matter, but
    /// its turn and scale do. The length can change with the scale.
    /// </summary>
    public Vector3 ToWorldDirection(Vector3 localDirection) => Vector3.TransformNormal(localDirection, FieldTransform.ToWorld);
    public Vector3 ToLocalDirection(Vector3 worldDirection) => Vector3.TransformNormal(worldDirection, FieldTransform.ToLocal);
    /// <summary>
    /// Takes degrees, since CreateFromAxisAngle counts in radians: 180 becomes about 3.14.
    /// </summary>
    public Quaternion CameraAngleAxis(float angle) => Quaternion.CreateFromAxisAngle(FieldCamera.CameraRoot.Forward, float.DegreesToRadians(angle));

    /// <summary>Without a view-model the view leaves.</summary>
    public void SetCharacterView(IBattleCharacterViewModel? model, BattleCharacterView view)
    {
        if (model == null)
        {
            // With no model to search by, the entry is found by its view. The others keep their
            // order.
            _characterViews.RemoveAll(entry => ReferenceEquals(entry.View, view));
            return;
        }
        // The count decides, not the last call: a type hidden twice and shown once stands at 1, so
        // the newcomer is switched off.
        if (view) view.Object.IsOn = _typedViewHide.GetValueOrDefault(model.Model.CharacterType) < 1;
        // A model already known keeps its place and only gets the new view, so the order of
        // arrival holds and no model is listed twice.
        var known = _characterViews.FindIndex(entry => ReferenceEquals(entry.ViewModel, model));
        if (known >= 0) _characterViews[known] = (model, view);
        else _characterViews.Add((model, view));
    }

    /// <summary>
    /// Asks the view for its present model, not the one it was listed with. If nothing fits, Find
    /// gives an empty pair, whose missing view becomes null.
    /// </summary>
    public BattleCharacterView? GetCharacterView(int battleCharaId) =>
        _characterViews.Find(entry => entry.View.ViewModel?.Model.BattleCharaId == battleCharaId).View.OrNull();
    /// <summary>
    /// SetCharacterView lists no null model, so null finds nobody.
    /// </summary>
    public BattleCharacterView? GetCharacterView(IBattleCharacterViewModel? model) =>
        _characterViews.Find(entry => ReferenceEquals(entry.ViewModel, model)).View.OrNull();
    public IEnumerable<BattleCharacterView> GetCharacterViewList(BattleCharacterType type) => Views(entry => entry.ViewModel.Model.CharacterType == type);
    public IEnumerable<BattleCharacterView> GetCharacterViewList(BattleTeam team) => Views(entry => entry.ViewModel.Model.Team == team);
    public IEnumerable<BattleCharacterView> GetCharacterViewList(Func<BattleCharacterView, bool> predicate) => Views(entry => predicate(entry.View));
    public IEnumerable<BattleCharacterView> GetCharacterViewListAll() => Views(static _ => true);
    public BattleCharacterView? GetGuardianView() => GetCharacterViewList(BattleCharacterType.Guardian).FirstOrDefault();
    public IEnumerable<BattleCharacterView> GetKingAndGuardianViewList() =>
        Views(static entry => entry.ViewModel.Model.CharacterType != BattleCharacterType.Enemy);

    public BattleLocationTeam? GetTeamPosition(BattleTeam team) => team switch
    {
        BattleTeam.Player => locations.KingTeam,
        BattleTeam.Antagonist => locations.EnemyTeam,
        _ => null,
    };

    /// <summary>
    /// The place of the whole team comes first. The figure's own place serves only for a team that
    /// has none.
    /// </summary>
    public IBattleActionTargetPosition? GetTeamPosition(IBattleCharacterViewModel model) => GetTeamPosition(model.Model.Team) ?? GetActionTargetPosition(model);
    public IBattleActionTargetPosition? GetActionTargetPosition(IBattleCharacterViewModel? hitTarget) => GetCharacterView(hitTarget)?.Position;

    /// <summary>Each hiding needs a showing of its own.</summary>
    public void ToggleCharacterView(BattleCharacterType type, bool isActive)
    {
        // Hide, hide, show gives 1, 2, 1 and the figures stay off; one more showing brings 0 and
        // they appear.
        var count = _typedViewHide[type] = _typedViewHide.GetValueOrDefault(type) + (isActive ? -1 : 1);
        foreach (var view in GetCharacterViewList(type)) view.Object.IsOn = count < 1;
    }

    /// <summary>Where the foremost enemy has fallen, the party closes up to the next one.</summary>
    public void UpdateCharacterMarchPosition()
    {
        // MinValue stands for "none found". If no enemy lives, living keeps it and nobody is
        // moved.
        var (all, living) = (float.MinValue, float.MinValue);
        foreach (var view in GetCharacterViewList(BattleCharacterType.Enemy))
        {
            var x = view.Position.Position.X;
            // The fallen count here too, so this is the front line as it was. With a dead enemy at
            // X 5 and living ones at 2 and 0, all is 5, living is 2 and the offset is -3. While
            // the foremost lives, the offset is 0.
            all = Math.Max(all, x);
            if (!view.ViewModelBase.IsDead) living = Math.Max(living, x);
        }
        if (living == float.MinValue) return;
        var offset = new Vector3(living - all, 0, 0);
        foreach (var view in GetKingAndGuardianViewList())
        {
            // Assigned, not added, so a second call with the same enemies does not push the party
            // further. It is set before the run to the moved place is planned.
            view.Position.PositionMoveOffset = offset;
            view.ViewModel!.Model.AddActionPlan(view.RunToMovedPositionAsync, interrupt: true, cancelPreAction: false);
        }
        locations.KingTeam.MovePosition(offset);
    }

    public void SetFocus(BattleCharacterView? view, BattleFocusSetting? setting) => fieldView.SetFocus(view.OrNull()?.Position, setting);
    public void SetFocusView(IBattleActionTargetPosition? target, BattleFocusSetting? setting) => fieldView.SetFocus(target, setting);
    public Task WaitFocusFinished() => fieldView.WaitFocusFinished();

    /// <summary>Until the result is disposed. None where there is no display.</summary>
    public IDisposable? HideUIWithUsing(BattleUIGroup target) => uiView.OrNull()?.HideUIWithUsing(target);

    public void ActiveMusicInfo(bool active) => sceneEffect?.ActiveMusicInfo(active);

    /// <summary>Walked each time it is asked, and safe against figures that come or go meanwhile.</summary>
    IEnumerable<BattleCharacterView> Views(Func<(IBattleCharacterViewModel ViewModel, BattleCharacterView View), bool> fits)
    {
        // Goes by index and reads Count anew at each step, because a foreach over a List throws
        // once the list has changed.
        for (var i = 0; i < _characterViews.Count; i++)
        {
            var entry = _characterViews[i];
            if (entry.View && fits(entry)) yield return entry.View;
        }
    }
}
