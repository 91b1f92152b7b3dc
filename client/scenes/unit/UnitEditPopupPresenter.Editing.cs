/*
 * Handles the player's edits to the unit, and the panels about one King. An edit changes
 * CurrentUnit, which belongs to the shared _logic, then saves and redraws. Changes to a single
 * frame are drawn by ShowEdited and saved after; changes to the shield or the whole unit go
 * through SaveAndShowAsync, which draws after the save. Edits that can change who is in the unit
 * call ConfirmTensionItemResetAsync before touching it. ShowCharacterInfoAsync keeps the panels
 * open until the back button or _panelClosing, which ShowEdited completes when the King is gone.
 */
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Popup;
using Kelm.Popup.UnitEditChangeCard;
using Kelm.Popup.UnitEditGambit;
using Kelm.Popup.UnitEditTensionUpItemSelectPopup;
using Kelm.Presentation;
using Kelm.Scene.SelectCharacter;
using Kelm.Scene.SelectEquipment;
using Kelm.Scene.UnitEditPopup.ViewModel;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Character.King;

namespace Kelm.Scene.UnitEditPopup;

public sealed partial class UnitEditPopupPresenter
{
    readonly IUserKingUseCase _userKingUseCase = UserKingUseCaseFactory.Create();
    UnitEditPopupLoadUnitViewModel? _loadUnitModel;

    /// <summary>Ends the panels about a King who has left.</summary>
    [Live] TaskCompletionSource? _panelClosing;

    EditUnitDataModel CurrentUnit => _logic.CurrentUnit;

    async Task ResetUnitAsync()
    {
        await ConfirmTensionItemResetAsync();
        CurrentUnit.ResetFrameList();
        await SaveAndShowAsync();
    }

    async Task ChangeShieldAsync(UserShield shield)
    {
        CurrentUnit.SetShield(shield);
        await SaveAndShowAsync();
    }

    async Task ChangeFrameListAsync(EditUnitDataModel proposal)
    {
        await ConfirmTensionItemResetAsync();
        await TakeOverAsync(proposal.FrameList, proposal.Shield);
    }

    /// <summary>Offers the unit with which the stage was won.</summary>
    async Task LoadUnitAsync()
    {
        // Made on the first visit and kept for later ones. If making it throws, the field stays
        // null and the next visit tries again.
        _loadUnitModel ??= await UnitEditPopupLoadUnitViewModel.CreateAsync(_model!.Master!.ToQuestStageId(), _logic.StageInfo!);
        var kept = _loadUnitModel;
        if (!await _loadUnitView.ShowAsync(kept)) return;
        if (!await UnitEditLoadUnitConfirmPopup.ShowAsync(new(CurrentUnit.FrameListTotalBattleValue, kept.TotalPower, kept.StageInfo))) return;
        // Asked after both popups, so a player who turns back at one of them keeps his item.
        await ConfirmTensionItemResetAsync();
        await TakeOverAsync(kept.FrameList, kept.Shield);
    }

    /// <summary>A shield that the stage demands stays.</summary>
    async Task TakeOverAsync(EditUnitFrameDataModel[] frames, UserShield shield)
    {
        CurrentUnit.UpdateFrameList(frames);
        if (_logic.StageInfo?.LimitEditShield == null) CurrentUnit.SetShield(shield);
        await SaveAndShowAsync();
    }

    Task ShowGambitPopup() =>
        UnitEditGambitPopup.ShowAsync(Array.ConvertAll(CurrentUnit.FrameList, static frame => new UnitEditGambitPopupViewModel(frame.MainCard)));

    async Task ShowTensionUpItemSelectPopupAsync()
    {
        // A unit with a King whom the dungeon refuses gets a warning instead of the item choice; a
        // yes there leads to ShowUnavailablePopup.
        if (CurrentUnit.DungeonEventInfo?.HasDisableCharacter(CurrentUnit) == true)
        {
            if (await CommonPopup.ShowConfirmAsync(UnitEditPopupStrings.DungeonBattleItemWarningTitle, UnitEditPopupStrings.DungeonBattleItemWarningMessage))
                ShowUnavailablePopup().Forget();
            return;
        }
        var viewModel = new UnitEditTensionUpItemSelectPopupViewModel(CurrentUnit, _logic.TensionUpItem.Value, _logic.EventMaster?.EventType ?? EventType.None);
        if (await UnitEditTensionUpItemSelectPopup.ShowAsync(viewModel)) _logic.TensionUpItem.Set(viewModel.SelectedItem.Value);
    }

    /// <summary>Other Kings get no gift that was meant for these. Cancels when the player wants to keep it.</summary>
    async Task ConfirmTensionItemResetAsync()
    {
        if (_logic.TensionUpItem.Value == null) return;
        // Throwing, rather than returning false, ends the caller's whole edit at its await: in
        // ResetUnitAsync, for one, the frames are then not reset.
        if (!await CommonPopup.ShowConfirmAsync(UnitEditPopupStrings.TensionItemConfirmTitle, UnitEditPopupStrings.TensionItemConfirmText))
            throw new OperationCanceledException();
        _logic.TensionUpItem.Set(null);
    }

    async Task SelectMainCardAsync(EditUnitFrameDataModel frame)
    {
        // Say King 7 stands in frame 0 with card 70. For frame 1, CanBeMainCard refuses his card
        // 71, but lets card 70 itself be picked.
        if (await ShowSelectCardViewAsync(SetType.MainCard, frame, frame.MainCard, CanBeMainCard) is not { } card) return;
        await ConfirmTensionItemResetAsync();
        // The King can be taken as present here because CanBeMainCard turns down a card whose King
        // the player has no record of.
        CurrentUnit.UpdateMainCard(frame.FrameId, card, _userKingUseCase.GetOrDefault(card.King)!);
        // Drawn before the save, so the player needn't wait for it. The voice comes after, and
        // stays silent if the save throws.
        ShowEdited(frame.FrameId);
        await _logic.SaveAsync();
        SystemVoiceHelper.Play(SystemVoiceTiming.UnitEditChange, card.Master!, default);

        // A King stands in one place only, and only one whom the player has met.
        bool CanBeMainCard(UserCardDataModel candidate) => _userKingUseCase.GetOrDefault(candidate.King) != null && !Array.Exists(CurrentUnit.FrameList,
            other => other.FrameId != frame.FrameId && other.MainCard is { } taken
                && taken.King.Id == candidate.King.Id && taken.MasterId != candidate.MasterId);
    }

    async Task SelectSubCardAsync(EditUnitFrameDataModel frame, int index)
    {
        if (await ShowSelectCardViewAsync(SetType.SubCard, frame, frame.SubCards[index], null) is not { } card) return;
        CurrentUnit.UpdateSubCard(frame.FrameId, card, index);
        ShowEdited(frame.FrameId);
        await _logic.SaveAsync();
    }

    async Task SelectEquipmentAsync(EditUnitFrameDataModel frame, int index)
    {
        // Indexes count from 0 and slots from 1: index 0 asks for EquipmentSlot 1.
        if (await ShowSelectEquipmentViewAsync(frame, frame.Equipments[index], (EquipmentSlot)(index + 1)) is not { } equipment) return;
        CurrentUnit.UpdateEquipment(frame.FrameId, equipment, index);
        ShowEdited(frame.FrameId);
        await _logic.SaveAsync();
    }

    async Task<UserCardDataModel?> ShowSelectCardViewAsync(
        SetType setType, EditUnitFrameDataModel frame, UserCardDataModel? selected, Predicate<UserCardDataModel>? isSelectable)
    {
        // A fixed unit opens no selection. The callers read null as nothing chosen and leave the
        // unit alone.
        if (_logic.UnitType == UnitType.Fixed) return null;
        var card = await SelectCharacterPresenter.ShowModuleAsync(new(setType, CurrentUnit, frame.FrameId, selected, _logic.EventId, isSelectable));
        // There is nothing to compare when no card was chosen, the place was empty or the same
        // card came back, so the result is returned without the popup.
        if (card == null || selected == null || card.MasterId == selected.MasterId) return card;
        return await UnitEditChangeCardPopup.ShowAsync(new(selected, card)) == UnitEditChangeCardPopup.ButtonTaskIdDefault ? null : card;
    }

    async Task<UserEquipmentDataModel?> ShowSelectEquipmentViewAsync(EditUnitFrameDataModel frame, UserEquipmentDataModel? selected, EquipmentSlot slot)
    {
        if (_logic.UnitType == UnitType.Fixed) return null;
        var equipment = await SelectEquipmentPresenter.ShowModuleAsync(new()
        {
            SelectedId = selected?.UserEquipmentId ?? 0, SelectSlotType = slot, EquippedList = CurrentUnit.GetEquipped(),
        });
        // Unlike with cards, filling an empty place is asked about too: with nothing selected the
        // right side is null, which equals no id, so the confirm popup follows.
        if (equipment == null || equipment.UserEquipmentId == selected?.UserEquipmentId) return equipment;
        return await EquipmentChangeConfirmPopup.ShowAsync(new(selected, equipment)) ? equipment : null;
    }

    async Task ChangeCharaModeAsync(EditUnitFrameDataModel frame)
    {
        CurrentUnit.SwitchCharaMode(frame.FrameId);
        ShowEdited(frame.FrameId);
        await _logic.SaveAsync();
    }

    /// <summary>All about one King of the unit, until the player goes back or the King leaves.</summary>
    async Task ShowCharacterInfoAsync(EditUnitFrameDataModel frame)
    {
        if (!frame.HasData) return;
        _infoGroup.IsOn = true;
        _tabButtonListView.TabIndex.Set(0);
        ShowPanels(frame);
        SwitchPanel(0);
        var setting = new GlobalUISettingModel();
        setting.EnableBackButton();
        _panelClosing = new();
        try
        {
            using var scope = GlobalUI.CreateScope(setting);
            await Wait.First(scope.OnClickBackButtonAsync(DestroyToken), _panelClosing.Task);
        }
        finally
        {
            // Cleared however the wait ends, so a later edit finds no panel to close. The views
            // are touched only while the presenter still exists.
            _panelClosing = null;
            if (this) _charaInfoView.Object.IsOn = _equipmentInfoView.Object.IsOn = _infoGroup.IsOn = false;
        }
    }

    /// <summary>A frame can be another one after a change: a King who left has an empty one in his place.</summary>
    void ShowEdited(int frameId)
    {
        if (!this) return; // the player was quicker than the popup that asked him
        // The frame id is also the place in FrameList. The frame is read afresh, since the one the
        // caller holds may no longer be in the unit.
        var frame = CurrentUnit.FrameList[frameId];
        if (frame.HasData) ShowPanels(frame);
        else _panelClosing?.TrySetResult();
        _view.OnUpdateUnit();
    }

    void ShowPanels(EditUnitFrameDataModel frame)
    {
        _charaInfoView.UpdateView(frame, _logic.EventId);
        _equipmentInfoView.UpdateView(frame, _logic.AvailableEquipments);
    }

    /// <summary>Whatever the server says, the player sees the unit as it is now.</summary>
    async Task SaveAndShowAsync()
    {
        // There is no catch: the redraw runs after a failed save too, and the error still goes on
        // to the caller.
        try { await _logic.SaveAsync(); }
        finally
        {
            if (this) _view.OnUpdateUnit();
        }
    }
}
