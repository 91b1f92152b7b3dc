/*
 * Hands on the clicks of its button, with the cancel sound.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Presentation;

public sealed class BackButtonView : Component
{
    readonly ButtonView _button = null!;

    public Observable<Unit> OnClick() => _button.OnClick(SE.Cancel);
}
