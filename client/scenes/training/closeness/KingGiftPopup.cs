/*
 * Lets the player give a King gifts and shows his closeness rising. The view model pairs the gift
 * masters with the numbers the player holds; the popup binds gauge, picture and list to it. A tap
 * on a gift runs through the list's OnSelect to GiveAsync, which sends one piece through the
 * closeness use case and puts the answer into the view model before gauge and list are redrawn. On
 * closing, the view model's current King goes out through OnClose.
 */
using Kelm.Common.Animation;
using Kelm.Scene.CharaCloseness;
using Kelm.UIParts.King;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.Item;

namespace Kelm.Popup.KingGift;

[MasterStringHolder]
public static class KingGiftPopupStrings
{
    public static readonly MasterString PopupTitle = "ギフト";
    public static readonly MasterString GiftValuePlus = "+{0:#,##0}";
    public static readonly MasterString HavingItemNumber = "所持　{0:#,##0}";
}

public sealed class KingGiftPopupViewModel
{
    public KingGiftPopupViewModel(UserKing userKing)
    {
        var items = UserItemUseCaseFactory.Create();
        UserKing = userKing;
        GiftItems =
        [
            .. ItemMaster.Table.FindByItemType(ItemType.Gift, withEnded: false)
                .Select(gift => new UserItem { ItemMasterId = gift.Id, Number = items.GetNumber(gift) }),
        ];
        GiftListViewModel = new(GiftItems);
    }

    public UserKing UserKing { get; private set; }

    /// <summary>Every gift there is, also those that the player has none of.</summary>
    public UserItem[] GiftItems { get; }
    public KingGiftPopupGiftListViewModel GiftListViewModel { get; }

    /// <summary>The King as he is when the popup closes, whichever way it does.</summary>
    public Subject<UserKing> OnClose { get; } = new();
    public IUserKingClosenessUseCase KingClosenessUseCase { get; } = UserKingClosenessUseCaseFactory.Create();

    public void UpdateViewModel(UserKing userKing, UserItem[] userItems)
    {
        UserKing = userKing;
        // The list items are changed in place, so the array given to SetList already holds the new
        // numbers when UpdateViews runs.
        GiftListViewModel.UpdateDataList(userItems);
    }
}

/// <summary>Presents for a King, one at a time. He shows how much each pleases him.</summary>
public sealed class KingGiftPopup : DefaultPopupContentBase<KingGiftPopup, KingGiftPopupViewModel>
{
    readonly CharaClosenessGaugeView _closenessView = null!;
    readonly KingGiftPopupGiftListView _giftListView = null!;
    readonly KingImageView _kingImageView = null!;
    readonly AnimationClipsPlayer _joy = null!;
    KingGiftPopupViewModel _viewModel = null!;

    public override async Task InitializeAsync(KingGiftPopupViewModel viewModel)
    {
        _viewModel = viewModel;
        PopupFrame.SetTitle(KingGiftPopupStrings.PopupTitle);
        _kingImageView.UpdateView(viewModel.UserKing.KingMaster);
        _closenessView.UpdateView(viewModel.UserKing.ClosenessLevelDataModel);
        _giftListView.Initialize(viewModel.GiftListViewModel);
        _giftListView.SetList(viewModel.GiftListViewModel.DataList);
        viewModel.GiftListViewModel.OnSelect.Subscribe(GiveAsync).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
    }

    public override Task<int> HandleResultAsync(int closeTaskId)
    {
        // Read at closing time, so it is the King from the last answer, or the one passed in when
        // nothing was given.
        _viewModel.OnClose.OnNext(_viewModel.UserKing);
        return base.HandleResultAsync(closeTaskId);
    }

    async Task GiveAsync(KingGiftPopupGiftListItemViewModel gift)
    {
        // Held on to because UpdateViewModel swaps the King, and the level comparison below needs
        // the old one.
        var before = _viewModel.UserKing;
        // At the highest level the tap ends here, before a gift is used up.
        if (before.ClosenessLevelDataModel.IsLevelMax) return;
        ConsumeItem given = new() { ItemMasterId = gift.UserItem.ItemMasterId, Number = 1 };
        var response = await _viewModel.KingClosenessUseCase.SendClosenessResultAsync(before, [given]);
        var king = response.UserKing;
        _viewModel.UpdateViewModel(king, response.UserItemList);
        _closenessView.UpdateView(king.ClosenessLevelDataModel);
        _giftListView.UpdateViews();
        _closenessView.PlusClosenessExpAnimation(gift.GiftItemValues.GiftValue);
        // Level 3 to 4 plays clip 1 and the voice; more exp within level 3 plays clip 0 and no
        // voice. A jump of two levels counts as one rise.
        var isCloser = king.ClosenessLevelAndExp.Level > before.ClosenessLevelAndExp.Level;
        _joy.Play(isCloser ? 1 : 0);
        if (isCloser) SystemVoiceHelper.Play(SystemVoiceTiming.TrainingClosenessUp, king.KingMaster, charaState: 1, default);
    }
}
