namespace Engine;

/// <summary>Fades and blocks everything below it.</summary>
public sealed class CanvasGroup : Component
{
    float _alpha = 1;

    /// <summary>Multiplied into everything below. At 0 nothing is drawn, but touches still arrive.</summary>
    public float Alpha
    {
        get => _alpha;
        set
        {
            if (_alpha != value) Screen.IsStale = true;
            _alpha = value;
        }
    }

    /// <summary>Fades as one picture, so that what lies under something else in the group does not shine through.</summary>
    public bool FadesAsOne { get; set; }

    /// <summary>Whether anything below gets touches at all.</summary>
    public bool CatchesTouches { get; set; } = true;

    /// <summary>Whether buttons and the like below react.</summary>
    public bool IsInteractable { get; set; } = true;

    internal override void OnSwitched() => Seen.Refresh(Object);
}
