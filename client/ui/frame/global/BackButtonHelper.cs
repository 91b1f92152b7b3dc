namespace Kelm.Presentation;

public static class BackButtonHelper
{
    /// <summary>Gives the back button another meaning until the handle is disposed.</summary>
    public static CompositeDisposable OverrideBackButtonAction(Action? onClick)
    {
        var scope = GlobalModulesPresenter.Instance!.GlobalUI.CloneScope();
        return new(scope.OnClickBackButton().Subscribe(_ => onClick?.Invoke()), scope);
    }

    /// <summary>The same, at the longest for as long as the component lives.</summary>
    public static IDisposable OverrideBackButtonAction(Component component, Action? onClick)
    {
        var handle = OverrideBackButtonAction(onClick);
        handle.RegisterTo(component.DestroyToken);
        return handle;
    }
}
