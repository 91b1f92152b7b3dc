/*
 * Checks the local server with players who have reached a limit: kings and cards fully raised, the
 * last rank of the season pass, or a full store of artifacts. The tests write straight into the
 * server's tables and logic to get there, then ask through the device as the client would. In each
 * case the limit must neither block missions nor cost currency or presents.
 */
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;
using Vintrel.Network;

namespace Tests;

/// <summary>Whoever has brought everything to its end goes on having his evenings, by the game's own rules.</summary>
public sealed class FinishedPlayerTests : IDisposable
{
    readonly ServedDevice _device = new();

    public FinishedPlayerTests()
    {
        // Must come before the login, which makes the player.
        NewPlayer.Make = NewPlayer.MakeOurs;
        _device.FetchRules();
        _device.Ask(new Api.User.Login.Request());
    }

    public void Dispose() => _device.Dispose();

    [Fact]
    public void Missions_that_he_can_not_do_any_more_count_as_done()
    {
        const uint train = 103, give = 105, open = 204;
        // Gives those of the three missions that are done but not yet received, in the order of
        // the server's list. Others that happen to be done are left out.
        uint[] Done() =>
        [
            .. _device.Ask(new Api.Mission.List.Request()).Missions
                .Where(static mission => mission is { MissionStatus: MissionStatus.ClearNotReceived, MissionMasterId: train or give or open })
                .Select(static mission => mission.MissionMasterId),
        ];
        // Copied into an array, because the loop writes to the table it was read from.
        MockDataUserKing[] kings = [.. MockDatabaseUserKing.Instance.All()];
        foreach (var king in kings)
        {
            // Asked before every king, the last one included: the missions stay open as long as a
            // single king can still be raised.
            Assert.Empty(Done());
            // The grade goes first, so that the highest level and closeness are read from a king
            // who already has his top grade.
            king.Grade = KingGradeMaster.GetMaxGrade(king.KingMasterId);
            (king.Level, king.ClosenessLevel) = (king.MaxLevel, king.MaxClosenessLevel);
            MockDatabaseUserKing.Instance.Update(king);
        }
        Assert.Equal([train, give], Done());
        foreach (var card in MockDatabaseUserCard.Instance.All().ToArray())
        {
            var board = new UserAbilityBoard { CardMasterId = card.CardMasterId, OpenPanelIds = [] };
            // Opens the board in rounds: each takes all panels that can be reached now and adds
            // them, which may bring others into reach. It ends when a round finds none. Only the
            // finished board is stored.
            while (board.GetNextPanels().ToArray() is { Length: > 0 } next)
                board.OpenPanelIds =
                [
                    .. board.OpenPanelIds,
                    .. next.Select(static panel => new OpenPanelId { PatternArrayIndex = panel.PatternArrayIndex, PanelId = panel.PatternPanelId }),
                ];
            MockDatabaseUserAbilityBoard.Instance.Update(new() { CardMasterId = card.CardMasterId, OpenPanelIds = board.OpenPanelIds });
        }
        Assert.Equal([train, give, open], Done());
    }

    [Fact]
    public void At_the_last_rank_of_the_pass_nobody_pays_for_points_or_is_told_of_them()
    {
        const uint premium = 1, plus = 2, step = 3;
        void Buy(uint offer) => _device.Ask(new Api.MissionPass.Status.Purchase.Request { MissionPassId = 1, MissionPassShopId = offer });
        // Gives the different states of the pass's daily missions as the home screen hears them,
        // so a single entry means that all of them agree.
        MissionStatus[] Told() => [.. _device.Ask(new Api.Mypage.Request()).CommonResponse.CommonGameStatus.MissionUpdates
            .Where(static update => update.MissionType == MissionType.MissionPassDailyMission).Select(static update => update.MissionStatus).Distinct()];
        Grant.Of([new() { RewardType = RewardType.PaymentDia, RewardNum = 2000 }]);
        // Two wins make at least one daily mission of the pass ready, which shows that they are
        // reported before the last rank.
        Missions.Note(new(MissionConditionType.QuestWinCount, 2));
        Assert.Contains(MissionStatus.ClearNotReceived, Told());
        // These points carry the pass to its last rank, after which the same missions are told as
        // timed out.
        SeasonPass.Current!.AddPoint(5000);
        Assert.Equal([MissionStatus.Timeout], Told());
        Assert.Throws<RequestException>(() => Buy(plus));
        // The one offer that is still sold, as the refusals before and after it show.
        Buy(premium);
        Assert.Throws<RequestException>(() => Buy(step));
        // 2000 granted less 500 for the one purchase that succeeded; the two refused ones took
        // nothing.
        Assert.Equal(1500u, MockLogicUserStatus.GetUserCurrency().PaymentCurrency);
    }

    [Fact]
    public void Artifacts_that_find_no_room_go_on_waiting_in_the_present_box()
    {
        RewardData Pieces(uint number) => new() { RewardType = RewardType.Equipment, RewardId = 13, RewardNum = number };
        // All 4998 pieces fit, so none goes to the present box. The limit is 5000, which leaves
        // room for two.
        Assert.False(Grant.Of([Pieces(4998)]).IsExistsPresentAdd);
        // Three presents of one piece each against two free places, so exactly one must fail.
        foreach (var _ in (int[])[1, 2, 3]) Presents.Put(Pieces(1), "");
        ulong[] Waiting() => [.. Presents.Waiting.Where(static present => present.RewardData.RewardId == 13).Select(static present => present.PresentId)];
        var ids = Waiting();
        var received = _device.Ask(new Api.Present.Result.Request { PresentIds = ids });
        Assert.Equal((2, 5000), (received.ReceivedRewards.UserEquipmentList.Length, EquipmentTable.Instance.Count()));
        // Presents are taken in the order asked for, so the third is the one reported as failed,
        // and it must still lie in the box.
        Assert.Equal(ids[2..], received.FailedPresentIds);
        Assert.Equal(ids[2..], Waiting());
        // With the store full, a direct grant is turned into a present instead of being lost.
        Assert.True(Grant.Of([Pieces(1)]).IsExistsPresentAdd);
    }
}
