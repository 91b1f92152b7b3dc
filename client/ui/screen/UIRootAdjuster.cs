/*
 * Turns the device's resolution and safe area into a canvas reference size and a pair of anchors.
 * The shorter Apply overloads fill in the missing values and end in the one that does the work,
 * first when the component is created and then on each resolution change. The last anchors are
 * kept, so that a UIRootSafeArea that registers later can be given them at once.
 */
using Kelm.Rule;

namespace Kelm.Core.UI;

/// <summary>
/// Fits a screen's canvas to the device: the design lies in the safe area, and what belongs to the screen's edges is anchored
/// there, on very wide screens to at most 7:3 in the middle.
/// </summary>
public sealed class UIRootAdjuster : Component
{
    CanvasScaler _canvasRoot = null!;
    bool _useMaxAspectRatio = true;
    UiRect[] _targetTransforms = [];
    readonly List<UIRootSafeArea> _extraSafeAreaList = [];
    (Vector2 Min, Vector2 Max) _safeAreaAnchor;

    public void Apply() => Apply(DeviceResolutionInfo.DeviceResolution);

    public void Apply(Resolution resolution) =>
        Apply(DeviceResolutionInfo.IsActualMachine() ? Screen.SafeArea : new(0, 0, resolution.Width, resolution.Height), resolution);

    public void Apply(Area safeArea, Resolution resolution)
    {
        if (resolution.Width < 1 || resolution.Height < 1)
        {
            Log.Error($"Resolution is Invalid.{resolution}", this);
            return;
        }
        // The reference grows by as much as the screen exceeds the safe area, so that the safe
        // area itself measures the design's size. On a screen 2400 wide with 2000 safe, it is 1.2
        // times the design's width.
        _canvasRoot.Reference = new(
            resolution.Width * DesignRules.DefaultWindowWidth / safeArea.Width,
            resolution.Height * DesignRules.DefaultWindowHeight / safeArea.Height);
        _safeAreaAnchor = CalcSafeAreaAnchor(CalcRenderArea(safeArea, resolution, _useMaxAspectRatio), resolution);
        foreach (var extra in _extraSafeAreaList) extra.OrNull()?.Apply(_safeAreaAnchor.Min, _safeAreaAnchor.Max);
        foreach (var target in _targetTransforms)
        {
            // A NaN in X or Y makes the sum NaN. New anchors alone would not remove it, so the
            // offsets are cleared as well; other targets keep theirs.
            if (float.IsNaN(target.LocalPosition.X + target.LocalPosition.Y)) target.AnchoredPosition = target.SizeDelta = default;
            (target.AnchorMin, target.AnchorMax) = _safeAreaAnchor;
        }
    }

    public void AddSafeArea(UIRootSafeArea safeArea)
    {
        // Before the first Apply these anchors are still zero; the rectangle gets the real ones
        // from that Apply, as it is in the list by then.
        safeArea.Apply(_safeAreaAnchor.Min, _safeAreaAnchor.Max);
        _extraSafeAreaList.Add(safeArea);
    }

    /// <summary>The part of the screen that is laid out, in pixels.</summary>
    public static Area CalcRenderArea(Area safeArea, Resolution resolution, bool useMaxAspectRatio)
    {
        var widest = resolution.Height * DesignRules.MaxAspectRatioForUIRoot;
        // For a height of 900 the widest is 2100. A safe area from X 100 with width 2400 loses 150
        // on each side and becomes X 250, width 2100.
        return useMaxAspectRatio && safeArea.Width > widest
            ? safeArea with { X = safeArea.X + (safeArea.Width - widest) * 0.5f, Width = widest }
            : safeArea;
    }

    public static (Vector2 Min, Vector2 Max) CalcSafeAreaAnchor(Area renderArea, Resolution resolution)
    {
        var screen = new Vector2(resolution.Width, resolution.Height);
        return (renderArea.Min / screen, renderArea.Max / screen);
    }

    protected override void OnCreated()
    {
        Apply();
        DeviceResolutionInfo.OnUpdateDeviceResolution.Subscribe(Apply).RegisterTo(DestroyToken);
    }
}
