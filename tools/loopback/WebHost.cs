using System.Net;

namespace Loopback;

/// <summary>A request that has arrived. <paramref name="Path"/> has no slash in front.</summary>
public sealed record Call(string Path, byte[] Body, WebHeaderCollection Headers);

/// <summary>What goes back.</summary>
public sealed record Reply(int Status, byte[] Body)
{
    public (string Name, string Value)[] Headers { get; init; } = [];

    /// <summary>Hangs up in the middle of the body.</summary>
    public bool IsCutOff { get; init; }
}

/// <summary>A web server that only this machine can reach. It answers on the thread that made it, between its frames.</summary>
public sealed class WebHost : IDisposable
{
    const int LongestBody = 1 << 20;

    readonly HttpListener _listener;
    readonly Func<Call, Task<Reply>> _answer;

    public WebHost(Func<Call, Task<Reply>> answer)
    {
        _answer = answer;
        (_listener, Url) = Listen();
        ServeAsync().Forget();
    }

    /// <summary>Ends without a slash.</summary>
    public string Url { get; }

    public void Dispose() => _listener.Close();

    static (HttpListener, string) Listen()
    {
        while (true)
        {
            var url = $"http://127.0.0.1:{Random.Shared.Next(20_000, 32_000)}";
            var listener = new HttpListener { Prefixes = { url + "/" } };
            try
            {
                listener.Start();
                return (listener, url);
            }
            catch (HttpListenerException) { } // the port is taken
        }
    }

    async Task ServeAsync()
    {
        while (_listener.IsListening)
            try { ServeAsync(await _listener.GetContextAsync()).Forget(); }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException) { } // closed
    }

    /// <summary>None when it is longer than any call of the game.</summary>
    static async Task<byte[]?> ReadAsync(HttpListenerRequest request)
    {
        if (request.ContentLength64 > LongestBody) return null;
        var (body, part) = (new MemoryStream(), new byte[1 << 16]);
        while (await request.InputStream.ReadAsync(part) is > 0 and var read)
        {
            if (body.Length + read > LongestBody) return null;
            body.Write(part, 0, read);
        }
        return body.ToArray();
    }

    async Task ServeAsync(HttpListenerContext context)
    {
        var reply = await ReadAsync(context.Request) is { } body
            ? await _answer(new(context.Request.Url!.LocalPath.TrimStart('/'), body, (WebHeaderCollection)context.Request.Headers))
            : new(413, []);

        var response = context.Response;
        response.StatusCode = reply.Status;
        response.ContentLength64 = reply.Body.Length;
        foreach (var (name, value) in reply.Headers) response.Headers[name] = value;
        try
        {
            await response.OutputStream.WriteAsync(reply.IsCutOff ? reply.Body.AsMemory(0, reply.Body.Length / 2) : reply.Body);
            if (reply.IsCutOff) response.Abort();
            else response.Close();
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException) { } // nobody waits any more
    }
}
