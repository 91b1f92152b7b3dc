/*
 * Loads the scenery of a quest's field and sets it to the present wave. A field brings either a
 * prefab of its own or textures for the default background, as its flags say. UpdateViewAsync
 * hides the view, calls LoadAsync only when the field has changed, and then updates and shows
 * whatever _currentView has become.
 */
using Kelm.Core.AssetLoader;

namespace Kelm.Scene.Battle.View;

/// <summary>What the background of a field consists of.</summary>
[Flags]
public enum BackgroundResourceFlags : uint
{
    UseFrontTexture = 1,
    UseBackTexture = 2,
    /// <summary>
    /// Outweighs the other two flags: with it set, no textures are loaded.
    /// </summary>
    UseOriginalPrefab = 256,
}

/// <summary>Shows the scenery of the field on which the present wave is fought.</summary>
public sealed class BattleFieldBackgroundView : Component
{
    const string Folder = "Battle/BattleBackground/";

    readonly BattleFieldBackgroundPrefab _defaultBackground = null!;
    readonly Camera _camera = null!;
    /// <summary>
    /// Either the default background or a clone of the field's own prefab.
    /// </summary>
    [Live] BattleFieldBackgroundPrefab _currentView = null!;
    [Live] BattleSceneViewModel _viewModel = null!;
    [Live] QuestFieldMaster? _fieldMaster;

    public Task InitializeAsync(BattleSceneViewModel viewModel)
    {
        (_viewModel, _currentView) = (viewModel, _defaultBackground);
        // Only the first field that isn't null is loaded from here, as wave 1. Later changes show
        // when UpdateViewAsync is called.
        viewModel.QuestField.Where(static field => field != null).Take(1)
            .Subscribe(field => viewModel.AddLoadingTask(UpdateViewAsync(field!, 1, viewModel.WaveViewModel.MaxWave))).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    /// <summary>As the present wave wants it.</summary>
    public Task UpdateViewAsync() =>
        _viewModel.QuestField.Value is { } field
            ? UpdateViewAsync(field, _viewModel.WaveViewModel.CurrentWave.Value?.WaveNum ?? 0, _viewModel.WaveViewModel.MaxWave)
            : Task.CompletedTask;

    public async Task UpdateViewAsync(QuestFieldMaster field, int waveNum, int waveMax)
    {
        // Must come before loading, since LoadAsync may put another view in this field and the old
        // one would stay visible.
        _currentView.Object.IsOn = false;
        if (field != _fieldMaster)
        {
            _fieldMaster = field;
            await LoadAsync(field);
            // The view may have been destroyed during the load.
            if (this == null) return;
        }
        _currentView.UpdateWave(waveNum, waveMax);
        _currentView.Object.IsOn = true;
    }

    async Task LoadAsync(QuestFieldMaster field)
    {
        var flags = (BackgroundResourceFlags)field.BackgroundResourceType;
        var path = Folder + field.BackgroundResourceName;
        if (flags.HasFlag(BackgroundResourceFlags.UseOriginalPrefab))
        {
            // If the prefab can't be loaded, _currentView stays as it was and the caller shows
            // that again.
            if (await CommonAssetLoader.LoadAsync<BattleFieldBackgroundPrefab>(path) is not { } template || this == null) return;
            _currentView = template.Clone(Transform);
            // A template can't name the camera before which its sky and its frame stand.
            foreach (var canvas in _currentView.GetComponentsBelow<Canvas>())
                if (!canvas.IsInField) canvas.Camera ??= _camera;
            return;
        }
        // The ground is always loaded; back and front only if flagged, under the same path with a
        // suffix. A null texture turns its layer off in Initialize.
        var ground = await CommonAssetLoader.LoadAsync<Texture>(path);
        var back = flags.HasFlag(BackgroundResourceFlags.UseBackTexture) ? await CommonAssetLoader.LoadAsync<Texture>(path + "_back") : null;
        var front = flags.HasFlag(BackgroundResourceFlags.UseFrontTexture) ? await CommonAssetLoader.LoadAsync<Texture>(path + "_front") : null;
        var settings = string.IsNullOrWhiteSpace(field.BackgroundSetting)
            ? null
            : await CommonAssetLoader.LoadAsync<BattleFieldBackgroundSettings>(Folder + field.BackgroundSetting);
        // Needed after a field with its own prefab, when _currentView is still that clone.
        _currentView = _defaultBackground;
        _currentView.Initialize(settings, ground, back, front);
    }
}
