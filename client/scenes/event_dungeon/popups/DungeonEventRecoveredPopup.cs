/*
 * Tells the player that Kings have recovered, along with the party's HP when a rest has restored
 * it. The view model has one constructor for each cause, and both end in the same values, so the
 * popup need not ask which cause it was. The data alone decides what is seen: the HP part needs a
 * MaxHp other than 0, the mood part at least one King. InitializeAsync switches both parts on or
 * off first, then fills those that are on, and adds the close button last.
 */
using Kelm.Core.Utility;
using Kelm.Scene.UnitEditPopup.View;
using Kelm.UIParts.Card;
using Kelm.UIParts.Popup;
using Kelm.UIParts.User;
using Kelm.UseCase.Event;
using Kelm.UseCase.UserData;

namespace Kelm.Popup.DungeonEventRecoveredPopup;

[MasterStringHolder]
public static class DungeonEventRecoveredPopupStrings
{
    public static readonly MasterString PopupTitle = "確認";
    public static readonly MasterString RecoverTensionByPanel = "王の不調と絶不調のテンションが普通に戻りました\n王の機嫌が直り、出撃できるようになりました。";
    public static readonly MasterString RecoverTensionByItem = "{0}のテンションが普通に戻りました。\nバトルへの出撃が可能になりました。";
}

public sealed class DungeonEventRecoveredPopupViewModel
{
    /// <summary>A panel has done good to the whole party.</summary>
    public DungeonEventRecoveredPopupViewModel(DungeonRecoverPanelResult result)
    {
        (MaxHp, RestHp, RecoveredKingIds) = (result.MaxHp, result.RestHp, result.RecoveredKingIds);
        TensionRecoveredText = DungeonEventRecoveredPopupStrings.RecoverTensionByPanel;
    }

    /// <summary>An offering has brought this King back.</summary>
    public DungeonEventRecoveredPopupViewModel(KingMaster king)
    {
        // MaxHp and RestHp are left at 0 here, which keeps the HP part of the popup off.
        RecoveredKingIds = [king.Id];
        TensionRecoveredText = DungeonEventRecoveredPopupStrings.RecoverTensionByItem.Format(king.CharacterName);
    }

    public uint MaxHp { get; }
    public uint RestHp { get; }
    public uint[] RecoveredKingIds { get; }
    public string TensionRecoveredText { get; }

    public bool IsShowHp => MaxHp != 0;
    /// <summary>
    /// A rest that cheered nobody up brings an empty array. The constructor sets the text all the
    /// same, but the popup then neither writes nor shows it.
    /// </summary>
    public bool IsShowTension => RecoveredKingIds.Length > 0;
}

/// <summary>The party's HP after a rest, and the Kings who are in a better mood.</summary>
public sealed class DungeonEventRecoveredPopup : DefaultPopupContentBase<DungeonEventRecoveredPopup, DungeonEventRecoveredPopupViewModel>
{
    readonly SceneObject[] _recoveredHpViewList = [], _recoveredTensionViewList = [];
    readonly UnitEditPopupUnitHpView _restHpView = null!;
    readonly UserImageView _userImageView = null!;
    readonly RichLabel _recoveredTensionText = null!;
    readonly CardImageView _cardImageView = null!;
    OrderedComponentPool<CardImageView>? _pool;

    public override async Task InitializeAsync(DungeonEventRecoveredPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(DungeonEventRecoveredPopupStrings.PopupTitle);
        foreach (var view in _recoveredHpViewList) view.IsOn = viewModel.IsShowHp;
        foreach (var view in _recoveredTensionViewList) view.IsOn = viewModel.IsShowTension;
        if (viewModel.IsShowHp)
        {
            _userImageView.UpdateView(UserDataUseCaseFactory.Create().Get().UserGender.Value);
            _restHpView.UpdateView(viewModel.RestHp, viewModel.MaxHp);
        }
        if (viewModel.IsShowTension) ShowKings(viewModel);
        await AddButtonAsync(PopupButtonData.Close);
    }

    void ShowKings(DungeonEventRecoveredPopupViewModel viewModel)
    {
        // Clones from an earlier call go back first, so that the list holds one card for each id.
        // The call must also leave _pool set, since the next line uses it without a check.
        _cardImageView.ReturnClones(ref _pool);
        foreach (var id in viewModel.RecoveredKingIds) _pool.Get().UpdateView(KingMaster.Get(id).DefaultCard, CardImageMode.Default);
        _recoveredTensionText.Text = viewModel.TensionRecoveredText;
    }
}
