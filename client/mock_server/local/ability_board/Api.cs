/*
 * Opens panels on the ability board of a card. The stored board is taken, or an empty one begun,
 * and the panels are opened on that object one after another; then the offered items are compared
 * with the price, paid, and the board is stored. Each refusal comes before the board is stored, so
 * payment and Update have to stay behind the checks.
 */
using Kelm.AbilityBoard;
using Kelm.MockServer;
using MockServer.Converter;
using MockServer.Database;
using MockServer.Local;
using MockServer.Logic;

namespace Api.User.AbilityBoard.Open
{
    /// <summary>Panels are opened together or not at all, for the items that they need; one of the first pattern also for art supplies.</summary>
    public sealed class LocalApi : LocalApi<Request, Response>
    {
        const string Unreachable = "このパネルはまだ開放できません", WrongPrice = "開放に必要なアイテムが変わりました";

        protected override Response Answer(Request request)
        {
            // The player must own the card; without it no panel can be reached, hence the same
            // message.
            var card = MockDatabaseUserCard.Instance.FindByKey(request.CardMasterId) ?? throw Refusal.Because(Unreachable);
            var board = MockDatabaseUserAbilityBoard.Instance.FindByKey(request.CardMasterId) ?? new() { CardMasterId = request.CardMasterId };
            var panels = Open(board, request.OpenPanelIds);
            // Payment.Take only finds out whether the player has the offered items, not whether
            // they are the right ones, so the price is settled here first.
            if (!IsPrice(panels, request.ConsumeItemList ?? [])) throw Refusal.Because(WrongPrice);
            var items = Payment.Take(request.ConsumeItemList);
            MockDatabaseUserAbilityBoard.Instance.Update(board);
            Missions.Note(new(MissionConditionType.AbilityBoardReinforce, (uint)panels.Count) { CardId = request.CardMasterId });
            return new()
            {
                UserAbilityBoard = UserAbilityBoardConverter.Convert(board),
                UserCard = UserCardConverter.Convert(card),
                UserItemList = [.. items.Select(UserItemConverter.Convert)],
            };
        }

        /// <summary>Step by step, from what is open already: each panel needs an open one beside it.</summary>
        static List<AbilityBoardCardPanelMaster> Open(MockDataUserAbilityBoard board, OpenPanelId[] ids)
        {
            var opened = new List<AbilityBoardCardPanelMaster>();
            var waiting = ids.ToList();
            while (waiting.Count > 0)
            {
                // Worked out anew in each round, because a panel just opened brings others into
                // reach. The order of the request therefore doesn't matter: if B lies beside A,
                // and A beside an open panel, a request for B and A opens A first and then B.
                var next = new UserAbilityBoard { CardMasterId = board.CardMasterId, OpenPanelIds = [.. board.OpenPanelIds] }.GetNextPanels()
                    .ToDictionary(static panel => (panel.PatternArrayIndex, panel.PatternPanelId));
                var reached = waiting.FindIndex(id => next.ContainsKey((id.PatternArrayIndex, id.PanelId)));
                // Each round removes one waiting panel or ends here, so the loop can't run
                // forever.
                if (reached < 0) throw Refusal.Because(Unreachable);
                opened.Add(next[(waiting[reached].PatternArrayIndex, waiting[reached].PanelId)]);
                board.OpenPanelIds = [.. board.OpenPanelIds, waiting[reached]];
                waiting.RemoveAt(reached);
            }
            return opened;
        }

        static bool IsPrice(List<AbilityBoardCardPanelMaster> panels, ConsumeItem[] items)
        {
            // The other way to pay: one panel of pattern 0 for a single piece of art supplies that
            // fits the card's rarity. Anything else has to meet the normal price below.
            if (panels is [{ PatternArrayIndex: 0 } root] && items is [{ Number: 1 } supplies]
                && AbilityBoardHelper.GetArtSupplies(CardMaster.Get(root.CardId).Rarity).Any(item => item.Id == supplies.ItemMasterId)) return true;
            var needs = new OrderedDictionary<uint, uint>();
            AbilityBoardHelper.CalculateNeedItems(panels, needs);
            // The number must match exactly: where 3 pieces are needed, 4 are refused as well as
            // 2.
            return items.Length == needs.Count && items.All(item => needs.TryGetValue(item.ItemMasterId, out var count) && count == item.Number);
        }
    }
}
