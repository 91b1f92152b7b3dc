using Kelm.Presentation;
using Kelm.Scene.Boot;
using Kelm.UIParts.Popup;
using Kelm.UIParts.Utils;
using Vintrel;

namespace Kelm.UIParts.CameraScreenCapture;

public enum CaptureDirection { Horizontal, Vertical }

/// <summary>Takes a photo of the screen: a flash, the name of its makers over the picture, and a file in the album.</summary>
public sealed class CameraScreenCapture : Component
{
    const float FlashDuration = 0.5f;

    /// <summary>For owners who hide their buttons meanwhile.</summary>
    public readonly Subject<Unit> OnCaptureStart = new(), OnCaptureEnd = new();

    readonly string _folderName = "Screenshots";
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly SceneObject _horizontalCopyRight = null!, _verticalCopyRight = null!;
    readonly CanvasGroup _flashCanvasGroup = null!;
    Tween? _flashSequence;
    bool _isCreatingScreenShot;

    public void Initialize()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.ScreenCaptureCopyRights);
        _flashCanvasGroup.Alpha = 0;
        HideCopyRights();
    }

    /// <summary>Ends when the picture is saved, or when the player knows why it is not. One picture at a time.</summary>
    public async Task PrintScreenAsync(CaptureDirection captureDirection)
    {
        if (_isCreatingScreenShot) return;
        _isCreatingScreenShot = true;
        try
        {
            var gallery = PhotoGallery.Instance;
            if (!gallery.IsAllowed && !await gallery.RequestPermissionAsync())
            {
                await CommonPopup.ShowNoticeAsync(ScreenCaptureStrings.NeedPermission);
                return;
            }
            await FlashAsync();
            _horizontalCopyRight.IsOn = captureDirection == CaptureDirection.Horizontal;
            _verticalCopyRight.IsOn = captureDirection == CaptureDirection.Vertical;
            OnCaptureStart.OnNext(Unit.Default);
            var isSaved = false;
            try { isSaved = await CaptureAsync(captureDirection); }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Debug.LogError($"Media save result: False {e.Message}"); }
            finally
            {
                HideCopyRights();
                OnCaptureEnd.OnNext(Unit.Default);
            }
            if (!isSaved) await CommonPopup.ShowErrorAsync(StorageErrors.Message);
        }
        finally { _isCreatingScreenShot = false; }
    }

    Task FlashAsync()
    {
        _flashSequence?.Kill();
        _flashCanvasGroup.Alpha = 1;
        _flashSequence = _flashCanvasGroup.FadeTo(0, FlashDuration);
        return _flashSequence.AsTask();
    }

    async Task<bool> CaptureAsync(CaptureDirection captureDirection)
    {
        var file = Folders.Unused(Path.Combine(Folders.Persistent, _folderName, $"{UnixTime.Device.GetLocalNow():yy-MM-dd_HH-mm-ss}.png"));
        await Wait.EndOfFrame();
        var screen = Screen.Capture();
        var picture = captureDirection == CaptureDirection.Vertical ? Texture2DUtils.ConvertDirection(screen, captureDirection, angle: 0) : screen;
        try
        {
            await Wait.Work(() =>
            {
                Folders.WriteWhole(file, picture.ToPng());
                return file;
            });
        }
        finally
        {
            picture.Unload();
            screen.Unload();
        }
        var (success, path) = await PhotoGallery.Instance.SaveAsync(file, _folderName);
        var outcome = $"Media save result: {success} {path}";
        if (success) Debug.Log(outcome);
        else Debug.LogError(outcome);
        return success;
    }

    void HideCopyRights() => _horizontalCopyRight.IsOn = _verticalCopyRight.IsOn = false;
}

[MasterStringHolder]
public static class ScreenCaptureStrings
{
    public static readonly MasterString NeedPermission = "保存が許可されませんでした。\n画像の保存には許可が必要です。";
}
