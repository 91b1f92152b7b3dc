/*
 * Feeds the view models of three popups with a few master rows and checks what they work out: the
 * filters a star presets, the rules of a King and how they are saved, and the values of two
 * shields. The rows are loaded first, through Load or LoadCard. A save goes through SaveAllAsync
 * to the mock server of PlayedDevice, while Stored reaches the cards that the client keeps.
 */
using Kelm.DataModel;
using Kelm.Popup.UnitEditGambit;
using Kelm.Popup.UnitEditRecommend;
using Kelm.Popup.UnitEditShieldPopup;
using Kelm.Repository;
using Kelm.Scene.QuestMain.Enum;
using Kelm.UseCase;
using Kelm.UseCase.UserStatus;
using static Tests.Master.MasterRows;

namespace Tests;

/// <summary>What the popups of the unit editor know before anybody sees them.</summary>
public sealed class PopupModelTests : IDisposable
{
    readonly PlayedDevice _device = new();

    public void Dispose() => _device.Dispose();

    /// <summary>
    /// Kinds with a count above 0 become the preset: 1, 2, 3 with 1, 0, 1 gives 1 and 3. Where the
    /// only count is 0 the choice turns round, so Gender 1 with 0 leaves 0 and 2. RemainHp has no
    /// such filter and gives null.
    /// </summary>
    [Theory]
    [InlineData(StarConditionType.Attribute, new uint[] { 1, 2, 3 }, new uint[] { 1, 0, 1 }, new[] { 1, 3 })]
    [InlineData(StarConditionType.Gender, new uint[] { 1 }, new uint[] { 0 }, new[] { 0, 2 })] // no men: everybody else
    [InlineData(StarConditionType.RemainHp, new uint[0], new uint[0], null)]
    public void A_star_presets_what_it_asks_for(StarConditionType type, uint[] targets, uint[] values, int[]? preset)
    {
        var wish = new UnitEditRecommendPopupViewModel(null!, static _ => { }, null);
        Assert.Null(wish.RecommendFilterList);
        wish.CreateRecommend([Row<StarConditionMaster>(new { Type = (uint)type, TypeTargets = targets, TypeTargetValues = values })]);
        Assert.Equal(preset, wish.GetRecommendFilterList(type)?.Order());
    }

    // Filters: 1 enemies, 2 Kings, 3 whoever of the own side has HP, 4 enemies and Kings.
    [Theory]
    [InlineData(1, 1, "OpponentTeam")]
    [InlineData(1, 99, "")] // all of them: there is nothing to choose
    [InlineData(2, 2, "SameTeam")]
    [InlineData(3, 1, "")]
    [InlineData(4, 1, "OpponentTeam SameTeam")]
    [InlineData(0, 1, "")]
    public void A_rule_can_be_chosen_for_each_side_that_a_skill_picks_from(int filter, uint targets, string teams)
    {
        // Card 1 has skill 1 as its AutoSkill1, so the first item below reads this action. Filter
        // 0 has no row in LoadCard and yields no side.
        LoadCard(Row<KingSkillActionMaster>(new { SkillId = 1, Index = 1, TargetFilterId = filter, TargetNum = targets }));
        var king = new UnitEditGambitPopupViewModel(new(new UserCard { CardMasterId = 1 }));
        Assert.Equal(teams, string.Join(' ', new UnitEditGambitPopupItemViewModel(king, KingActionIndex.AutoSkill1).Teams));
        Assert.Null(new UnitEditGambitPopupItemViewModel(king, KingActionIndex.ActiveSkill).Skill);
        Assert.Equal([BattleFilterTargetTeam.OpponentTeam], new UnitEditGambitPopupItemViewModel(king, KingActionIndex.NormalAttack).Teams);
    }

    [Fact]
    public void Rules_are_stored_only_when_they_are_saved_and_late_rows_learn_of_them()
    {
        LoadCard();
        new Stored().Cards.Update(new() { CardMasterId = 1 });
        // The card has to be on both sides, in the client's repository and in this table, because
        // the server refuses cards that it doesn't have.
        MockServer.Database.MockDatabaseUserCard.Instance.Insert(new() { CardMasterId = 1 });
        var king = Open();
        king.Update(KingActionIndex.NormalAttack, BattleFilterTargetTeam.OpponentTeam, 7);
        // A second view model reads what is stored, still 0, since Update has changed only the
        // first.
        Assert.Equal(0u, Open().Get(KingActionIndex.NormalAttack, BattleFilterTargetTeam.OpponentTeam));
        GameLoop.Run(UnitEditGambitPopupViewModel.SaveAllAsync([king]));

        king = Open();
        var shown = new List<uint>();
        king.Update(KingActionIndex.NormalAttack, BattleFilterTargetTeam.OpponentTeam, 8);
        // Subscribed after the change to 8, and yet the list starts with 8: OnChange hands earlier
        // changes to latecomers. The 0 comes from Reset.
        using var row = king.OnChange.Subscribe(config => shown.Add(config.GambitId));
        king.Reset();
        Assert.Equal([8u, 8, 0], shown); // each as it is now
        GameLoop.Run(UnitEditGambitPopupViewModel.SaveAllAsync([king]));
        // Reset alone sends nothing; it is the second save that sends the empty list. The 8 was
        // never saved and so is in neither call.
        Assert.Equal(["[[0,1,7]]", "[]"], _device.Calls.OfType<Api.User.Gambit.Save.Request>().Select(call => call.Gambit.GambitJson));

        static UnitEditGambitPopupViewModel Open() => new(new(new UserCard { CardMasterId = 1 }));
    }

    [Fact]
    public void Rules_that_the_server_refuses_are_told_once_and_hold_up_nobody_elses()
    {
        LoadCard(Row<CardMaster>(new { Id = 2, __KingId__ = 1 }), Row<CardMaster>(new { Id = 3, __KingId__ = 1 }));
        UnitEditGambitPopupViewModel[] kings = [OfCard(1), OfCard(2), OfCard(3)];
        foreach (var king in kings)
        {
            new Stored().Cards.Update(king.Card!.UserCard);
            king.Update(KingActionIndex.NormalAttack, BattleFilterTargetTeam.OpponentTeam, 7);
        }
        var told = 0;
        // Cards 1 and 2 are refused in the same save, yet this function must be called only once.
        _device.Device.Server = new Kelm.MockServer.LocalServer(_device.Device.Mock, _ => Task.FromResult(told++));
        MockServer.Database.MockDatabaseUserCard.Instance.Insert(new() { CardMasterId = 3 }); // the server knows of no other
        GameLoop.Run(UnitEditGambitPopupViewModel.SaveAllAsync(kings));
        Assert.Equal(1, told);
        // New view models show what was stored: 0 for the two refused, and 7 for card 3 although
        // it came after them.
        Assert.Equal([0u, 0, 7], kings.Select(static king =>
            new UnitEditGambitPopupViewModel(king.Card).Get(KingActionIndex.NormalAttack, BattleFilterTargetTeam.OpponentTeam)));

        static UnitEditGambitPopupViewModel OfCard(uint id) => new(new(new UserCard { CardMasterId = id }));
    }

    [Fact]
    public void A_shield_is_held_against_the_present_one_together_with_the_player_himself()
    {
        Load(Row<UserLevelMaster>(new { Level = 1, Hp = 500, PhysicDefense = 10 }));
        // The player's own part comes through this shared model: level 1 picks the row above, with
        // 500 HP and a defence of 10.
        ReactiveUserStatusModel.Instance.InternalUpdate(new UserStatus { LevelAndExp = new() { Level = 1 }, Stamina = new() });
        var guardian = new UnitEditShieldPopupViewModel(new() { ShieldId = 1, BattleParameter = new() { PhysicDefense = 40, ResistGreen = 50 } }, []);
        // Each pair holds the present shield, then the chosen one. At first both are shield 1: 10
        // + 40 = 50.
        Assert.Equal((50u, 50u), guardian.PhysicDefenseValue.Value);
        guardian.SelectShield(new() { ShieldId = 2, BattleParameter = new() { PhysicDefense = 30, MagicDefense = 5 } });
        // Shield 2 makes 10 + 30 = 40 and has no green resistance, so 50 falls to 0. HP stays at
        // 500, since neither shield adds any.
        Assert.Equal(((50u, 40u), (0u, 5u), (500u, 500u), (50u, 0u)),
            (guardian.PhysicDefenseValue.Value, guardian.MagicDefenseValue.Value, guardian.MaxHpValue.Value, guardian.ResistStatusViewModel.ResistGreen.Value));
    }

    /// <summary>
    /// Skill 1 has no action until a test passes one in rows. Filter 3 differs from 2 only by
    /// category 1, whose ExistsHp is set, and filter 4 has one row for each side.
    /// </summary>
    static void LoadCard(params object[] rows) => Load([
        Row<KingMaster>(new { Id = 1 }), Row<CardMaster>(new { Id = 1, __KingId__ = 1 }),
        Row<CardSkillReferenceMaster>(new { Id = 1, SkillIndex = (uint)KingActionIndex.AutoSkill1, __SkillId__ = 1 }),
        Row<KingSkillMaster>(new { SkillId = 1 }),
        Row<BattleCharacterCategoryMaster>(new { Id = 1, ExistsHp = 1 }),
        Row<BattleActionFilterMaster>(new { Id = 1, Index = 1, Team = BattleFilterTargetTeam.OpponentTeam }),
        Row<BattleActionFilterMaster>(new { Id = 2, Index = 1, Team = BattleFilterTargetTeam.SameTeam }),
        Row<BattleActionFilterMaster>(new { Id = 3, Index = 1, Team = BattleFilterTargetTeam.SameTeam, __TargetCategoryId__ = 1 }),
        Row<BattleActionFilterMaster>(new { Id = 4, Index = 1, Team = BattleFilterTargetTeam.OpponentTeam }),
        Row<BattleActionFilterMaster>(new { Id = 4, Index = 2, Team = BattleFilterTargetTeam.SameTeam }),
        .. rows,
    ]);

    sealed class Stored : UseCaseBase
    {
        /// <summary>
        /// UseCaseBase fills this while it is constructed. Field initializers of a derived class
        /// run before the base constructor, so null! wipes nothing out.
        /// </summary>
        [Repository] public readonly IUserCardRepository Cards = null!;
    }
}
