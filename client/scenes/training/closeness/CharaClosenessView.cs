/*
 * Draws the trust screen: the King, his gauge, what he says and the list of rewards. UpdateView
 * fills everything from one view model and can be called again for the same King after a claim. A
 * click on a row's button goes out through the view model's OnSelect, while the three fixed
 * buttons are offered as streams for the presenter.
 */
using Kelm.Extensions;
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UIParts.Fukidashi;
using Kelm.UIParts.King;
using Kelm.UIParts.Reward;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.CharaCloseness;

public sealed class CharaClosenessView : Component
{
    readonly KingImageView _kingImageView = null!;
    readonly RichLabel _nameText = null!;
    readonly CharaClosenessMissionListView _charaClosenessMissionListView = null!;
    readonly CharaClosenessGaugeView _closenessGaugeView = null!;
    readonly ButtonView _quirkySkillsButtonView = null!, _giftButtonView = null!, _allReceiveButtonView = null!;
    readonly FukidashiView _fukidashiView = null!;

    public Observable<Unit> OnClickQuirkySkillsButtonView => _quirkySkillsButtonView.OnClick();
    public Observable<Unit> OnClickGiftButtonView => _giftButtonView.OnClick();
    public Observable<Unit> OnClickAllReceiveButtonView => _allReceiveButtonView.OnClick();

    public void UpdateView(CharaClosenessViewModel viewModel)
    {
        var king = viewModel.UserKing;
        _nameText.Text = king.KingMaster.CharacterName;
        _kingImageView.UpdateView(king.KingMaster);
        // The view model goes in first, since rows reach it as Context when their button is
        // pressed.
        _charaClosenessMissionListView.Initialize(viewModel);
        _charaClosenessMissionListView.SetList(viewModel.DataList);
        // Can be pressed only while at least one reward is ready to be claimed.
        _allReceiveButtonView.Interactable = Array.Exists(viewModel.DataList, static reward => reward.IsReceivable);
        _closenessGaugeView.UpdateView(king.ClosenessLevelDataModel);
        // Lines open up with trust: at level 5, those for levels 1 to 5 may be drawn, but not one
        // for level 6.
        Say(AlbumKingSerifMaster.Table.All.Where(line => line.KingId == king.KingMasterId && line.ClosenessLevel <= king.ClosenessLevelAndExp.Level).Random());
    }

    void Say(AlbumKingSerifMaster? line)
    {
        const float appearing = 0.2f, staying = 3, leaving = 0.2f;
        // Hidden before the test, so that the bubble of an earlier King doesn't stay when there is
        // no line.
        _fukidashiView.SetEnable(false);
        if (line == null) return;
        _fukidashiView.SetSerifText(line.Serif);
        _fukidashiView.OnShowAnimation(appearing, staying, leaving);
        // Holds mission notices back while the bubble is up: 0.2 + 3 + 0.2 = 3.4 seconds.
        GlobalModulesPresenter.Instance?.MissionNotices.HoldBackAsync(appearing + staying + leaving).Forget();
    }
}

public sealed class CharaClosenessMissionListView
    : VerticalGridListManager<CharaClosenessMissionListItemView, CharaClosenessMissionListItemViewModel, CharaClosenessViewModel>;

/// <summary>A reward, and the trust that it is for.</summary>
public sealed class CharaClosenessMissionListItemView : ListItemViewAnimation<CharaClosenessMissionListItemViewModel, CharaClosenessViewModel>
{
    readonly RewardIconView _itemInfoView = null!;
    readonly RichLabel _rewardTypeText = null!, _descriptionText = null!;
    readonly SceneObject _received = null!, _get = null!;
    readonly ButtonView _receiveButton = null!;
    /// <summary>
    /// Holds the one click subscription of this row. Giving it a new one disposes the one before.
    /// </summary>
    readonly SerialDisposable _disposable = new();

    public override void UpdateData(CharaClosenessMissionListItemViewModel data)
    {
        _itemInfoView.UpdateView(data.RewardData);
        _descriptionText.Text = CharaClosenessStrings.RewardConditionText.Format(data.Master.ClosenessLevel);
        // A Quirky reward is labelled with the name of its type, the others with their own name.
        _rewardTypeText.Text = data.RewardData is { RewardType: RewardType.Quirky } quirk
            ? quirk.RewardType.GetMaster().RewardTypeName
            : data.RewardData.GetName();
        // A row has three looks: claimable with the button, received with both marks, and neither
        // while the trust is still too low.
        _receiveButton.Object.IsOn = data.IsReceivable;
        _get.IsOn = _received.IsOn = data.IsReceived;
        // UpdateData can run again on the same row with other data. Replacing the subscription
        // keeps one click from claiming the earlier reward as well.
        _disposable.Disposable = _receiveButton.OnClick().Subscribe(_ => Context.OnSelect.OnNext(data));
    }

    protected override void OnDestroyed()
    {
        // Ends the click subscription before the base class takes the row down.
        _disposable.Dispose();
        base.OnDestroyed();
    }
}
