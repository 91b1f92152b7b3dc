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
        _mockApis.GetValueOrDefault(typeof(TResponse)) is { } api and not ILocalApi && api.TargetServerType >= serverType
            ? AnswerAsync((MockApiBase<TRequest, TResponse>)api, apiName, request)
            : null;

    public void OverrideResponse<TResponse>(TResponse response) where TResponse : Response
    {
        if (_mockApis.GetValueOrDefault(typeof(TResponse)) is IMockApiOverride<TResponse> api) api.Override(response);
    }

    internal async Task<TResponse> AnswerAsync<TRequest, TResponse>(MockApiBase<TRequest, TResponse> api, string apiName, TRequest request)
        where TRequest : Request where TResponse : Response
    {
        var response = await api.ConnectAsync(apiName, request);
        callbackAccess?.Invoke(request, response);
        RevisionManagedDataDownloader.ResourceUrl = ResourceUrl;
        response.CommonResponse = new()
        {
            MasterDataVersion = await GetCurrentRevisionAsync($"{ResourceUrl}/{ResourceServerPaths.MasterDataRegion}"),
            AssetBundleVersion = await GetCurrentRevisionAsync($"{ResourceUrl}/{ResourceServerPaths.AssetPackageRegion}"),
            ExtraResourceVersion = await GetCurrentRevisionAsync($"{ResourceUrl}/{ResourceServerPaths.ExtraAssetRegion}"),
            CommonGameStatus = new(),
        };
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
