namespace Kelm.Presentation;

public static partial class PresenterLoader
{
    static readonly List<(Func<Type?, Type?, bool> Condition, Type Transit)> transitDataList = [];
    static ITransitPresenter? _openedTransit;

    /// <summary>Covers the way from one class of screen to another. Of several that fit, the first added counts.</summary>
    public static void AddTransit<TCurrent, TNext, TTransit>()
        where TCurrent : IScenePresenter where TNext : IScenePresenter where TTransit : ITransitPresenter =>
        AddTransit<TTransit>(static (current, next) =>
            typeof(TCurrent).IsAssignableFrom(current) && typeof(TNext).IsAssignableFrom(next));

    public static void AddTransit<TTransit>(Func<Type?, Type?, bool> condition) where TTransit : ITransitPresenter =>
        transitDataList.Add((condition, typeof(TTransit)));

    /// <summary>The screen is covered, and stays so until the next one is open.</summary>
    public static bool IsCovered => _openedTransit != null;

    /// <summary>Covers the screen while a module comes or goes.</summary>
    public static async Task OpenTransitAsync()
    {
        if (_openedTransit != null)
        {
            Debug.LogError("Already Set OpenTransit Data");
            return;
        }
        var current = _current.Presenter?.GetType();
        var transit = await LoadTransitAsync(GetTransit(current, current), []);
        if (transit == null) return;
        StopIfGone(transit);
        _openedTransit = transit;
        await transit.OpenAsync();
    }

    public static async Task CloseTransitAsync()
    {
        if (_openedTransit is not { } transit) return;
        await transit.CloseAsync();
        await UnloadSceneAsync(transit);
        _openedTransit = null;
    }

    /// <summary>Whoever has covered the old screen already need not do it twice.</summary>
    static ITransitPresenter? TakeOpenedTransit()
    {
        var transit = _openedTransit;
        _openedTransit = null;
        return transit;
    }

    static Properties? GetTransit(Type? current, Type? next) =>
        transitDataList.Find(x => x.Condition(current, next)).Transit is { } transit ? GetProperties(transit) : null;

    static async Task<ITransitPresenter?> LoadTransitAsync(Properties? data, List<GameScene> loaded)
    {
        if (data == null) return null;
        var transit = await LoadSceneAsync<ITransitPresenter>(data, loaded);
        await transit.OnLoadAsync();
        return transit;
    }
}
