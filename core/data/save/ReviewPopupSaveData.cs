using Kelm.Core.Utils;
using Vintrel.SaveData;

/// <summary>When the player was last asked for a review.</summary>
[MessagePackObject]
public class ReviewPopupSaveData : SaveData<ReviewPopupSaveData>
{
    [Key(0)] public DateTime PrevShowDate { get; set; }

    /// <summary>A date that is yet to come was noted by a clock that ran ahead.</summary>
    public bool CanShow() =>
        TimeUtility.Now < PrevShowDate || TimeUtility.Now - PrevShowDate > TimeSpan.FromDays(CommonValueType.ReviewIntervalDays.GetInt(0));

    public void UpdateDate()
    {
        PrevShowDate = TimeUtility.Now;
        Save();
    }
}
