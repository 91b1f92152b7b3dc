/*
 * Builds the top page of quest selection from four family buttons and the event banners. The local
 * SetUp ties a button to its family's view model, and a click writes SelectedQuestStageType, which
 * is how the page hands over to a family. If a family has just opened, InitializeAsync shows its
 * button locked and prepares PlayOpenAnimationAsync; until then, or without such a family, calling
 * that does nothing. The banner templates are destroyed after use, so initialization is meant for
 * one run.
 */
using Kelm.Presentation;
using Kelm.Scene.OpenAnimation;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.UIParts.Button;

namespace Kelm.Scene.QuestSelect.View;

/// <summary>A door for each family of quests, and what is on besides.</summary>
public sealed class QuestSelectTopView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly QuestSelectEventButtonView _eventQuestButtonViewBase = null!, _eventQuestButtonViewBaseLarge = null!;
    readonly QuestSelectTopButtonView _mainQuestView = null!, _materialQuestView = null!, _ruinsQuestView = null!, _kingQuestView = null!;

    /// <summary>Celebrates the family that has just opened, if there is one.</summary>
    public Func<Task> PlayOpenAnimationAsync { get; private set; } = static () => Task.CompletedTask;

    public void EnableView(bool enable) => Object.IsOn = enable;

    public async Task InitializeAsync(QuestSelectTopViewModel viewModel, QuestStageType openAnimationType)
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.QuestTop);
        // The order decides which campaign wins: with 3 and 7 for the same stage type, Array.Find
        // meets 7 first and its text is shown.
        var campaigns = QuestCampaignMaster.Table.All.OrderByDescending(static campaign => campaign.Id).ToArray();
        SetUp(_mainQuestView, QuestStageType.Main, viewModel.MainAndAreaQuest);
        SetUp(_materialQuestView, QuestStageType.Material, viewModel.MaterialQuest);
        SetUp(_ruinsQuestView, QuestStageType.Ruins, viewModel.RuinsQuest);
        SetUp(_kingQuestView, QuestStageType.King, viewModel.CharaQuest);
        await SetEventBannerAsync(viewModel);

        void SetUp(QuestSelectTopButtonView button, QuestStageType type, IQuestSelectViewModel family)
        {
            var campaign = Array.Find(campaigns, campaign => campaign.StageType == type)?.TopButtonText;
            button.UpdateView(family, campaign);
            button.OnClick.Subscribe(_ =>
            {
                // Asked at the click and not at set-up, so a family that opened meanwhile can be
                // entered.
                if (family.HasOpenStage()) viewModel.SelectedQuestStageType.Set(type);
                else QuestSelectStrings.ShowOpenConditionPopupAsync(type).Forget();
            }).RegisterTo(DestroyToken);
            if (openAnimationType != type) return;
            // UpdateView has already drawn the family's real state. The lock goes back on so that
            // the animation has something to open, and the second UpdateView after it restores the
            // real state.
            button.ShowLock();
            PlayOpenAnimationAsync = async () =>
            {
                await OpenAnimationPresenter.ShowModuleAsync(new() { Title = QuestSelectStrings.OpenAnimationTitle.Format(button.Title) });
                button.UpdateView(family, campaign);
            };
        }
    }

    public async Task SetEventBannerAsync(QuestSelectTopViewModel viewModel)
    {
        foreach (var banner in viewModel.EventBanners)
        {
            // An event in its play term gets the large template, one outside it the small one.
            var template = banner.EventMaster.IsPlayTerm() ? _eventQuestButtonViewBaseLarge : _eventQuestButtonViewBase;
            await template.Clone(template.Transform.Parent).InitializeAsync(banner);
        }
        // Has to wait until the loop is done cloning; left in place, the templates would stand
        // among the banners.
        _eventQuestButtonViewBase.Object.Destroy();
        _eventQuestButtonViewBaseLarge.Object.Destroy();
    }
}

/// <summary>The door to one family.</summary>
public sealed class QuestSelectTopButtonView : Component
{
    readonly SceneObject _lockedIcon = null!, _newIcon = null!;
    readonly RichLabel _campaignText = null!, _titleText = null!;
    readonly ButtonView _buttonView = null!;

    public Observable<Unit> OnClick => _buttonView.OnClick();
    public string Title => _titleText.Text;

    public void UpdateView(IQuestSelectViewModel viewModel, string? campaignText)
    {
        var isOpen = viewModel.HasOpenStage();
        _lockedIcon.IsOn = !isOpen;
        // A closed family gets no new mark, even if its view model reports a badge.
        _newIcon.IsOn = isOpen && viewModel.IsSetBadge();
        _campaignText.Text = campaignText ?? "";
        // Without a campaign the text's parent is hidden too, so that no empty frame is left.
        _campaignText.Transform.Parent!.Object.IsOn = _campaignText.Text != "";
    }

    /// <summary>
    /// Touches the lock icon alone; the new mark and the campaign text stay as UpdateView left
    /// them.
    /// </summary>
    public void ShowLock() => _lockedIcon.IsOn = true;
}
