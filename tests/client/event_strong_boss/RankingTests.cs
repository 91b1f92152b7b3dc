/*
 * Checks two view models of an event's ranking: the reward list, grouped into bands of ranks, and
 * the player list, cut to a window around the player. Both are built directly from rows or from
 * made-up users, without opening a popup.
 */
using Kelm.Popup.EventRanking;
using Kelm.Popup.EventRankingReward;
using Kelm.UseCase.Login;
using RankingUserInfo = Api.Event.Ranking.List.RankingUserInfo;

namespace Tests;

/// <summary>What an event's ranking shows a player, with the rows of the strong boss.</summary>
public sealed class RankingTests : IDisposable
{
    const uint EventId = 3;

    readonly HomeStage _home = new();

    public void Dispose() => _home.Dispose();

    /// <summary>One reward reaches over several ranks with rewards of their own.</summary>
    [Fact]
    public void Ranks_that_get_the_same_stand_together()
    {
        var bands = new EventRankingRewardListViewModel(new EventRankingRewardPopupViewModel(EventId, new()).EventRankingRewardMasters).ItemViewModels;
        // Each text is a band's rank label followed by its reward amounts, so bounds, grouping and
        // order are checked together.
        Assert.Equal(
            ["1位 1 1000 5", "2〜10位 1 700 3", "11〜100位 1 500 2", "101〜500位 300 1", "501〜1,000位 200", "1,001位〜 100"],
            bands.Select(static band => $"{band.GetRankText()} {string.Join(' ', band.RewardInfoViewModels.Select(static reward => reward.RewardNum))}"));
    }

    [Theory]
    [InlineData(40, 20, 6, 25)]
    [InlineData(40, 3, 1, 20)]
    [InlineData(40, 38, 21, 40)]
    [InlineData(20, 19, 1, 20)]
    [InlineData(40, 0, 1, 40)] // who isn't ranked sees them all
    public void A_player_sees_more_of_those_before_him(int count, uint own, uint first, uint last)
    {
        var me = UserAccountUseCaseFactory.Create().GetOpenUserId();
        // The users are handed over from the last rank to the first, so the view model can't rely
        // on their order.
        RankingUserInfo[] users =
        [
            .. Enumerable.Range(1, count).Reverse()
                .Select(rank => new RankingUserInfo
                {
                    Rank = (uint)rank, OpenUserId = rank == own ? me : $"{rank}", RankingTabFlags = RankingTabFlags.Mine, UserName = "", OpenMessage = "",
                }),
        ];
        var list = new EventRankingPopupLIstViewModel(users, EventId, RankingTabFlags.Mine);
        // The window holds 20 rows. Rank 20 of 40 sees 14 before him and 5 after, 6 to 25; near
        // either end it shifts inward, so rank 38 sees 21 to 40.
        Assert.Equal((first, last), (list.DataList[0].Rank, list.DataList[^1].Rank));
        if (own != 0) Assert.Equal(own - 1, list.DataList[list.NextIndex].Rank);
    }
}
