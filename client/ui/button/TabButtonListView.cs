namespace Kelm.UIParts.Button;

/// <summary>A row of tabs, one of which is selected, and what is seen only with its tab.</summary>
public sealed class TabButtonListView : Component
{
    TabButtonViewBase[] _buttons = null!;
    List<ContentList> _contents = [];

    public ReactiveValue<int> TabIndex { get; } = new();

    /// <summary>One tab for each text. Call it before the row is first seen: only the tabs of that moment can be tapped.</summary>
    public void SetButtons(string[] texts)
    {
        var first = _buttons[0];
        _buttons = [.. texts.Select((_, i) => i < _buttons.Length ? _buttons[i] : first.Clone(first.Transform.Parent))];
        for (var i = 0; i < texts.Length; i++) SetText(i, texts[i]);
    }

    public void UpdateButtonView()
    {
        for (var i = 0; i < _buttons.Length; i++) _buttons[i].UpdateView(i == TabIndex.Value);
    }

    public void UpdateContent()
    {
        for (var i = 0; i < _contents.Count && _contents[i].Contents is { } contents; i++)
            foreach (var content in contents) content.IsOn = i == TabIndex.Value;
    }

    public void AddContent(int tab, SceneObject content)
    {
        Entry(tab).Add(content);
        UpdateContent();
    }

    /// <summary>One for each tab.</summary>
    public void AddContents(SceneObject[] contents)
    {
        for (var i = 0; i < contents.Length; i++) Entry(i).Add(contents[i]);
        UpdateContent();
    }

    public void ClearContents()
    {
        foreach (var entry in _contents) entry.Clear();
    }

    public void ToggleEnabled(int tab, bool isEnabled)
    {
        if (isEnabled) _buttons[tab].SetEnabled();
        else _buttons[tab].SetDisabled();
    }

    public void SetText(int tab, string text) => _buttons[tab].SetText(text);
    public void SetBadge(int tab, int count) => _buttons[tab].SetBadge(count);
    public void SetActive(int tab, bool isActive) => _buttons[tab].Object.IsOn = isActive;

    /// <summary>Ties a row of two tabs to a flag: the first one means on.</summary>
    public void SynchronizeTab(ReactiveValue<bool> isOn)
    {
        if (_buttons.Length > 2) return;
        TabIndex.Set(isOn.Value ? 0 : 1);
        TabIndex.Subscribe(index => isOn.Set(index == 0)).RegisterTo(DestroyToken);
    }

    protected override void OnCreated()
    {
        for (var i = 0; i < _buttons.Length; i++)
        {
            var index = i;
            _buttons[i].OnClick.Subscribe(_ => TabIndex.Set(index)).RegisterTo(DestroyToken);
        }
        TabIndex.Subscribe(_ =>
        {
            UpdateButtonView();
            UpdateContent();
        }).RegisterTo(DestroyToken);
    }

    ContentList Entry(int tab)
    {
        while (_contents.Count <= tab) _contents.Add(new());
        return _contents[tab];
    }

    /// <summary>What belongs to one tab.</summary>
    public sealed class ContentList
    {
        List<SceneObject>? _contents;

        public IReadOnlyList<SceneObject>? Contents => _contents;

        internal void Add(SceneObject content) => (_contents ??= []).Add(content);

        internal void Clear()
        {
            foreach (var content in _contents ?? []) content.Destroy();
            _contents?.Clear();
        }
    }
}
