namespace Kelm.UIParts.Button;

public static class CountButtons
{
    /// <summary>Lets the player choose a number with two buttons. A held one counts on; one that would leave the limits can't be pressed.</summary>
    public static void ChooseWith(this ReactiveValue<uint> count, ButtonView minus, ButtonView plus, uint min, uint max, CancellationToken ct)
    {
        minus.OnLongHoldRepeatAndClick.Subscribe(_ => count.Set(count.Value - 1)).RegisterTo(ct);
        plus.OnLongHoldRepeatAndClick.Subscribe(_ => count.Set(count.Value + 1)).RegisterTo(ct);
        count.Subscribe(chosen => (minus.Interactable, plus.Interactable) = (min < chosen, chosen < max)).RegisterTo(ct);
    }
}
