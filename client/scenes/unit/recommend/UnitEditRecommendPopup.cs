/*
 * Lets the player filter cards or equipment and builds a new unit model from the choice, which
 * leaves through the view model's OnDecide. InitializeAsync makes a fresh Choices, binds its
 * arrays to the filter groups and adds the buttons. When the popup hides after a confirming
 * button, ProposeCards, ProposeSubCards or ProposeEquipment copies the selected entries into the
 * view model and asks UnitEditRecommend for candidates. Decide then turns these into frames. The
 * groups and the proposals share state through the IsSelect flags of the entries in Choices.
 */
using Kelm.Common.Filter;
using Kelm.DataModel;
using Kelm.DataModel.EditUnit;
using Kelm.Enums;
using Kelm.Scene.QuestMain.Enum;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Kelm.UseCase.Character.King;

namespace Kelm.Popup.UnitEditRecommend;

[MasterStringHolder]
public static class UnitEditRecommendPopupStrings
{
    public static readonly MasterString PopupTitle = "おまかせ編成";
    public static readonly MasterString ButtonTextRecommendUnit = "おまかせ編成";
    public static readonly MasterString NoRecommendCardsText = "編成できる肖像画が存在しません。";
    public static readonly MasterString NoRecommendCardsTitle = "編成失敗";
    public static readonly MasterString ButtonTextRecommendSubUnit = "サブのみ編成";
}

/// <summary>Puts a unit together by what the player wants. The unit that he edits stays as it is: whoever opens this takes the new one over.</summary>
public sealed class UnitEditRecommendPopup : DefaultPopupContentBase<UnitEditRecommendPopup, UnitEditRecommendPopupViewModel>
{
    readonly FilterGroupViewBase _filterSkillType = null!;
    readonly SceneObject _filterAttributeTypeParent = null!;
    readonly FilterGroupViewBase _filterAttributeType = null!, _filterStatusType = null!, _filterRarityType = null!, _filterGenderType = null!,
        _filterMakerType = null!, _filterEventBonusType = null!;
    readonly ButtonView _defaultButton = null!;
    readonly SceneObject _strongBossBattleExclusionLabel = null!, _dungeonBattleExclusionLabel = null!;
    readonly ButtonView _recommendFilterButton = null!;
    readonly FilterGroupViewBase _filterEquipmentRarityType = null!, _filterEquipmentStatusType = null!, _filterEquipmentOptionType = null!;
    readonly TabButtonListView _tabButtonListView = null!;

    UnitEditRecommend _unitEditRecommend = null!;
    /// <summary>
    /// The filter groups are bound to these entries, and the proposals later read IsSelect from the
    /// same ones. So this is set before BindFilters and not replaced afterwards.
    /// </summary>
    Choices _choices = null!;

    /// <summary>The filters as the stars of the stage set them. As soon as the player changes one, they are his own.</summary>
    (int, int)[]? _wantedByStars;
    /// <summary>
    /// Written by the tab subscription and read by Propose. Until a tab index arrives it is
    /// Character, the zero value.
    /// </summary>
    ShowViewType _currentViewType;

    /// <summary>
    /// The numbers are tab positions, because InitializeAsync casts the tab index straight to this
    /// type. If the tabs were reordered without them, Propose would fill the wrong part of the
    /// unit.
    /// </summary>
    public enum ShowViewType { Character = 0, Equipment = 1 }

    public override async Task InitializeAsync(UnitEditRecommendPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(UnitEditRecommendPopupStrings.PopupTitle);
        (_unitEditRecommend, _choices) = (new(), new());
        BindFilters(viewModel);
        _defaultButton.OnClick().Subscribe(_ => AllFilterReset()).RegisterTo(DestroyToken);
        _recommendFilterButton.Object.IsOn = viewModel.RecommendFilterList != null;
        _recommendFilterButton.OnClick().Subscribe(_ => SelectWhatStarsWant(viewModel)).RegisterTo(DestroyToken);
        // Only null is tested, so a list that is there but empty still shows the label.
        _strongBossBattleExclusionLabel.IsOn = viewModel.SelectUnit.StrongBossEventInfo?.AlreadyUsedKingsIds != null;
        _dungeonBattleExclusionLabel.IsOn = viewModel.SelectUnit.DungeonEventInfo != null;

        await AddButtonAsync(PopupButtonData.Cancel);
        // Kept in a variable because the tab subscription below shows it on the Character tab
        // only. It therefore has to be added before that subscription.
        var subButton = await AddButtonAsync(PopupButtonData.Normal(UnitEditRecommendPopupStrings.ButtonTextRecommendSubUnit),
            onHideAction: () => ProposeSubCards(viewModel));
        await AddButtonAsync(PopupButtonData.Decision(UnitEditRecommendPopupStrings.ButtonTextRecommendUnit), onHideAction: () => Propose(viewModel));
        _tabButtonListView.TabIndex.Subscribe(index =>
        {
            _currentViewType = (ShowViewType)index;
            subButton.Object.IsOn = _currentViewType == ShowViewType.Character;
        }).RegisterTo(DestroyToken);
    }

    public void AllFilterReset()
    {
        foreach (var group in (FilterGroupViewBase[])[_filterSkillType, _filterAttributeType, _filterStatusType, _filterRarityType, _filterGenderType,
            _filterMakerType, _filterEquipmentRarityType, _filterEquipmentOptionType, _filterEquipmentStatusType]) group.Reset();
    }

    /// <summary>
    /// Gives each main card four places: first its King's own cards, then the best of the others, as many as the King has places for. The
    /// rest stays empty.
    /// </summary>
    public static Dictionary<UserCard, List<UserCard?>> CreateMainOfSubList(UserCard?[] mainCardList, UserCard[] baseSubCardList)
    {
        // A copy, because cards leave it as they are dealt: the caller's array stays whole, and a
        // card given to one King is gone before the next is served.
        var pool = baseSubCardList.ToList();
        var kings = UserKingUseCaseFactory.Create();
        var shares = new Dictionary<UserCard, List<UserCard?>>();
        // Own cards are set aside for all mains before any King gets others. In a single pass, the
        // first King could take a card that belongs to the King of a later main. Empty entries are
        // skipped, so the result has no key for them.
        foreach (var main in mainCardList.OfType<UserCard>())
        {
            UserCard[] own = [.. pool.Where(card => card.KingId == main.KingId).Take(GetPlaces(main))];
            shares[main] = [.. own];
            pool.RemoveAll(own.Contains);
        }
        foreach (var (main, share) in shares)
        {
            // With 3 places, 1 own card and 10 cards in the pool, 3 - 1 = 2 others come from its
            // front, and one null makes the list four long. With 1 card left in the pool the clamp
            // gives 1, so GetRange can't run past the end. The front counts as best, so the caller
            // must pass the cards already sorted.
            var others = pool.GetRange(0, Math.Clamp(GetPlaces(main) - share.Count, 0, pool.Count));
            pool.RemoveRange(0, others.Count);
            share.AddRange(others);
            while (share.Count < EditUnitFrameDataModel.MaxEditSubCards) share.Add(null);
        }
        return shares;

        // A King who isn't found among the player's has 0 places, so his main card gets nothing
        // but nulls.
        int GetPlaces(UserCard main) => (int)(kings.GetOrDefault(main.KingMaster)?.GetMaxSubCardNum() ?? 0);
    }

    void BindFilters(UnitEditRecommendPopupViewModel viewModel)
    {
        _filterSkillType.Initialize(new(_choices.SkillTypes));
        // On a stage with a fixed attribute the group is hidden and not bound. The matching entry
        // is marked directly instead, so ProposeCards filters by that attribute without the player
        // choosing it.
        var isFree = viewModel.RuinsAttribute == BattleAttribute.None;
        _filterAttributeTypeParent.IsOn = isFree;
        if (isFree) _filterAttributeType.Initialize(new(_choices.Attributes));
        else foreach (var entity in _choices.Attributes) entity.IsSelect = entity.EnumValue == (int)viewModel.RuinsAttribute;
        _filterStatusType.Initialize(new(_choices.Statuses));
        _filterRarityType.Initialize(new(_choices.Rarities));
        _filterGenderType.Initialize(new(_choices.Genders));
        _filterMakerType.Initialize(new(_choices.Makers));
        _filterEventBonusType.Initialize(new(_choices.EventBonuses));
        _filterEventBonusType.Object.IsOn = viewModel.EventCardBonusList.Count > 0;
        _filterEquipmentRarityType.Initialize(new(_choices.EquipmentRarities));
        _filterEquipmentOptionType.Initialize(new(_choices.EquipmentOptions));
        _filterEquipmentStatusType.Initialize(new(_choices.EquipmentStatuses));
    }

    void SelectWhatStarsWant(UnitEditRecommendPopupViewModel viewModel)
    {
        // Comes first so that filters which aren't set below, such as the status, don't keep an
        // earlier choice.
        AllFilterReset();
        _filterAttributeType.SetIsSelectList(viewModel.GetRecommendFilterList(StarConditionType.Attribute));
        _filterSkillType.SetIsSelectList(viewModel.GetRecommendFilterList(StarConditionType.BattleCalcType));
        _filterRarityType.SetIsSelectList(viewModel.GetRecommendFilterList(StarConditionType.Rarity));
        _filterGenderType.SetIsSelectList(viewModel.GetRecommendFilterList(StarConditionType.Gender));
        _filterMakerType.SetIsSelectList(viewModel.GetRecommendFilterList(StarConditionType.Maker));
        // Taken last, when the groups hold what the stars want. Filters builds a new array at each
        // call, so the player's later changes don't reach this copy and ProposeCards can compare
        // the two.
        _wantedByStars = _choices.Filters;
    }

    void Propose(UnitEditRecommendPopupViewModel viewModel)
    {
        if (_currentViewType == ShowViewType.Character) ProposeCards(viewModel);
        else ProposeEquipment(viewModel);
    }

    void ProposeCards(UnitEditRecommendPopupViewModel viewModel)
    {
        // SortUserCard takes its filters from the view model, so they are all written before the
        // call. With 5 of 5 entries chosen GetSelected gives an empty list, as with 0 of 5; with 3
        // of 5 it gives those 3.
        viewModel.SkillTypeFilterEntityList = GetSelected(_choices.SkillTypes);
        viewModel.AttributeTypeFilterEntityList = GetSelected(_choices.Attributes);
        viewModel.StatusTypeFilterEntityList = GetSelected(_choices.Statuses);
        viewModel.RarityTypeFilterEntityList = GetSelected(_choices.Rarities);
        viewModel.GenderTypeFilterEntityList = GetSelected(_choices.Genders);
        viewModel.MakerTypeFilterEntityList = GetSelected(_choices.Makers);
        // Doesn't go through GetSelected: this list is made from Has alone, so choosing it would
        // count as choosing everything and the filter would be lost.
        viewModel.EventBonusTypeFilterEntityList = Array.FindAll(_choices.EventBonuses, static entity => entity.IsSelect);
        // Compares group positions and values, so value 2 is (2, 2) as a rarity but (3, 2) as a
        // gender. A filter changed and put back counts as following the stars again. Status and
        // event bonus aren't in Filters and may differ freely. If the stars' choice was never
        // taken over, the left side is null and the result false.
        viewModel.FollowsStars = _wantedByStars?.SequenceEqual(_choices.Filters) == true;
        var choice = _unitEditRecommend.SortUserCard(viewModel);
        // Without a main card there is nothing to build frames from, so the notice takes the place
        // of OnDecide.
        if (choice.MainCard.Length == 0)
        {
            CommonPopup.ShowNoticeAsync(UnitEditRecommendPopupStrings.NoRecommendCardsText, UnitEditRecommendPopupStrings.NoRecommendCardsTitle).Forget();
            return;
        }
        var shares = CreateMainOfSubList(choice.MainCard, choice.SubCard);
        // FrameId picks the main card: with 2 mains, frames 2 and 3 find none and come out empty.
        // Equipment stays with the frame, so whoever is proposed for frame 0 gets the pieces that
        // frame 0 had.
        Decide(viewModel, viewModel.RecommendShield, frame => choice.MainCard.ElementAtOrDefault(frame.FrameId) is { } main
            ? (main, [.. shares[main]], GetRecords(frame))
            : null);
    }

    /// <summary>
    /// Keeps main cards and equipment and deals only the sub cards anew, by the status filter
    /// alone.
    /// </summary>
    void ProposeSubCards(UnitEditRecommendPopupViewModel viewModel)
    {
        viewModel.StatusTypeFilterEntityList = GetSelected(_choices.Statuses);
        var mainCards = Array.ConvertAll(viewModel.SelectUnit.FrameList, static frame => frame.MainCard?.UserCard);
        // Nobody is there to deal to, so this ends with neither a notice nor a call of OnDecide.
        if (Array.TrueForAll(mainCards, static card => card == null)) return;
        var shares = CreateMainOfSubList(mainCards, _unitEditRecommend.GetSubCard(mainCards, viewModel.StatusTypeFilterEntityList));
        // The array follows the order of FrameList but is read by FrameId, so each frame's id must
        // equal its position in that list.
        Decide(viewModel, null, frame => mainCards[frame.FrameId] is { } main ? (main, [.. shares[main]], GetRecords(frame)) : null);
    }

    /// <summary>
    /// Replaces only the equipment and passes main and sub cards on. A frame without a main card
    /// comes out empty, even if it held pieces.
    /// </summary>
    void ProposeEquipment(UnitEditRecommendPopupViewModel viewModel)
    {
        viewModel.EquipmentRarityTypeFilterEntityList = Array.FindAll(_choices.EquipmentRarities, static entity => entity.IsSelect);
        viewModel.EquipmentOptionTypeFilterEntityList = Array.FindAll(_choices.EquipmentOptions, static entity => entity.IsSelect);
        viewModel.EquipmentStatusTypeFilterEntityList = Array.FindAll(_choices.EquipmentStatuses, static entity => entity.IsSelect);
        var mainCards = Array.ConvertAll(viewModel.SelectUnit.FrameList, static frame => frame.MainCard);
        if (Array.TrueForAll(mainCards, static card => card == null)) return;
        var equipments = _unitEditRecommend.GetRecommendEquipments(viewModel, mainCards);
        Decide(viewModel, null, frame => frame.MainCard?.UserCard is { } main
            ? (main, Array.ConvertAll(frame.SubCards, static card => card?.UserCard), equipments[frame.FrameId])
            : null);
    }

    /// <summary>Everything selected is the same as nothing.</summary>
    static FilterEntity[] GetSelected(FilterEntity[] entities) =>
        Array.TrueForAll(entities, static entity => entity.IsSelect) ? [] : Array.FindAll(entities, static entity => entity.IsSelect);

    /// <summary>
    /// An empty place stays null instead of being dropped, so each piece keeps its position in the
    /// frame.
    /// </summary>
    static UserEquipment?[] GetRecords(EditUnitFrameDataModel frame) => Array.ConvertAll(frame.Equipments, static equipment => equipment?.Data);

    /// <summary>
    /// The last step of all three proposals. The fill function says what goes into a frame; null
    /// means an empty frame that keeps its FrameId.
    /// </summary>
    static void Decide(UnitEditRecommendPopupViewModel viewModel, UserShield? shield,
        Func<EditUnitFrameDataModel, (UserCard Main, UserCard?[] Subs, UserEquipment?[]? Equipments)?> fill)
    {
        var kings = UserKingUseCaseFactory.Create();
        // The pattern matches only a tuple that isn't null, which is how a null from fill reaches
        // the empty frame. The King is looked up from the main card, since the proposal may put
        // another one here than the frame had.
        var frames = Array.ConvertAll(viewModel.SelectUnit.FrameList, frame => fill(frame) is var (main, subs, equipments)
            ? new EditUnitFrameDataModel(frame.FrameId, kings.GetOrDefault(main.KingMaster), main, subs, equipments, UserUnitCharacterFlag.None)
            : new EditUnitFrameDataModel(frame.FrameId));
        viewModel.OnDecide(new(viewModel.SelectUnit, frames, shield));
    }

    /// <summary>What can be chosen, and what is. Every opening begins anew.</summary>
    sealed class Choices
    {
        public readonly FilterEntity[] SkillTypes = CardFilterGroupBattleCalcType.Create().Entities;
        public readonly FilterEntity[] Attributes = CardFilterGroupAttribute.Create().Entities;
        public readonly FilterEntity[] Statuses = FilterEntityHelper.CreateArray<StatusType>();
        public readonly FilterEntity[] Rarities = CardFilterGroupRarity.Create().Entities;
        public readonly FilterEntity[] Genders = CardFilterGroupGender.Create().Entities;
        public readonly FilterEntity[] Makers = CardFilterGroupMaker.Create().Entities;
        public readonly FilterEntity[] EventBonuses = FilterEntityHelper.Create(EventBonusType.Has);
        public readonly FilterEntity[] EquipmentRarities = EquipmentFilterGroupRarity.Create().Entities;
        public readonly FilterEntity[] EquipmentOptions = FilterEntityHelper.Create(EquipmentFilterOption.Has);
        public readonly FilterEntity[] EquipmentStatuses = FilterEntityHelper.CreateArray<EquipmentStatusType>();

        /// <summary>All that is selected of a card's own kinds.</summary>
        public (int, int)[] Filters => [.. new[] { SkillTypes, Attributes, Rarities, Genders, Makers }
            .SelectMany(static (group, i) => group.Where(static entity => entity.IsSelect).Select(entity => (i, entity.EnumValue)))];
    }
}

/// <summary>A choice whose paper changes with it, and its letters with the paper.</summary>
public sealed class UnitEditRecommendFilterElementButton : FilterElementButton
{
    static readonly Color s_restingColor = Color.Parse("#1b1212");

    protected override void OnCheck(bool isSelect)
    {
        base.OnCheck(isSelect);
        // Set for both states, so that a deselected choice gets its resting colour back.
        SetNameTextColor(isSelect ? Color.White : s_restingColor);
    }
}
