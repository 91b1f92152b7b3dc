namespace Engine;

/// <summary>
/// One of several texts, chosen from a list that opens at a tap. <see cref="List"/> lies below the object, switched off; in it
/// <see cref="Item"/>, a button with a label, which is cloned for each option.
/// </summary>
public sealed class DropDown : Component, IPointerClick
{
    readonly Subject<int> _changed = new();
    IReadOnlyList<string> _options = [];
    SceneObject? _opened;
    int _value;

    /// <summary>Shows what is chosen.</summary>
    public RichLabel? Label { get; set; }

    public UiRect? List { get; set; }
    public ClickButton? Item { get; set; }
    public bool IsInteractable { get; set; } = true;

    public IReadOnlyList<string> Options
    {
        get => _options;
        set
        {
            Close();
            _options = value;
            Show();
        }
    }

    /// <summary>Index of the chosen option.</summary>
    public int Value
    {
        get => _value;
        set
        {
            if (_value == value) return;
            SetSilently(value);
            _changed.OnNext(value);
        }
    }

    public Observable<int> Changed => _changed;

    /// <summary>Nobody is told.</summary>
    public void SetSilently(int value)
    {
        _value = value;
        Show();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (IsInteractable && Hits.IsInteractable(this)) Open();
    }

    protected override void OnCreated() => Show();
    protected override void OnDisabled() => Close();
    protected override void OnDestroyed() => _changed.Dispose();

    void Show()
    {
        if (Label != null) Label.Text = _value >= 0 && _value < _options.Count ? _options[_value] : "";
    }

    void Close()
    {
        _opened?.Destroy();
        _opened = null;
    }

    void Open()
    {
        if (_opened != null || List == null || Item == null || _options.Count == 0) return;
        // The list lies above everything of its canvas, on a field that closes it when the player taps elsewhere.
        var canvas = GetComponentInParents<Canvas>()!;
        while (!canvas.DrawsItself) canvas = canvas.Transform.Parent!.Object.GetComponentInParents<Canvas>()!;
        _opened = new("DropDownList", canvas.Transform, ui: true);
        _opened.Rect.Fill();
        _opened.AddComponent(new Canvas { Order = canvas.Order, OverridesOrder = true });
        _opened.AddComponent(new Image { Color = Color.Clear });
        _opened.AddComponent<ClickButton>().Clicked.Subscribe(_ => Close());

        var (size, place) = (List.Size, List.Position);
        var list = List.Object.Clone(_opened.Transform).Rect;
        (list.AnchorMin, list.AnchorMax) = (new(0.5f), new(0.5f));
        (list.Size, list.Position) = (size, place);
        var item = list.Object.GetComponentsBelow<ClickButton>(inactiveToo: true).First(b => b.Object.Name == Item.Object.Name).Object;
        item.IsOn = false;
        for (var i = 0; i < _options.Count; i++) Add(item, i);
        list.Object.IsOn = true;
        Layout.Now(list);
        var lowest = Canvas.LocalToScreen(list.Area.Min, list).Y;
        if (lowest >= 0) return;
        var top = Canvas.LocalToScreen(Rect.Area.Max, Rect).Y;
        list.Position += new Vector3(0, top - lowest, 0);
    }

    void Add(SceneObject template, int index)
    {
        var item = template.Clone(template.Transform.Parent);
        item.GetComponentBelow<RichLabel>(inactiveToo: true)?.Text = _options[index];
        var button = item.GetComponent<ClickButton>()!;
        button.IsSelected = index == _value;
        button.Clicked.Subscribe(_ =>
        {
            Close();
            Value = index;
        });
        item.IsOn = true;
    }
}
