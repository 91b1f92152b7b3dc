/*
 * Checks what a reward tile shows for its number, its marks and its frame. The constructor loads
 * one row for each master involved and builds a fresh view, and each test then drives it through
 * UpdateView alone. Results are read from the named child objects, where a part that is switched
 * off counts as not shown.
 */
using Kelm.UIParts.Reward;
using Tests.Master;

namespace Tests;

public class RewardTests
{
    readonly RewardInfoView _view;

    public RewardTests()
    {
        // The rows share Id 1, so the one RewardId used by Reward fits whichever type a test asks
        // for. The quirky row also needs the king it points to.
        MasterRows.Load(
            MasterRows.Row<ItemMaster>(new { Id = 1, ResourceName = "cake" }), MasterRows.Row<KingMaster>(new { Id = 1 }),
            MasterRows.Row<KingQuirkyMaster>(new { Id = 1, KingId = 1 }),
            MasterRows.Row<CardMaster>(new { Id = 1, Rarity = CardRarity.SSR, Attribute = BattleAttribute.Blue }),
            MasterRows.Row<EquipmentMaster>(new { Id = 1, ResourceName = "cup", Rarity = EquipmentRarity.SR }));
        _view = new Stage().Show<RewardInfoView>("<Use Template='UI/RewardInfoView'/>");
    }

    static RewardData Reward(uint number, RewardType type = RewardType.Item) => new() { RewardType = type, RewardId = 1, RewardNum = number };

    Transform Find(string name) => _view.Transform.Find(name)!;

    /// <summary>
    /// A lone 1 says nothing and is hidden, while the force flag brings out even a 0. The limit of
    /// 99999 is itself still written in full; only a larger number is cut to "99,999+".
    /// </summary>
    [Theory]
    [InlineData(1, false, null)]
    [InlineData(0, true, "0")]
    [InlineData(1234, false, "1,234")]
    [InlineData(99999, false, "99,999")]
    [InlineData(123456, false, "99,999+")]
    public void The_number_is_shown_when_it_says_something(uint number, bool force, string? text)
    {
        _view.UpdateView(new(Reward(number), forceShowOnlyNum: force) { MaxShowNum = 99999 });
        Assert.Equal(text, Find("RewardNum").Object.IsOn ? Find("RewardNumText").GetComponent<RichLabel>()!.Text : null);
    }

    [Fact]
    public void Of_several_marks_the_last_one_blinks_and_the_others_stay()
    {
        _view.UpdateView(new(Reward(1), valuablesFlag: 1));
        GameLoop.Step(0.5f);
        // A single mark is also the last one, so it blinks: half a second in, it is fully
        // transparent.
        Assert.Equal("0", Alphas());
        _view.UpdateView(new(Reward(1), isFirst: true, isChallengeMission: true));
        GameLoop.Step(0.5f);
        // Two marks are on now. The first holds at 1 while the last has faded to 0, and a second
        // later it is back.
        Assert.Equal("1 0", Alphas());
        GameLoop.Step(1);
        Assert.Equal("1 1", Alphas());
        _view.UpdateView(new(Reward(1), isChallengeMission: true, valuablesFlag: 1));
        // No frame passes before this check, so the mark in front must stand at full strength as
        // soon as the view is updated.
        Assert.StartsWith("1 ", Alphas());

        string Alphas() => string.Join(' ', Find("Marks").Children.Where(c => c.Object.IsOn).Select(c => c.GetComponent<CanvasGroup>()!.Alpha));
    }

    /// <summary>
    /// Equipment takes frame and background from its rarity, a card has a frame of its own on the
    /// plain background, and the quirky type switches both off, which gives the empty text.
    /// </summary>
    [Theory]
    [InlineData(RewardType.Item, "reward-frame-plain reward-back-plain")]
    [InlineData(RewardType.Card, "card-frame-5-small reward-back-plain")]
    [InlineData(RewardType.Equipment, "reward-frame-sr reward-back-sr")]
    [InlineData(RewardType.Quirky, "")]
    public void The_frame_tells_the_worth(RewardType type, string pictures)
    {
        _view.UpdateView(new(Reward(1, type)));
        Assert.Equal(pictures,
            string.Join(' ', new[] { "Frame", "Background" }.Select(Find).Where(f => f.Object.IsOn).Select(f => f.GetComponent<Image>()!.Sprite!.Name)));
        Assert.Equal(type == RewardType.Card, Find("MaskRoot").Object.IsOn);
    }
}
