using Kelm.Presentation;

namespace Kelm.Scene.Battle;

/// <summary>A battle scene alone has nobody to fight.</summary>
public sealed class BattleDebugStarter : PresenterDebugStarterBase
{
    protected override Task LoadAsync() => Task.CompletedTask;
}
