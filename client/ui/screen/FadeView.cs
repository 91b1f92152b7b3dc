namespace Kelm.Core.UI;

/// <summary>Shows several things in turn, each as long as the others. All such views change at the same moments.</summary>
public sealed class FadeView : Component
{
    SceneObject[] _targets = null!;
    float _duration = 2;
    float _fadeRate = 0.1f;
    CanvasGroup[] _canvasGroups = [];

    protected override void OnCreated() => _canvasGroups = Array.ConvertAll(_targets, static t => t.GetOrAddComponent<CanvasGroup>());

    protected override void OnUpdate()
    {
        var count = _targets.Count(static t => t.IsOn);
        if (count == 0) return;
        var phase = (float)(Time.UnscaledNow / _duration % count);
        for (var i = 0; i < _targets.Length; i++)
        {
            if (!_targets[i].IsOn) continue;
            _canvasGroups[i].Alpha = count == 1 ? 1 : Math.Clamp(Math.Min(phase, 1 - phase) / _fadeRate, 0, 1);
            phase--;
        }
    }
}
