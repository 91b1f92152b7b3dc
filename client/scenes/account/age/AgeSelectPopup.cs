/*
 * Lets the player pick a birthday on wheels for year, month and day. The day wheel's upper end is
 * set again whenever year or month changes, and Yes sends the date through OnSelectedBirthday,
 * while Cancel sends nothing.
 */
using Kelm.UIParts.Popup;
using Vintrel;

namespace Kelm.Popup.AgeVerification;

public sealed class AgeSelectPopupViewModel(Birthday startBirthday)
{
    public Birthday StartBirthday => startBirthday;

    /// <summary>The date that was chosen with OK.</summary>
    public Subject<Birthday> OnSelectedBirthday { get; } = new();
}

/// <summary>A date on three wheels, where no month has too many days.</summary>
public sealed class AgeSelectPopup : DefaultPopupContentBase<AgeSelectPopup, AgeSelectPopupViewModel>
{
    const int OldestAge = 100;

    readonly TimeScroller _yearScroller = null!, _monthScroller = null!, _dayScroller = null!;

    public override async Task InitializeAsync(AgeSelectPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(AgeVerificationPopupStrings.AgeSelectPopupTitle);
        // The years end with the device's local year: in 2000 the wheel runs from 1900 to 2000.
        var (year, start) = (UnixTime.Device.GetLocalNow().Year, viewModel.StartBirthday);
        _yearScroller.Initialize(year - OldestAge, year, start.Year);
        _monthScroller.Initialize(1, 12, start.Month);
        _dayScroller.Initialize(1, 31, start.Day);
        // The day wheel starts with 31, too many for some months, and the subscription below is
        // there for later changes.
        UpdateDays();
        _yearScroller.OnValueChanged.Merge(_monthScroller.OnValueChanged).Subscribe(_ => UpdateDays()).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Cancel);
        await AddButtonAsync(PopupButtonData.Yes, onHideAction: () => viewModel.OnSelectedBirthday.OnNext(
            new(_yearScroller.GetSelectedValue(), _monthScroller.GetSelectedValue(), _dayScroller.GetSelectedValue())));
    }

    /// <summary>
    /// The year matters for February: 29 days in 2000, 28 in 2001.
    /// </summary>
    void UpdateDays() => _dayScroller.UpdateMaxValue(DateTime.DaysInMonth(_yearScroller.GetSelectedValue(), _monthScroller.GetSelectedValue()));
}
