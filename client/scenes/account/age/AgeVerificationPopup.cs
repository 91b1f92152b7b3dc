/*
 * Lets the player choose a birthday, confirm it and register it with the shop, and answers true
 * once that has succeeded. Each of the three date buttons opens the same selection popup, which
 * replaces _currentBirthday; Yes runs ConfirmAsync. That leads through
 * ConfirmAgeVerificationPopup, ShopHelper and RegisteredAgeVerificationPopup, and only then
 * completes _registered, the task that closes this popup. A refusal at confirmation or a false
 * from the shop leaves _registered open, so the player can try again.
 */
using Kelm.Presentation;
using Kelm.Scene.Shop;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Vintrel;

namespace Kelm.Popup.AgeVerification;

[MasterStringHolder]
public static class AgeVerificationPopupStrings
{
    public static readonly MasterString AgeSelectPopupTitle = "生年月日の選択";
    public static readonly MasterString AgeVerificationPopupTitle = "年齢確認";
}

public sealed class Birthday(int year, int month, int day)
{
    public int Year { get; set; } = year;
    public int Month { get; set; } = month;
    public int Day { get; set; } = day;
}

/// <summary>Asks for the birthday before the first purchase. Answers whether it was registered now.</summary>
public sealed class AgeVerificationPopup : DefaultPopupContentBase<AgeVerificationPopup, EmptyPresenterLoadModel?, bool>
{
    const int DecisionTaskID = 1;
    const int LikelyAge = 18;

    readonly ButtonView _yearButton = null!, _monthButton = null!, _dayButton = null!;
    readonly RichLabel _yearText = null!, _monthText = null!, _dayText = null!;
    readonly TaskCompletionSource _registered = new();
    [Live] Birthday _currentBirthday = null!;

    public override async Task InitializeAsync(EmptyPresenterLoadModel? viewModel)
    {
        PopupFrame.SetTitle(AgeVerificationPopupStrings.AgeVerificationPopupTitle);
        // Starts on 1 January eighteen years back, so in 2030 the first proposal is 2012-1-1. It
        // must be set before UpdateBirthdayText, which reads it.
        _currentBirthday = new(UnixTime.Device.GetLocalNow().Year - LikelyAge, 1, 1);
        UpdateBirthdayText();
        foreach (var button in new[] { _monthButton, _yearButton, _dayButton })
            button.OnClick().Subscribe(_ => ShowAgeSelectPopupAsync()).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Cancel);
        var ok = await AddButtonAsync(PopupButtonData.Yes, ButtonTaskIdOverride);
        PopupFrame.AddCloseTask(_registered.Task, DecisionTaskID);
        ok.ButtonView.OnClick(PopupButtonData.Yes.SE).Subscribe(_ => ConfirmAsync()).RegisterTo(DestroyToken);
    }

    public override Task<bool> HandleResultAsync(int closeTaskId) => Task.FromResult(closeTaskId == DecisionTaskID);

    async Task ConfirmAsync()
    {
        if (await ConfirmAgeVerificationPopup.ShowAsync(_currentBirthday) && await RegisteredAgeAsync()) _registered.TrySetResult();
    }

    async Task ShowAgeSelectPopupAsync()
    {
        var viewModel = new AgeSelectPopupViewModel(_currentBirthday);
        // The subscription lives until this method ends, so choices arrive while the selection
        // popup is open; the labels follow only once it has closed.
        using var _ = viewModel.OnSelectedBirthday.Subscribe(birthday => _currentBirthday = birthday);
        await AgeSelectPopup.ShowAsync(viewModel);
        UpdateBirthdayText();
    }

    async Task<bool> RegisteredAgeAsync()
    {
        // Held locally, so the date shown afterwards is the one that was sent, whatever
        // _currentBirthday becomes during the await.
        var birthday = _currentBirthday;
        if (!await ShopHelper.Instance.RegisteredAgeAsync($"{birthday.Year}-{birthday.Month}-{birthday.Day}")) return false;
        await RegisteredAgeVerificationPopup.ShowAsync(birthday);
        return true;
    }

    void UpdateBirthdayText() =>
        (_yearText.Text, _monthText.Text, _dayText.Text) = ($"{_currentBirthday.Year}", $"{_currentBirthday.Month}", $"{_currentBirthday.Day}");
}
