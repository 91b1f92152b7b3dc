/*
 * Lets the player pick a month and a day from two carousels. The month's carousel leads: each
 * month that is selected refills the days and pulls the selected day back if the month is too
 * short. The view writes both into BirthSelectPopupViewModel as they move, and Yes hands that view
 * model to whoever listens to OnDecideBirth. BirthSelectPopupLogic holds it, so it outlives the
 * popup.
 */
using Kelm.UIParts.Carousel;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.BirthSelect;

/// <summary>A month and a day. Nobody is asked for the year.</summary>
public sealed class BirthSelectPopup : DefaultPopupContentBase<BirthSelectPopup, BirthSelectPopupLogic>
{
    readonly BirthSelectPopupView _birthSelectPopupView = null!;

    public override async Task InitializeAsync(BirthSelectPopupLogic logic)
    {
        PopupFrame.SetTitle(BirthSelectPopupStrings.PopupTitle);
        await _birthSelectPopupView.InitializeAsync(logic.PopupViewModel);
        await AddButtonAsync(PopupButtonData.Cancel);
        // Listeners hear of the choice only by way of Yes. Cancel tells nobody, though
        // PopupViewModel keeps the month and day that were last in sight.
        await AddButtonAsync(PopupButtonData.Yes, onHideAction: () => logic.OnDecideBirth.OnNext(logic.PopupViewModel));
    }
}

[MasterStringHolder]
public static class BirthSelectPopupStrings
{
    public static readonly MasterString PopupTitle = "誕生日選択";
}

/// <summary>Lives as long as the screen that asks: a popup that is opened again shows what was looked at last.</summary>
public sealed class BirthSelectPopupLogic(int selectedMonth, int selectedDay)
{
    /// <summary>What the caller has taken over.</summary>
    public ReactiveValue<int> Month { get; } = new(selectedMonth);
    public ReactiveValue<int> Day { get; } = new(selectedDay);

    public BirthSelectPopupViewModel PopupViewModel { get; } = new(selectedMonth, selectedDay);
    public Subject<BirthSelectPopupViewModel> OnDecideBirth { get; } = new();
}

public sealed class BirthSelectPopupViewModel(int selectedMonth, int selectedDay)
{
    public List<BirthCarouselItemViewModel> MonthCarouseItemViewModelList { get; } = [];
    public List<BirthCarouselItemViewModel> DayCarouseItemViewModelList { get; } = [];
    public int SelectedMonth { get; set; } = selectedMonth;
    public int SelectedDay { get; set; } = selectedDay;

    /// <summary>
    /// Month must be from 1 to 12, or DaysInMonth throws. April gives 30, and February 29, because
    /// Year is a leap year.
    /// </summary>
    public static int CountDays(int month) => DateTime.DaysInMonth(BirthSelectPopupView.Year, month);

    public List<BirthCarouselItemViewModel> GetMonthList() =>
        Fill(MonthCarouseItemViewModelList, DateTime.MaxValue.Month, static month => new(month, 0));

    public List<BirthCarouselItemViewModel> GetDayList(int month) =>
        Fill(DayCarouseItemViewModelList, CountDays(month), static day => new(0, day));

    /// <summary>
    /// The same list object is emptied and filled again, so whoever holds it sees the new items.
    /// The items themselves are new and start unselected.
    /// </summary>
    static List<BirthCarouselItemViewModel> Fill(List<BirthCarouselItemViewModel> list, int count, Func<int, BirthCarouselItemViewModel> make)
    {
        list.Clear();
        list.AddRange(Enumerable.Range(1, count).Select(make));
        return list;
    }
}

/// <param name="month">0 for a day.</param>
/// <param name="day">0 for a month.</param>
public sealed class BirthCarouselItemViewModel(int month, int day)
{
    public int Month => month;
    public int Day => day;
    public ReactiveValue<bool> IsSelected { get; } = new();
}

public sealed class BirthSelectPopupView : Component
{
    /// <summary>Has a 29th of February.</summary>
    public const int Year = 2020;

    readonly BirthCarouselView _monthCarouselView = null!, _dayCarouselView = null!;
    [Live] BirthCarouselItemViewModel? _month, _day;

    public Task InitializeAsync(BirthSelectPopupViewModel viewModel)
    {
        _monthCarouselView.Initialize();
        // Months count from 1 and the carousel from 0: July is at index 6.
        _monthCarouselView.UpdateData(viewModel.GetMonthList(), viewModel.SelectedMonth - 1);
        // Has to be ready before the month is listened to, for the month's handler fills it.
        _dayCarouselView.Initialize();
        _monthCarouselView.SelectedData.Subscribe(month =>
        {
            if (month == null) return;
            Mark(ref _month, month);
            // With the 31st selected and the month moved to February, Math.Min gives 29 and the
            // carousel goes to index 28. Without it the index would lie past the end of the list.
            var day = Math.Min(viewModel.SelectedDay, BirthSelectPopupViewModel.CountDays(month.Month));
            _dayCarouselView.UpdateData(viewModel.GetDayList(month.Month), day - 1);
            viewModel.SelectedMonth = month.Month;
        }).RegisterTo(DestroyToken);
        _dayCarouselView.SelectedData.Subscribe(day =>
        {
            if (day == null) return;
            Mark(ref _day, day);
            viewModel.SelectedDay = day.Day;
        }).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    static void Mark(ref BirthCarouselItemViewModel? marked, BirthCarouselItemViewModel item)
    {
        // The old one is cleared before the new one is set. If the same item comes twice it still
        // ends up selected; the other way round it would end up cleared.
        marked?.IsSelected.Set(false);
        item.IsSelected.Set(true);
        marked = item;
    }
}

public sealed class BirthCarouselView : SelectableCarouselViewBase<BirthCarouselItemViewModel>;

public sealed class BirthCarouselItemView : SelectableCarouselCell<BirthCarouselItemViewModel>
{
    const string TextBlack = "<color=#1b1212>", TextGray = "<color=#8a8a8a>";

    readonly RichLabel _label = null!;
    readonly SerialDisposable _selection = new();

    /// <summary>
    /// One of the two numbers is 0, so the greater is the one to show: month 7 and day 0 give 7.
    /// Cells are reused, and setting Disposable ends the subscription to the item shown before,
    /// which could otherwise still recolour this label.
    /// </summary>
    public override void UpdateContent(BirthCarouselItemViewModel item) =>
        _selection.Disposable = item.IsSelected.Subscribe(isSelected => _label.Text = $"{(isSelected ? TextBlack : TextGray)}{Math.Max(item.Month, item.Day)}");

    protected override void OnDestroyed() => _selection.Dispose();
}
