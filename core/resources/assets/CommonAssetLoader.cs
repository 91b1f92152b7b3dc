using System.Runtime.CompilerServices;

namespace Kelm.Core.AssetLoader;

/// <summary>Through this every screen loads its assets.</summary>
public static class CommonAssetLoader
{
    public static Task<T?> LoadAsync<T>(string path) where T : class => DefaultAssetLoader.Instance!.LoadAsync<T>(path);
    public static Task<T?> LoadAsync<T>(AssetPath<T> path) where T : class => LoadAsync<T>(path.Path!);
}

/// <summary>Pictures that appear when they have loaded. Whoever asks last for an image gets his picture.</summary>
public static class CommonAssetLoaderExtensions
{
    static readonly ConditionalWeakTable<Image, object> s_lastCalls = [];
    static Sprite? s_transparent;

    static Sprite? TransparentSprite => s_transparent = s_transparent.OrNull() ?? Resources.Load<Sprite>("Images/Transparent");

    /// <summary>Until the picture is there the image shows nothing, or else the one before. Disposing the result calls the picture off.</summary>
    public static IDisposable AssetLoadAndSetSprite(this Image image, AssetPath<Sprite> path, Action<Sprite>? onLoaded = null, bool isSetTransparent = true)
    {
        var call = Begin(image, isSetTransparent);
        FinishAsync(image, call, path, onLoaded).Forget();
        return Disposable.Create(() =>
        {
            if (IsLast(image, call)) s_lastCalls.Remove(image);
        });
    }

    /// <summary>Ends when the picture is there.</summary>
    public static Task AssetLoadAndSetSpriteAsync(this Image image, AssetPath<Sprite> path, Action<Sprite>? onLoaded = null, bool isSetTransparent = true) =>
        FinishAsync(image, Begin(image, isSetTransparent), path, onLoaded);

    static object Begin(Image image, bool isSetTransparent)
    {
        var call = new object();
        s_lastCalls.AddOrUpdate(image, call);
        if (isSetTransparent) image.Sprite = TransparentSprite;
        return call;
    }

    static async Task FinishAsync(Image image, object call, AssetPath<Sprite> path, Action<Sprite>? onLoaded)
    {
        var sprite = await path.LoadAsync();
        if (!sprite || !image || !IsLast(image, call)) return;
        image.Sprite = sprite;
        onLoaded?.Invoke(sprite);
    }

    static bool IsLast(Image image, object call) => s_lastCalls.TryGetValue(image, out var last) && last == call;
}
