using Kelm.UseCase.Mission;
using Kelm.UseCase.Tutorial;

namespace Kelm.Presentation;

/// <summary>Slides down from the upper edge for each mission that has just been achieved, one after another.</summary>
public sealed class GlobalUIMissionNoticeView : Component
{
    const float ShowHeight = 15;
    const float SlideDuration = 0.5f;
    const float HoldDuration = 5;

    readonly CanvasGroup _canvasGroup = null!;
    readonly UiRect _rectTransform = null!;
    readonly RichLabel _noticeText = null!;
    readonly Queue<IMissionMaster> _missionMasters = [];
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
            if (--_shows == 0 && this) ShowNext();
        });
    }

    /// <summary>Who is still led through his first evening has not heard of missions.</summary>
    void Enqueue(MissionUpdateData mission)
    {
        if (!TutorialProgressUseCaseFactory.Create().IsFinished()) return;
        if (mission.MissionType.GetMaster(mission.MissionMasterId) is not { } master) return;
        _missionMasters.Enqueue(master);
        if (_sequence == null && _shows == 0) ShowNext();
    }

    void ShowNext()
    {
        if (!_missionMasters.TryPeek(out var mission))
        {
            ResetView();
            return;
        }
        _noticeText.Text = mission.GetCondition().Description;
        _canvasGroup.Alpha = 1;
        Object.IsOn = true;
        _sequence = new Sequence()
            .Append(_rectTransform.MoveYTo(ShowHeight, SlideDuration))
            .Pause(HoldDuration)
            .Append(_rectTransform.MoveYTo(_rectTransform.Size.Y, SlideDuration))
            .OnComplete(() =>
            {
                _missionMasters.Dequeue();
                ShowNext();
            }).Unscaled().LinkTo(this);
    }

    void ResetView()
    {
        _sequence?.Kill();
        _sequence = null;
        _canvasGroup.Alpha = 0;
        _rectTransform.AnchoredPosition = _rectTransform.AnchoredPosition with { Y = _rectTransform.Size.Y };
    }
}
