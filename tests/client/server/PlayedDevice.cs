using Kelm.Network;
using Kelm.Scene.Boot;
using Kelm.UseCase.Login;

namespace Tests;

/// <summary>The game without its screens, with just enough rules.</summary>
sealed class PlayedDevice : StartedGame, IExtraConnection
{
    public PlayedDevice()
    {
        _ = new PopupStage();
        Request.Core.ExtraConnection = this;
        Request.Core.ResponseHandler = static response =>
        {
            if (response != null) ProjectInitializer.TakeNews(response); // the rules stay as the test has made them
            return Task.CompletedTask;
        };
    }

    /// <summary>What was asked of the server.</summary>
    public List<Request> Calls { get; } = [];

    /// <summary>Answers in the server's place, or fails as a lost connection does. Null leaves the call to the server.</summary>
    public Func<Request, Response?> Answer { get; set; } = static _ => null;

    /// <summary>The program ends and begins anew. Nothing stays but what is stored.</summary>
    public void Restart()
    {
        ReturnToTitle();
        Device.Restart();
    }

    public static void LogIn() => GameLoop.Run(UserLoginUseCaseFactory.Create().LoginAsync());

    public Task<TResponse>? ConnectAsync<TRequest, TResponse>(string apiName, TRequest request) where TRequest : Request where TResponse : Response
    {
        Calls.Add(request);
        return Answer(request) is { } answer ? Task.FromResult((TResponse)answer) : Device.Server.ConnectAsync<TRequest, TResponse>(apiName, request);
    }

    public void OverrideResponse<TResponse>(TResponse response) where TResponse : Response { }
}
