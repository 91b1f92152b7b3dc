/*
 * Writes the screen's name; null leaves the title empty.
 */
namespace Kelm.Presentation;

public sealed class SceneNameView : Component
{
    readonly RichLabel _title = null!;

    public void UpdateView(string? sceneNameText) => _title.Text = sceneNameText ?? "";
}
