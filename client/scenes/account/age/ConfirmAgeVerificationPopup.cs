/*
 * Shows a chosen birthday read-only, in one popup before registration and in another after it.
 * Both hand the Birthday to a BirthdayView, which writes the date and switches on the age notice
 * that applies. The first popup's answer decides whether AgeVerificationPopup goes on to register;
 * the second only offers Close.
 */
using Kelm.Core.Utils;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.AgeVerification;

/// <summary>Shows the birthday once more before it is sent: it can't be changed afterwards.</summary>
public sealed class ConfirmAgeVerificationPopup : YesNoPopupContentBase<ConfirmAgeVerificationPopup, Birthday>
{
    readonly BirthdayView _birthdayView = null!;

    public override async Task InitializeAsync(Birthday birthday)
    {
        PopupFrame.SetTitle(AgeVerificationPopupStrings.AgeVerificationPopupTitle);
        _birthdayView.UpdateView(birthday);
        await AddButtonAsync(PopupButtonData.Close);
        await AddButtonAsync(PopupButtonData.Yes, YesTaskId);
    }
}

/// <summary>The same, when the birthday has been taken.</summary>
public sealed class RegisteredAgeVerificationPopup : DefaultPopupContentBase<RegisteredAgeVerificationPopup, Birthday>
{
    readonly BirthdayView _birthdayView = null!;

    public override async Task InitializeAsync(Birthday birthday)
    {
        PopupFrame.SetTitle(AgeVerificationPopupStrings.AgeVerificationPopupTitle);
        _birthdayView.UpdateView(birthday);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

/// <summary>A birthday, and what it means for purchases.</summary>
public sealed class BirthdayView : Component
{
    const int FirstAge = 16;
    const int FullAge = 18;

    readonly RichLabel _yearText = null!, _monthText = null!, _dayText = null!;
    readonly SceneObject _under16Text = null!, _under18Text = null!;

    public void UpdateView(Birthday birthday)
    {
        // The age is worked out against TimeUtility.Now on each update and not stored. At 15
        // _under16Text is on, at 16 or 17 _under18Text, and from 18 on neither, so the two are
        // never on together.
        var age = TimeUtility.YearNumbers(new(birthday.Year, birthday.Month, birthday.Day), TimeUtility.Now);
        (_under16Text.IsOn, _under18Text.IsOn) = (age < FirstAge, age is >= FirstAge and < FullAge);
        (_yearText.Text, _monthText.Text, _dayText.Text) = ($"{birthday.Year}", $"{birthday.Month}", $"{birthday.Day}");
    }
}
