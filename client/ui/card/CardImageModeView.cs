using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.UIParts.Card;

/// <summary>Leads from one form of a card to the next. Not seen where there is only one.</summary>
public sealed class CardImageModeView : Component
{
    readonly ButtonView _buttonView = null!;
    readonly SceneObject _velorinView = null!, _sacredView = null!, _tyrantView = null!;
    CardImageMode _next;

    public Observable<CardImageMode> OnChange => _buttonView.OnClick(SE.Toggle).Select(_ => _next);

    public void UpdateView(CardImageMode[] selectableList, CardImageMode mode)
    {
        Object.IsOn = selectableList.Length > 1;
        if (!Object.IsOn) return;
        _next = selectableList[(Array.IndexOf(selectableList, mode) + 1) % selectableList.Length];
        _velorinView.IsOn = mode == CardImageMode.Default;
        _sacredView.IsOn = mode == CardImageMode.Sacred;
        _tyrantView.IsOn = mode == CardImageMode.Tyrant;
    }
}
