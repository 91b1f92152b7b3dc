/*
 * Feeds one event popup with made-up values as soon as the component starts. OnStart calls
 * ShowAsync, which picks the popup by _kind. The two ranking popups share s_ranking, and MakeUser
 * makes the rows of the ranking.
 */
using Kelm.Popup.EventBossAppearPopup;
using Kelm.Popup.EventCardBonus;
using Kelm.Popup.EventRanking;
using Kelm.Popup.EventRankingReward;
using Kelm.Popup.EventRewardAllGetPopup;
using Kelm.Popup.EventRewardListPopup;
using Kelm.Popup.EventRewardPointLog;
using Kelm.Popup.EventStoryOpenPopup;
using RankingUserInfo = Api.Event.Ranking.List.RankingUserInfo;

namespace Kelm.Scene.Event;

/// <summary>Opens a popup of the events over a scene, to look at it.</summary>
public sealed class EventPopupSample : Component
{
    /// <summary>
    /// Without a set value this is PointLog, the first of Kind.
    /// </summary>
    readonly Kind _kind;

    enum Kind { PointLog, Complete, Rewards, StoryRewards, CardBonus, Ranking, RankingRewards, BossAppear, StoryOpen }

    protected override void OnStart() => ShowAsync().Forget();

    /// <summary>
    /// Rewards has no arm of its own, so it falls to the last one, as a value outside Kind would.
    /// </summary>
    Task ShowAsync() => _kind switch
    {
        Kind.PointLog => EventRewardPointLogPopup.ShowAsync(
            [.. Enumerable.Range(1, 8).Select(static i => new EventRewardPointLogListItemViewModel
                { Number = i, BasePoint = 12_345, EventBonusRate = 110, TotalPoint = 25_924 })]),
        Kind.Complete => EventRewardCompletePopup.ShowAsync(new(2)),
        Kind.StoryRewards => EventRewardListPopup.ShowAsync(new(1, 1234)),
        Kind.CardBonus => EventCardBonusPopup.ShowAsync(EventCardBonusMaster.Table.FindByEventId(1)),
        Kind.Ranking => EventRankingPopup.ShowAsync(new(3, s_ranking, [.. Enumerable.Range(1, 30).Select(MakeUser)])),
        Kind.BossAppear => EventBossAppearPopup.ShowAsync(new(new() { BossQuestStageId = 1501 })),
        Kind.StoryOpen => EventStoryOpenPopup.ShowAsync(new("3", "打ちあがらない打ちあげ")),
        Kind.RankingRewards => EventRankingRewardPopup.ShowAsync(new(3, s_ranking)),
        _ => EventRewardListPopup.ShowAsync(new(3, 61_000)),
    };

    /// <summary>
    /// Agrees with MakeUser's row for rank 12: 83,000 - 12 * 980 = 71,240. Change both together.
    /// </summary>
    static readonly EventRankingInfo s_ranking = new() { Score = 71_240, Rank = 12 };

    /// <summary>
    /// Scores fall by 980 a rank, from 82,020 at rank 1 to 53,600 at rank 30; from rank 85 on they
    /// would drop below 0, which a uint can't hold. Card ids go round in eights: rank 1 gives 201,
    /// rank 7 gives 801, rank 8 gives 101. With all three flags a user passes the filter of each
    /// tab.
    /// </summary>
    static RankingUserInfo MakeUser(int rank) => new()
    {
        Rank = (uint)rank, Score = 83_000 - (uint)rank * 980, UserLevel = 60, UserName = "さすらいの紙芝居一座", OpenMessage = "台本は、かじられる前に覚えましょう。",
        ProfileCardId = (uint)(rank % 8 + 1) * 100 + 1, RankingTabFlags = RankingTabFlags.Mine | RankingTabFlags.Top20 | RankingTabFlags.Border,
    };
}
