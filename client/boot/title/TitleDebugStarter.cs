/*
 * Leads a debug start into the title by TitlePresenter's own LoadAsync.
 */
using Kelm.Presentation;

namespace Kelm.Scene.Title;

public sealed class TitleDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync() => TitlePresenter.LoadAsync();
}
