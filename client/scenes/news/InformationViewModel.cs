/*
 * Keeps one answer of the news request and hands out its items by tab. The constructor is private,
 * so an instance comes only from CreateAsync and has its response from the start. Reading an item
 * is left to InnerLinkDefines, which gets the item's key.
 */
using Api.Information.Top;
using Kelm.Presentation;

namespace Kelm.Scene.News;

/// <summary>The kinds of news, each on a tab of its own.</summary>
public enum InformationCategory
{
    /// <summary>
    /// These numbers are also tab positions: NewsSceneView casts the tab index to this enum, so the
    /// order of the tabs must match.
    /// </summary>
    Normal = 0,
    Campaign = 1,
    Bug = 2,
}

/// <summary>All news of the game.</summary>
public sealed class InformationViewModel
{
    readonly Response _response;

    InformationViewModel(Response response) => _response = response;

    /// <summary>The item that the player tapped.</summary>
    public Subject<Information> OnSelect { get; } = new();

    public static async Task<InformationViewModel> CreateAsync() => new(await new Request().ConnectAsync());

    /// <summary>
    /// A list that the server left out comes back as an empty array, so callers may count it
    /// without a null check. A value outside the enum throws.
    /// </summary>
    public Information[] GetInformation(InformationCategory category) => category switch
    {
        InformationCategory.Normal => _response.NormalInformation,
        InformationCategory.Campaign => _response.CampaignInformation,
        InformationCategory.Bug => _response.BugInformation,
        _ => throw new ArgumentOutOfRangeException(nameof(category), category, null),
    } ?? [];

    public static void OpenWebView(Information information) => OpenAsync(information).Forget();

    internal static Task OpenAsync(Information information) =>
        InnerLinkDefines.OpenInformationAsync(information.InformationKey, CommonStrings.DefaultPopupNotificationTitle);
}
