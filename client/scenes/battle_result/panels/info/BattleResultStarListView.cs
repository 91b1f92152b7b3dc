using Kelm.Common.Animation;
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Sound;

namespace Kelm.Scene.BattleResult.View;

/// <summary>The stars of the stage. New ones are put up one after another.</summary>
public sealed class BattleResultStarListView : Component
{
    const float Delay = 0.5f;

    readonly BattleResultStarView[] _starViews = [];
    readonly SceneObject _starListView = null!, _noStarView = null!;

    /// <summary>False for a stage without stars.</summary>
    public void EnableView(bool enable) => (_starListView.IsOn, _noStarView.IsOn) = (enable, !enable);

    /// <param name="starViewModels">One for each view.</param>
    public void Initialize(BattleResultStarViewModel[] starViewModels)
    {
        for (var i = 0; i < _starViews.Length; i++)
        {
            _starViews[i].Object.IsOn = i < starViewModels.Length;
            if (i < starViewModels.Length) _starViews[i].Initialize(starViewModels[i]);
        }
        PlayAsync([.. _starViews.Where((_, i) => i < starViewModels.Length && starViewModels[i].IsFirstClear)]).Forget();
    }

    async Task PlayAsync(BattleResultStarView[] newStars)
    {
        await Wait.Seconds(Delay, DestroyToken);
        foreach (var star in newStars) await star.PlayAnimation();
    }
}

public sealed class BattleResultStarView : Component
{
    readonly SceneObject _starView = null!;
    readonly RichLabel _descriptionText = null!;

    /// <summary>The star is put up.</summary>
    readonly AnimationClipPlayer _animation = null!;

    public void Initialize(BattleResultStarViewModel viewModel)
    {
        _starView.IsOn = viewModel.IsCleared;
        _descriptionText.Text = viewModel.Master.Description;
        _animation.Stop(viewModel.IsFirstClear ? 0 : _animation.Length);
    }

    /// <summary>For the clip, when the star is in its place.</summary>
    public void Ring() => SE.ResultStar.Play();

    public Task PlayAnimation() => _animation.PlayAsync(DestroyToken);
}
