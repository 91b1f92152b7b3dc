using Kelm.Core.Utils;
using Vintrel.SaveData;

/// <summary>When the player was last asked for a review.</summary>
[MessagePackObject]
public class ReviewPopupSaveData : SaveData<ReviewPopupSaveData>
{
    [Key(0)] public DateTime PrevShowDate { get; set; }

    public bool CanShow() =>
        TimeUtility.Now - PrevShowDate > TimeSpan.FromDays(CommonValueType.ReviewIntervalDays.GetInt(0));

    public void UpdateDate()
    {
        PrevShowDate = TimeUtility.Now;
        Save();
    }
}
