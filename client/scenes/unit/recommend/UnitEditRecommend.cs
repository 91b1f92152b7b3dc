using Kelm.Battle.Parameter;
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Enums;
using Kelm.UseCase.Card;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.Equipment;

namespace Kelm.Popup.UnitEditRecommend;

public enum StatusType { TotalPower = 0, Hp = 1, PhysicAttack = 2, PhysicDefense = 3, Speed = 4, MagicAttack = 5, MagicDefense = 6 }

public enum EquipmentStatusType
{
    Hp = 0, PhysicAttack = 1, PhysicDefense = 2, Speed = 3, MagicAttack = 4, MagicDefense = 5,
    ResistRed = 6, ResistBlue = 7, ResistYellow = 8, ResistGreen = 9, ResistWhite = 10, ResistBlack = 11,
}

/// <summary>Cards for a unit.</summary>
public sealed class RecommendCard
{
    /// <summary>One of each King, at most four, the first for the first frame.</summary>
    public UserCard[] MainCard { get; init; } = [];

    /// <summary>The best first. Nobody has got them yet.</summary>
    public UserCard[] SubCard { get; init; } = [];
}

/// <summary>
/// Proposes units from what the player had when it was made. It never rolls dice: among equals the one that the player's lists name first wins.
/// </summary>
public sealed class UnitEditRecommend
{
    public const int MaxEditEquipments = 4;

    readonly UserCard[] _userCardList = [.. UserCardUseCaseFactory.Create().GetList()];
    readonly ReactiveEquipmentDataModel[] _userEquipmentList = [.. UserEquipmentUseCaseFactory.Create().GetList()];
    readonly IUserKingUseCase _kings = UserKingUseCaseFactory.Create();

    public RecommendCard SortUserCard(UnitEditRecommendPopupViewModel viewModel)
    {
        var statuses = viewModel.StatusTypeFilterEntityList;
        var cards = _userCardList.OrderByDescending(card => statuses.Length > 0
            ? GetCompareMainTotalStatus(card, statuses)
            // For the stars it is the unit's strength that counts: the best card helps little in untrained hands.
            : new UserCardDataModel(card).GetTotalBattleValue(viewModel.FollowsStars ? _kings.GetOrDefault(card.KingMaster) : null));
        UserCard[] admitted = [.. cards.Where(card => IsAdmitted(card, viewModel))];
        var fitting = (viewModel.FollowsStars ? Follow(viewModel.StarWishes, admitted) : Array.FindAll(admitted, card => IsWanted(card, viewModel)))
            .OrderByDescending(card => viewModel.LimitEditKing?.Id == card.KingId)
            .ThenByDescending(card => viewModel.RecommendKingIdList?.Contains(card.KingId) == true);
        UserCard[] main = [.. fitting.DistinctBy(static card => card.KingId).Take(EditUnitDataModel.MaxEditFrameNum)];
        return new() { MainCard = main, SubCard = GetSubCard(main, statuses) };
    }

    /// <summary>As many cards as the Kings have places for, from all but the main cards. No filter counts here but the values.</summary>
    /// <param name="mainCardList">Null is an empty frame.</param>
    public UserCard[] GetSubCard(UserCard?[] mainCardList, FilterEntity[] statusTypeFilterEntityList)
    {
        UserCard[] main = [.. mainCardList.OfType<UserCard>()];
        var mainIds = main.Select(static card => card.CardMasterId).ToHashSet();
        var kingIds = main.Select(static card => card.KingId).ToArray();
        var places = main.Sum(card => _kings.GetOrDefault(card.KingMaster)?.GetMaxSubCardNum() ?? 0);
        var pool = _userCardList.Where(card => !mainIds.Contains(card.CardMasterId));
        var sorted = statusTypeFilterEntityList.Length > 0
            ? pool.OrderByDescending(card => GetCompareSubTotalStatus(card, statusTypeFilterEntityList, kingIds))
            : pool.OrderByDescending(card => GetRate(card, kingIds) * GetPlainBattleValue(card.BattleParameter));
        return [.. sorted.Take((int)places)];
    }

    public static ulong GetCompareMainTotalStatus(UserCard userCard, FilterEntity[] filterEntities)
    {
        if (userCard.BattleParameter is not { } card) return 0;
        var value = 0ul;
        if (Has(StatusType.PhysicAttack)) value += card.PhysicAttack;
        if (Has(StatusType.PhysicDefense)) value += card.PhysicDefense;
        if (Has(StatusType.Speed)) value += card.Speed;
        if (Has(StatusType.MagicAttack)) value += card.MagicAttack;
        if (Has(StatusType.MagicDefense)) value += card.MagicDefense;
        if (Has(StatusType.Hp)) value = Math.Max(value, 1) * card.MaxHp;
        if (Has(StatusType.TotalPower)) value = Math.Max(value, 1) * GetPlainBattleValue(card);
        return value;

        bool Has(StatusType status) => Array.Exists(filterEntities, entity => entity.EnumValue == (int)status);
    }

    /// <summary>What a card is worth behind another one.</summary>
    public static ulong GetCompareSubTotalStatus(UserCard userCard, FilterEntity[] filterEntities, uint[] selectedMainKingIdList) =>
        (ulong)MathF.Round((float)(double)GetCompareMainTotalStatus(userCard, filterEntities) * GetRate(userCard, selectedMainKingIdList));

    /// <summary>A record for each slot of each frame. The first frames get the best.</summary>
    /// <param name="mainCardList">Null is an empty frame; it gets null.</param>
    public Dictionary<int, UserEquipment?[]?> GetRecommendEquipments(UnitEditRecommendPopupViewModel viewModel, UserCardDataModel?[] mainCardList)
    {
        var (rarities, statuses) = (viewModel.EquipmentRarityTypeFilterEntityList, viewModel.EquipmentStatusTypeFilterEntityList);
        var pool = _userEquipmentList.Select(static model => model.Current)
            .Where(piece => IsIn(rarities, (int)piece.Rarity))
            .Where(piece => statuses.Length == 0 || Array.Exists(statuses, status => CheckEquipmentStatusType(piece.BattleParameter, status)))
            .OrderByDescending(piece => GetCompareEquipmentTotalStatus(piece, statuses))
            .ToLookup(static piece => (int)piece.Master.Slot);
        var slots = Enumerable.Range(1, MaxEditEquipments).Select(slot => pool[slot].ToList()).ToArray();
        var proposal = new Dictionary<int, UserEquipment?[]?>();
        for (var frame = 0; frame < mainCardList.Length; frame++)
            proposal[frame] = mainCardList[frame] is { } card ? Array.ConvertAll(slots, pieces => Take(pieces, card)) : null;
        return proposal;

        UserEquipment? Take(List<UserEquipmentDataModel> pieces, UserCardDataModel card)
        {
            var index = pieces.FindIndex(piece => viewModel.EquipmentOptionTypeFilterEntityList.Length == 0 || piece.IsAllMatchOption(card));
            if (index < 0) return null;
            var taken = pieces[index];
            pieces.RemoveAt(index);
            return taken.Data;
        }
    }

    /// <summary>Whether a piece of equipment raises a value.</summary>
    public static bool CheckEquipmentStatusType(IBattleParameter? parameter, FilterEntity filterEntity) => GetValue(parameter, filterEntity) != 0;

    public static ulong GetCompareEquipmentTotalStatus(UserEquipmentDataModel equipment, FilterEntity[] filterEntities)
    {
        var sum = 0ul;
        foreach (var entity in filterEntities.Length > 0 ? filterEntities : s_allStatuses) sum += GetValue(equipment.BattleParameter, entity);
        return sum;
    }

    static readonly FilterEntity[] s_allStatuses = FilterEntityHelper.CreateArray<EquipmentStatusType>();

    /// <summary>First as many of each kind as the stars ask for, then the best who are left. Nobody whom a star doesn't want.</summary>
    static UserCard[] Follow(List<StarWish> wishes, UserCard[] cards)
    {
        var welcome = Array.FindAll(cards, card => !wishes.Exists(wish => wish.Count == 0 && wish.IsFor(card)));
        return [.. wishes.SelectMany(wish => welcome.Where(wish.IsFor).DistinctBy(static card => card.KingId).Take((int)wish.Count)), .. welcome];
    }

    static bool IsWanted(UserCard card, UnitEditRecommendPopupViewModel viewModel) =>
        IsIn(viewModel.AttributeTypeFilterEntityList, (int)card.CardMaster.Attribute)
        && (viewModel.SkillTypeFilterEntityList is not [var calcType, ..] || calcType.EnumValue == (int)card.CardMaster.CalcType)
        && IsIn(viewModel.RarityTypeFilterEntityList, (int)card.CardMaster.Rarity)
        && IsIn(viewModel.GenderTypeFilterEntityList, (int)card.KingMaster.Gender)
        && IsIn(viewModel.MakerTypeFilterEntityList, (int)card.KingMaster.Maker);

    /// <summary>Who may fight here at all. No star ever asks for an event's bonus: whoever wants it wants nobody else.</summary>
    bool IsAdmitted(UserCard card, UnitEditRecommendPopupViewModel viewModel) =>
        (viewModel.EventBonusTypeFilterEntityList.Length == 0 || viewModel.EventCardBonusList.Exists(bonus => bonus.CardId == card.CardMasterId))
        && viewModel.SelectUnit.StrongBossEventInfo?.IsEnableBattle(card) != false
        && viewModel.SelectUnit.DungeonEventInfo?.IsEnableBattle(card) != false
        && (viewModel.RuinsAttribute == BattleAttribute.None || viewModel.RuinsAttribute == card.CardMaster.Attribute)
        && _kings.GetOrDefault(card.KingMaster) != null; // without his King nobody can play a card

    static bool IsIn(FilterEntity[] entities, int value) => entities.Length == 0 || Array.Exists(entities, entity => entity.EnumValue == value);

    static float GetRate(UserCard card, uint[] mainKingIds) => UnitCalculator.GetSubCardParameterRate(mainKingIds.Contains(card.KingId));

    static uint GetPlainBattleValue(BattleParameter? parameter) => parameter == null ? 0 : BattleParameterHelper.GetTotalBattleValue(parameter, null, null, 0);

    static uint GetValue(IBattleParameter? parameter, FilterEntity filterEntity) => (EquipmentStatusType)filterEntity.EnumValue switch
    {
        EquipmentStatusType.Hp => parameter?.MaxHp,
        EquipmentStatusType.PhysicAttack => parameter?.PhysicAttack,
        EquipmentStatusType.PhysicDefense => parameter?.PhysicDefense,
        EquipmentStatusType.Speed => parameter?.Speed,
        EquipmentStatusType.MagicAttack => parameter?.MagicAttack,
        EquipmentStatusType.MagicDefense => parameter?.MagicDefense,
        EquipmentStatusType.ResistRed => parameter?.ResistRed,
        EquipmentStatusType.ResistBlue => parameter?.ResistBlue,
        EquipmentStatusType.ResistYellow => parameter?.ResistYellow,
        EquipmentStatusType.ResistGreen => parameter?.ResistGreen,
        EquipmentStatusType.ResistWhite => parameter?.ResistWhite,
        EquipmentStatusType.ResistBlack => parameter?.ResistBlack,
        _ => throw new ArgumentOutOfRangeException(nameof(filterEntity)),
    } ?? 0;
}
