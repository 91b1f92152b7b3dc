/*
 * Clones each entry's source object under the node found at its path below the given root.
 */
#nullable disable
namespace Kelm.Core.Utility;

/// <summary>Puts objects of an event into a screen.</summary>
public sealed class InjectionTemplate : Component
{
    Data[] _data = [];

    public void Apply(SceneObject root)
    {
        foreach (var data in _data) data.Apply(root);
    }

    public sealed class Data
    {
        SceneObject _sourceObject;
        string _destPath;
        int _siblingIndex = int.MaxValue;

        public void Apply(SceneObject root)
        {
            // An entry without a source or a matching node is skipped silently; a null path counts
            // as empty.
            if (!_sourceObject || root.Transform.Find(_destPath ?? "") is not { } parent) return;
            _sourceObject.Clone(parent).Transform.SiblingIndex = _siblingIndex;
        }
    }
}
