using Kelm.DataModel.EditUnit;
using Kelm.UseCase.Character.King;

namespace Kelm.Scene.SelectCharacter;

/// <summary>The player's Kings, of whom he can pick several to see only their cards.</summary>
public sealed class SelectCharacterListViewModel
{
    readonly ReactiveValue<uint> _selectedDataCount = new();

    public SelectCharacterListViewModel(SetType setType, IEnumerable<UserKing> kings, EditUnitDataModel? editUnit, uint targetKingId)
    {
        DataList = [.. kings.OrderBy(static king => king.KingMasterId)
            .Select(king => new SelectCharacterListCharacterViewModel(setType, king, editUnit, targetKingId))];
        TargetKingIndex = Math.Max(0, Array.FindIndex(DataList, static entry => entry.IsSameKing));
    }

    public SelectCharacterListCharacterViewModel[] DataList { get; }

    /// <summary>In the order in which they were tapped.</summary>
    public List<SelectCharacterListCharacterViewModel> SelectedData { get; } = [];

    public ReadOnlyReactiveValue<uint> SelectedDataCount => _selectedDataCount;

    /// <summary>Where the King stands whose place in the unit is filled.</summary>
    public int TargetKingIndex { get; }

    public bool IsAllSelected => SelectedData.Count == DataList.Length;

    public uint[] GetSelectedKingIds() => [.. SelectedData.Select(static entry => entry.Master.Id)];

    /// <summary>Picks a King, or lets him go.</summary>
    public void UpdateSelectData(SelectCharacterListCharacterViewModel entry)
    {
        if (!SelectedData.Remove(entry)) SelectedData.Add(entry);
        _selectedDataCount.Set((uint)SelectedData.Count);
    }

    public void ResetSelectData()
    {
        SelectedData.Clear();
        _selectedDataCount.Set(0);
    }
}

public sealed class SelectCharacterListCharacterViewModel
{
    readonly UserKing _userKing;

    public SelectCharacterListCharacterViewModel(SetType setType, UserKing userKing, EditUnitDataModel? editUnit, uint targetKingId)
    {
        (SetType, _userKing, EditUnit) = (setType, userKing, editUnit);
        var frame = editUnit == null ? -1 : Array.FindIndex(editUnit.FrameList, frame => frame.HasData && frame.KingId == userKing.KingMasterId);
        IsSetUnit = frame >= 0;
        SetUnitNumber = UnitNumberString(frame);
        IsSameKing = userKing.KingMasterId == targetKingId;
        Tension = editUnit?.GetInitTension(Master) ?? Tension.Normal;
    }

    public SetType SetType { get; }

    /// <summary>The King as he is now.</summary>
    public UserKing UserKingData => UserKingUseCaseFactory.Create().GetOrDefault(Master) ?? _userKing;
    public KingMaster Master => _userKing.KingMaster;
    public EditUnitDataModel? EditUnit { get; }
    public bool IsSetUnit { get; }

    /// <summary>His place in the unit.</summary>
    public string SetUnitNumber { get; }

    /// <summary>It is his place in the unit that is filled.</summary>
    public bool IsSameKing { get; }
    public Tension Tension { get; }
    public bool IsLevelMax => UserKingData.LevelDataModel.IsLevelMax;

    static string UnitNumberString(int frame) => frame switch
    {
        0 => SelectKingStrings.UnitPosition1st,
        1 => SelectKingStrings.UnitPosition2nd,
        2 => SelectKingStrings.UnitPosition3rd,
        3 => SelectKingStrings.UnitPosition4th,
        _ => "",
    };
}
