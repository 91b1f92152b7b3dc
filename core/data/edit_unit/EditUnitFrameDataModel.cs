/*
 * Keeps what stands in one place of a unit under edit and works out its battle values.
 * EditUnitDataModel ties each frame to itself through SetParent and clears a card or piece out of
 * other places before it calls the setters here, which look for no duplicates. Cards and equipment
 * lie in arrays of fixed length, where null marks an empty place. Battle values are calculated at
 * each call from what the frame holds, while the buffs come from the parent. ToUserUnitCharacter
 * turns the frame back into ids, with 0 for an empty place.
 */
using Kelm.Battle.Parameter;

namespace Kelm.DataModel.EditUnit;

/// <summary>What the unit editor shows of a frame.</summary>
public enum CharaFrameViewType
{
    MainCard = 0,
    SubCard = 1,
    Equipment = 2,
}

/// <summary>One of the four places of an edited unit: a King with his cards and equipment, or nobody.</summary>
public class EditUnitFrameDataModel
{
    public const int MaxEditSubCards = 4;
    public const int DefaultEditSubCards = 1;
    public const int MaxEditEquipments = 4;

    UserCardDataModel?[] _subCards;
    UserEquipmentDataModel?[] _equipments;
    UserUnitCharacterFlag _flags;
    /// <summary>
    /// Source of the unit's buffs. Until SetParent is called it is null, and the battle values come
    /// without buffs.
    /// </summary>
    EditUnitDataModel? _parent;

    public EditUnitFrameDataModel(int frameId) : this(frameId, null, null, null, null, UserUnitCharacterFlag.None) { }

    public EditUnitFrameDataModel(
        int frameId, UserKing? king, UserCard? mainCard, UserCard?[]? subCards, UserEquipment?[]? equipments, UserUnitCharacterFlag flags)
    {
        FrameId = frameId;
        King = king;
        MainCard = ToModel(mainCard);
        // A list that hasn't exactly four entries is dropped whole, not padded: three given sub
        // cards leave four empty places. Indexes 0 to 3 are thus valid from here on.
        _subCards = Array.ConvertAll(subCards is { Length: MaxEditSubCards } ? subCards : new UserCard?[MaxEditSubCards], ToModel);
        _equipments = Array.ConvertAll(
            equipments is { Length: MaxEditEquipments } ? equipments : new UserEquipment?[MaxEditEquipments],
            static x => x == null ? null : new UserEquipmentDataModel(x));
        _flags = flags;
    }

    public int FrameId { get; }

    /// <summary>Null in an empty frame. A frame with a main card always has its King.</summary>
    public UserKing? King { get; set; }
    public UserCardDataModel? MainCard { get; set; }

    /// <summary>Empty places are null.</summary>
    public UserCardDataModel?[] SubCards => _subCards;
    public UserEquipmentDataModel?[] Equipments => _equipments;
    public ReactiveValue<CharaFrameViewType> FrameViewType { get; } = new();

    public bool HasData => King != null;
    public uint KingId => King?.KingMasterId ?? 0;
    /// <summary>
    /// Throws in an empty frame, so CheckLimitedAttribute looks at MainCard first.
    /// </summary>
    public BattleAttribute Attribute => MainCard!.Attribute;
    public LevelAndExp LevelAndExp => King!.LevelAndExp;
    public CardMaster? MainCardMaster => MainCard?.Master;

    public EditUnitFrameDataModel SetParent(EditUnitDataModel parent)
    {
        _parent = parent;
        return this;
    }

    /// <summary>Sets King and card. Sub cards that the King's grade doesn't allow go; equipment stays.</summary>
    public void UpdateMainCard(UserCardDataModel card, UserKing king)
    {
        (MainCard, King, _flags) = (card, king, UserUnitCharacterFlag.None);
        // The allowed number is also the first index to clear: with 2 allowed, places 2 and 3 are
        // emptied, with 4 none.
        for (var i = (int)king.GetMaxSubCardNum(); i < MaxEditSubCards; i++) _subCards[i] = null;
    }

    public void UpdateSubCard(int index, UserCardDataModel? card) => _subCards[index] = card;
    public void UpdateEquipment(int index, UserEquipmentDataModel? data) => _equipments[index] = data;

    /// <summary>Two frames trade all they hold.</summary>
    public static void SwitchData(EditUnitFrameDataModel a, EditUnitFrameDataModel b)
    {
        (a.King, b.King) = (b.King, a.King);
        (a.MainCard, b.MainCard) = (b.MainCard, a.MainCard);
        (a._subCards, b._subCards) = (b._subCards, a._subCards);
        (a._equipments, b._equipments) = (b._equipments, a._equipments);
        (a._flags, b._flags) = (b._flags, a._flags);
        // FrameId and parent stay, since they belong to the place. The ReactiveValue objects stay
        // too and trade only their values, so a subscriber keeps following the same place.
        var viewType = a.FrameViewType.Value;
        a.FrameViewType.Set(b.FrameViewType.Value);
        b.FrameViewType.Set(viewType);
    }

    /// <summary>
    /// Flips the flag even if the card has no Tyrant skill; GetImageMode checks for that.
    /// UpdateMainCard clears it again.
    /// </summary>
    public void SwitchCharaMode() => _flags = _flags.ToggleFlag(UserUnitCharacterFlag.Tyrant);

    /// <summary>Takes over a card that has changed. True when the frame holds it.</summary>
    public bool UpdateUserCard(UserCardDataModel data)
    {
        if (MainCard?.MasterId == data.MasterId)
        {
            MainCard = data;
            return true;
        }
        var index = FindSubCard(data.MasterId);
        if (index >= 0) _subCards[index] = data;
        return index >= 0;
    }

    public bool UpdateUserKing(UserKing data)
    {
        // An empty frame ends here too, as null differs from every id.
        if (King?.KingMasterId != data.KingMasterId) return false;
        King = data;
        return true;
    }

    public bool UpdateUserEquipment(UserEquipment data)
    {
        var index = FindEquipment(data.UserEquipmentId);
        if (index >= 0) _equipments[index] = new(data);
        return index >= 0;
    }

    public UserUnitCharacter ToUserUnitCharacter() => new()
    {
        MainCardId = MainCard?.MasterId ?? 0,
        SubCardIds = Array.ConvertAll(_subCards, static x => x?.MasterId ?? 0),
        UserEquipmentIds = Array.ConvertAll(_equipments, static x => x?.UserEquipmentId ?? 0),
        Flags = _flags,
    };

    /// <summary>The form in which the King fights, as far as his card allows it.</summary>
    public CardImageMode GetImageMode()
    {
        if (MainCard?.EnableUltimateSkills is not { Length: > 0 } skills) return CardImageMode.Default;
        // The flag alone isn't enough: without a Tyrant skill the King falls through to Sacred,
        // and without that to Default.
        if (_flags.HasFlag(UserUnitCharacterFlag.Tyrant) && skills.Tyrant != null) return CardImageMode.Tyrant;
        return skills.Sacred != null ? CardImageMode.Sacred : CardImageMode.Default;
    }

    public BattleParameter GetTotalBattleParameter(bool withBuff)
    {
        if (King == null || MainCard == null) return new();
        var parameter = UnitCalculator.CreateUnitParameter(King, MainCard, _subCards, _equipments);
        // The parent chooses buffs by the whole unit, but they are reckoned from this frame's
        // values. Without a parent the ?. chain gives null and the plain values are used.
        return BattleParameter.Create(withBuff ? _parent?.GetUnitBuffList().WithBuffParameter(parameter) ?? parameter : parameter);
    }

    /// <summary>The strength that the player sees.</summary>
    public uint GetTotalBattleValue() => MainCard == null
        ? 0
        : BattleParameterHelper.GetTotalBattleValue(GetTotalBattleParameter(withBuff: true), MainCard.SkillLevels, MainCard.Master, King!.Grade);

    /// <summary>
    /// Gives -1 when the card isn't here, which callers test with &gt;= 0. An empty place never
    /// matches, since null equals no id.
    /// </summary>
    internal int FindSubCard(uint cardMasterId) => Array.FindIndex(_subCards, x => x?.Master?.Id == cardMasterId);
    internal int FindEquipment(ulong userEquipmentId) => Array.FindIndex(_equipments, x => x?.UserEquipmentId == userEquipmentId);

    static UserCardDataModel? ToModel(UserCard? card) => card == null ? null : new(card);
}
