using System.Net.Http.Headers;

namespace Engine;

public enum HttpFailure
{
    None,
    /// <summary>No answer: no network, a time-out, or a missing local file.</summary>
    Connection,
    /// <summary>An answer with an error status.</summary>
    Protocol,
}

/// <summary>One request and what came of it. <see cref="Progress"/> can be read while it runs.</summary>
public sealed class HttpTransfer
{
    internal long Expected, Received;
    internal long? Size;
    internal Action? OnPart;

    /// <summary>0 to 1 of the answer's body; 0 while its length is unknown.</summary>
    public float Progress => Status != 0 && Failure == HttpFailure.None && IsDone ? 1 : Expected > 0 ? Math.Min(1, Received / (float)Expected) : 0;

    public bool IsDone { get; internal set; }

    /// <summary>The answer's status; 0 without an answer.</summary>
    public int Status { get; internal set; }
    public HttpFailure Failure { get; internal set; }
    public string Error { get; internal set; } = "";

    /// <summary>Empty when the body went into a file.</summary>
    public byte[] Body { get; internal set; } = [];

    internal HttpResponseHeaders? Headers;

    public string? Header(string name) => Headers != null && Headers.TryGetValues(name, out var values) ? values.First() : null;
}

/// <summary>
/// Requests to servers and to local files. They run beside the loop; what awaits them goes on in the loop. A failure is
/// told by the transfer, not raised. In a file:// address everything after the slashes is a plain path.
/// A time limit is in seconds. What is fetched may take longer, as long as parts of it arrive: a slow line needs its time.
/// </summary>
public static class Http
{
    const string FileScheme = "file://";

    /// <summary>Hangs up before a server does: one that closes an idle connection just when the next request arrives loses that request.</summary>
    static readonly HttpClient s_client =
        new(new SocketsHttpHandler { PooledConnectionIdleTimeout = TimeSpan.FromSeconds(5) }) { Timeout = Timeout.InfiniteTimeSpan };

    static int s_running;

    /// <summary>A server is being waited for.</summary>
    public static bool IsBusy => s_running > 0;

    public static Task<HttpTransfer> GetAsync(string url, double timeout = 0, CancellationToken token = default) =>
        Send(new(), url, null, null, null, timeout, token);

    /// <summary>Writes the body straight into a file; a part of a file doesn't stay. <paramref name="onProgress"/> hears once a frame.</summary>
    /// <param name="size">Of the file, if it is known. Some networks answer with a page of their own.</param>
    public static async Task<HttpTransfer> GetFileAsync(
        string url, string path, double timeout = 0, Action<float>? onProgress = null, long? size = null, CancellationToken token = default)
    {
        var transfer = new HttpTransfer { Size = size };
        var sending = Send(transfer, url, null, null, path, timeout, token);
        if (onProgress != null)
            while (!sending.IsCompleted)
            {
                onProgress(transfer.Progress);
                await Wait.NextFrame();
            }
        await sending;
        if (transfer.Failure == HttpFailure.None) onProgress?.Invoke(1);
        return transfer;
    }

    public static Task<HttpTransfer> PostAsync(
        string url, byte[] body, IEnumerable<(string Name, string Value)> headers, double timeout, CancellationToken token = default) =>
        Send(new(), url, body, headers, null, timeout, token);

    static async Task<HttpTransfer> Send(
        HttpTransfer transfer, string url, byte[]? body, IEnumerable<(string, string)>? headers, string? file, double timeout, CancellationToken token)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(token);
        if (timeout > 0) Renew();
        if (timeout > 0 && body == null) transfer.OnPart = Renew;
        var partial = file == null ? null : file + ".part";
        try
        {
            if (url.StartsWith(FileScheme, StringComparison.Ordinal)) await Read(transfer, url[FileScheme.Length..], partial);
            else await Talk(transfer, url, body, headers, partial, limit.Token);
            if (partial == null || transfer.Failure != HttpFailure.None) return transfer;
            if (transfer.Size is { } size && new FileInfo(partial).Length != size) Fail($"The answer isn't the file of {size} bytes.");
            else Folders.Replace(file!, partial);
        }
        catch (OperationCanceledException) when (!token.IsCancellationRequested) { Fail("There was no answer in time."); }
        catch (Exception e) when (e is HttpRequestException or UriFormatException or FileNotFoundException) { Fail(e.Message); }
        finally
        {
            transfer.IsDone = true;
            if (partial != null) File.Delete(partial);
        }
        return transfer;

        void Renew() => limit.CancelAfter(TimeSpan.FromSeconds(timeout));
        void Fail(string why) => (transfer.Status, transfer.Failure, transfer.Error) = (0, HttpFailure.Connection, why);
    }

    static IDisposable CountRunning()
    {
        s_running++;
        return Disposable.Create(static () => s_running--);
    }

    static async Task Talk(
        HttpTransfer transfer, string url, byte[]? body, IEnumerable<(string Name, string Value)>? headers, string? file, CancellationToken token)
    {
        using var _ = CountRunning();
        using var request = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, url);
        if (body != null) request.Content = new ByteArrayContent(body);
        foreach (var (name, value) in headers ?? []) request.Headers.TryAddWithoutValidation(name, value);
        using var answer = await s_client.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, token);
        transfer.Expected = answer.Content.Headers.ContentLength ?? 0;
        transfer.Headers = answer.Headers;
        await using var content = await answer.Content.ReadAsStreamAsync(token);
        await Take(transfer, content, answer.IsSuccessStatusCode ? file : null, token);
        transfer.Status = (int)answer.StatusCode;
        if (answer.IsSuccessStatusCode) return;
        transfer.Failure = HttpFailure.Protocol;
        transfer.Error = $"{transfer.Status} {answer.ReasonPhrase}";
    }

    static async Task Read(HttpTransfer transfer, string path, string? copy)
    {
        if (!File.Exists(path)) throw new FileNotFoundException($"There is no file {path}.");
        transfer.Body = await Wait.Work(() =>
        {
            if (copy == null) return File.ReadAllBytes(path);
            File.Copy(path, copy, overwrite: true);
            return [];
        });
        transfer.Status = 200;
    }

    static async Task Take(HttpTransfer transfer, Stream content, string? file, CancellationToken token)
    {
        await using Stream to = file == null ? new MemoryStream((int)Math.Clamp(transfer.Expected, 0, 1 << 20)) : File.Create(file);
        var part = new byte[1 << 16];
        while (true)
        {
            int read;
            try { read = await content.ReadAsync(part, token).ConfigureAwait(false); }
            catch (IOException e) { throw new HttpRequestException(e.Message, e); } // unlike a disk that can't be written
            if (read == 0) break;
            await to.WriteAsync(part.AsMemory(0, read), token).ConfigureAwait(false);
            transfer.Received += read;
            transfer.OnPart?.Invoke();
        }
        if (to is MemoryStream memory) transfer.Body = memory.ToArray();
    }
}
