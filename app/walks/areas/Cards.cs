using Engine;
using Kelm.DataModel.EditUnit;
using Kelm.Popup;
using Kelm.Scene.SelectCharacter;
using Kelm.UseCase.UnitEdit;
using MockServer.Database;
using Walking;

namespace App;

static class Cards
{
    /// <summary><c>learn 101</c>: the whole ability board of this card is open when the game begins.</summary>
    [WalkCommand("learn")]
    static void Learn(WalkLine line)
    {
        var card = line.Whole(0);
        MockDatabaseUserAbilityBoard.Instance.Update(new()
        {
            CardMasterId = card,
            OpenPanelIds =
            [
                .. AbilityBoardCardPanelMaster.Table.FindByCardId(card)
                    .Select(static panel => new OpenPanelId { PatternArrayIndex = panel.PatternArrayIndex, PanelId = panel.PatternPanelId }),
            ],
        });
    }

    /// <summary><c>info Item 40001</c>: as if the player held this reward.</summary>
    [WalkCommand("info")]
    static void ShowInfo(WalkLine line)
    {
        var reward = new RewardData { RewardType = line.Enum<RewardType>(0), RewardId = line.Whole(1), RewardNum = 1 };
        if (reward.RewardType == RewardType.Equipment)
        {
            EquipmentLongHoldInfoPopup.ShowAsync(new(new(EquipmentMaster.Get(reward.RewardId)))).Forget();
            return;
        }
        var isPiece = reward.RewardType == RewardType.Item && ItemMaster.Get(reward.RewardId).ItemType == ItemType.Piece;
        LongHoldInfoPopup.ShowAsync(new(reward, isPiece ? ShowExtraButtonView.AbilityBoard : ShowExtraButtonView.NotEnoughPopup)).Forget();
    }

    /// <summary><c>fought 2</c>: the card choice for the unit's first place, against a strong boss whom this King has fought already.</summary>
    [WalkCommand("fought")]
    static void ChooseWithout(WalkLine line)
    {
        var unit = UnitEditUseCaseFactory.Create().GetListAll().First();
        unit.SetEventInfo(new EditUnitDataStrongBossEventInfoModel(null!, [line.Whole(0)], 1, 0, false));
        SelectCharacterPresenter.ShowModuleAsync(new(SetType.MainCard, unit, 0, unit.FrameList[0].MainCard, 0, null)).Forget();
    }

    /// <summary><c>photo upright</c> or <c>photo wide</c>: the last photo that the player took is such a picture.</summary>
    [WalkCommand("photo")]
    static Task ExpectPhoto(WalkLine line)
    {
        var folder = Path.Combine(Folders.Persistent, "Screenshots");
        return Expectation.Until(() =>
        {
            if (!Directory.Exists(folder) || Directory.GetFiles(folder, "*.png").Max() is not { } file) return false;
            var photo = Texture.Read(File.ReadAllBytes(file))!;
            var isUpright = photo.Height > photo.Width;
            photo.Unload();
            return isUpright == (line.Word(0) == "upright");
        }, $"a photo that is {line.Word(0)}");
    }
}
