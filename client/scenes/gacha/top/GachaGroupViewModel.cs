namespace Kelm.Scene.Gacha.ViewModel;

/// <summary>What stands together under one banner.</summary>
public sealed class GachaGroupViewModel
{
    /// <summary>For each button all that it can offer, the most wanted first.</summary>
    readonly List<GachaDataModel[]> _groupedList;

    public GachaGroupViewModel(GachaGroupMaster master, GachaGroupDataModel? group, IEnumerable<GachaDataModel> gachas, bool isAlreadyRead)
    {
        GachaDataModel[] all = [.. gachas];
        Master = master;
        GachaGroupDataModel = group;
        IsAlreadyRead = new(isAlreadyRead);
        ThumbnailDataList =
        [
            .. (master.ThumbnailPaths ?? []).Select(static path => new GachaThumbnailImageViewModel(path)),
            .. master.PickUpCards.Select(static pickUp => new GachaThumbnailImageViewModel(pickUp.CardMaster, pickUp.GachaPickUpCardViewType)),
        ];
        (StartAt, EndAt) = (all.Min(static gacha => gacha.StartAt), all.Max(static gacha => gacha.EndAt));
        HasCrownGacha = Array.Exists(all, static gacha => gacha.IsCrownGet);
        _groupedList =
        [
            .. all.OrderByDescending(static gacha => gacha.Master.Priority).GroupBy(static gacha => gacha.Master.ButtonType)
                .OrderBy(static slot => slot.Key).Select(static slot => slot.ToArray()),
        ];
    }

    public GachaGroupMaster Master { get; }
    public uint GroupId => Master?.GachaGroupId ?? 0;
    public GachaGroupDataModel? GachaGroupDataModel { get; }
    public GachaThumbnailImageViewModel[] ThumbnailDataList { get; }
    public ReactiveValue<bool> IsAlreadyRead { get; }
    public DateTime StartAt { get; }
    public DateTime EndAt { get; }
    public bool HasCrownGacha { get; }

    /// <summary>What each button offers now: the first thing that the player can draw and pay, else the last one there is.</summary>
    public GachaDataModel[] GetVisibleButtonDataList() =>
        [.. _groupedList.Select(static slot => Array.Find(slot, static gacha => !gacha.IsEmpty && gacha.HasEnoughCost()) ?? slot[^1])];
}

/// <summary>One picture of a group's slideshow: a card, or a picture of its own.</summary>
public sealed class GachaThumbnailImageViewModel
{
    public GachaThumbnailImageViewModel(string path) => ImagePath = path;
    public GachaThumbnailImageViewModel(CardMaster card, GachaPickUpCardViewType viewType) => (CardMaster, ViewType) = (card, viewType);

    public CardMaster? CardMaster { get; }
    public string? ImagePath { get; }
    public GachaPickUpCardViewType ViewType { get; }
}

/// <summary>How near the next sure prize is.</summary>
public sealed class GachaGaugeViewModel : IDisposable
{
    readonly ReactiveValue<uint> _progressNumber = new();
    readonly IDisposable _subscription;

    public GachaGaugeViewModel(GachaGroupDataModel group)
    {
        MaxProgressNumber = group.MaxGaugeCount;
        _subscription = group.CurrentGaugeCount.Subscribe(_progressNumber.Set);
    }

    public ReadOnlyReactiveValue<uint> ProgressNumber => _progressNumber;
    public uint MaxProgressNumber { get; }

    public void Dispose()
    {
        _subscription.Dispose();
        _progressNumber.Dispose();
    }
}
