namespace Kelm.UIParts.Button;

/// <summary>One tab of a <see cref="TabButtonListView"/>.</summary>
public abstract class TabButtonViewBase : Component
{
    RichLabel[]? _tabTexts;

    public abstract Observable<Unit> OnClick { get; }
    public abstract void UpdateView(bool isSelected);
    public abstract void SetEnabled();
    public abstract void SetDisabled();
    public abstract void SetBadge(int count);

    public void SetText(string text)
    {
        foreach (var label in _tabTexts ?? []) label.Text = text;
    }
}
