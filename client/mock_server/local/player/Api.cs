/*
 * Answers the requests that create, log in, change and delete the player. A LocalApi builds the
 * whole response itself, while a LocalCompletion fills in a response that is handed to it, at
 * login from PlayerRow and several other tables. Player.Complete copies the row into the response,
 * so both completions that use it change the row first.
 */
using System.Globalization;
using Kelm.Core.Utils;
using Kelm.MockServer;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace Api.User.Connect
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response) =>
            response.WebViewUrl = response.WebViewResUrl = Folders.AddressOf(Path.Combine(Folders.Content, "resources", "Pages")).AbsoluteUri;
    }
}

namespace Api.User.Create
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request) =>
            new() { UserId = Player.UserId, OpenUserId = Player.OpenUserId, Uuid = Guid.NewGuid().ToString() };
    }
}

namespace Api.User.Login
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response)
        {
            // Must come first: on a new day it raises the count of login days and sets the times
            // that Complete copies below, and Greetings.Take reads that count too.
            Player.LogIn();
            Player.Complete(response.UserData);
            foreach (var unit in response.UserUnits) Units.AddEquipment(unit);
            response.UserEquipmentList = EquipmentTable.Instance.Known(
                static piece => EquipmentMaster.GetOrDefault(piece.EquipmentMasterId) != null, static piece => piece);
            response.UserKingQuirkyList = QuirkyTable.Instance.Known(
                static quirk => KingQuirkyMaster.GetOrDefault(quirk.KingQuirkyMasterId) != null, static quirk => quirk);
            response.UserGambits = [.. GambitTable.Instance.All()];
            response.ScenarioFlags = [.. StoryFlagTable.Instance.All()];
            response.RecoveryCounts = RecoveryMaster.Table.All.ToDictionary(static row => row.Id, Recoveries.CountOf);
            response.ReceivedKingClosenessRewardIds = Player.Row.ReceivedClosenessRewardIds;
            response.MissionPassStatus = SeasonPass.Current?.Status ?? MissionPassStatus.Normal;
            response.IsPurchaseAgeRegistered = Player.Row.IsPurchaseAgeRegistered;
            response.FinishedPlayGuideIds = Player.Row.FinishedPlayGuideIds;
            // Gives a picture at most once a day, since Take writes down the time of the greeting
            // whenever it returns one.
            response.FullScreenAppealList = Greetings.Take();
        }
    }
}

namespace Api.User.Data.Update
{
    public sealed class Completion : LocalCompletion<Request, Response>
    {
        public override void Complete(Request request, Response response)
        {
            // Both checks stand before the change, so a text that they throw on leaves the row as
            // it was.
            Letters.CheckName(request.UserName);
            Letters.CheckMessage(request.OpenMessage);
            Player.Change(row =>
            {
                // Without a birth date the stored one stays, while the fields below are
                // overwritten each time. Both 2000-1-5 and 2000-01-05 fit the format; a date in
                // another form throws before any field is set.
                if (request.BirthDate != null)
                    row.BirthDate = TimeUtility.ToUnixTime(DateTime.ParseExact(request.BirthDate, "yyyy-M-d", CultureInfo.InvariantCulture));
                row.OpenMessage = request.OpenMessage;
                row.MyPageCardId = request.MyPageCardId;
                row.ProfileCardId = request.ProfileCardId;
                row.ProfileCardImageMode = request.ProfileCardImageMode;
            });
            Player.Complete(response.UserData);
        }
    }
}

namespace Api.User.Delete
{
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // With no status row left, the next login makes a new player.
            MockDatabase.DeleteAll();
            return new();
        }
    }
}
