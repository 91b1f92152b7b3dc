/*
 * Converts a banner from the server into typed values for the views. The constructor does all the
 * work: it casts the numbers to enums, puts the resource name into the sprite or the video path,
 * and looks up the related events. BannerView then draws the result and calls Action on a tap.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Utils;

namespace Framework.View.UIParts.Banner;

/// <summary>
/// The server sends these numbers and they are cast directly, so they must stay as they are; an
/// unlisted number is kept as an unnamed value without an error.
/// </summary>
public enum BannerPosition
{
    None = 0,
    MyPage = 1,
    Menu = 2,
    MissionPass = 3,
    QuestSelect = 4,
    News = 5,
}

public enum BannerCategory
{
    None = 0,
    Event = 1,
    EventEnd = 2,
    Gacha = 3,
    MissionPass = 4,
    Shop = 5,
    Campaign = 6,
    Other = 99,
}

public enum BannerResourceType
{
    Sprite = 0,
    Movie = 1,
}

public static class BannerCategoryExtensions
{
    public static bool IsRelatedToEvent(this BannerCategory category) => category is BannerCategory.Event or BannerCategory.EventEnd;
}

/// <summary>A banner as the server wants it shown, and where a tap on it leads.</summary>
public sealed class BannerViewModel
{
    const string EventLink = "/MoveTo/Event/";

    public BannerViewModel(Api.Mypage.MenuBanner banner)
    {
        var link = banner.Action ?? "";
        Positions = [.. (banner.Positions ?? []).Select(static position => (BannerPosition)position)];
        Category = (BannerCategory)banner.Category;
        ResourceType = (BannerResourceType)banner.ResourceType;
        // At most one of the two paths gets a name. The other is built from null, and BannerView
        // tests the sprite path before loading.
        SpriteResource = new(ResourceType == BannerResourceType.Sprite ? banner.ResourceName : null);
        VideoResource = new(ResourceType == BannerResourceType.Movie ? banner.ResourceName : null);
        BannerText = banner.BannerText;
        // The link is evaluated on the tap, not while the banner is built.
        Action = () => InnerLinkManager.Instance.Eval(link);
        EventMasterForRanking = banner.EventId == 0 ? null : EventMaster.GetOrDefault(banner.EventId);
        // Only a link that is the prefix plus a number yields an id: /MoveTo/Event/42 leaves 42.
        // Other text fails to parse and looks up 0.
        EventMaster = EventMaster.GetOrDefault(uint.TryParse(link.Replace(EventLink, ""), out var eventId) ? eventId : 0);
    }

    public BannerPosition[] Positions { get; }
    public BannerCategory Category { get; }
    public BannerResourceType ResourceType { get; }
    public AssetPath<Sprite> SpriteResource { get; }
    public AssetPath<LocalFilePath> VideoResource { get; }
    public string BannerText { get; }
    public Action Action { get; }

    /// <summary>The event whose ranking the banner tells of.</summary>
    public EventMaster? EventMasterForRanking { get; }

    /// <summary>The event to which the banner leads.</summary>
    public EventMaster? EventMaster { get; }
}
