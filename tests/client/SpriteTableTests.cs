/*
 * Looks up pictures and colours in the sprite tables by enum value or grade, and pins down what
 * comes back where there is none.
 */
using Kelm.AbilityBoard;
using Kelm.ResourceTables;
using Kelm.SpriteTables;

namespace Tests;

public class SpriteTableTests
{
    [Fact]
    public void Each_value_finds_its_picture_and_a_missing_one_finds_none()
    {
        Assert.Equal("card-frame-4-medium", CardRarityFrameSpriteTable.Get().WithImageMode(CardRarity.ASR, CardImageMode.Sacred)!.Name);
        Assert.NotNull(ShieldIconSpriteTable.Get()[(uint)BattleAttribute.Black]);
        Assert.Null(BattleAttributeIconSpriteTable.Get()[BattleAttribute.None]);
        Assert.Equal(default, RecommendAttributeColor.GetRecommendAttributeColor(BattleAttribute.None));
        // Grade 0 has no picture, and 99 gets that of grade 5 instead of none.
        Assert.Equal([null, "grade-2", "grade-5"], new uint[] { 0, 2, 99 }.Select(g => KingGradeSpriteTable.Instance.GetPanelSprite(g)?.Name));
    }

    [Fact]
    public void Every_panel_of_an_ability_board_has_a_picture_in_every_state()
    {
        // Values come from the enums, so a new type or state is tested at once. The root panels
        // are told by their range: a new root type must lie between RootStart and RootTyrantLock,
        // or the branch table is asked for it.
        foreach (var type in Enum.GetValues<AbilityBoardPanelType>().Where(static t => t != AbilityBoardPanelType.None))
            foreach (var state in Enum.GetValues<PanelState>())
                Assert.NotNull(type is >= AbilityBoardPanelType.RootStart and <= AbilityBoardPanelType.RootTyrantLock
                    ? AbilityBoardRootPanelSpriteTable.Instance.GetPanelSprite(type, state)
                    : AbilityBoardBranchPanelSpriteTable.Instance.GetPanelSprite(type, state));
    }
}
