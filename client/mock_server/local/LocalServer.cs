using Kelm.Core.Reboot;
using Kelm.Core.Utils;
using Kelm.Network;
using Kelm.Scene.Boot;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Quest;
using MockServer.Local;
using MockServer.Logic;
using Vintrel.Network;

namespace Kelm.MockServer;

/// <summary>
/// The server on the device, with which the game needs no network: our own handlers first, then the mock server's. A call changes
/// all that it should or nothing. The player's state lies in the preferences, so whoever deletes his data deletes it too.
/// </summary>
/// <param name="showRefusal">Shows why a call was refused, which then ends cancelled. Null leaves the refusal to the caller.</param>
public sealed class LocalServer(MockServer mockServer, Func<string, Task>? showRefusal) : IExtraConnection
{
    readonly Dictionary<Type, ILocalApi> _apis = MockApis.Find<ILocalApi>(static api => api.GetResponseType());
    readonly Dictionary<Type, ILocalCompletion> _completions = MockApis.Find<ILocalCompletion>(static completion => completion.GetResponseType());

    /// <summary>For clients of another process, who have their own way to show a refusal.</summary>
    public LocalServer() : this(new(MockServerType.Standalone, null), null) { }

    /// <summary>The player's progress lies on this device alone, and nothing here costs money.</summary>
    public static bool IsInUse => Request.Core.ExtraConnection is LocalServer;

    /// <summary>From now on the game plays without a network.</summary>
    public static void Install()
    {
        MockServerInitializer.Initialize(true, true, null);
        MockDungeonQuestConnectionInteractor.IsEnable = false; // dungeons are fought here like everything else
        Request.Core.ExtraConnection = new LocalServer((MockServer)Request.Core.ExtraConnection!, static text => CommonPopup.ShowErrorAsync(text));
    }

    public Task<TResponse>? ConnectAsync<TRequest, TResponse>(string apiName, TRequest request)
        where TRequest : Request where TResponse : Response
    {
        Func<TRequest, TResponse>? answer = _apis.GetValueOrDefault(typeof(TResponse)) is LocalApi<TRequest, TResponse> own
            ? own.AnswerAtOnce
            : mockServer.FindApi<TRequest, TResponse>() is { } api ? api.AnswerAtOnce : null;
        // Neither side may hold on to records of the other: a real server has only what went over the wire.
        return answer == null ? null : AnswerAsync(answer, MockDungeonCache.Clone(request)!, request.ErrorHandler);
    }

    public void OverrideResponse<TResponse>(TResponse response) where TResponse : Response => mockServer.OverrideResponse(response);

    async Task<TResponse> AnswerAsync<TRequest, TResponse>(Func<TRequest, TResponse> answer, TRequest request, Request.HandleErrorDelegate? errorHandler)
        where TRequest : Request where TResponse : Response
    {
        try
        {
            await Wait.NextFrame(); // as from a real server, the answer never comes in the frame of the call
            var common = await Kelm.MockServer.MockServer.GetCommonResponseAsync();
            return Transaction.Run(() =>
            {
                Claims.Check(request);
                var response = answer(request);
                response.CommonResponse = common;
                (_completions.GetValueOrDefault(typeof(TResponse)) as LocalCompletion<TRequest, TResponse>)?.Complete(request, response);
                common.CommonGameStatus = GameStatus.TakeFor(typeof(TResponse));
                return MockDungeonCache.Clone(response)!;
            });
        }
        catch (Exception failure) when (showRefusal != null && failure is not (OperationCanceledException or RebootApplicationException))
        {
            if (failure is not RequestException) Log.Exception(failure);
            if (errorHandler != null && await errorHandler((failure as RequestException)?.Code ?? (uint)ErrorCode.UnknownError)) return null!;
            await showRefusal(TextOf(failure));
            throw new OperationCanceledException(failure.Message, failure);
        }
    }

    static string TextOf(Exception failure) =>
        failure is RequestException refusal ? refusal.DisplayMessage ?? "" : StorageErrors.TextOf(failure)
            ?? (TimeUtility.IsClockLost ? LocalServerStrings.ClockLost : LocalServerStrings.Failed);
}

[MasterStringHolder]
public static class LocalServerStrings
{
    public static readonly MasterString Failed = "ゲームサーバーでエラーが発生しました。\nこの操作はおこなわれていません。";
    public static readonly MasterString ClockLost = "端末の時計が正しくありません。\n日付と時刻を合わせてください。";
}
