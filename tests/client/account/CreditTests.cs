/*
 * Checks which credits the popup lists for a part of the story and in what order. The rows are
 * loaded into a started game first, and the view model is created after them. GetCredits then
 * filters by category and part, and MaxPart tells how many parts can be chosen.
 */
using Kelm.Popup.Credit;
using static Tests.Master.MasterRows;

namespace Tests;

public sealed class CreditTests
{
    static readonly DateTime s_ended = new(2001, 1, 1), s_open = new(2999, 1, 1);

    [Fact]
    public void A_part_names_those_who_worked_on_it_and_on_all_parts()
    {
        using var game = new StartedGame();
        Load(
        [
            Credit(1, 2, 0), Credit(2, 1, 1, 3), Credit(3, 1, 0), Credit(4, 0, 2), Credit(5, 0, 9, s_ended),
            Row<CreditMaster>(new { Id = 6, CreditCategory = CreditCategory.Cast, PartNumbers = new uint[] { 8 }, EndAt = s_open,
                CreditUsedScene = CreditUsedScene.EndrollOnly }),
        ]);
        var credits = new CreditPopupViewModel();
        // The highest part still counted is 3. Part 9 belongs to a credit that has ended and part
        // 8 to one for the end roll only, so neither raises it.
        Assert.Equal(3u, credits.MaxPart);
        Assert.Equal([2u, 3, 1], Names(1));
        Assert.Equal([4u, 3, 1], Names(2));
        Assert.Equal([2u, 3, 1], Names(3));
        Assert.Empty(credits.GetCredits(CreditCategory.Music, 1));

        IEnumerable<uint> Names(uint part) => credits.GetCredits(CreditCategory.Cast, part).Select(static credit => credit.Id);
    }

    static object Credit(uint id, uint priority, params uint[] parts) => Row<CreditMaster>(new
    {
        Id = id, Priority = priority, PartNumbers = parts, CreditCategory = CreditCategory.Cast, EndAt = s_open, CreditUsedScene = CreditUsedScene.All,
    });

    static object Credit(uint id, uint priority, uint part, DateTime end) => Row<CreditMaster>(new
    {
        Id = id, Priority = priority, PartNumbers = new[] { part }, CreditCategory = CreditCategory.Cast, EndAt = end, CreditUsedScene = CreditUsedScene.All,
    });
}
