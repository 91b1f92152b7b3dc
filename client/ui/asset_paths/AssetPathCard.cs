/*
 * Turns a card, a picture type and a card mode into the asset path of the picture, its focus point
 * or its film. The mode shows up only as a suffix from FormSuffix, which the card paths share, so
 * a new mode has to be added there. GetImagePath only forwards to GetImageResourcePath, and
 * LoadFullScreeSpriteAsync feeds the same paths to the asset loader.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Downloader;
using Kelm.Presentation.UIParts;

namespace Kelm.Rule.AssetPathDefines;

public enum CardImageType { FullScreen, Home, LargeThumbnail, Thumbnail, CardThumbnail, SdChara }

public static class AssetPathCard
{
    const string SdFolder = "CardImage/SDChara/FullSD_";

    public static string GetImagePath(CardMaster m, CardImageType type, CardImageMode mode) => GetImageResourcePath(m, type, mode);
    public static string GetImagePath(Gender gender, CardImageType type) => GetImageResourcePath(gender, type);

    /// <summary>
    /// The suffix is added to the result of the whole switch, SdChara included: resource name 12 as
    /// Home in Sacred mode gives CardImage/Home/Home_12_s.
    /// </summary>
    public static string GetImageResourcePath(CardMaster m, CardImageType type, CardImageMode mode) => type switch
    {
        CardImageType.FullScreen => "CardImage/FullScreen/FullScreen_" + m.CardResourceName,
        CardImageType.Home => "CardImage/Home/Home_" + m.CardResourceName,
        CardImageType.LargeThumbnail => "CardImage/LargeThumbnail/LargeThumbnail_" + m.CardResourceName,
        CardImageType.Thumbnail => "CardImage/Thumbnail/Thumbnail_" + m.CardResourceName,
        CardImageType.CardThumbnail => "CardImage/CardThumbnail/CardThumbnail_" + m.CardResourceName,
        CardImageType.SdChara => ToSDCharaPath(m),
        _ => throw new ArgumentOutOfRangeException(nameof(type)),
    } + FormSuffix(mode);

    /// <summary>The large picture once more, for whoever looks at it closely.</summary>
    public static string GetSharpImagePath(CardMaster m, CardImageMode mode) => "CardImage/FullScreen/Sharp_" + m.CardResourceName + FormSuffix(mode);

    /// <summary>The player's own figure.</summary>
    public static string GetImageResourcePath(Gender gender, CardImageType type) =>
        type == CardImageType.SdChara ? $"{SdFolder}000000900{(int)gender}" : throw new ArgumentOutOfRangeException(nameof(type));

    /// <summary>A card without a figure of its own shows that of its King, which may have an "on" and an "off" look.</summary>
    public static string ToSDCharaPath(CardMaster m) => SdFolder
        + (m.SdResourceName == "0" ? $"{m.King.Id:0000000000}" : m.SdResourceName)
        + m.CharaState switch { 0 => "", 1 => "_off", _ => "_on" };

    /// <summary>
    /// Builds on the full image path, suffix included, so each mode has its own focus point asset.
    /// Only FullScreen is accepted; other types throw.
    /// </summary>
    public static string GetFocusPointSettingsPath(CardMaster m, CardImageType type, CardImageMode mode) =>
        type == CardImageType.FullScreen ? GetImageResourcePath(m, type, mode) + "_FocusPoint" : throw new NotSupportedException(nameof(type));

    public static async Task<SpriteAndFocusPoint> LoadFullScreeSpriteAsync(CardMaster m, CardImageMode mode)
    {
        // Both loads are started before either is awaited, so they can overlap instead of running
        // one after the other.
        var sprite = new AssetPath<Sprite>(GetImageResourcePath(m, CardImageType.FullScreen, mode)).LoadAsync();
        var focusPoint = new AssetPath<SpriteFocusPointSettings>(GetFocusPointSettingsPath(m, CardImageType.FullScreen, mode)).LoadAsync();
        return new(await sprite, await focusPoint);
    }

    /// <summary>
    /// Uses the card's Id, not its CardResourceName as the pictures do, and includes the file
    /// extension.
    /// </summary>
    public static string GetProductMoviePath(CardMaster m, CardImageMode mode) => $"Plain/ProductMovie/product_movie_{m.Id}{FormSuffix(mode)}.mp4";

    /// <summary>Few cards have a film.</summary>
    public static bool HasProductMovie(CardMaster m, CardImageMode mode) => ExtraAssetDownloader.Instance?.IsExist(GetProductMoviePath(m, mode)) == true;

    /// <summary>
    /// Default adds nothing, so its assets carry the bare name; an unlisted mode throws rather than
    /// yielding a wrong path.
    /// </summary>
    static string FormSuffix(CardImageMode mode) => mode switch
    {
        CardImageMode.Default => "",
        CardImageMode.Sacred => "_s",
        CardImageMode.Tyrant => "_t",
        _ => throw new ArgumentOutOfRangeException(nameof(mode)),
    };
}
