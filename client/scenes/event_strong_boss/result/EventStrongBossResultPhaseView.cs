/*
 * Leads the player through the sheets of a strong boss result in a fixed order, with a button
 * press between them. InitializeAsync has to run first, since it stores the view model that
 * ShowAsync reads and puts the sheets into their starting state. ShowAsync then moves from scores
 * to ranking to points, pairing SetNextButtonMode with WaitTapToScreenAsync at both stops. Rewards
 * just reached come after the points, followed by a popup if none is left to reach.
 * CountUpAnimationAsync is static and needs none of this state.
 */
using Kelm.Popup.EventRewardAllGetPopup;
using Kelm.Scene.BattleResult;
using Kelm.Scene.RewardReceived;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.EventStrongBossResult;

/// <summary>Beside the boss one sheet after another: the scores, the ranking, and the event's points with what they bring.</summary>
public sealed class EventStrongBossResultPhaseView : Component
{
    readonly EventStrongBossResultEnemyView _enemyView = null!;
    readonly EventStrongBossResultInfoScoreView _scoreView = null!;
    readonly EventStrongBossResultInfoRankingView _rankingView = null!;
    readonly EventStrongBossResultInfoPointView _pointView = null!;

    /// <summary>Holds both ways on, of which one is seen.</summary>
    readonly SceneObject _nextButtonGroup = null!;
    readonly ButtonView _nextButtonView = null!, _tapToScreenButtonView = null!;
    readonly RichLabel _simulationText = null!;
    /// <summary>
    /// Null until InitializeAsync has run, so ShowAsync can't be called before it.
    /// </summary>
    EventStrongBossResultSceneViewModel _eventResultViewModel = null!;

    public enum NextButtonMode { TapToScreen, NextButton }

    public async Task InitializeAsync(EventStrongBossResultSceneViewModel viewModel)
    {
        _eventResultViewModel = viewModel;
        // Hidden until WaitTapToScreenAsync turns it on, so a challenge that stops at the first
        // sheet never shows a way on here.
        _nextButtonGroup.IsOn = false;
        _scoreView.Object.IsOn = true;
        _rankingView.Object.IsOn = _pointView.Object.IsOn = false;
        _simulationText.Object.IsOn = viewModel.IsSimulation;
        // The sheets that are still hidden are filled now as well, so ShowAsync merely has to
        // reveal them.
        await _enemyView.InitializeAsync(viewModel);
        await _scoreView.InitializeAsync(viewModel);
        await _rankingView.InitializeAsync(viewModel);
        await _pointView.InitializeAsync(viewModel);
    }

    /// <summary>Ends with the last sheet. A challenge that goes on, or was none, has only the first.</summary>
    public async Task ShowAsync()
    {
        // Returns with the score sheet still open, and the caller goes straight on to its bottom
        // buttons.
        if (_eventResultViewModel.IsContinue || _eventResultViewModel.IsSimulation) return;
        if (_eventResultViewModel.IsWin) SE.ResultApplause.Play();
        SetNextButtonMode(NextButtonMode.NextButton);
        await WaitTapToScreenAsync();
        _scoreView.Hide();
        await _rankingView.ShowAsync();
        await _rankingView.PlayAnimationAsync();
        SetNextButtonMode(NextButtonMode.NextButton);
        await WaitTapToScreenAsync();
        _rankingView.Hide();
        await _pointView.ShowAsync();
        await _pointView.PlayAnimationAsync();
        // The rewards come before the completion popup, which itself needs at least one reward in
        // this list.
        if (_eventResultViewModel.EventRewardList.Count > 0)
            await RewardReceivedPresenter.ShowModuleAsync(new(_eventResultViewModel.EventRewardList, BattleResultStrings.EventRewardReceiveHeader));
        if (_eventResultViewModel.ShowRewardCompletePopup) await EventRewardCompletePopup.ShowAsync(new(_eventResultViewModel.EventMaster.Id));
    }

    /// <summary>
    /// Turns exactly one of the two buttons on. Call it before WaitTapToScreenAsync, which picks
    /// the button to wait for by what is on.
    /// </summary>
    public void SetNextButtonMode(NextButtonMode mode)
    {
        _nextButtonView.Object.IsOn = mode == NextButtonMode.NextButton;
        _tapToScreenButtonView.Object.IsOn = mode == NextButtonMode.TapToScreen;
    }

    /// <summary>
    /// Despite its name it waits for whichever button SetNextButtonMode chose, and shows the group
    /// just for the time of the wait.
    /// </summary>
    public async Task WaitTapToScreenAsync()
    {
        _nextButtonGroup.IsOn = true;
        await (_tapToScreenButtonView.Object.IsOn ? _tapToScreenButtonView : _nextButtonView).OnClickAsync();
        _nextButtonGroup.IsOn = false;
    }

    /// <summary>A number grows to its new value. One that has not grown stays, and nothing is finished.</summary>
    public static async Task CountUpAnimationAsync(Component owner, RichLabel text, MasterString format, ulong before, ulong after, Action? onFinish)
    {
        text.Text = format.Format(before);
        // Also keeps the unsigned subtraction below from wrapping round when the new value is
        // smaller.
        if (before >= after) return;
        // The animation runs over the difference and the start is added back. From 1200 to 1500 it
        // counts 0 to 300, and the text goes from 1200 to 1500.
        await CountUp.PlayAsync(owner, after - before, added => text.Text = format.Format(before + added));
        onFinish?.Invoke();
    }
}
