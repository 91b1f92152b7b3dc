/*
 * Answers the scripts that a story calls while it is told. ExecuteAsync is the way in, and Execute
 * picks the handler by the start of the script's name: the beginning of a battle, its closing
 * jingle, the battle controller for other BATTLE_ names, or the default executor. BeginBattleAsync
 * creates that controller, so BATTLE_INITIALIZE has to come before the scripts that it handles.
 */
using Kelm.ADV;
using Kelm.Core.Reboot;
using Kelm.Presentation;
using Kelm.Scene.QuestMain.BattleControl;
using Vintrel.ADV;

namespace Kelm.Scene.QuestMain;

// What the stories of a run ask of the game.
partial class QuestMainPresenter
{
    public async Task ExecuteAsync(ADVProvider provider, string scriptName, string? scriptData, CancellationToken token)
    {
        // Cancellation and reboot pass unwrapped, as the presenter's handlers tell them apart by
        // type.
        try { await Execute(provider, scriptName, scriptData, token); }
        catch (Exception e) when (e is not (OperationCanceledException or RebootApplicationException))
        {
            throw new InvalidOperationException($"{scriptName}: {e.Message}", e); // a story has many scripts
        }
    }

    Task Execute(ADVProvider provider, string scriptName, string? scriptData, CancellationToken token)
    {
        // The full names are tested before the bare BATTLE_, which would match them as well.
        if (Is("BATTLE_INITIALIZE")) return BeginBattleAsync(scriptData);
        if (Is("BATTLE_RESULT_WIN")) return PlayBattleResultBGMAndAnimation(BattleResultType.Win);
        if (Is("BATTLE_RESULT_LOSE")) return PlayBattleResultBGMAndAnimation(BattleResultType.GameOver);
        if (Is("BATTLE_"))
        {
            if (_battleController != null) return _battleController.ExecuteADVScriptAsync(provider, scriptName, scriptData, token);
            Debug.LogError("QuestMainBattleControllerが設定されていません。");
            return Task.CompletedTask;
        }
        if ((_scriptExecutor ??= new()).GetExecutor(scriptName) is { } execute) return execute(provider, scriptData, token);
        Debug.LogError($"InvalidScript:{scriptName}:{scriptData}");
        return Task.CompletedTask;

        bool Is(string name) => scriptName.StartsWith(name, StringComparison.Ordinal);
    }

    async Task BeginBattleAsync(string? scriptData)
    {
        if (QuestMainBattleScriptDataResolver.CreateBattleStartData(scriptData) is { } data) _logic.OverrideStartData(data);
        // Must be set before LoadBattleModuleAsync, which hands the start data to the battle.
        _logic.StartData.ExternalController = _battleController = new();
        await Wait.While(static () => PresenterLoader.IsLoading.Value, DestroyToken); // the last screen may still hold a battle of its own
        await LoadBattleModuleAsync();
    }
}
