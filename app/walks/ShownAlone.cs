using Kelm.Core.Reboot;
using Kelm.Core.UI.Popup;
using Kelm.Presentation;
using Kelm.Scene.MyPage;

namespace App;

/// <summary>
/// Opens what can't open itself, by the name of its object: a module over the home screen, a template, a popup in its frame, or a
/// scene of samples.
/// </summary>
sealed class ShownAlone : PresenterDebugStarterBase
{
    public bool HasShown { get; private set; }

    protected override async Task LoadAsync()
    {
        var name = Object.Name;
        if (Template.Load(name) is { } template) await ShowAsync(template);
        else if (FindPresenter(name) is not { } presenter || presenter.IsAssignableTo(typeof(ITransitPresenter))) await ShowSceneAsync(name);
        else
        {
            if (presenter.IsAssignableTo(typeof(IModulePresenter))) await MyPagePresenter.LoadAsync();
            OpenAsync(name).Forget(); // ends when a module closes
            await Wait.NextFrame();
        }
        HasShown = true;
    }

    /// <summary>None for modules without a screen of their own.</summary>
    static Type? FindPresenter(string scene) => Array.Find(typeof(MyPagePresenter).Assembly.GetTypes(), type =>
        type.Name == scene + "Presenter" && !type.IsAbstract && (type.BaseType!.IsGenericType || type.IsAssignableTo(typeof(ITransitPresenter))));

    static async Task OpenAsync(string name)
    {
        try { await InnerLinkDefinesToSceneFallback.OpenAsync(name); }
        catch (Exception e) when (e is not (RebootApplicationException or OperationCanceledException))
        {
            Console.WriteLine($"{name} can't open without something to show, so its scene stands alone. ({e.Message})");
            await ShowSceneAsync(name);
        }
    }

    static async Task ShowSceneAsync(string name)
    {
        HideFrame();
        Scenes.Active = await Scenes.LoadAsync(name);
        if (Scenes.GetComponents<ITransitPresenter>().FirstOrDefault() is not { } transit) return;
        await transit.OnLoadAsync();
        await transit.OpenAsync();
    }

    static async Task ShowAsync(SceneObject template)
    {
        HideFrame();
        Scenes.Active = Scenes.Create("Alone");
        if (template.GetComponent<PopupContentBase>() is { } popup)
        {
            await ShowInFrameAsync(popup);
            return;
        }
        var canvas = new SceneObject("Canvas", ui: true);
        canvas.AddComponent<Canvas>();
        template.Clone(template.Transform is UiRect ? canvas.Transform : null);
    }

    /// <summary>As it stands in its file: who opens it in the game gives it title, values and buttons.</summary>
    static async Task ShowInFrameAsync(PopupContentBase popup)
    {
        var kind = popup.GetType();
        while (!kind.IsGenericType || kind.GetGenericTypeDefinition() != typeof(PopupContentBase<,,,>)) kind = kind.BaseType!;
        var frameKind = kind.GenericTypeArguments[0];
        var frame = ((PopupFrame)Resources.Load("Popup/Frame/" + frameKind.Name, frameKind)!).Clone(PopupCreator.CreateParent);
        popup.Object.Clone(frame.ContentContainer);
        await frame.ShowAsync();
    }

    /// <summary>Header and footer belong to screens.</summary>
    static void HideFrame() => GlobalModulesPresenter.Instance!.GlobalUI.Object.IsOn = false;
}
