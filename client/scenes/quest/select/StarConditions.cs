/*
 * Shows the star conditions of a stage beside their rewards, in a panel that the player closes by
 * either of two buttons. UpdateAsync pairs rewards, conditions and rows by index, and wires the
 * buttons anew. Call it before Show, since the buttons do nothing until the first update that has
 * rewards.
 */
using Kelm.Popup;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;

namespace Kelm.Scene.QuestSelect.View;

/// <summary>The stars of a stage: what wins them, and what each brings.</summary>
public sealed class QuestSelectStarConditionInfoView : Component
{
    readonly QuestSelectStarConditionInfoListItemView[] _items = [];
    readonly ButtonView _closeButton = null!, _backgroundButton = null!;
    [Live] readonly Subject<Unit> _onHide = new();
    readonly CompositeDisposable _disposable = [];

    /// <summary>The player has closed it.</summary>
    public Observable<Unit> OnHide => _onHide;

    public void Show() => Object.IsOn = true;
    /// <summary>
    /// Raises no OnHide; that signal comes only from the two buttons.
    /// </summary>
    public void Hide() => Object.IsOn = false;

    /// <summary>A stage without stars changes nothing.</summary>
    public async Task UpdateAsync(QuestSelectStarConditionInfoViewModel viewModel)
    {
        if (viewModel.StarConditionRewards is not { Length: > 0 } rewards) return;
        // Drops the click handler of the last update. Without this a second update would make one
        // click raise OnHide twice. Clear leaves the container usable, while Dispose in
        // OnDestroyed ends it.
        _disposable.Clear();
        var conditions = viewModel.Master.StarCondition.GetConditions();
        // The rows set the count, so rewards and conditions must each have at least as many
        // entries: three rows read indexes 0 to 2.
        for (var i = 0; i < _items.Length; i++) await _items[i].UpdateViewAsync(new(rewards[i], rewards[i].IsReceived, conditions[i].Description));
        _closeButton.OnClick(SE.CloseWindow).Merge(_backgroundButton.OnClick(SE.CloseWindow)).Subscribe(_ =>
        {
            Hide();
            _onHide.OnNext(Unit.Default);
        }).AddTo(_disposable);
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}

/// <summary>One star.</summary>
public sealed class QuestSelectStarConditionInfoListItemView : Component
{
    readonly SceneObject _starView = null!, _getRewardView = null!;
    readonly RichLabel _descriptionText = null!, _itemNameText = null!;
    readonly RewardIconView _itemInfoView = null!;

    public Task UpdateViewAsync(QuestSelectStarConditionInfoItemViewModel viewModel)
    {
        // The star and the received mark follow one flag, which UpdateAsync takes from the
        // reward's IsReceived.
        _starView.IsOn = _getRewardView.IsOn = viewModel.GetStar;
        _descriptionText.Text = viewModel.StarConditionDescription;
        _itemInfoView.UpdateView(new RewardIconViewModel(viewModel.Data, ShowExtraButtonView.None));
        _itemNameText.Text = RewardDataHelper.GetNameAndNum(viewModel.Data);
        return Task.CompletedTask;
    }
}

public sealed class QuestSelectStarConditionInfoViewModel(IQuestStageMaster master, RewardInfoViewModel[] starConditionRewards)
{
    public IQuestStageMaster Master => master;

    /// <summary>One for each star; none for a stage without stars.</summary>
    public RewardInfoViewModel[] StarConditionRewards => starConditionRewards;
}

public sealed class QuestSelectStarConditionInfoItemViewModel(RewardInfoViewModel reward, bool getStar, string description)
{
    public RewardData Data => reward.Reward;
    public bool GetStar => getStar;
    public string StarConditionDescription => description;
}
