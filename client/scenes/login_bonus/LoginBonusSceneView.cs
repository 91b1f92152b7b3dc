/*
 * Builds one page for each login bonus and plays them in the order given. InitializeAsync clones
 * the template that fits the view type of the bonus, and has to be finished before ShowAsync,
 * which turns each page on and waits until it has been tapped away before it moves on.
 */
using Kelm.Presentation;

namespace Kelm.Scene.LoginBonus;

/// <summary>A page for each bonus, one after another.</summary>
public sealed class LoginBonusSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly Dictionary<LoginBonusViewType, LoginBonusView> _viewTemplates = [];
    readonly SceneObject _contents = null!;
    readonly List<LoginBonusView> _pages = [];

    public async Task InitializeAsync(Model.LoginBonus.LoginBonus[] loginBonuses)
    {
        foreach (var template in _viewTemplates.Values) template.Object.IsOn = false;
        foreach (var loginBonus in loginBonuses)
        {
            // A bonus without a template is logged and skipped, so the rest still get their pages.
            if (!_viewTemplates.TryGetValue(loginBonus.ViewType, out var template))
            {
                Log.Error($"対応するViewが見つかりません：{loginBonus.ViewType}", this);
                continue;
            }
            var page = template.Clone(_contents.Transform);
            await page.InitializeAsync(loginBonus);
            _pages.Add(page);
        }
        // Shown before ShowAsync starts; with no page at all nothing is turned on.
        if (_pages is [var first, ..]) first.Object.IsOn = true;
        _canvasHolder.UpdateOrder(CanvasSortOrder.LoginBonus);
    }

    /// <summary>The last page stays, so that it can fade out.</summary>
    public async Task ShowAsync(CancellationToken ct)
    {
        foreach (var page in _pages)
        {
            page.Object.IsOn = true;
            await page.PlayAsync(ct);
            if (page != _pages[^1]) page.Object.IsOn = false;
        }
    }
}
