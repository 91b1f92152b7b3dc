using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Popup.UnitEditRecommend;
using Kelm.Repository;
using Kelm.Shared.Master;
using Kelm.UseCase;
using Kelm.UseCase.Equipment;
using Model.Battle;
using Model.Card;
using Model.Equipment;
using Model.King;
using Model.Shield;
using Model.Unit;

namespace Bench;

/// <summary>Proposing Kings, sub cards and artifacts for a unit out of 1,000 of each, beside 100.</summary>
sealed class ProposedUnit : IBenchRow
{
    const uint Kings = 8, Slots = 4;

    public string Name => "propose a unit out of 1,000 cards";

    public Figure Measure()
    {
        LoadRules(1000);
        RepositoryBinder.Bind<IUserCardRepository, UserCardRepository>();
        RepositoryBinder.Bind<IUserKingRepository, UserKingRepository>();
        RepositoryBinder.Bind<IUserEquipmentRepository, UserEquipmentRepository>();
        var few = Propose(1, 100);
        return Figure.Times(Propose(101, 1000), few, goal: 15);
    }

    /// <summary>With what the player has when these have come to the rest.</summary>
    static Action Propose(uint first, uint last)
    {
        var player = new Player();
        for (var king = 1u; king <= Kings; king++) player.Kings.Update(new() { KingMasterId = king });
        for (var id = first; id <= last; id++)
        {
            player.Cards.Update(new() { CardMasterId = id, BattleParameter = new() { MaxHp = id * 7919 % 3000, PhysicAttack = id * 104729 % 400 } });
            ReactiveEquipmentDataModel.UpdateOrCreate(new()
            {
                UserEquipmentId = id, EquipmentMasterId = 1 + id % Slots, Grade = 1, LevelAndExp = new() { Level = 1 },
            });
        }
        var frames = Enumerable.Range(0, EditUnitDataModel.MaxEditFrameNum).Select(static frame => new EditUnitFrameDataModel(frame)).ToArray();
        var wish = new UnitEditRecommendPopupViewModel(new(new UserUnit(), frames, new UserShield(), Row<UserLevelMaster>()), static _ => { }, null);
        var recommend = new UnitEditRecommend();
        return () =>
        {
            var cards = recommend.SortUserCard(wish);
            UnitEditRecommendPopup.CreateMainOfSubList(cards.MainCard, cards.SubCard);
            recommend.GetRecommendEquipments(wish, Array.ConvertAll(cards.MainCard, static card => new UserCardDataModel(card)));
        };
    }

    static void LoadRules(uint cards) => MasterDatabase.BuildMemoryDatabase(MasterBinary.Write(
    [
        Rows(Kings, static id => Row<KingMaster>(("Id", id))),
        Rows(cards, static id => Row<CardMaster>(("Id", id), ("__KingId__", 1 + id % Kings))),
        Rows(Slots, static id => Row<EquipmentMaster>(("Id", id), ("Rarity", EquipmentRarity.R), ("Slot", (EquipmentSlot)id), ("StatusGroupId", id))),
        Rows(1, static _ => Row<EquipmentLevelMaster>(("Rarity", EquipmentRarity.R), ("Level", 1u))),
        Rows(1, static _ => Row<EquipmentGradeMaster>(("Rarity", EquipmentRarity.R), ("Grade", 1u))),
        Rows(Slots, static id => Row<EquipmentStatusMaster>(("GroupId", id), ("Grade", 1u), ("Level", 1u), ("Hp", id))),
    ]));

    static T[] Rows<T>(uint count, Func<uint, T> row) => [.. Enumerable.Range(1, (int)count).Select(id => row((uint)id))];

    /// <summary>Columns that aren't named hold nothing, and no term ends.</summary>
    static T Row<T>(params (string Column, object Value)[] columns)
    {
        var constructor = typeof(T).GetConstructors().MaxBy(static c => c.GetParameters().Length)!;
        return (T)constructor.Invoke([.. constructor.GetParameters().Select(parameter => Array.Find(columns, column => column.Column == parameter.Name).Value
            ?? (parameter.Name == "EndAt" ? DateTime.MaxValue
                : parameter.ParameterType.IsValueType ? Activator.CreateInstance(parameter.ParameterType) : null))]);
    }

    sealed class Player : UseCaseBase
    {
        [Repository] public readonly IUserCardRepository Cards = null!;
        [Repository] public readonly IUserKingRepository Kings = null!;
    }
}
