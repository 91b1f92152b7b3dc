/*
 * Scales a figure to a named distance and moves it to the layer for that scale. The scale comes
 * from the near table by distance, character and body group; _distances remembers the last one
 * asked for, and GetLayer makes layers as they are needed. A figure shown as another's child is
 * refused with a popup.
 */
using Kelm.UIParts.Popup;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Lets figures come near and go far. Each distance has a layer of its own; nearer ones lie in front.</summary>
public sealed class ADVNearManager : Component, IADVObject
{
    const string DefaultNearName = "通常";

    readonly UiRect _layerBase = null!;
    readonly Dictionary<float, SceneObject> _layers = [];
    readonly Dictionary<ADVCharacterViewBase, float> _distances = [];

    static ADVNearParameterTable Table => ADVCharacterResourceLoader.Instance!.NearTable;

    public string GetAtlasSuffix(string? nearName) => Table.GetAtlasSuffix(OrDefault(nearName));

    public async Task NearAsync(ADVCharacterViewBase targetObj, string? nearName, float duration, CancellationToken cancellationToken)
    {
        if (targetObj.Parent.OrNull() is { } parent)
        {
            await CommonPopup.ShowErrorAsync($"「{parent.CharacterName}」の子として表示されているため、距離感の設定が行えません：{targetObj.CharacterName}");
            return;
        }
        var last = _distances.GetValueOrDefault(targetObj);
        var near = Table.GetNearViewData(OrDefault(nearName), targetObj.CharacterName!, targetObj.BodyGroup!);
        _distances[targetObj] = near.Scale;
        if (last == near.Scale) return;
        var layer = GetLayer(near.Scale);
        // From 1 to 1.5 it changes layer first, so that it grows in front; from 1.5 to 1 only
        // afterwards, so that it does not slip behind while still large. A figure without a
        // distance counts as 0.
        if (last < near.Scale) MoveInto(layer);
        await targetObj.NearAsync(_layerBase, near, duration, cancellationToken);
        if (last > near.Scale && targetObj) MoveInto(layer);

        void MoveInto(SceneObject to) => targetObj.RectTransform.SetParent(to.Transform, keepWorld: false);
    }

    static string OrDefault(string? nearName) => string.IsNullOrEmpty(nearName) ? DefaultNearName : nearName;

    SceneObject GetLayer(float scale)
    {
        if (_layers.TryGetValue(scale, out var known)) return known;
        var layer = _layerBase.Object.Clone(_layerBase.Parent);
        layer.Name = $"{scale}";
        // With layers 1 and 1.5, a new 1.2 has one smaller and takes index 1, between them.
        layer.Transform.SiblingIndex = _layers.Keys.Count(x => x < scale);
        return _layers[scale] = layer;
    }
}
