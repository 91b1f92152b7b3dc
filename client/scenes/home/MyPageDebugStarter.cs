/*
 * Starts the home screen for debugging, by way of MyPagePresenter.LoadAsync.
 */
using Kelm.Presentation;

namespace Kelm.Scene.MyPage;

public sealed class MyPageDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync() => MyPagePresenter.LoadAsync();
}
