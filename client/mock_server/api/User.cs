/*
 * Answers the calls about the player: connecting, login, name and gender, Kings, units and ability
 * boards. The calls that spend items consume them first, then change the King or the board, and
 * convert the changed row for the answer. Converters may read other tables themselves, so a change
 * has to be stored before anything that depends on it is converted. The answers carry the new
 * state, which spares the client a second call.
 */
using Kelm.Core;
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Logic;

namespace Api.User.Connect
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request) => new() { ResourceUrl = Kelm.MockServer.MockServer.ResourceUrl };
    }
}

namespace Api.User.Login
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Has to come first: Tell reads the tables, so what the login changes is already in
            // the answer.
            MockLogicUserLogin.OnLogin();
            return Tell();
        }

        /// <summary>All that the player has.</summary>
        internal static Response Tell() => new()
        {
            UserData = MockLogicUserData.Get(),
            UserStatus = MockLogicUserStatus.Get(),
            UserItems = MockLogicUserItem.GetArray(),
            UserCards = MockLogicUserCard.GetArray(),
            UserKings = MockLogicUserKing.GetArray(),
            UserUnits = MockLogicUserUnit.GetArray(),
            UserShields = MockLogicUserShield.GetArray(),
            UserAbilityBoards = MockLogicUserAbilityBoard.GetArray(),
            UserCurrency = MockLogicUserStatus.GetUserCurrency(),
            FinishedPlayGuideIds = [.. PlayGuideMaster.Table.All.Select(static guide => guide.Id)],
        };
    }
}

namespace Api.User.Data.Update
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var row = MockLogicUserData.Row;
            (row.UserName, row.UserGender) = (request.UserName, request.UserGender);
            // Setting the fields stores nothing by itself. Update writes the table to the device.
            MockDatabaseUserData.Instance.Update(row);
            return new() { UserData = MockLogicUserData.Get() };
        }
    }
}

namespace Api.User.King.LevelUp
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var king = MockLogicUserKing.Get(request.KingMasterId);
            var gained = 0u;
            var items = new List<UserItem>();
            foreach (var item in request.ConsumeItemList)
            {
                // Converted at once, so the entry shows the row as it is after this step.
                items.Add(UserItemConverter.Convert(MockLogicUserItem.Consume(item.ItemMasterId, item.Number)));
                // Money is consumed like the rest but adds no experience, and it is never asked
                // for its ExpItemValues. Three items of 100 together with 500 money give 300. The
                // cast makes the product 64 bits wide: 100,000 times 50,000 is 5,000,000,000,
                // which doesn't fit a uint.
                if (item.ItemMasterId != (uint)ItemId.Money)
                    gained = gained.Plus((ulong)ItemMaster.Get(item.ItemMasterId).GetValues<ExpItemValues>().AddExp * item.Number);
            }
            // The experience of all items is added in one call, after the last one is consumed.
            MockLogicUserKing.AddExp(king, gained);
            return new() { UserKing = UserKingConverter.Convert(king), UserItemList = [.. items] };
        }
    }
}

namespace Api.User.King.GradeUp
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            var king = MockLogicUserKing.Get(request.KingMasterId);
            // Checked before anything is consumed, so a refused call costs nothing. It answers
            // with the King as he is and an empty item list.
            if (!king.IsLevelMax)
            {
                Log.Error("レベルが最大ではありません");
                return new() { UserKing = UserKingConverter.Convert(king), UserItemList = [] };
            }
            var items = Array.ConvertAll(
                request.ConsumeItemList, static item => UserItemConverter.Convert(MockLogicUserItem.Consume(item.ItemMasterId, item.Number)));
            // MaxLevel is worked out from the grade, so this step can raise the limit and make
            // IsLevelMax false again. Level and experience stay as they are. If consuming an item
            // throws, this line isn't reached and the grade is kept.
            king.Grade++;
            MockDatabaseUserKing.Instance.Update(king);
            return new() { UserKing = UserKingConverter.Convert(king), UserItemList = items };
        }
    }
}

namespace Api.User.Unit.Save
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // Each unit replaces its stored row whole, or is added when its id is new. Units that
            // the request leaves out aren't touched.
            foreach (var unit in request.SaveUnitList) MockDatabaseUserUnit.Instance.Update(UserUnitConverter.ToMockDataUserUnit(unit));
            return new();
        }
    }
}

namespace Api.User.AbilityBoard.Open
{
    public sealed class MockApi : MockApiBase<Request, Response>
    {
        protected override Response Answer(Request request)
        {
            // A card without an open panel may have no row yet. The new board exists only in
            // memory until Update adds it below.
            var board = MockDatabaseUserAbilityBoard.Instance.FindByKey(request.CardMasterId) ?? new() { CardMasterId = request.CardMasterId };
            // Kept as rows and converted only for the answer, so the numbers are those after the
            // last panel. Rows have no equality of their own, so Distinct goes by reference: an
            // item that two panels need is listed once if Consume hands back the same row both
            // times.
            var changed = new List<MockDataUserItem>();
            foreach (var id in request.OpenPanelIds)
            {
                var panel = AbilityBoardCardPanelMaster.Get(request.CardMasterId, id.PatternArrayIndex, id.PanelId);
                // Select is lazy, and AddRange runs it here exactly once. Enumerating it again
                // would consume the items again.
                changed.AddRange(panel.GetNeedItems().Select(static item => MockLogicUserItem.Consume(item.ItemMasterId, item.Number)));
            }
            board.OpenPanelIds = [.. board.OpenPanelIds, .. request.OpenPanelIds];
            // Must be stored before the card is converted, because UserCardConverter reads the
            // open panels from this table. Otherwise the card would come back without the strength
            // of the new panels.
            MockDatabaseUserAbilityBoard.Instance.Update(board);
            return new()
            {
                UserAbilityBoard = UserAbilityBoardConverter.Convert(board),
                UserCard = UserCardConverter.Convert(MockDatabaseUserCard.Instance.FindByKey(request.CardMasterId)
                    ?? throw new KeyNotFoundException($"The player has no card {request.CardMasterId}.")),
                UserItemList = [.. changed.Distinct().Select(UserItemConverter.Convert)],
            };
        }
    }
}
