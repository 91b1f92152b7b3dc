namespace Kelm.Popup;

/// <summary>Opens the popup with what a grade asks for, to look at it.</summary>
public sealed class NotEnoughPopupSample : Component
{
    protected override void OnStart() => NotEnoughPopup.ShowAsync(new(
    [
        .. new uint[] { 40001, 60001, 40002, 30001 }.Select(static id => ItemMaster.Get(id).ToRewardData(1)),
    ])).Forget();
}
