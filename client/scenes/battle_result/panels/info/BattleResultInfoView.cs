/*
 * Fills the main page with the stage, the clear time, the Guardian's remaining HP, and either
 * stars or a challenge. It returns false for a beaten event boss, whose page is another view.
 * Texts are written during InitializeAsync, while the stars are put off until the page is shown.
 */
using Kelm.Presentation.UIParts.Quest;
using Kelm.Scene.BattleResult.ViewModel;
using Kelm.Scene.UnitEditPopup.View;

namespace Kelm.Scene.BattleResult.View;

/// <summary>After any battle but one that has beaten an event's boss.</summary>
public sealed class BattleResultInfoView : BattleResultInfoViewBase
{
    readonly QuestStageInfoViewBase _stageInfoView = null!;
    readonly BattleResultStarListView _starView = null!;
    readonly BattleResultChallengeMissionView _challengeMissionView = null!;
    readonly RichLabel _clearTimeText = null!;
    readonly UnitEditPopupUnitHpView _restHpView = null!;

    public override async Task<bool> InitializeAsync(BattleResultSceneViewModel model)
    {
        if (model.IsShowEventBossResult) return false;
        // Comes before the Add below, so rewards and status are filled ahead of the stars when the
        // page is shown.
        Initialize(model);
        await _stageInfoView.SetStageInfoAsync(new(model.StageMaster));
        _clearTimeText.Transform.Parent!.Object.IsOn = !model.IsAutoBattle;
        // Rounded up to whole seconds: 61.2 becomes 62, which is 1 minute and 2 seconds.
        _clearTimeText.Text = BattleResultStrings.ClearTime.Format(TimeSpan.FromSeconds(MathF.Ceiling(model.ClearTime)));
        // The star list starts its timed animation as soon as it is initialized, so doing this now
        // would let it run before the page is seen.
        _onShow.Add(() => ShowStars(model));
        _restHpView.Object.IsOn = model is { IsWin: true, Guardian: not null }; // after a lost last round the page tells of those that were won
        if (model.Guardian is { Status: var status }) _restHpView.UpdateView((uint)status.Hp, (uint)status.MaxHp);
        return true;
    }

    void ShowStars(BattleResultSceneViewModel model)
    {
        // A challenge needs an event stage with a condition id other than 0. It takes the place of
        // the stars, even if the stage has a star condition too.
        var challenge = model.StageMaster is EventQuestStageMaster { ChallengeCondition.ConditionId: not 0 } stage ? stage : null;
        _starView.Object.IsOn = challenge == null;
        _challengeMissionView.Object.IsOn = challenge != null;
        if (challenge != null)
        {
            _challengeMissionView.Initialize(new(challenge, model.IsChallengeClear));
            return;
        }
        // A star condition with id 0 means a stage without stars; the list then gives way to its
        // counterpart and is not initialized.
        var hasStars = model.StageMaster.StarCondition.Id != 0;
        _starView.EnableView(hasStars);
        if (hasStars) _starView.Initialize(model.ResultStarViewModels);
    }
}

/// <summary>An event stage can set a task instead of stars.</summary>
public sealed class BattleResultChallengeMissionView : Component
{
    readonly RichLabel _descriptionText = null!;
    readonly Image _clearImage = null!;

    public void Initialize(BattleResultChallengeMissionViewModel viewModel)
    {
        _descriptionText.Text = viewModel.Description;
        _clearImage.Object.IsOn = viewModel.IsClear;
    }
}

/// <summary>
/// ShowStars makes this for a stage whose challenge condition it has already checked.
/// </summary>
public sealed class BattleResultChallengeMissionViewModel(EventQuestStageMaster stage, bool isClear)
{
    public string Description { get; } = stage.ChallengeCondition.Description;
    public bool IsClear => isClear;
}
