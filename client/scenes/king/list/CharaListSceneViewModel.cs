using Kelm.SortFilter;
using Kelm.SortFilter.King;
using Kelm.SpriteTables;
using Kelm.Utility.Calculate;
using Kelm.UseCase.Character.King;
using Kelm.UseCase.King;

namespace Kelm.Scene.CharaList;

/// <summary>
/// The player's Kings in the order of their list, and the one he looks at. The list shares it with every screen about one King, so
/// that paging there follows the order he saw.
/// </summary>
public sealed class CharaListSceneViewModel : SortFilterListViewModel<KingSortFilterModel>
{
    readonly ReactiveValue<CharaListCharaViewModel?> _selectedModel = new();
    readonly ReactiveValue<CharaListCharaViewModel[]> _dataList = new([]);
    readonly IUserKingUseCase _userKingUseCase = UserKingUseCaseFactory.Create();
    readonly IUserKingBadgeUseCase _badgeUseCase = UserKingBadgeUseCaseFactory.Create();
    readonly KingMaster[] _baseList;

    /// <param name="king">Who is looked at from the start. The player sees him also if his filters hide him.</param>
    public CharaListSceneViewModel(KingMaster? king = null) : base(static () => new())
    {
        _baseList = [.. _userKingUseCase.GetList().Select(static owned => owned.KingMaster)];
        UpdateList();
        if (king == null) return;
        if (Find(king.Id) == null)
        {
            SortFilterModel.ClearFilters();
            UpdateList();
        }
        _selectedModel.Set(Find(king.Id));
    }

    /// <summary>None while no panel or screen about one King is open.</summary>
    public ReactiveValue<CharaListCharaViewModel?> SelectedModel => _selectedModel;
    public ReadOnlyReactiveValue<CharaListCharaViewModel[]> DataList => _dataList;

    /// <summary>Sorts and filters the Kings as they are now: they may have grown since.</summary>
    public override void UpdateList() => _dataList.Set(
    [
        .. SortFilterModel.SortFilter(_baseList.Select(_userKingUseCase.GetOrDefault).OfType<UserKing>())
            .Select(king => new CharaListCharaViewModel(king, _badgeUseCase)),
    ]);

    public void SelectPrev() => Select(-1);
    public void SelectNext() => Select(1);

    /// <summary>From one King to the next, and from the last to the first.</summary>
    public void Select(int direction)
    {
        if (_selectedModel.Value is not { } selected || _dataList.Value is not { Length: > 0 } list) return;
        var index = Array.FindIndex(list, entry => entry.Master.Id == selected.Master.Id);
        _selectedModel.Set(list[MathUtility.Repeat(index + direction, list.Length)]);
    }

    /// <summary>Takes over a King who has grown, and shows him anew where he is looked at.</summary>
    public void UpdateUserKing(UserKing data)
    {
        if (Find(data.KingMasterId) is not { } entry) return;
        entry.UpdateUserKingData(data);
        if (_selectedModel.Value?.Master.Id == data.KingMasterId) _selectedModel.Resend(entry);
    }

    /// <summary>Takes over whoever has grown on a screen that doesn't share this list: cards lead to a training of their own.</summary>
    public void UpdateUserKings()
    {
        var before = _selectedModel.Value?.UserKingData;
        foreach (var entry in _dataList.Value)
            if (_userKingUseCase.GetOrDefault(entry.Master) is { } king) entry.UpdateUserKingData(king);
        if (_selectedModel.Value is { } selected && selected.UserKingData != before) _selectedModel.Resend(selected);
    }

    CharaListCharaViewModel? Find(uint kingId) => Array.Find(_dataList.Value, entry => entry.Master.Id == kingId);
}

public sealed class CharaListCharaViewModel(UserKing userKing, IUserKingBadgeUseCase badgeUseCase)
{
    public KingMaster Master { get; } = userKing.KingMaster;
    public UserKing UserKingData { get; private set; } = userKing;
    public Sprite? GradeSprite => KingGradeSpriteTable.Instance.GetPanelSprite(UserKingData.Grade);

    public void UpdateUserKingData(UserKing data) => UserKingData = data;

    public bool CanLevelOrGradeUp() => badgeUseCase.CanLevelOrGradeUp(UserKingData);
    public bool CanReceiveClosenessReward() => badgeUseCase.CanReceiveClosenessReward(UserKingData);
}
