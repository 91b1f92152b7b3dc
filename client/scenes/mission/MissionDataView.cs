/*
 * Fills one mission row and reports its taps. UpdateData with a MissionData reads the condition
 * from the master data, sets the texts, gauge and marks, and links the two buttons to the subjects
 * of the Context that the caller hands in. The overload for friend invitations sets only the
 * description and the progress.
 */
using Kelm.UIParts.Button;
using Kelm.UIParts.Gauge;

namespace Kelm.Scene.Mission.View;

/// <summary>What a mission asks for, how far the player is, and what he can do about it. Used wherever there are missions.</summary>
public sealed class MissionDataView : Component
{
    readonly RichLabel? _labelText;
    readonly RichLabel _descriptionText = null!;
    readonly GaugeViewBase? _gaugeView;
    readonly RichLabel _progressText = null!;
    readonly ButtonView? _receiveButton, _challengeButton;
    readonly SceneObject? _cleared, _received;
    readonly CompositeDisposable _disposables = [];

    public void UpdateData(MissionData data, Context context)
    {
        var master = data.MissionType.GetMaster(data.MissionMasterId);
        var condition = master.GetCondition();
        // An OverrideMissionType other than None replaces the mission's own type in the label;
        // other masters keep data.MissionType.
        _labelText?.Text = (master is MissionMaster { OverrideMissionType: not MissionType.None and var other } ? other : data.MissionType).GetText();
        _descriptionText.Text = condition.Description;
        _gaugeView?.Initialize(condition.ClearCount);
        _gaugeView?.SetImmediateValue(data.Progress);
        ShowProgress(data.Progress, condition.ClearCount);

        // Playing shows at most the challenge button, and only with a link; ClearNotReceived shows
        // the receive button and the cleared mark; ClearReceived shows both marks and no button.
        _receiveButton?.Object.IsOn = data.MissionStatus == MissionStatus.ClearNotReceived;
        _challengeButton?.Object.IsOn = data.MissionStatus == MissionStatus.Playing && !string.IsNullOrEmpty(condition.InnerLink);
        _cleared?.IsOn = data.MissionStatus is MissionStatus.ClearNotReceived or MissionStatus.ClearReceived;
        _received?.IsOn = data.MissionStatus == MissionStatus.ClearReceived;

        // A row can be filled again with another mission; without this a tap would also report the
        // former one.
        _disposables.Clear();
        _receiveButton?.OnClick().Subscribe(_ => context.OnReceive.OnNext(data)).AddTo(_disposables);
        _challengeButton?.OnClick().Subscribe(_ => context.OnChallenge.OnNext(condition)).AddTo(_disposables);
    }

    /// <summary>A mission that invited friends fulfil: it counts them.</summary>
    public void UpdateData(FriendInvitationMissionData data, uint maxCount)
    {
        _descriptionText.Text = MissionConditionMaster.Get(data.MissionConditionId).Description;
        ShowProgress(data.ClearUserCount, maxCount);
    }

    protected override void OnDestroyed() => _disposables.Dispose();

    /// <summary>
    /// Both numbers are grouped before they go in, so 1200 is shown as 1,200.
    /// </summary>
    void ShowProgress(uint done, uint wanted) => _progressText.Text = MissionStrings.ProgressAndClearCount.Format($"{done:N0}", $"{wanted:N0}");

    /// <summary>Tells the screen what was tapped in its rows.</summary>
    public class Context
    {
        public Subject<MissionData> OnReceive { get; } = new();
        public Subject<IMissionConditionMaster> OnChallenge { get; } = new();
    }
}
