/*
 * Shows after a battle how much damage and recovery each king brought, as a share of the whole
 * unit, and how much damage the guardian took. The popup's view model sums the kings in its
 * constructor, so the total is ready before any item is filled. The popup then gives each item
 * view one king's report together with that same total, and the item draws two gauges and two
 * numbers from them.
 */
using Kelm.Core.UI.Popup;
using Kelm.Scene.QuestMain;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.King;
using Kelm.UIParts.Popup;
using Kelm.UIParts.User;
using Kelm.UseCase.UserData;

namespace Kelm.Scene.Battle.Popup;

[MasterStringHolder]
public static class DamageReportPopupStrings
{
    public static readonly MasterString PopupTitle = "ダメージレポート";
    /// <summary>
    /// Groups the thousands and still writes a lone zero, so 8431 reads 8,431 and 0 reads 0.
    /// </summary>
    public static readonly MasterString GuardianTotalTookDamageText = "{0:#,##0}";
    public static readonly MasterString DamageText = "{0:#,##0}";
    public static readonly MasterString RecoverText = "{0:#,##0}";
}

/// <summary>Who has done how much of the work.</summary>
public sealed class DamageReportPopup : DefaultPopupContentBase<DamageReportPopup, DamageReportPopupViewModel>
{
    readonly DamageReportItemView[] _damageReportItemViews = [];
    readonly RichLabel _guardianTotalTookDamageText = null!;
    readonly UserImageView _userImageView = null!;

    public override async Task InitializeAsync(DamageReportPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(DamageReportPopupStrings.PopupTitle);
        // Made an array so that kings can be matched to item views by position. The order is that
        // of the report, not of the damage done.
        var kings = viewModel.BattleReport.Kings.ToArray();
        for (var i = 0; i < _damageReportItemViews.Length; i++)
        {
            // Places beyond the last king are switched off and left unfilled; kings beyond the
            // last place are not shown, though their values still count in the total.
            _damageReportItemViews[i].Object.IsOn = i < kings.Length;
            if (i < kings.Length) _damageReportItemViews[i].Initialize(new(KingMaster.Get(kings[i].Key), kings[i].Value, viewModel.Total));
        }
        _guardianTotalTookDamageText.Text = string.Format(DamageReportPopupStrings.GuardianTotalTookDamageText,
            viewModel.BattleReport.Guardian.TotalTookDamageValue);
        // Subscribed rather than read once, so the picture follows the user's data while the popup
        // is open.
        viewModel.UserDataModel.UserGender.Subscribe(_userImageView.UpdateView).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
    }
}

public sealed class DamageReportPopupViewModel
{
    public DamageReportPopupViewModel(QuestMainBattleReport battleReport)
    {
        BattleReport = battleReport;
        // Summed once, here. Values that change in the report later would show in a king's own
        // numbers but not in this total, so the report should be finished before it is handed
        // over.
        foreach (var king in battleReport.Kings.Values) Total.JoinReportValues(king);
    }

    /// <summary>Of the whole unit.</summary>
    public BattleReportKing Total { get; } = new();
    public QuestMainBattleReport BattleReport { get; }
    public ReactiveUserDataModel UserDataModel { get; } = UserDataUseCaseFactory.Create().Get();
}

/// <summary>The share of one King.</summary>
public sealed class DamageReportItemView : Component
{
    readonly KingImageView _kingImageView = null!;
    readonly RectGaugeView _damageGaugeView = null!, _recoverGaugeView = null!;
    readonly RichLabel _damageText = null!, _recoverText = null!;

    public void Initialize(DamageReportItemViewModel viewModel)
    {
        _kingImageView.UpdateView(viewModel.KingMaster);
        // The gauge gets the unit's total as its full length and the king's value as its filling.
        // A king with 24310 of 67140 fills about 36 percent.
        Fill(_damageGaugeView, viewModel.TotalHitDamageValue, viewModel.KingHitDamageValue);
        _damageText.Text = string.Format(DamageReportPopupStrings.DamageText, viewModel.KingHitDamageValue);
        Fill(_recoverGaugeView, viewModel.TotalRecoveredValue, viewModel.KingRecoveredValue);
        _recoverText.Text = string.Format(DamageReportPopupStrings.RecoverText, viewModel.KingRecoveredValue);

        static void Fill(RectGaugeView gauge, int total, int value)
        {
            // At least 1, so that a battle in which nobody recovered gives an empty gauge, 0 of 1,
            // and not one without a range. The range is set before the value that is measured
            // against it.
            gauge.Initialize(Math.Max(total, 1));
            gauge.Value = value;
        }
    }
}

/// <summary>
/// Holds the two reports and reads them at each access; totalReport is the same object for every
/// king of the popup.
/// </summary>
public sealed class DamageReportItemViewModel(KingMaster kingMaster, BattleReportKing report, BattleReportKing totalReport)
{
    public KingMaster KingMaster => kingMaster;
    public int KingHitDamageValue => report.TotalHitDamageValue;
    public int KingRecoveredValue => report.TotalRecoveredValue;
    public int TotalHitDamageValue => totalReport.TotalHitDamageValue;
    public int TotalRecoveredValue => totalReport.TotalRecoveredValue;
}
