using System.Globalization;
using System.Xml.Linq;
using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>
/// Every page in the folder of news is a piece of news; its head says of what kind and when it came out, until when it is listed, and whether it
/// answers a common question.
/// </summary>
sealed record News(string Key, InformationType Kind, string Title, long PublishAt, long ListedUntil, bool IsShowOnFaq)
{
    static readonly Lazy<News[]> s_all = new(static () =>
    [
        .. Directory.GetFiles(Path.Combine(Folders.Content, "resources", "Pages", "news"), "*.html")
            .Select(Read).OrderByDescending(static news => news.PublishAt),
    ]);

    /// <summary>The newest first.</summary>
    public static IReadOnlyList<News> All => s_all.Value;

    public static IEnumerable<News> Listed => All.Where(static news => TimeUtility.UnixTimeNow < news.ListedUntil);

    static News Read(string file)
    {
        var head = XElement.Parse(File.ReadAllText(file)).Element("head")!;
        string? Meta(string name) => (string?)head.Elements("meta").SingleOrDefault(meta => (string?)meta.Attribute("name") == name)?.Attribute("content");
        static long Time(string date) => TimeUtility.ToUnixTime(DateTime.Parse(date, CultureInfo.InvariantCulture));
        return new(Path.GetFileNameWithoutExtension(file), Enum.Parse<InformationType>(Meta("kind")!), (string)head.Element("title")!,
            Time(Meta("date")!), Meta("until") is { } end ? Time(end) : long.MaxValue, Meta("faq") == "true");
    }
}
