using Kelm.ResourceTables;
using Kelm.SpriteTables;

namespace Tests;

public class SpriteTableTests
{
    [Fact]
    public void Each_value_finds_its_picture_and_a_missing_one_finds_none()
    {
        Assert.Equal("card-frame-4-small", CardRarityFrameSpriteTable.Get().WithImageMode(CardRarity.ASR, CardImageMode.Sacred)!.Name);
        Assert.NotNull(ShieldIconSpriteTable.Get()[(uint)BattleAttribute.Black]);
        Assert.Null(BattleAttributeIconSpriteTable.Get()[BattleAttribute.None]);
        Assert.Equal(default, RecommendAttributeColor.GetRecommendAttributeColor(BattleAttribute.None));
    }
}
