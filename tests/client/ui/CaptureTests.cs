using Kelm.UIParts.CameraScreenCapture;
using Kelm.UIParts.Utils;

namespace Tests;

public sealed class CaptureTests : IDisposable
{
    /// <summary>
    /// Read before the constructor puts the temporary folder in its place, so that Dispose can
    /// bring the old one back.
    /// </summary>
    readonly string _oldFolder = Folders.Persistent;
    readonly CameraScreenCapture _camera;
    readonly List<string> _heard = [];

    public CaptureTests()
    {
        Folders.Persistent = Directory.CreateTempSubdirectory("photos").FullName;
        // Made only for its effect: the message about a failed photo needs a place to appear.
        _ = new PopupStage();
        var canvas = SceneFiles.Read("test.xml", "<Use Template='UI/ScreenCapture'/>")[0];
        Scenes.Active.Add(canvas);
        _camera = canvas.GetComponent<CameraScreenCapture>()!;
        _camera.Initialize();
        _camera.OnCaptureStart.Subscribe(_ => _heard.Add("start " + CopyRights()));
        _camera.OnCaptureEnd.Subscribe(_ => _heard.Add("end " + CopyRights()));
    }

    /// <summary>
    /// The folder is deleted while the path still points to the temporary one. Were the old path
    /// put back first, the delete would hit that folder with all it contains.
    /// </summary>
    public void Dispose()
    {
        PhotoGallery.Instance = new PhotoGallery();
        Directory.Delete(Folders.Persistent, recursive: true);
        Folders.Persistent = _oldFolder;
    }

    string CopyRights() => string.Join(' ', _camera.Transform.Children.Where(c => c.Object.IsOn && c.Object.Name.EndsWith("Right")).Select(c => c.Object.Name));

    [Fact]
    public void A_photo_bears_its_makers_name_and_only_one_is_taken_at_a_time()
    {
        var photo = _camera.PrintScreenAsync(CaptureDirection.Vertical);
        // The second call ends at once and takes nothing. The single file and the single pair of
        // signals below show that it was dropped, not queued.
        Assert.True(_camera.PrintScreenAsync(CaptureDirection.Horizontal).IsCompletedSuccessfully);
        GameLoop.Run(photo);
        Assert.Equal(["start VerticalCopyRight", "end "], _heard);
        var picture = Texture.Read(File.ReadAllBytes(Directory.GetFiles(Path.Combine(Folders.Persistent, "Screenshots")).Single()))!;
        Assert.Equal((750, 1334), (picture.Width, picture.Height));
    }

    [Fact]
    public void Each_photo_also_lies_in_an_album_of_the_player_under_a_name_of_its_own()
    {
        var pictures = Path.Combine(Folders.Persistent, "Pictures");
        PhotoGallery.Instance = new PhotoGallery(pictures);
        // The clock stands still, so both photos get the same name from the time and the second
        // needs "_2" to keep the first from being overwritten.
        using var clock = new TestClock(new(2026, 12, 28, 9, 30, 5));
        var name = $"{clock.GetLocalNow():yy-MM-dd_HH-mm-ss}";
        for (var i = 0; i < 2; i++) GameLoop.Run(_camera.PrintScreenAsync(CaptureDirection.Horizontal));
        // Ordinal order puts "." before "_", so the plain name comes first whatever the language
        // of the machine.
        foreach (var folder in (string[])[pictures, Folders.Persistent])
            Assert.Equal([name + ".png", name + "_2.png"],
                Directory.GetFiles(Path.Combine(folder, "Screenshots")).Select(Path.GetFileName).Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData("Screenshots")]
    [InlineData("Pictures")]
    public void Who_gets_no_photo_is_told_and_the_next_one_works(string folder)
    {
        PhotoGallery.Instance = new PhotoGallery(Path.Combine(Folders.Persistent, "Pictures"));
        // A file with the name of the folder keeps the folder from being made. One case blocks the
        // game's own copy, the other the album.
        File.WriteAllText(Path.Combine(Folders.Persistent, folder), "in the way");
        var photo = _camera.PrintScreenAsync(CaptureDirection.Horizontal);
        // The photo cannot simply be run to its end here: it stays open until the message is
        // closed, which only the tap below does.
        GameLoop.Run(Wait.Until(static () => PopupStage.Frames.Count > 0));
        PopupStage.Settle();
        Assert.Contains(PopupStage.Texts, static text => text.Contains("保存できませんでした"));
        PopupStage.Tap("閉じる");
        GameLoop.Run(photo);
        Assert.Equal(["start HorizontalCopyRight", "end "], _heard);
        File.Delete(Path.Combine(Folders.Persistent, folder));
        GameLoop.Run(_camera.PrintScreenAsync(CaptureDirection.Horizontal));
        Assert.Equal(4, _heard.Count);
    }

    [Fact]
    public void A_picture_is_turned_with_the_clock()
    {
        // Three colours in a row show the direction of the turn; a turn the other way would give
        // them as a, b, c.
        Color a = new(1, 0, 0), b = new(0, 1, 0), c = new(0, 0, 1);
        var picture = new Texture(3, 1);
        picture.SetPixels(3, 1, [a, b, c]);
        Assert.Equal([c, b, a], Texture2DUtils.ConvertDirection(picture, CaptureDirection.Vertical, 0).GetPixels());
    }
}
