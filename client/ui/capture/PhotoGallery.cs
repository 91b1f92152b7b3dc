namespace Kelm.UIParts.CameraScreenCapture;

/// <summary>The photo album of the device.</summary>
public interface IPhotoGallery
{
    bool IsAllowed { get; }

    /// <summary>Asks the player, if he has not decided yet.</summary>
    Task<bool> RequestPermissionAsync();

    /// <summary>Whether it worked, and where the picture is now.</summary>
    Task<(bool Success, string Path)> SaveAsync(string file, string album);
}

/// <summary>On a desktop an album is a folder. Without a place for albums the picture stays where it was taken.</summary>
public sealed class PhotoGallery(string? albums = null) : IPhotoGallery
{
    public static IPhotoGallery Instance { get; set; } = new PhotoGallery();

    public bool IsAllowed => true;
    public Task<bool> RequestPermissionAsync() => Task.FromResult(true);

    public Task<(bool Success, string Path)> SaveAsync(string file, string album) => albums == null ? Task.FromResult((true, file)) : Wait.Work(() =>
    {
        var copy = Path.Combine(albums, album, Path.GetFileName(file));
        try
        {
            copy = Folders.Unused(copy);
            Folders.WriteWhole(copy, File.ReadAllBytes(file));
            return (true, copy);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return (false, copy); }
    });
}
