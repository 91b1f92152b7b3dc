/*
 * Takes a client through a new player's first session over a loopback server, from connecting to
 * winning the first main stage. Each answer feeds the next call: the resource address and revision
 * for the download, the user id and keys for later calls, the unit and battle id for the fight.
 * The client's settings are static, so the constructor points them at the loopback server and
 * Dispose puts them back.
 */
using Kelm.Core.Downloader;
using Kelm.Core.Property;
using Kelm.Network;

namespace Tests;

/// <summary>The way from the title to the first victory, with the game's real rules and over the real protocol.</summary>
public sealed class FirstRoadTests : IDisposable
{
    readonly ServedDevice _device = new();
    readonly Loopback.GameServer _server;

    public FirstRoadTests()
    {
        // Chosen before any account is made, since the test checks what a new player owns.
        MockServer.Local.NewPlayer.Make = MockServer.Local.NewPlayer.MakeOurs;
        _server = new(_device.Server);
        Request.Core.UpdateBaseURL(_server.Url);
    }

    public void Dispose()
    {
        // Address, key and user id live in the static Request.Core and would otherwise reach the
        // next test.
        Request.Core.UpdateBaseURL(BuildSettings.ServerUrl);
        Request.Core.ResetHmacKey();
        Request.Core.CommonRequestCache.UserId = 0;
        _server.Dispose();
        MasterDataDownloader.Destroy();
        _device.Dispose();
    }

    /// <summary>
    /// Runs the call to its end before returning, so the calls below happen strictly in order.
    /// </summary>
    static TResponse Ask<TRequest, TResponse>(Request<TRequest, TResponse> request) where TRequest : Request where TResponse : Response =>
        request.ConnectAsync().RunToEnd().Result;

    [Fact]
    public void A_new_player_wins_the_first_stage()
    {
        var connect = Ask(new Api.User.Connect.Request());
        Assert.Equal(_server.Url, connect.ServerUrl);
        RevisionManagedDataDownloader.ResourceUrl = connect.ResourceUrl;
        MasterDataDownloader.Initialize();
        BatchDownloader.CreateAsync([new() { Downloader = MasterDataDownloader.Instance!, Revision = connect.CommonResponse.MasterDataVersion }])
            .RunToEnd().Result!.DownloadAsync().RunToEnd();

        var account = Ask(new Api.User.Create.Request());
        Request.Core.CommonRequestCache.UserId = account.UserId;
        // Login needs the account's key. The session's part arrives only with the login answer and
        // is then appended to the account's part, in that order.
        Request.Core.UpdateHmacKey(account.HmacKey);
        var login = Ask(new Api.User.Login.Request { Uuid = account.Uuid });
        Request.Core.UpdateHmacKey([.. account.HmacKey, .. login.SessionHmacKey]);
        Assert.Equal([102u, 202, 302, 502], login.UserCards.Select(card => card.CardMasterId));
        Assert.Equal([(10003u, 10_000u), (30001u, 5u), (60001u, 30u)], login.UserItems.Select(item => (item.ItemMasterId, item.Number)));
        Assert.Equal((0u, 0u, 50u, 50u),
            (login.UserCurrency.FreeCurrency, login.UserCurrency.PaymentCurrency, login.UserStatus.Stamina.Current, login.UserStatus.Stamina.Max));
        Assert.Equal([1u], login.UserShields.Select(shield => shield.ShieldId));
        Assert.All(login.UserKings, king => Assert.NotEqual(0u, king.BattleParameter.MaxHp));
        var unit = login.UserUnits[0];
        Assert.Equal([102u, 202, 302, 502], unit.Characters.Select(character => character.MainCardId));

        Ask(new Api.User.Data.Update.Request { UserName = "ルイ", UserGender = Gender.Men, BirthDate = "2020-12-31" });
        Ask(new Api.Tutorial.Status.Request { Progress = 9999 });
        Ask(new Api.Mypage.Request());
        Assert.NotEmpty(Ask(new Api.Purchase.List.Request()).PurchaseItems);

        var stage = Ask(new Api.Quest.List.Request()).StageList.First(stage => stage.QuestStageId.Type == QuestStageType.Main).QuestStageId;
        // The unit is saved back just as the login gave it.
        Ask(new Api.User.Unit.Save.Request { SaveUnitList = [unit] });
        var battle = Ask(new Api.Quest.Battle.Start.Request { QuestStageId = stage, UnitId = unit.UnitId });
        Assert.All(battle.Waves, wave => Assert.NotEmpty(wave.Enemies));
        var result = Ask(new Api.Quest.Battle.Result.Request { LogBattleId = battle.LogBattleId, IsWin = true, ClearStars = [true, true, true] });
        Assert.True(result.IsFirstWin);
        Assert.Contains(result.StageList, next => next.QuestStageId.Type == QuestStageType.Main);

        var refused = 0u;
        // When the handler answers true, the caller gets null instead of an exception, so the code
        // has to be caught inside the handler.
        Assert.Null(Ask(new Api.Inherit.Confirm.Request
        {
            ErrorHandler = code =>
            {
                refused = code;
                return Task.FromResult(true);
            },
        }));
        Assert.Equal((uint)ErrorCode.Cancel, refused);
    }
}
