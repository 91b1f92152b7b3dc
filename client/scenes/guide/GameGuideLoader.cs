/*
 * Connects the guide use case with the overlay that shows guides. Initialize hands over a factory
 * for Player. A Player must finish InitializeAsync, which loads and clones the view, before
 * PlayScriptAsync can read a JSON script and play it there. Destroy takes the view away again.
 */
using System.Text;
using Kelm.Core.AssetLoader;
using Kelm.GameGuide.Presenter;
using Kelm.Presentation;
using Kelm.UseCase.Scenario;
using Vintrel.Helpers;

namespace Kelm.GameGuide;

/// <summary>Brings the overlay on which guides are seen. It stays over changes of screen.</summary>
public static class GameGuideLoader
{
    const string ViewPath = "GameGuide/GameGuideView";

    static readonly JsonUtilitySerializer s_json = new();

    [StartHook]
    public static void Initialize() => GameGuideUseCaseSettings.PlayerFactory = static () => new Player();

    public static GameGuideViewModel Read(string script) => s_json.Deserialize<GameGuideViewModel>(Encoding.UTF8.GetBytes(script));

    public sealed class Player : IGameGuidePlayer
    {
        GameGuideView? _view;

        public async Task InitializeAsync(CancellationToken ct)
        {
            var parent = GlobalModulesPresenter.Instance!.CreationParent;
            var template = await CommonAssetLoader.LoadAsync<GameGuideView>(ViewPath)
                ?? throw new FileNotFoundException("There is no template for guides.", ViewPath);
            // Checked after loading and before cloning, so a start that is called off leaves no
            // overlay behind.
            ct.ThrowIfCancellationRequested();
            _view = template.Clone(parent);
            _view.Initialize();
        }

        public Task PlayScriptAsync(string scriptData, CancellationToken ct) => _view!.PlayAsync(Read(scriptData), ct);

        /// <summary>
        /// Does nothing when no view has been made or it is already gone.
        /// </summary>
        public void Destroy() => _view.OrNull()?.Object.Destroy();
    }
}
