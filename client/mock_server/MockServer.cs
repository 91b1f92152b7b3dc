using System.Text;
using Kelm.Core.Downloader;
using Kelm.Network;

namespace Kelm.MockServer;

public enum MockServerType
{
    /// <summary>Every call that has a handler is answered on this device.</summary>
    Standalone = 0,
    /// <summary>Only the dungeon is played here; the rest goes to the configured server.</summary>
    Develop = 1,
}

/// <summary>
/// Plays the game server inside the game. It answers the calls that it has handlers for, out of tables kept on this device, and
/// leaves the others to the network.
/// </summary>
public sealed class MockServer(MockServerType serverType, Action<Request, Response>? callbackAccess) : IExtraConnection
{
    const int RevisionTimeoutSeconds = 10;

    readonly Dictionary<Type, IMockApi> _mockApis = MockApis.Find<IMockApi>(static api => api.GetResponseType());

    /// <summary>What the packing tool has made of the content, in the folders of a resource server.</summary>
    public static string ResourceUrl => "file://" + Path.Combine(Folders.Content, "server");

    public Task<TResponse>? ConnectAsync<TRequest, TResponse>(string apiName, TRequest request)
        where TRequest : Request where TResponse : Response =>
        FindApi<TRequest, TResponse>() is { } api ? AnswerAsync(api, apiName, request) : null;

    public void OverrideResponse<TResponse>(TResponse response) where TResponse : Response
    {
        if (_mockApis.GetValueOrDefault(typeof(TResponse)) is IMockApiOverride<TResponse> api) api.Override(response);
    }

    internal MockApiBase<TRequest, TResponse>? FindApi<TRequest, TResponse>() where TRequest : Request where TResponse : Response =>
        _mockApis.GetValueOrDefault(typeof(TResponse)) is { } api && api.TargetServerType >= serverType ? (MockApiBase<TRequest, TResponse>)api : null;

    /// <summary>What every answer tells of the content that the game is played with.</summary>
    internal static async Task<CommonResponse> GetCommonResponseAsync()
    {
        RevisionManagedDataDownloader.ResourceUrl = ResourceUrl;
        return new()
        {
            MasterDataVersion = await GetCurrentRevisionAsync($"{ResourceUrl}/{ResourceServerPaths.MasterDataRegion}"),
            AssetBundleVersion = await GetCurrentRevisionAsync($"{ResourceUrl}/{ResourceServerPaths.AssetPackageRegion}"),
            ExtraResourceVersion = await GetCurrentRevisionAsync($"{ResourceUrl}/{ResourceServerPaths.ExtraAssetRegion}"),
            CommonGameStatus = new(),
        };
    }

    async Task<TResponse> AnswerAsync<TRequest, TResponse>(MockApiBase<TRequest, TResponse> api, string apiName, TRequest request)
        where TRequest : Request where TResponse : Response
    {
        var response = await api.ConnectAsync(apiName, request);
        callbackAccess?.Invoke(request, response);
        response.CommonResponse = await GetCommonResponseAsync();
        return response;
    }

    /// <summary>The revision that a download region is at.</summary>
    public static async Task<uint> GetCurrentRevisionAsync(string basePath)
    {
        var url = basePath + "/current";
        try
        {
            var answer = await Http.GetAsync(url, RevisionTimeoutSeconds);
            return answer.Failure == HttpFailure.None ? uint.Parse(Encoding.UTF8.GetString(answer.Body)) : throw new HttpRequestException(answer.Error);
        }
        catch (Exception e)
        {
            Log.Error(url);
            Log.Exception(e);
            throw;
        }
    }
}
