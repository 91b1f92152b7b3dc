/*
 * Keeps one standing place in step with its team and holds the view of whoever stands there.
 * Initialize stores where the place and the team stood, UpdateResolution derives the present
 * position from both, and LoadCharacterAsync swaps the view. The team must not have been moved
 * before Initialize, or its shift would enter the stored values.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.UI;

namespace Kelm.Scene.Battle.View;

/// <summary>A place on which one character stands.</summary>
public sealed class BattleLocationCharacter : Component
{
    [Live] BattleCharacterView? _characterView;
    Vector3 _defaultPosition, _teamPosition;
    bool _initialized;

    /// <summary>None: the place is free.</summary>
    [Live] public IBattleCharacterViewModel? AttachedViewModel { get; private set; }

    public BattleCharacterView? GetCurrentView() => _characterView.OrNull();

    public void Initialize(BattleLocationTeam team)
    {
        if (_initialized) return;
        _initialized = true;
        (_teamPosition, _defaultPosition) = (team.Transform.LocalPosition, Transform.LocalPosition);
        UpdateResolution(DeviceResolutionInfo.DeviceResolution);
        DeviceResolutionInfo.OnUpdateDeviceResolution.Subscribe(UpdateResolution).RegisterTo(DestroyToken);
    }

    /// <summary>Keeps its distance from the team.</summary>
    public void UpdateResolution(Resolution resolution)
    {
        // With the team at X 200 and the place at 260, a team that a wide screen puts at 220 gives
        // 260 - 200 + 220 = 280.
        Transform.LocalPosition = _defaultPosition - _teamPosition + BattleLocationTeam.CalcPosition(_teamPosition, resolution);
        GetCurrentView()?.Position.UpdateHomePosition(Transform.LocalPosition);
    }

    /// <summary>Brings a character, in the place of whoever stands there. None sends him away.</summary>
    public async Task LoadCharacterAsync(IBattleCharacterViewModel? viewModel)
    {
        AttachedViewModel = viewModel;
        GetCurrentView()?.Object.Destroy();
        _characterView = null;
        Object.IsOn = viewModel != null;
        if (viewModel is not BattleCharacterViewModelBase character) return;

        var template = await BattleCharacterView.LoadTemplateAsync(character.PrefabPath);
        // A later call may have changed the occupant during the load; the place then belongs to
        // that call, and this one stops before cloning.
        if (template == null || AttachedViewModel != viewModel || BattleSceneView.Manager is not { } manager) return;
        var view = _characterView = template.Clone(manager.FieldTransform);
        (view.Transform.LocalPosition, view.Transform.LocalAngles) = (Vector3.Zero, Vector3.Zero);
        await view.InitializeAsync(character, Transform.LocalPosition);
        // A later load can destroy the view while it initializes; it must not be registered then.
        if (view) manager.SetCharacterView(character, view);
    }
}
