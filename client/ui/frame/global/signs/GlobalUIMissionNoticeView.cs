using Kelm.UseCase.Mission;
using Kelm.UseCase.Tutorial;

namespace Kelm.Presentation;

/// <summary>Slides in from the left for the missions that have just been achieved, for all of them at once.</summary>
public sealed class GlobalUIMissionNoticeView : Component
{
    const float SlideDuration = 0.3f;
    const float HoldDuration = 2.2f;

    readonly CanvasGroup _canvasGroup = null!;
    readonly UiRect _rectTransform = null!;
    readonly RichLabel _headingText = null!, _noticeText = null!;
    readonly List<(MissionUpdateData Mission, IMissionMaster Master)> _waiting = [];
    Tween? _sequence;
    int _shows;

    public void Initialize()
    {
        MissionUpdateDataUseCaseFactory.Create().OnUpdate().Subscribe(Enqueue).RegisterTo(DestroyToken);
        ResetView();
    }

    /// <summary>Nothing slides over a show. What was on its way comes when the show is over.</summary>
    public IDisposable HoldBack()
    {
        _shows++;
        ResetView();
        return Disposable.Create(() =>
        {
            if (--_shows == 0 && this) ShowNextAsync().Forget();
        });
    }

    /// <summary>Where somebody speaks for so many seconds, he is heard out.</summary>
    public async Task HoldBackAsync(float seconds)
    {
        using var _ = HoldBack();
        await Wait.Seconds(seconds, DestroyToken, unscaled: true);
    }

    /// <summary>Whoever looks at the missions themselves needs no notice of them.</summary>
    public void Drop()
    {
        _waiting.Clear();
        ResetView();
    }

    /// <summary>Who is still led through his first evening has not heard of missions.</summary>
    void Enqueue(MissionUpdateData mission)
    {
        if (!TutorialProgressUseCaseFactory.Create().IsFinished()) return;
        if (mission.MissionType.GetMaster(mission.MissionMasterId) is not { } master) return;
        _waiting.Add((mission, master));
        ShowNextAsync().Forget();
    }

    async Task ShowNextAsync()
    {
        await Wait.NextFrame(DestroyToken); // one answer tells of several
        if (_sequence != null || _shows > 0) return;
        _waiting.RemoveAll(static entry => !MissionUpdateDataUseCaseFactory.Create().IsAchieved(entry.Mission));
        if (_waiting is not [var (_, first), ..])
        {
            ResetView();
            return;
        }
        var count = _waiting.Count;
        var goal = first.GetCondition().Description;
        _headingText.Text = count == 1 ? MissionNoticeStrings.Achieved : MissionNoticeStrings.SeveralAchieved.Format(count);
        _noticeText.Text = count == 1 ? goal : MissionNoticeStrings.AndOthers.Format(goal);
        _canvasGroup.Alpha = 1;
        Object.IsOn = true;
        _sequence = new Sequence()
            .Append(_rectTransform.MoveXTo(0, SlideDuration))
            .Pause(HoldDuration)
            .Append(_rectTransform.MoveXTo(-_rectTransform.Size.X, SlideDuration))
            .OnComplete(() =>
            {
                _waiting.RemoveRange(0, count);
                _sequence = null;
                ShowNextAsync().Forget();
            }).Unscaled().LinkTo(this);
    }

    void ResetView()
    {
        _sequence?.Kill();
        _sequence = null;
        _canvasGroup.Alpha = 0;
        _rectTransform.AnchoredPosition = _rectTransform.AnchoredPosition with { X = -_rectTransform.Size.X };
    }
}

[MasterStringHolder]
public static class MissionNoticeStrings
{
    public static readonly MasterString Achieved = "任務達成！";
    public static readonly MasterString SeveralAchieved = "任務{0}件達成！";
    public static readonly MasterString AndOthers = "{0} ほか";
}
