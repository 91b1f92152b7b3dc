/*
 * Finds the function for a script name and leaves it to the caller to run it with a provider, the
 * script's data and a token. GetExecutor tests the names from top to bottom, mostly by their
 * beginning, so their order matters. Short actions are wrapped by AtOnce, while guides, gacha and
 * user input have async methods of their own. The only state is the game guide, which lives until
 * the provider's disposables are released.
 */
using System.Text.RegularExpressions;
using Kelm.Core.Utility;
using Kelm.Core.Utils;
using Kelm.Network;
using Kelm.Presentation;
using Kelm.Scene.Battle.View;
using Kelm.Scene.GachaProduction;
using Kelm.Scene.TutorialInput;
using Kelm.UseCase.PlayGuide;
using Kelm.UseCase.Scenario;
using Kelm.UseCase.Tutorial;
using Kelm.UseCase.UnitEdit;
using MessagePack;
using Vintrel.ADV;
using Vintrel.Input;

namespace Kelm.ADV;

/// <summary>What "@ExecuteScript" can do outside a story. Most names may be longer, so that a scenario can tell its scripts apart.</summary>
public sealed partial class DefaultScriptExecutor
{
    public delegate Task ExecuteFunc(ADVProvider provider, string? scriptData, CancellationToken ct);

    IGameGuideUseCase? _gameGuideUseCase;

    /// <summary>The first that fits. None for an unknown script.</summary>
    public ExecuteFunc? GetExecutor(string scriptName)
    {
        if (Is("GAME_GUIDE")) return PlayGameGuideAsync;
        // Must be tested before INNER_LINK, which is the beginning of this name and would catch
        // it. Cancelling ends the waiting, not the link's own task.
        if (Is("INNER_LINK_WAIT")) return static (_, data, ct) => InnerLinkManager.Instance.EvalAsync(data).WaitAsync(ct);
        if (Is("INNER_LINK")) return AtOnce(static data => InnerLinkManager.Instance.Eval(data));
        if (Is("TUTORIAL_CURTAIN")) return static (_, _, _) =>
            TutorialProgressUseCaseFactory.Create().IsFinished() ? Task.CompletedTask : PresenterLoader.OpenTransitAsync();
        if (Is("TUTORIAL_PROGRESS_TO_"))
        {
            // Digits must follow up to the end: TUTORIAL_PROGRESS_TO_30 gives 30, while
            // TUTORIAL_PROGRESS_TO_30_A gives null like an unknown script.
            if (TutorialProgress().Match(scriptName) is not { Success: true } match) return null;
            var progress = uint.Parse(match.Groups[1].Value);
            return (_, _, ct) => Request.InsistAsync(() => TutorialProgressUseCaseFactory.Create().UpdateProgressAsync(progress), ct);
        }
        // Compared whole, so a longer name is not recognised.
        if (scriptName == "WAIT_FOR_SCENE_LOADING") return static (_, _, ct) => Wait.While(static () => PresenterLoader.IsLoading.Value, ct);
        if (Is("TUTORIAL_GACHA")) return UnveilCardsAsync;
        if (Is("INPUT_USER_INFO")) return AskWhoPlaysAsync;
        if (Is("CHECK_PLAY_GUIDE")) return AtOnce(static _ => PlayGuideUseCaseFactory.Create().IsReCheck = true);
        // The data is JSON; it becomes MessagePack bytes first, because UserUnit is read by the
        // MessagePack serializer.
        if (Is("UPDATE_USER_UNIT")) return AtOnce(static data => UnitEditUseCaseFactory.Create()
            .UpdateLocal(MessagePackSerializer.Deserialize<UserUnit>(MessagePackSerializer.ConvertFromJson(data!))));
        if (Is("FIX_BATTLE_SPEED"))
            return AtOnce(static _ =>
            {
                // The array is complete before the first button is touched, so a change to the
                // scenes meanwhile does not disturb the loop. Inactive buttons are fixed as well.
                foreach (var root in Scenes.All.SelectMany(static scene => scene.Roots).ToArray())
                    foreach (var button in root.GetComponentsBelow<BattleSpeedButtonView>(inactiveToo: true)) button.SetFixedSpeed();
            });
        return null;

        bool Is(string name) => scriptName.StartsWith(name, StringComparison.Ordinal);
    }

    /// <summary>One guide serves the whole story and goes with it.</summary>
    async Task PlayGameGuideAsync(ADVProvider provider, string? script, CancellationToken ct)
    {
        if (_gameGuideUseCase == null)
        {
            _gameGuideUseCase = GameGuideUseCaseFactory.Create();
            provider.Disposables.Add(Disposable.Create(() =>
            {
                // Disposing and forgetting go together: a later GAME_GUIDE then creates a new
                // guide instead of using a disposed one.
                _gameGuideUseCase.Dispose();
                _gameGuideUseCase = null;
            }));
        }
        // Hidden until the guide ends, also when it fails or is cancelled; without a root view
        // there is nothing to undo.
        using var hidden = provider.Get<ADVRootView>()?.HideWithUsing();
        await _gameGuideUseCase.PlayScriptAsync(script!, ct);
    }

    static async Task UnveilCardsAsync(ADVProvider provider, string? script, CancellationToken ct)
    {
        using var touches = InputBlockController.TempReleaseWithUsing();
        using var hidden = provider.Get<ADVRootView>()?.HideWithUsing();
        await GachaProductionPresenter.ShowModuleAsync(TutorialGacha.Convert(script!));
        // Sent only when the show has ended without an exception.
        AttributionEventSenderHolder.SendEvent(AttributionEventType.GetFirstSSR, "");
    }

    /// <summary>What follows in the story uses the new name.</summary>
    static async Task AskWhoPlaysAsync(ADVProvider provider, string? script, CancellationToken ct)
    {
        using var touches = InputBlockController.TempReleaseWithUsing();
        await TutorialInputPresenter.ShowModuleAsync(new());
        // All tables are built again, since the nicknames took in the old name when they were
        // loaded.
        await (provider.Get<ADVMessageParameterManager>()?.InitializeAsync(provider) ?? Task.CompletedTask);
    }

    /// <summary>
    /// The action runs while the delegate is being called, so its exceptions reach the caller
    /// directly and not through the task.
    /// </summary>
    static ExecuteFunc AtOnce(Action<string?> execute) => (_, data, _) =>
    {
        execute(data);
        return Task.CompletedTask;
    };

    [GeneratedRegex("^TUTORIAL_PROGRESS_TO_([0-9]+)$")] private static partial Regex TutorialProgress();
}
