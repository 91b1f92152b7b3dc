namespace Framework.View.Utility;

public static class ObservableApplicationToBackground
{
    /// <summary>True when the game goes to the background, false when it comes back; as long as the component exists.</summary>
    public static Observable<bool> OnApplicationToBackground(this Component component) =>
        component ? GameLoop.Paused.TakeUntil(component.DestroyToken) : Observable.Empty<bool>();
}
