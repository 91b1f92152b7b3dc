/*
 * Fills the footer: a button back to the main story, a copy of the event button for each event in
 * its play term, and the mission button with its badge. InitializeAsync destroys the event button
 * it copies from, so it is meant for one run per view.
 */
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.UIParts.Badge;
using Kelm.UIParts.Button;

namespace Kelm.Scene.QuestSelect.View;

/// <summary>Ways on from every family: back to the main story, to the events that are on, and to the missions.</summary>
public sealed class QuestSelectFooterView : Component
{
    readonly ButtonView _mainQuestButtonView = null!, _missionButtonView = null!;
    readonly SceneObject _mainQuestBadge = null!;
    readonly QuestSelectEventButtonView _eventQuestButtonViewBase = null!;
    readonly BadgeViewBase _missionBadge = null!;

    public Observable<Unit> OnClickMission => _missionButtonView.OnClick();

    public void EnableView(bool enable) => Object.IsOn = enable;

    public async Task InitializeAsync(QuestSelectTopViewModel viewModel)
    {
        viewModel.SelectedQuestStageType.Subscribe(type => _mainQuestButtonView.Object.IsOn = !type.IsStoryQuest()).RegisterTo(DestroyToken);
        _mainQuestButtonView.OnClick().Subscribe(_ => viewModel.SelectedQuestStageType.Set(QuestStageType.Main)).RegisterTo(DestroyToken);
        _mainQuestBadge.IsOn = viewModel.MainAndAreaQuest.IsSetBadge();
        // Awaiting one banner before cloning the next keeps them in the order of EventBanners, at
        // the price of loading the pictures one after another.
        foreach (var banner in viewModel.EventBanners.Where(static banner => banner.EventMaster.IsPlayTerm()))
            await _eventQuestButtonViewBase.Clone(_eventQuestButtonViewBase.Transform.Parent).InitializeAsync(banner);
        _eventQuestButtonViewBase.Object.Destroy();
        // Comes after the cloning, as later siblings would otherwise follow the mission button.
        _missionButtonView.Transform.SiblingIndex = int.MaxValue;
        viewModel.BadgeModel.CanReceiveMissionCount.Subscribe(_missionBadge.SetBadge).RegisterTo(DestroyToken);
    }
}
