/*
 * Runs the name and birthday step for one gender. ShowAsync dresses the card, binds its controls
 * and waits on a single result: null from the cancel button, or the name from ConfirmAsync once
 * the profile is saved. The birthday lives in the logic object, which the labels and GetBirthDay
 * both read. Subscriptions and portrait are released when the wait ends, however it ends.
 */
using Framework.Utility;
using Kelm.Core.AssetLoader;
using Kelm.Popup.BirthSelect;
using Kelm.Rule.AssetPathDefines;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UseCase.UserData;

namespace Kelm.Scene.TutorialInput;

[MasterStringHolder]
public static class TutorialInputStrings
{
    public static readonly MasterString NoticeErrorInvalidName = "使用できない名前です";
    public static readonly MasterString MonthValue = "<color=#1b1212>{0}";
    public static readonly MasterString DayValue = "<color=#1b1212>{0}";

    // Until the player has picked a day of his own.
    public static readonly MasterString MonthValueFirst = "<color=#8A8A8A>{0}";
    public static readonly MasterString DayValueFirst = "<color=#8A8A8A>{0}";
}

/// <summary>The card that hangs beside the mirror: name and birthday.</summary>
public sealed class TutorialInputNameAndBirthView : Component
{
    readonly Image _portrait = null!;

    /// <summary>What her mirror shows behind her.</summary>
    readonly SceneObject _womanRoom = null!;
    readonly InputField _inputFieldView = null!;
    readonly ButtonView _monthButtonView = null!, _dayButtonView = null!, _okButtonView = null!, _cancelButtonView = null!;
    readonly RichLabel _monthText = null!, _dayText = null!;

    /// <summary>Gives the name once the server has taken it; none when the player wants to choose again.</summary>
    public async Task<string?> ShowAsync(Gender gender, BirthSelectPopupLogic logic)
    {
        using var portrait = _portrait.AssetLoadAndSetSprite(new(AssetPathUser.GetUserImagePath(gender, UserImageType.Large)));
        _womanRoom.IsOn = gender == Gender.Women;
        using var subscriptions = new CompositeDisposable();
        var result = new TaskCompletionSource<string?>();
        _inputFieldView.Proposal = _inputFieldView.Text = UserDataGenderHelper.GetDefaultName(gender);
        // The correction is written back into the field, and ConfirmAsync later reads the name
        // from there.
        _inputFieldView.Changed
            .Subscribe(text => _inputFieldView.Text = InputTextChecker.Correct(text, InputTextChecker.PlayerNameMaxLength)).AddTo(subscriptions);
        // The logic already has a month and a day, so the labels can show them and OK works
        // without a pick.
        ShowBirthDay(TutorialInputStrings.MonthValueFirst, TutorialInputStrings.DayValueFirst);
        _monthButtonView.OnClick().Merge(_dayButtonView.OnClick()).Subscribe(_ => BirthSelectPopup.ShowAsync(logic)).AddTo(subscriptions);
        logic.OnDecideBirth.Subscribe(decided =>
        {
            // Both values go into the logic before the labels are drawn, since ShowBirthDay reads
            // them from there.
            logic.Month.Set(decided.SelectedMonth);
            logic.Day.Set(decided.SelectedDay);
            ShowBirthDay(TutorialInputStrings.MonthValue, TutorialInputStrings.DayValue);
        }).AddTo(subscriptions);
        _okButtonView.OnClick().Subscribe(_ => ConfirmAsync()).AddTo(subscriptions);
        _cancelButtonView.OnClick().Subscribe(_ => result.TrySetResult(null)).AddTo(subscriptions);
        // The token ends the wait with a cancellation when the view is destroyed, so the
        // subscriptions don't outlive it.
        return await result.Task.WaitAsync(DestroyToken);

        void ShowBirthDay(MasterString month, MasterString day) =>
            (_monthText.Text, _dayText.Text) = (month.Format(logic.Month.Value), day.Format(logic.Day.Value));

        async Task ConfirmAsync()
        {
            var name = _inputFieldView.Text;
            // A refused name leaves the result unset, so the card stays open for another try.
            if (!InputTextChecker.CheckInputText(_inputFieldView.Font, name))
            {
                CommonPopup.ShowNoticeAsync(TutorialInputStrings.NoticeErrorInvalidName).Forget();
                return;
            }
            // The result follows the save: if the save throws, no name is given out and the card
            // goes on waiting. Month 2 and day 5 go out as 2-5 behind the year, without leading
            // zeros.
            await UserDataUpdateUseCaseFactory.Create().UpdateUserProfileDataAsync(name, gender, GetBirthDay(logic));
            result.TrySetResult(name);
        }
    }

    /// <summary>The year is a filler, and a leap year.</summary>
    public static string GetBirthDay(BirthSelectPopupLogic logic) => $"{BirthSelectPopupView.Year}-{logic.Month.Value}-{logic.Day.Value}";
}
