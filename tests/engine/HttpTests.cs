/*
 * Runs the HTTP client against a bare TCP listener in the same process, so that replies can be cut
 * short, malformed, slow or missing. Answer and Trickle play the server on pool threads, while Run
 * steps the game loop on the test's thread until the client's task is done. A server task must
 * therefore be started before Run is entered. Files go to a temporary folder whose name is awkward
 * on purpose.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Tests;

public sealed class HttpTests : IDisposable
{
    readonly TcpListener _server = new(IPAddress.Loopback, 0);
    /// <summary>
    /// In a URL a number sign begins a fragment and a percent sign an escape, so file addresses
    /// built from this path fail if they are parsed that way.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("http #1 100% 日本").FullName;
    string Url => $"http://127.0.0.1:{((IPEndPoint)_server.LocalEndpoint).Port}/";

    public HttpTests() => _server.Start();

    public void Dispose()
    {
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>Answers one request with these bytes and hangs up; null: says nothing.</summary>
    async Task<string> Answer(string? answer)
    {
        // The test's thread is busy in Run, so the continuations here must not depend on it.
        using var client = await _server.AcceptTcpClientAsync().ConfigureAwait(false);
        var buffer = new byte[65536];
        var read = await client.GetStream().ReadAsync(buffer).ConfigureAwait(false);
        // The silent server stays connected until the client gives up, so that the client's time
        // limit has to end the request.
        if (answer == null) await client.GetStream().ReadAsync(buffer).ConfigureAwait(false);
        else await client.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer)).ConfigureAwait(false);
        return Encoding.UTF8.GetString(buffer, 0, read);
    }

    static T Run<T>(Task<T> task)
    {
        // Steps without pausing, for at most ten real seconds, so a task that never ends fails the
        // test instead of hanging it.
        for (var limit = Environment.TickCount64 + 10_000; !task.IsCompleted && Environment.TickCount64 < limit;) GameLoop.Step(1 / 60f);
        Assert.True(task.IsCompleted);
        return task.Result;
    }

    /// <summary>
    /// A 404 is a complete answer and keeps its status and body. A body that stops short of its
    /// announced length counts as no answer: status 0 and nothing of the part received.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 4\r\nCheck-Hash: abc\r\n\r\ndata", 200, HttpFailure.None, "data")]
    [InlineData("HTTP/1.1 404 Not Found\r\nContent-Length: 2\r\n\r\nno", 404, HttpFailure.Protocol, "no")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 400\r\n\r\ncut off", 0, HttpFailure.Connection, "")]
    [InlineData("garbage", 0, HttpFailure.Connection, "")]
    [InlineData(null, 0, HttpFailure.Connection, "")]
    public void Each_end_of_a_request_is_told(string? answer, int status, HttpFailure failure, string body)
    {
        GameLoop.Start();
        var serving = Answer(answer);
        var transfer = Run(Http.PostAsync(Url + "user/login", [1, 2], [("Check-Hash", "x=")], timeout: answer == null ? 1 : 30));
        Assert.Equal((status, failure, body), (transfer.Status, transfer.Failure, Encoding.UTF8.GetString(transfer.Body)));
        // Sent as Check-Hash and asked for in small letters: the lookup ignores case. A missing
        // header gives null.
        Assert.Equal(failure == HttpFailure.None ? "abc" : null, transfer.Header("check-hash"));
        _server.Stop();
        if (answer != null) Assert.Contains("Check-Hash: x=", serving.Result);
    }

    [Fact]
    public void A_file_may_take_longer_than_the_time_limit_as_long_as_it_comes()
    {
        const double limit = 2;
        GameLoop.Start();
        _ = Trickle(parts: 6);
        _ = Trickle(parts: 2);
        // A byte comes every 0.4 seconds. Six take 2.4, longer than the limit of 2 but never
        // silent that long; two stop after 0.8 and leave four missing. Either connection may get
        // either server, so the results are sorted.
        var (first, second) = (Http.GetFileAsync(Url, Path.Combine(_folder, "1"), limit), Http.GetFileAsync(Url, Path.Combine(_folder, "2"), limit));
        Assert.Equal([(HttpFailure.None, 200), (HttpFailure.Connection, 0)], Run(Wait.All(first, second)).Select(static x => (x.Failure, x.Status)).Order());

        async Task Trickle(int parts)
        {
            using var client = await _server.AcceptTcpClientAsync().ConfigureAwait(false);
            var stream = client.GetStream();
            await stream.WriteAsync("HTTP/1.1 200 OK\r\nContent-Length: 6\r\n\r\n"u8.ToArray()).ConfigureAwait(false);
            for (; parts > 0; parts--)
            {
                await Task.Delay(TimeSpan.FromSeconds(limit / 5)).ConfigureAwait(false);
                await stream.WriteAsync("x"u8.ToArray()).ConfigureAwait(false);
            }
            while (await stream.ReadAsync(new byte[1024]).ConfigureAwait(false) > 0) ; // until the client hangs up
        }
    }

    [Fact]
    public void A_download_that_fails_leaves_the_old_file_and_no_part_of_a_new_one()
    {
        GameLoop.Start();
        var path = Path.Combine(_folder, "list");
        File.WriteAllText(path, "old");
        _ = Answer("HTTP/1.1 200 OK\r\nContent-Length: 400\r\n\r\ncut off");
        Assert.Equal(HttpFailure.Connection, Run(Http.GetFileAsync(Url, path)).Failure);
        Assert.Equal("old", File.ReadAllText(path));

        Assert.Equal(HttpFailure.None, Run(Http.GetFileAsync("file://" + path, path + "2")).Failure);
        // A missing source file is reported like a lost connection and leaves the existing target
        // alone. The listing below shows that no partial file stays behind.
        Assert.Equal(HttpFailure.Connection, Run(Http.GetFileAsync("file://" + path + "3", path)).Failure);
        Assert.Equal(["list", "list2"], Directory.GetFiles(_folder).Select(Path.GetFileName).Order());
    }
}
