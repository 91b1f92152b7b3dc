/*
 * Shows skills, union skills and quirks of Kings on up to three tabs. The load model holds one
 * view model for each tab or null. The popup fills only the lists that have one, opens the first
 * tab that is present and hides the buttons of the others.
 */
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;

namespace Kelm.Popup.UnitInfo;

[MasterStringHolder]
public static class UnitInfoPopupStrings
{
    public static readonly MasterString PopupTitle = "情報確認";
    /// <summary>
    /// UnlockCondition passes the King's name first and the trust level he needs second, so a new
    /// wording has to keep these two numbers.
    /// </summary>
    public static readonly MasterString QuirkyUnlockCondition = "{0}の信頼度{1}で開放";
    public static readonly MasterString QuirkyWaits = "信頼度の報酬を受け取ると開放";
    public static readonly MasterString QuirkyUnlockConditionTitle = "開放条件";
    public static readonly MasterString LabelSkillName = "｜{0}";
    public static readonly MasterString DescriptionText = "{0}";
}

/// <summary>What the Kings of a unit can do, alone and together, and what their quirks bring. It can also be opened with one tab only.</summary>
public sealed class UnitInfoPopup : DefaultPopupContentBase<UnitInfoPopup, UnitInfoPopupLoadModel>
{
    readonly KingSkillListView _kingSkillListView = null!;
    readonly UnionSkillListView _unionSkillListView = null!;
    readonly QuirkyListView _quirkyListView = null!;
    readonly TabButtonListView _tabButtonListView = null!;
    readonly ButtonView _skillListButtonView = null!, _unionSkillListButtonView = null!, _quirkyListButtonView = null!;

    public override async Task InitializeAsync(UnitInfoPopupLoadModel model)
    {
        PopupFrame.SetTitle(UnitInfoPopupStrings.PopupTitle);
        // A list without a model is never initialized. That is why its button has to be hidden
        // below.
        if (model.SkillModel != null) _kingSkillListView.Initialize(model.SkillModel);
        if (model.UnionSkillModel != null) await _unionSkillListView.InitializeAsync(model.UnionSkillModel);
        if (model.QuirkyModel != null) await _quirkyListView.InitializeAsync(model.QuirkyModel);
        // Set after the lists are filled, so the tab that opens already has its content.
        _tabButtonListView.TabIndex.Set(model.DefaultTabIndex);
        _skillListButtonView.Object.IsOn = model.SkillModel != null;
        _unionSkillListButtonView.Object.IsOn = model.UnionSkillModel != null;
        _quirkyListButtonView.Object.IsOn = model.QuirkyModel != null;
        await AddButtonAsync(PopupButtonData.Close);
    }
}

/// <summary>What isn't set has no tab.</summary>
public sealed class UnitInfoPopupLoadModel
{
    public KingSkillListViewModel? SkillModel { get; init; }
    public UnionSkillListViewModel? UnionSkillModel { get; init; }
    public QuirkyListViewModel? QuirkyModel { get; init; }

    /// <summary>
    /// The numbers follow the order of the tabs: 0 for skills, 1 for union skills, 2 for quirks.
    /// With only the union skills and the quirks set, the result is 1. The last branch doesn't test
    /// QuirkyModel, so 2 is also the answer when nothing is set.
    /// </summary>
    public int DefaultTabIndex => SkillModel != null ? 0 : UnionSkillModel != null ? 1 : 2;
}
