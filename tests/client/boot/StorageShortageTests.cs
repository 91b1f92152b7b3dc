/*
 * Runs the storage popup against a temporary folder holding a large file, then deletes the file so
 * that a retry finds enough room.
 */
using Kelm.Scene.Boot;
using Vintrel.Helpers;

namespace Tests;

public sealed class StorageShortageTests : IDisposable
{
    readonly PopupStage _stage = new();
    readonly string _before = Folders.Persistent;

    public StorageShortageTests() => Folders.Persistent = Directory.CreateTempSubdirectory("disk").FullName;

    public void Dispose()
    {
        // The temporary folder is known by this static path alone, so it must be deleted before
        // the old path returns.
        Directory.Delete(Folders.Persistent, recursive: true);
        Folders.Persistent = _before;
    }

    /// <summary>A guide waits until the popup has gone, and would lie above the next one.</summary>
    [Fact]
    public void Who_lacks_room_sees_the_same_popup_until_there_is_some()
    {
        const long filled = 600L << 20, margin = 100L << 20;
        var file = File.OpenHandle(Path.Combine(Folders.Persistent, "photos"), FileMode.CreateNew, FileAccess.Write, preallocationSize: filled);
        // This is 200 MiB more than is free now (-100 + 300); deleting the 600 MiB file leaves 400
        // to spare.
        var shown = StorageShortagePopup.ShowAsync(Storage.GetFreeBytes(Folders.Persistent) - margin + filled / 2);
        PopupStage.Settle();
        var popup = PopupStage.Frames.Single();
        PopupStage.TapOutside();
        PopupStage.Tap("リトライ");
        PopupStage.Settle();
        Assert.Same(popup, PopupStage.Frames.Single());

        file.Dispose();
        File.Delete(Path.Combine(Folders.Persistent, "photos"));
        PopupStage.Tap("リトライ");
        GameLoop.Run(shown, atMost: 100);
    }
}
