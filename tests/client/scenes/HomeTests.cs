/*
 * Opens the home scene and writes a picture of it at three screen sizes to /tmp for a person to
 * look at; nothing is asserted, so it fails when a step throws.
 */
using Kelm.Scene.MyPage;

namespace Tests.Scenes;

public sealed class HomeTests : IDisposable
{
    readonly HomeStage _stage = new();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Shots()
    {
        MyPagePresenter.LoadAsync().RunToEnd().Wait();
        HomeStage.Run(1.5f);
        foreach (var (name, w, h) in new[] { ("wide", 1334, 750), ("tablet", 1024, 768), ("ultra", 1750, 750) })
        {
            Screen.Resize(w, h);
            HomeStage.Run(0.5f);
            File.WriteAllBytes($"/tmp/home-{name}.png", Screen.Capture().ToPng());
        }
    }
}
