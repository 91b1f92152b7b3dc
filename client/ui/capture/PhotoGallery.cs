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

/// <summary>On a desktop the folder of the pictures is the album.</summary>
public sealed class PhotoGallery : IPhotoGallery
{
    public static IPhotoGallery Instance { get; set; } = new PhotoGallery();

    public bool IsAllowed => true;
    public Task<bool> RequestPermissionAsync() => Task.FromResult(true);
    public Task<(bool Success, string Path)> SaveAsync(string file, string album) => Task.FromResult((true, file));
}
