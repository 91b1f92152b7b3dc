/*
 * Shows the description of a gacha group and its rates in tabs. The view model decides which kinds
 * of draw apply and builds a GachaRateViewModel for each; the popup then clones one rate view for
 * each of them. Buttons and contents are matched by index alone, so the order of RateViewModels
 * governs both.
 */
using Kelm.Core.Utils;
using Kelm.Scene.Gacha.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.GachaInfoPopup;

[MasterStringHolder]
public static class GachaInfoStrings
{
    public static readonly MasterString Title = "ガチャ詳細";
    public static readonly MasterString RateTabName = "提供割合";
    public static readonly MasterString GaugeCountTabName = "ゲージMAX時提供割合";
    public static readonly MasterString TermText = "{0}〜{1}";
    /// <summary>
    /// Keeps three decimals, so 1.5 reads 1.500%.
    /// </summary>
    public static readonly MasterString RateText = "{0:F3}%";
    /// <summary>
    /// Gets a text that GachaRateRarityView has already rounded, hence no number format.
    /// </summary>
    public static readonly MasterString RateText2 = "{0}%";
}

public sealed class GachaInfoPopupViewModel
{
    public GachaInfoPopupViewModel(GachaGroupViewModel group)
    {
        Master = group.Master;
        (StartAt, EndAt) = (group.StartAt, group.EndAt);
        // Gachas whose buttons are hidden don't count, so they can't bring a tab for guaranteed
        // cards.
        GachaMaster[] gachas = [.. group.GetVisibleButtonDataList().Select(static gacha => gacha.Master)];
        RateViewModels = [.. GetTypes().Select(type => new GachaRateViewModel(Master, type))];

        // The plain rates come first in any case. If a visible gacha has a ConfirmedCount of 1,
        // but no ConfirmedCount2 is set and the group's GaugeCount is 0, two tabs result: Weight
        // and ConfirmedWeight.
        IEnumerable<GachaRateViewModel.Type> GetTypes()
        {
            yield return GachaRateViewModel.Type.Weight;
            if (Array.Exists(gachas, static gacha => gacha.ConfirmedCount != 0)) yield return GachaRateViewModel.Type.ConfirmedWeight;
            if (Array.Exists(gachas, static gacha => gacha.ConfirmedCount2 != 0)) yield return GachaRateViewModel.Type.ConfirmedWeight2;
            if (Master.GaugeCount != 0) yield return GachaRateViewModel.Type.GaugeCount;
        }
    }

    public GachaGroupMaster Master { get; }
    public DateTime StartAt { get; }
    public DateTime EndAt { get; }
    public string Description => Master.Description;
    public string Caution => Master.Caution;
    public GachaRateViewModel[] RateViewModels { get; }
}

/// <summary>What a group of gachas is about, and how likely each card is.</summary>
public sealed class GachaInfoPopup : DefaultPopupContentBase<GachaInfoPopup, GachaInfoPopupViewModel>
{
    readonly RichLabel _descriptionText = null!, _cautionText = null!;
    readonly SceneObject _termView = null!;
    readonly RichLabel _termText = null!;
    readonly TabButtonListView _tabButtonListView = null!;

    /// <summary>The first is the description; the rates follow.</summary>
    readonly List<SceneObject> _tabContents = [];

    /// <summary>
    /// The pattern for the rate tabs. InitializeAsync destroys it after the cloning, so no further
    /// tab can be made from it.
    /// </summary>
    readonly GachaRateView _rateViewBase = null!;

    public override async Task InitializeAsync(GachaInfoPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(GachaInfoStrings.Title);
        _descriptionText.Text = viewModel.Description;
        _cautionText.Text = viewModel.Caution;
        _termView.IsOn = viewModel.Master.IsEnableTerm();
        _termText.Text = GachaInfoStrings.TermText.Format(TimeUtility.ToStringCommon(viewModel.StartAt), TimeUtility.ToStringCommon(viewModel.EndAt));
        foreach (var rates in viewModel.RateViewModels)
        {
            var view = _rateViewBase.Clone(_rateViewBase.Transform.Parent);
            view.Initialize(rates);
            _tabContents.Add(view.Object);
        }
        _rateViewBase.Object.Destroy();
        // Button 0 belongs to the description and button n to RateViewModels[n - 1], the same
        // order in which the loop above filled _tabContents.
        _tabButtonListView.SetButtons([GachaInfoStrings.Title, .. viewModel.RateViewModels.Select(static rates => rates.TabName)]);
        _tabButtonListView.TabIndex.Subscribe(index =>
        {
            // Goes through the whole list so that one content is left on: with three tabs, index 1
            // turns 0 and 2 off.
            for (var i = 0; i < _tabContents.Count; i++) _tabContents[i].IsOn = i == index;
        }).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
    }
}
