/*
 * Gathers an object's own attributes and turns them into its name, switch, layer and transform.
 * Take collects them one at a time, and Apply writes them once all are in. For a rectangle Apply
 * calls Place, which works out anchors, pivot, size and position together. FollowContent comes
 * later, when the components are filled, and may call Place again with a picture's size. Both work
 * from the same attributes, which Numbers reads anew each time.
 */
using System.Xml.Linq;

namespace Engine;

/// <summary>The attributes that belong to an object itself: its name, its switch and where it lies.</summary>
sealed class Placement(Problems problems, bool isNew)
{
    static readonly string[] s_ofAll = ["Name", "On", "Tag", "Layer", "Position", "Angles", "Scale"];
    static readonly string[] s_ofRectangles = [.. s_ofAll, "Anchor", "Pivot", "Size", "Fill"];

    readonly Dictionary<string, XAttribute> _given = [];

    /// <summary>On the field, a "Size" is a component's.</summary>
    public static string[] NamesFor(SceneObject target) => target.Transform is UiRect ? s_ofRectangles : s_ofAll;

    /// <summary>False when the attribute is none of these.</summary>
    public bool Take(string name, XAttribute attribute, SceneObject target) => NamesFor(target).Contains(name) && _given.TryAdd(name, attribute);

    public void Apply(SceneObject target)
    {
        if (_given.TryGetValue("Name", out var name)) target.Name = name.Value;
        if (_given.TryGetValue("Tag", out var tag)) target.Tag = tag.Value;
        // A new object without a Layer takes its parent's, so it must have its parent by now. A
        // template keeps its own.
        if (_given.TryGetValue("Layer", out var layer)) target.Layer = Layers.Find(layer.Value);
        else if (isNew && target.Transform.Parent is { } parent) target.Layer = parent.Object.Layer;
        if (_given.TryGetValue("On", out var on))
            if (bool.TryParse(on.Value, out var isOn)) target.IsOn = isOn;
            else problems.Add(on, $"On is true or false, not \"{on.Value}\".");

        if (target.Transform is UiRect rect) Place(rect, rect.SizeDelta);
        else if (Numbers("Position", 3) is [{ } x, { } y, { } z]) target.Transform.LocalPosition = new(x, y, z);
        // One number turns around z: 45 becomes (0, 0, 45). Wrong text is reported and sets the
        // angles to zero; a wrong Scale becomes one.
        if (_given.ContainsKey("Angles"))
            target.Transform.LocalAngles = Numbers("Angles", 3, 1) switch
            {
                [{ } turn] => new(0, 0, turn),
                [{ } x, { } y, { } z] => new(x, y, z),
                _ => default,
            };
        if (_given.ContainsKey("Scale"))
            target.Transform.LocalScale = Numbers("Scale", 3, 1) switch
            {
                [{ } scale] => new(scale),
                [{ } x, { } y, { } z] => new(x, y, z),
                _ => Vector3.One,
            };
    }

    bool IsPlaced => _given.Keys.Any(static k => k is "Anchor" or "Pivot" or "Position" or "Size" or "Fill");

    /// <summary>
    /// When all components are there: a side whose length nobody has said follows the text or the group on the object, or is
    /// as long as its picture.
    /// </summary>
    public void FollowContent(SceneObject target)
    {
        var rect = target.Rect;
        if (!IsPlaced)
        {
            if (rect.Parent?.GetComponent<LayoutGroup>() == null) return;
            (rect.AnchorMin, rect.AnchorMax, rect.SizeDelta) = (rect.Pivot, rect.Pivot, new(100)); // a group places it
        }
        var size = Numbers("Size", 2);
        // A side is free when Size leaves it out or says "-" and its anchors coincide; between
        // different anchors the parent decides the length. Size "200 -" at Anchor "0 1" frees just
        // the height.
        var (isWide, isHigh) = (size?[0] == null && rect.AnchorMin.X == rect.AnchorMax.X, size?[1] == null && rect.AnchorMin.Y == rect.AnchorMax.Y);
        if (!isWide && !isHigh) return;
        if (target.GetComponent<ILayoutContent>() != null)
        {
            if (target.GetComponent<FitContent>() == null) target.Attach(new FitContent { Width = isWide, Height = isHigh });
        }
        else if (target.GetComponent<Image>()?.Sprite is not { } sprite) return;
        else if (IsPlaced) Place(rect, sprite.WidgetSize);
        else rect.SizeDelta = sprite.WidgetSize;
    }

    void Place(UiRect rect, Vector2 size)
    {
        if (!IsPlaced)
        {
            if (isNew) rect.Fill();
            return;
        }
        // Starts from what the rectangle has, so a template keeps what the file leaves out. Fill
        // overrides Anchor, and Pivot overrides both; Stretch comes last because it needs the
        // final pivot and size.
        var (min, max, pivot, position) = (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.AnchoredPosition);
        switch (Numbers("Anchor", 2, 4))
        {
            case [{ } x, { } y]:
                min = max = pivot = new(x, y);
                break;
            case [{ } left, { } bottom, { } right, { } top]:
                (min, max) = (new(left, bottom), new(right, top));
                pivot = (min + max) / 2;
                // Size is added to the span between the anchors, so a stretched side gets 0: "0 0
                // 1 0" gives width 0, keeps the height and puts the pivot at (0.5, 0).
                size = new(left == right ? size.X : 0, bottom == top ? size.Y : 0);
                break;
        }
        // The order is left, top, right, bottom. Without Fill all four are null, and Hold and
        // Stretch change nothing.
        var sides = Numbers("Fill", 4, 1) ?? [null, null, null, null];
        if (sides is [var all]) sides = [all, all, all, all];
        Hold(sides[0], sides[2], ref min.X, ref max.X, ref pivot.X);
        Hold(sides[3], sides[1], ref min.Y, ref max.Y, ref pivot.Y);
        if (Numbers("Pivot", 2) is [{ } pivotX, { } pivotY]) pivot = new(pivotX, pivotY);
        if (Numbers("Size", 2) is { } wanted) size = new(wanted[0] ?? size.X, wanted[1] ?? size.Y);
        if (Numbers("Position", 2) is { } at) position = new(at[0] ?? 0, at[1] ?? 0);
        Stretch(sides[0], sides[2], pivot.X, ref size.X, ref position.X);
        Stretch(sides[3], sides[1], pivot.Y, ref size.Y, ref position.Y);
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.SizeDelta, rect.AnchoredPosition) = (min, max, pivot, size, position);

        static void Hold(float? low, float? high, ref float min, ref float max, ref float pivot)
        {
            // With both sides given the anchors become 0 and 1 and the pivot 0.5. With the low
            // side alone all three are 0, with the high side alone 1.
            if (low == null && high == null) return;
            (min, max) = (low == null ? 1 : 0, high == null ? 0 : 1);
            pivot = (min + max) / 2;
        }

        static void Stretch(float? low, float? high, float pivot, ref float size, ref float position)
        {
            // Low 10 and high 30 give size -40 and, at pivot 0.5, position 10 - 20 = -10. High 8
            // alone, at pivot 1, gives position -8 for any size.
            if (low != null && high != null) size = -(low + high).Value;
            if (low != null) position = low.Value + size * pivot;
            else if (high != null) position = -high.Value - size * (1 - pivot);
        }
    }

    /// <summary>As many numbers as one of the counts says. Null when nothing or something wrong is given. "-" leaves a side free.</summary>
    float?[]? Numbers(string name, params ReadOnlySpan<int> counts)
    {
        if (!_given.TryGetValue(name, out var attribute)) return null;
        var words = attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = Array.ConvertAll(words, static w => TextValue.Numbers(w, 1)?[0]);
        var mayBeFree = name is "Fill" or "Size";
        // A "-" passes as null in Fill and Size, so Size "200 -" gives 200 and null. For other
        // names a returned array holds no null.
        if (counts.Contains(words.Length) && !words.Where((w, i) => numbers[i] == null && !(mayBeFree && w == "-")).Any()) return numbers;
        problems.Add(attribute, $"{name} is {string.Join(" or ", counts.ToArray())} numbers, not \"{attribute.Value}\".");
        return null;
    }
}
