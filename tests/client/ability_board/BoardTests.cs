/*
 * Plays the ability board against a pretended device and its server, with a small set of rules
 * loaded for one card. Most tests build a pattern view model, tap panels through ToggleSelect,
 * refresh the reachable ones with UpdateSelectable and compare the whole board as a string of one
 * letter per panel. Others pay for panels, either through the presenter logic or by sending the
 * open request straight to the device. The constructor loads the rules and logs in before a test
 * starts, because the card and the item counts are read from the logged-in player.
 */
using Kelm.AbilityBoard;
using Kelm.UseCase;
using Kelm.UseCase.Card;
using Kelm.UseCase.Item;
using Vintrel.Network;
using static Tests.Master.MasterRows;
using static Tests.PlayedDevice;

namespace Tests;

public sealed class BoardTests : IDisposable
{
    const uint Card = 101, Supplies = 170001;

    /// <summary>A row of six; a fork from 6 over 7 or 8 to 9; and 10, to which no way leads.</summary>
    static readonly (uint, uint[])[] s_branch =
        [(1, [2]), (2, [1, 3]), (3, [2, 4]), (4, [3, 5]), (5, [4, 6]), (6, [5, 7, 8]), (7, [6, 9]), (8, [6, 9]), (9, [8, 7]), (10, [])];

    /// <summary>
    /// Field initializers run from top to bottom before the constructor's body, so the device
    /// exists before the use cases are set up; Dispose takes them down in the opposite order.
    /// </summary>
    readonly PlayedDevice _device = new();
    readonly IDisposable _useCases = UseCaseInitializer.Initialize();

    public BoardTests()
    {
        // The branch goes in as pattern 1. Pattern 0 also exists: it has three panels and is the
        // one that art supplies can open.
        Rules.Load([
            .. Rules.Board(Card, 1, s_branch),
            Row<ItemMaster>(new { Id = Supplies, ItemType = ItemType.ArtSupplies, Value1 = CardRarity.SSR }),
        ]);
        LogIn();
    }

    public void Dispose()
    {
        _useCases.Dispose();
        _device.Dispose();
    }

    /// <summary>
    /// Builds new logic over the player's card at each access. A test that needs the panels and the
    /// card data to belong together must keep one instance in a local. The card has to be there, so
    /// this works only after the login.
    /// </summary>
    static AbilityBoardPresenterLogic Logic => new(new(UserCardUseCaseFactory.Create().GetOrDefault(Card)!));

    /// <summary>
    /// Writes one letter per panel in the order of the view models, so position n stands for panel
    /// n + 1 of the branch. A panel in some other state shows as a dot.
    /// </summary>
    static string States(AbilityBoardPatternViewModel pattern) => string.Concat(pattern.PanelViewModels.Select(static panel => panel.State.Value switch
    {
        PanelState.Open => 'o',
        PanelState.Selected => 'x',
        PanelState.Selectable => '?',
        _ => '.',
    }));

    /// <summary>Taps panels one after another, and tells what each looks like in the end.</summary>
    [Theory]
    [InlineData("o?........")]
    [InlineData("oxxxx?....", 5)] // three roads from the nearest one within reach
    [InlineData("ox?.......", 5, 3)] // what hung on it falls away
    [InlineData("o?........", 1)]
    [InlineData("o?........", 10)]
    [InlineData("oxxxxx?xx.", 9)] // over 8, which 9 names first
    [InlineData("oxxxxxxxx.", 9, 7)]
    [InlineData("oxxxxxx?x.", 9, 7, 8)] // 9 still hangs on 7
    public void A_tap_on_a_far_panel_chooses_the_shortest_way_to_it(string states, params int[] taps)
    {
        var pattern = Logic.CreatePatternViewModel(1);
        // UpdateSelectable runs only when ToggleSelect reports a change. With the taps 5 and 3,
        // the first selects 2 to 5, and the second drops 3 together with 4 and 5, which leaves
        // "ox?.......".
        foreach (var id in taps)
            if (pattern.ToggleSelect(pattern.PanelViewModels.First(panel => panel.PanelId == id))) pattern.UpdateSelectable();
        Assert.Equal(states, States(pattern));
        // Checks that the list of selected panels agrees with the states shown, so that neither
        // can drift from the other.
        Assert.Equal(states.Count('x'), pattern.SelectedPanels.Count);
    }

    [Fact]
    public void Whoever_cannot_pay_may_choose_all_the_same()
    {
        // A panel costs 15 threads. One leaves 5 of the 20, so panel 3 is already marked as too
        // dear once panel 2 is selected; selecting it brings the sum to 30 and turns the pattern's
        // own IsEnough to false.
        var pattern = Logic.CreatePatternViewModel(1); // 20 threads: enough for one panel
        var second = pattern.PanelViewModels.ElementAt(1);
        Assert.True(pattern.IsEnough && second.IsEnough.Value);
        pattern.ToggleSelect(second);
        pattern.UpdateSelectable();
        Assert.True(pattern.IsEnough);
        Assert.False(pattern.PanelViewModels.ElementAt(2).IsEnough.Value);
        pattern.ToggleSelect(pattern.PanelViewModels.ElementAt(2));
        pattern.UpdateSelectable();
        Assert.False(pattern.IsEnough);
    }

    [Fact]
    public void Roads_are_drawn_once_and_tell_whether_a_way_is_open()
    {
        var pattern = Logic.CreatePatternViewModel(1);
        // Two neighbours name each other, yet their road appears once, with the higher panel
        // first. The two roads from 9 follow the order in which 9 names its neighbours: 8, then 7.
        Assert.Equal([(2, 1), (3, 2), (4, 3), (5, 4), (6, 5), (7, 6), (8, 6), (9, 8), (9, 7)],
            pattern.RoadViewModels.Select(static road => ((int)road.Panel1.PanelId, (int)road.Panel2.PanelId)));
        // Reads the present state by subscribing and disposing at once. This relies on State
        // handing its current value to a new subscriber straight away; otherwise the default would
        // come back.
        RoadState State(int road)
        {
            var last = default(RoadState);
            pattern.RoadViewModels[road].State.Subscribe(state => last = state).Dispose();
            return last;
        }
        Assert.Equal((RoadState.Unlock, RoadState.Lock), (State(0), State(1)));
        // Selecting panel 2 alone moves both roads on: the one to panel 1 becomes Open and the one
        // to panel 3 Unlock, without a call to UpdateSelectable.
        pattern.ToggleSelect(pattern.PanelViewModels.ElementAt(1));
        Assert.Equal((RoadState.Open, RoadState.Unlock), (State(0), State(1)));
    }

    [Fact]
    public void Art_supplies_open_a_panel_of_the_first_pattern_in_place_of_its_items()
    {
        // One instance is kept here, because the panel, the question and the card data checked
        // below must share the same state.
        var logic = Logic;
        var root = logic.CreatePatternViewModel(0);
        var panel = root.PanelViewModels.ElementAt(1);
        var question = new AbilityBoardRootOpenConfirmViewModel(logic.CardDataModel, panel);
        Assert.Equal((Supplies, 1u), (question.ArtSuppliesItemList[0].NeedItemData.Id, question.ArtSuppliesItemList[0].NeedItemData.Num));
        var (threads, supplies) = (Having(Rules.Thread), Having(Supplies));
        GameLoop.Run(logic.OpenPanelAsync([panel], question.ArtSuppliesItemList));
        // The threads stay as they were and one supply is gone, so the supply replaced the usual
        // price and was not added to it.
        Assert.Equal((threads, supplies - 1), (Having(Rules.Thread), Having(Supplies)));
        Assert.True(panel.IsOpen);
        Assert.Equal(105u, logic.CardDataModel.BattleParameter.MaxHp);
        // Opening marks the panel itself; the next one shows as selectable after this refresh.
        root.UpdateSelectable();
        Assert.Equal("oo?", States(root));
    }

    /// <summary>The panels of a branch that are asked for, and what is paid.</summary>
    [Theory]
    [InlineData(Rules.Thread, 15, 3)] // not within reach
    [InlineData(Rules.Thread, 15, 1)] // open already
    [InlineData(Rules.Thread, 15, 2, 2)]
    [InlineData(Rules.Thread, 14, 2)]
    [InlineData(Rules.Gift, 15, 2)]
    [InlineData(Supplies, 1, 2)] // only for the first pattern
    [InlineData(Rules.Thread, 30, 2, 3)] // more than he has
    public void The_server_refuses_what_cannot_be_opened_and_takes_nothing(uint item, uint number, params int[] panels)
    {
        var before = Having(item);
        // The request goes straight to the device, past the checks of the view models, so the
        // refusal has to come from the server's side.
        Assert.ThrowsAny<RequestException>(() => _device.Device.Ask(new Api.User.AbilityBoard.Open.Request
        {
            CardMasterId = Card,
            OpenPanelIds = [.. panels.Select(static id => new OpenPanelId { PatternArrayIndex = 1, PanelId = (uint)id })],
            ConsumeItemList = [new() { ItemMasterId = item, Number = number }],
        }));
        // Logging in again brings the client's data up to date with the server, so the count and
        // the board below would show anything taken or opened in spite of the refusal.
        LogIn();
        Assert.Equal(before, Having(item));
        Assert.Equal("o?........", States(Logic.CreatePatternViewModel(1)));
    }

    [Fact]
    public void Several_panels_are_opened_at_once_in_any_order()
    {
        // The player starts with 20 threads, so 100 more make 120, and paying 30 for two panels
        // leaves the 90 expected below.
        MockServer.Logic.MockLogicUserItem.AddItemData(ItemMaster.Get(Rules.Thread), 100);
        var opened = _device.Device.Ask(new Api.User.AbilityBoard.Open.Request
        {
            CardMasterId = Card,
            OpenPanelIds = [new() { PatternArrayIndex = 1, PanelId = 3 }, new() { PatternArrayIndex = 1, PanelId = 2 }],
            ConsumeItemList = [new() { ItemMasterId = Rules.Thread, Number = 30 }],
        });
        Assert.Equal((110u, 90u), (opened.UserCard.BattleParameter.MaxHp, opened.UserItemList[0].Number));
    }

    static uint Having(uint item) => UserItemUseCaseFactory.Create().GetNumber(item);
}
