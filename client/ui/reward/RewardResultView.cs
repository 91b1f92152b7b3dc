/*
 * Shows a reward's icon together with its number, whose root is switched off for 0 and 1, though
 * the text is written in either case.
 */
namespace Kelm.UIParts.Reward;

/// <summary>Something that the player has just got.</summary>
public sealed class RewardResultView : Component
{
    readonly RewardIconView _itemInfoView = null!;
    readonly SceneObject _rewardNumView = null!;
    readonly RichLabel _rewardNumText = null!;

    public void UpdateView(RewardResult rewardResult)
    {
        _itemInfoView.UpdateView(rewardResult.Reward);
        _rewardNumView.IsOn = rewardResult.Reward.Num > 1;
        _rewardNumText.Text = ItemStrings.Count.Format(rewardResult.Reward.Num);
    }
}
