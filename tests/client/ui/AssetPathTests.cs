/*
 * Pins the resource paths that are built for cards, the player and rewards. The constructor loads
 * a small set of master rows, since several paths depend on a row looked up by id, and each test
 * compares the finished string. A changed path here means that a picture or film would no longer
 * be found under its name.
 */
using Kelm.Rule.AssetPathDefines;
using Tests.Master;

namespace Tests;

public class AssetPathTests
{
    /// <summary>
    /// The resource name "0" stands for a card without a figure of its own, whose path is then made
    /// from the king's id.
    /// </summary>
    static CardMaster Card(string sdName = "0", uint state = 0) =>
        MasterRows.Row<CardMaster>(new { Id = 1203, CardResourceName = "red", __KingId__ = 25, SdResourceName = sdName, CharaState = state });

    public AssetPathTests() => MasterRows.Load(
        MasterRows.Row<KingMaster>(new { Id = 1 }), MasterRows.Row<KingMaster>(new { Id = 25 }), Card(),
        MasterRows.Row<ItemMaster>(new { Id = 7, ResourceName = "cake" }), MasterRows.Row<KingQuirkyMaster>(new { Id = 3, KingId = 25 }),
        MasterRows.Row<RewardTypeMaster>(new { RewardTypeId = 5, ResourceName = "stage" }));

    [Fact]
    public void Cards_have_pictures_for_each_form()
    {
        Assert.Equal("CardImage/Thumbnail/Thumbnail_red_s", AssetPathCard.GetImagePath(Card(), CardImageType.Thumbnail, CardImageMode.Sacred));
        // King 25 is padded to ten digits, state 2 adds "_on" and the Tyrant form adds "_t". State
        // 1, in the next check, gives "_off", and a name of its own takes the place of the number.
        Assert.Equal("CardImage/SDChara/FullSD_0000000025_on_t", AssetPathCard.GetImagePath(Card(state: 2), CardImageType.SdChara, CardImageMode.Tyrant));
        Assert.Equal("CardImage/SDChara/FullSD_own_off", AssetPathCard.ToSDCharaPath(Card("own", 1)));
        Assert.Equal("Plain/ProductMovie/product_movie_1203.mp4", AssetPathCard.GetProductMoviePath(Card(), CardImageMode.Default));
        // 3 is no defined mode. It must be refused by the name of the parameter, not turned into a
        // path that leads nowhere.
        Assert.Throws<ArgumentOutOfRangeException>("mode", () => AssetPathCard.GetImagePath(Card(), CardImageType.Home, (CardImageMode)3));
    }

    [Fact]
    public void The_player_looks_like_his_gender_says()
    {
        Assert.Equal("CardImage/SDChara/FullSD_1000009002", AssetPathUser.GetUserImagePath(Gender.Women, UserImageType.FullSDReverse));
        // A player without a gender gets the picture numbered 9001, while a woman has 9002.
        Assert.Equal("CharaImage/battle_result/character_win_9001", AssetPathUser.GetUserImagePath(Gender.None, UserImageType.Win));
        // Both classes can give the player's figure and have to agree on it, so they are compared
        // with each other and not with a fixed text.
        Assert.Equal(AssetPathUser.GetUserImagePath(Gender.Men, UserImageType.FullSD), AssetPathCard.GetImagePath(Gender.Men, CardImageType.SdChara));
    }

    /// <summary>
    /// Quirky 3 leads through its row to king 25. Quirky 4 has no row and falls back to king 1. The
    /// last case takes its icon from the row of the reward type, not from the id.
    /// </summary>
    [Theory]
    [InlineData(RewardType.Item, 7, "Icons/ItemIcon/cake")]
    [InlineData(RewardType.Card, 1203, "CardImage/Thumbnail/Thumbnail_red")]
    [InlineData(RewardType.Quirky, 3, "CharaImage/character_sd/character_sd_0025")]
    [InlineData(RewardType.Quirky, 4, "CharaImage/character_sd/character_sd_0001")]
    [InlineData(RewardType.EventQuestStageOpen, 1, "Icons/RewardIcon/stage")]
    public void Every_reward_has_an_icon(RewardType type, uint id, string path) =>
        Assert.Equal(path, AssetPathReward.GetIconPath(new RewardData { RewardType = type, RewardId = id }));
}
