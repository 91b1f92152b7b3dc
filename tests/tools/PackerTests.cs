/*
 * Packs small content folders and checks what a client would then find: file lists, packages,
 * encrypted and plain files, and revisions. PackedContent does the writing, packing and reading
 * back, so the tests state only the content and the expected result. Further tests pack a second
 * time to see what changes, or expect a FormatException for content that must not be published.
 */
using System.Text;
using Kelm.Core.Downloader;
using Kelm.Core.Property;

namespace Tests;

public class PackerTests
{
    const string Svg = """<svg xmlns="http://www.w3.org/2000/svg" width="8" height="6"><rect width="8" height="6" fill="red"/></svg>""";

    /// <summary>
    /// Tests also pick entries by index, 0 for the asset packages and 1 for the master data, so the
    /// order matters.
    /// </summary>
    static readonly (string Region, string Key)[] s_regions =
    [
        (ResourceServerPaths.AssetPackageRegion, BuildSettings.AssetPackageKey),
        (ResourceServerPaths.MasterDataRegion, BuildSettings.MasterDataKey),
        (ResourceServerPaths.ExtraAssetRegion, BuildSettings.ExtraAssetKey),
    ];

    [Fact]
    public void The_client_finds_everything_where_the_lists_say()
    {
        // Lines in paths.txt before any "in" line go to ondemand packages named after their first
        // folder; an "in" line redirects those below it. The bell piece and its instrument lie in
        // different features, which shows that scores share their instruments.
        using var content = new PackedContent()
            .Write("art/paths.txt", """
                Icons/dot  dot.svg  size 4 3
                Icons/dot_FocusPoint  dot.svg  focus 2 1.5 8 6 1.2
                Tips/tip  tip.txt
                in packages at login
                Sound/SE/tick  tick.wav
                in resources
                UI/dot  dot.svg
                """)
            .Write("art/dot.svg", Svg)
            .Write("features/shop/paths.txt", "in packages at login\nSound/SE/bell  bell.wav").Write("features/shop/scores/effects.txt",
                "piece bell\ntempo 60\nstep 1\nonce\npart x bell\nx: c5")
            .Write("features/bells/scores/instruments.txt", "instrument bell harmonics 1 env .005 .1 0 .1")
            .Write("art/tip.txt", "A tip")
            .Write("extra/ADVSettings/table.txt", "a,b").Write("extra/Plain/open.txt", "for everybody")
            .Pack();

        foreach (var (region, key) in s_regions)
        {
            var files = content.Files(region, key);
            // The list has an entry for itself, with the current revision. The size check below
            // therefore covers the list too, and sizes are those of the files as stored, after any
            // encryption.
            Assert.Equal(content.Current(region), files[ResourceServerPaths.FileList][0]);
            Assert.All(files, f => Assert.Equal(new FileInfo(content.FileOf(region, f.Key)).Length, f.Value[1]));
            Assert.All(files, f => Assert.True(f.Value[0] > 0));
        }

        var packages = content.Packages();
        Assert.Equal(["ResourceFiles/Icons/dot.png", "ResourceFiles/Icons/dot_FocusPoint.xml"], packages["ondemand/icons"][0]);
        // The focus 2, 1.5 is measured on an 8 by 6 picture: 2/8 = 0.25 across, and 1 - 1.5/6 =
        // 0.75 because the height is counted from the other end.
        Assert.Equal("""<SpriteFocusPointSettings><_focusPoint1 _point="0.25 0.75" _scale="1.2"/></SpriteFocusPointSettings>""",
            Encoding.UTF8.GetString(content.Asset("ondemand/icons", "ResourceFiles/Icons/dot_FocusPoint.xml")));
        Assert.Equal(["ResourceFiles/Sound/SE/tick.wav", "ResourceFiles/Sound/SE/bell.wav"], packages["sound_se"][0]);
        Assert.Empty(packages["ondemand/tips"][1]);
        Assert.Equal("A tip"u8.ToArray(), content.Asset("ondemand/tips", "ResourceFiles/Tips/tip.txt"));
        // The tick was written as a score; the RIFF mark shows that it arrives as rendered WAV
        // sound.
        Assert.Equal("RIFF"u8.ToArray(), content.Asset("sound_se", "ResourceFiles/Sound/SE/tick.wav")[..4]);
        Assert.Equal("a,b"u8.ToArray(), content.Bytes(ResourceServerPaths.ExtraAssetRegion, BuildSettings.ExtraAssetKey, "Assets/ADVSettings/table.txt"));
        Assert.Equal("for everybody", File.ReadAllText(content.FileOf(ResourceServerPaths.ExtraAssetRegion, "Assets/Plain/open.txt")));
        Assert.True(File.Exists(Path.Combine(content.Built, "resources", "UI", "dot.png")));
    }

    [Fact]
    public void A_film_can_serve_under_several_names_and_is_never_encrypted_or_fetched_at_login()
    {
        // The film's content is just the word "moves", so finding it again under both .mp4 names
        // proves that it is copied unchanged and not encrypted.
        using var content = new PackedContent().Write("films/film.webp", "moves").Write("films/paths.txt",
            "in extra\nOnDemand/Plain/a  film.webp film\nOnDemand/Plain/b  film.webp film").Pack();
        foreach (var name in (string[])["a", "b"])
            Assert.Equal("moves", File.ReadAllText(content.FileOf(ResourceServerPaths.ExtraAssetRegion, $"Assets/OnDemand/Plain/{name}.mp4")));
        // Still plain, but outside OnDemand, so packing must refuse it.
        content.Write("films/paths.txt", "in extra\nPlain/a  film.webp film");
        Assert.Contains("must lie below OnDemand/Plain/", Assert.Throws<FormatException>(content.Pack).Message);
    }

    [Fact]
    public void Only_what_changed_gets_another_revision_and_a_running_game_keeps_the_old_folder()
    {
        using var content = new PackedContent().Write("art/paths.txt", "A/a  a.txt\nB/b  b.txt").Write("art/a.txt", "1").Write("art/b.txt", "1")
            .Write("resources/gone.txt", "1").Pack();
        var (region, key) = s_regions[0];
        // Taken before the second pack, because FileOf and Files follow the current revision and
        // would afterwards give the new folder.
        var (before, old, file) = (content.Files(region, key), content.Current(region), content.FileOf(region, ResourceServerPaths.FileList));
        var masterData = content.Current(s_regions[1].Region);

        content.Write("art/b.txt", "2");
        File.Delete(Path.Combine(content.Built, "..", "content", "resources", "gone.txt"));
        content.Pack();

        var after = content.Files(region, key);
        Assert.NotEqual(old, content.Current(region));
        Assert.True(File.Exists(file));
        // Only the package with the changed file and the list itself may carry another revision.
        // The unchanged package must still be readable below, although it is looked up in the new
        // revision's folder.
        Assert.Equal([ResourceServerPaths.FileList, ResourceServerPaths.AssetPackages + "ondemand/b"],
            after.Where(f => f.Value[0] != before[f.Key][0]).Select(f => f.Key));
        Assert.Equal("2"u8.ToArray(), content.Asset("ondemand/b", "ResourceFiles/B/b.txt"));
        Assert.Equal("1"u8.ToArray(), content.Asset("ondemand/a", "ResourceFiles/A/a.txt"));
        Assert.Equal(masterData, content.Current(s_regions[1].Region));
        Assert.False(File.Exists(Path.Combine(content.Built, "resources", "gone.txt")));
    }

    /// <summary>
    /// The first pair comes from two source folders whose files end up under the same path. The
    /// second lies in a single folder, so the test needs a file system that tells upper from lower
    /// case to hold both.
    /// </summary>
    [Theory]
    [InlineData("resources/Battle/show.xml", "templates/Battle/Show.xml", "Battle/show.xml and Battle/Show.xml")]
    [InlineData("scenes/Home.xml", "scenes/home.xml", "Home.xml and home.xml")]
    public void Two_files_that_some_systems_take_for_one_are_refused(string one, string other, string named)
    {
        using var content = new PackedContent().Write(one, "<Object/>").Write(other, "<Object/>");
        Assert.Equal($"Two files want to be {named}", Assert.Throws<FormatException>(content.Pack).Message);
    }

    [Fact]
    public void A_login_that_would_ask_the_player_first_is_refused()
    {
        // One byte per character makes this exactly 1 MiB, in a folder that is neither OnDemand
        // nor Plain. The message has to name the file, so that whoever packs knows what to move.
        using var content = new PackedContent().Write("extra/ScenarioData/long.txt", new string('x', 1_048_576));
        Assert.Contains("long.txt", Assert.Throws<FormatException>(content.Pack).Message);
    }
}
