/*
 * Checks the content of the game as a whole: that its files load, that they keep to the agreed
 * colours and words, and that the tables of rules agree with the code. Tests on files find their
 * folder with FindAbove and gather all slips before they assert, so one run names every place to
 * mend. Tests on rules first bring up a ServedDevice and call FetchRules, then read the tables.
 * Two regular expressions at the end hold what counts as a forbidden word and as a colour.
 */
using System.Reflection;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Kelm.Core;
using Kelm.UIParts.Campaign;

namespace Tests;

public partial class ContentTests
{
    [Fact]
    public void Every_scene_template_and_table_is_sound()
    {
        GameLoop.Start();
        Folders.Content = Folders.FindAbove("built")!;
        Assembly.Load("client"); // its classes are named in the files
        // The layers of a film are there only while it is being made.
        var slips = SceneFiles.Check(Folders.FindAbove("content")!).Where(static slip => !(slip.File.StartsWith("films/") && slip.Text.Contains("\"Films/")))
            .ToArray();
        Assert.True(slips.Length == 0, string.Join('\n', slips));

        // Two folders are at work: the scene files above are checked in "content", while the
        // figures are loaded from "built". Resources takes paths relative to its own folder, hence
        // GetRelativePath.
        var resources = Path.Combine(Folders.Content, "resources");
        foreach (var figure in Directory.EnumerateFiles(resources, "*.skeleton", SearchOption.AllDirectories))
            Assert.NotEmpty(Resources.Load<SkeletonData>(Path.GetRelativePath(resources, figure))!.Motions);
    }

    /// <summary>So that one file holds the look.</summary>
    [Fact]
    public void Colours_of_the_style_are_called_by_their_names()
    {
        var content = Folders.FindAbove("content")!;
        var style = JsonNode.Parse(File.ReadAllText(Path.Combine(content, "interface/style.json")))!;
        // Both sections are searched as JSON text, so a colour is found at whatever depth it
        // stands. Case is ignored: #ffcc00 in a scene counts as the #FFCC00 of the palette.
        var named = Hex().Matches($"{style["palette"]}{style["kings"]}").Select(static color => color.Value).ToHashSet(StringComparer.OrdinalIgnoreCase);
        var slips = from folder in new[] { "scenes", "templates" }
                    from file in Directory.EnumerateFiles(Path.Combine(content, folder), "*.xml", SearchOption.AllDirectories)
                    from color in Hex().Matches(File.ReadAllText(file))
                    where named.Contains(color.Value)
                    select $"{Path.GetRelativePath(content, file)}: {color.Value}";
        Assert.Empty(slips);
    }

    /// <summary>The words of content/master/guide.md. Here stands only what can never be meant otherwise.</summary>
    [Fact]
    public void One_thing_has_one_word()
    {
        var content = Folders.FindAbove("content")!;
        // The extension filter leaves out guide.md, which can thus name the words it forbids.
        // Lines that begin with # are skipped too. Files are read line by line, so a word broken
        // across two lines isn't found.
        var slips = from folder in new[] { "master", "scenes", "templates", "resources/Pages" }
                    from file in Directory.EnumerateFiles(Path.Combine(content, folder), "*", SearchOption.AllDirectories)
                    where Path.GetExtension(file) is ".txt" or ".xml" or ".html" && !file.Contains(Path.Combine("scenes", "ui"))
                    from line in File.ReadLines(file)
                    where !line.StartsWith('#')
                    from word in NeverRight().Matches(line)
                    select $"{Path.GetRelativePath(content, file)}: {word.Value} in {line.Trim()}";
        Assert.Empty(slips);
    }

    /// <summary>The game is given away with them, and their authors want to be named.</summary>
    [Fact]
    public void Every_library_of_the_game_stands_on_the_page_of_licenses()
    {
        var page = File.ReadAllText(Path.Combine(Folders.FindAbove("content")!, "resources/Pages/licenses.html"));
        var built = JsonNode.Parse(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "client.tests.deps.json")))!;
        // An entry's key is name/version, and dependencies are looked up by name alone, so the
        // version is cut off.
        var libraries = built["targets"]!.AsObject().SelectMany(static target => target.Value!.AsObject())
            .ToDictionary(static entry => entry.Key.Split('/')[0], static entry => entry.Value!);
        string[] ours = ["client", "walk", "loopback", "core", "engine"];
        var open = new Queue<string>(ours);
        var published = new HashSet<string>();
        // Follows the dependencies from our own libraries, so what only the tests need stays out.
        // Add is false for a library already seen, which keeps shared ones from being walked twice
        // and ends cycles.
        while (open.TryDequeue(out var library))
            if (published.Add(library))
                foreach (var (needed, _) in libraries[library]["dependencies"]?.AsObject() ?? [])
                    open.Enqueue(needed);
        // Shows that the walk got beyond our own libraries; if it found nothing, the check below
        // would pass on an empty list.
        Assert.Contains("SkiaSharp", published);
        // Packages that belong together share one entry on the page: SkiaSharp.NativeAssets.Linux
        // is looked for as SkiaSharp.
        var names = published.Except(ours).Select(static name => name.Replace("ppy.", "").Split(".NativeAssets")[0].Split(".Annotations")[0]);
        Assert.DoesNotContain(names, name => !page.Contains(name));
    }

    /// <summary>A row with a misspelt name would change nothing, and nobody would notice.</summary>
    [Fact]
    public void Texts_that_stand_otherwise_in_the_rules_exist_in_the_code()
    {
        using var device = new ServedDevice();
        device.FetchRules();
        var known = MasterStringManager.Instance.GetAll().Select(static text => (text.Category, text.VarName)).ToHashSet();
        // The first argument is the larger set: each row must exist in the code, but a text of the
        // code needs no row.
        Assert.Subset(known, TextDataMaster.Table.All.Select(static row => (row.Category, row.VarName)).ToHashSet());
    }

    /// <summary>Campaigns that always hold are in it: nobody should have to reckon.</summary>
    [Fact]
    public void Medals_and_polish_tell_how_much_experience_they_bring()
    {
        using var device = new ServedDevice();
        device.FetchRules();
        var said = from item in ItemMaster.Table.All
                   where item.ItemType is ItemType.KingExp or ItemType.EquipmentExp
                   let campaign = item.ItemType == ItemType.KingExp ? CampaignCategory.TrainingExp : CampaignCategory.EquipmentExp
                   let exp = CampaignModel.Apply(new CampaignModel(campaign).ExpRate, item.GetValues<ExpItemValues>().AddExp)
                   select (item.Description, Number: $"経験値を{exp:#,##0}あたえる");
        // Assert.All passes on an empty list, so the count makes sure that the items were found.
        // Another item of these types means a new number here.
        Assert.Equal(6, said.Count());
        Assert.All(said, static item => Assert.Contains(item.Number, item.Description));
    }

    /// <summary>The first visit after the prologue shows all groups, one after the other.</summary>
    [Fact]
    public void No_card_is_shown_off_twice()
    {
        using var device = new ServedDevice();
        device.FetchRules();
        Assert.Distinct(GachaAppealMaster.Table.All.Select(static appeal => appeal.__CardMasterId__));
    }

    /// <summary>
    /// The endings spare compounds: 選ぶ is caught and 選択 is not, 開く but not 開始, 次の but not 次回. 今 is
    /// caught unless a kanji follows, so 今日 passes. The last class catches full-width digits.
    /// </summary>
    [GeneratedRegex(@"選[ばびぶべぼん]|開[かきくけこい]|次[のにへ]|今(?!\p{IsCJKUnifiedIdeographs})|全て|ステージ|リザルト|クリティカル|必殺技|切り株|紙吹雪|[０-９]")]
    private static partial Regex NeverRight();

    /// <summary>
    /// Six digits are enough for a match, so a colour with two more for its alpha is compared by
    /// its first six. The short form #FFF isn't seen.
    /// </summary>
    [GeneratedRegex("#[0-9A-Fa-f]{6}")]
    private static partial Regex Hex();
}
