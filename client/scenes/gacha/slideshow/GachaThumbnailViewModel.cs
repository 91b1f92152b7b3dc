namespace Kelm.Scene.Gacha.ViewModel;

/// <summary>The slideshow of one group, or of any pictures.</summary>
public sealed class GachaThumbnailViewModel
{
    readonly ReactiveValue<int> _sequenceIndex = new();

    public GachaThumbnailViewModel(GachaGroupViewModel group) => (GroupId, ThumbnailDataList) = (group.GroupId, group.ThumbnailDataList);
    public GachaThumbnailViewModel(GachaThumbnailImageViewModel[] pictures) => ThumbnailDataList = pictures;

    /// <summary>0 belongs to no group.</summary>
    public uint GroupId { get; }
    public GachaThumbnailImageViewModel[] ThumbnailDataList { get; }

    /// <summary>The picture on show.</summary>
    public ReadOnlyReactiveValue<int> SequenceIndex => _sequenceIndex;

    /// <summary>The next one; after the last comes the first.</summary>
    public void AddSequenceIndex() => _sequenceIndex.Set(SequenceIndex.Value < ThumbnailDataList.Length - 1 ? SequenceIndex.Value + 1 : 0);

    public void ReSetSequenceIndex() => _sequenceIndex.Set(0);
}
