/*
 * Checks how saved records start, how they are read when written in another shape, and how they
 * behave after a restart. Store turns JSON into the stored form, saves it and restarts the store,
 * so that the next use of Instance has to read it back. The JSON arrays follow the position of the
 * fields, which makes a shorter array a record that lacks the later ones.
 */
using Kelm.Core.Reboot;
using MessagePack;
using Tests.Master;

namespace Tests.Data;

public class SaveDataMigrationTests : IDisposable
{
    readonly SaveStore _store = new();

    public void Dispose() => _store.Dispose();

    /// <summary>Stores the record as an older client wrote it.</summary>
    void Store<T>(string json) where T : Vintrel.SaveData.SaveData<T>, new()
    {
        MessagePackSerializer.Deserialize<T>(MessagePackSerializer.ConvertFromJson(json)).Save();
        _store.Restart();
    }

    [Fact]
    public void Options_start_as_stated()
    {
        var option = GameOptionSaveData.Instance;
        Assert.Equal("[4,[0.5,0.5,0.5,false,false,false],[100],[1],[true,true,true,true],[true,true]]",
            MessagePackSerializer.SerializeToJson(option));
    }

    [Fact]
    public void Options_of_an_older_version_keep_what_they_knew()
    {
        // The version and a setting are written as fractions here and must still be read. The two
        // groups missing at the end take their defaults, and the version rises to 4.
        Store<GameOptionSaveData>("[3.0,[0.1,0.2,0.3,true,false,true],[40],[2.0]]");
        Assert.Equal("[4,[0.1,0.2,0.3,true,false,true],[40],[2],[true,true,true,true],[true,true]]",
            MessagePackSerializer.SerializeToJson(GameOptionSaveData.Instance));
    }

    [Fact]
    public void Missing_collections_become_empty()
    {
        // The null entity is dropped. In the other one, event 5 has stage 7 and a last access of
        // 0, which is reported as null.
        Store<EventSaveData>("[0,[null,[5,0,7]]]");
        var events = EventSaveData.Instance;
        Assert.Empty(events.ShowedKeys);
        Assert.Single(events.EventEntities);
        Assert.Null(events.GetLastAccessAt(5));

        events.SetLastAccessAt(5, 1234);
        events.SetLastPlayedBossDifficulty(6, 2);
        Assert.Equal((1234L, 7u, 2u, 0u),
            (events.GetLastAccessAt(5)!.Value, events.GetLastPlayedStageId(5), events.GetLastPlayedBossDifficulty(6), events.GetLastPlayedStageId(6)));
        Assert.Equal(2, events.EventEntities.Count);

        // The same ids are discarded under version 0 and kept under version 1.
        Store<AlreadyReadSaveData>("[0.0,[3,4]]");
        Assert.Empty(AlreadyReadSaveData.Instance.GachaIds);
        Store<AlreadyReadSaveData>("[1.0,[3,4]]");
        Assert.Equal([3u, 4], AlreadyReadSaveData.Instance.GachaIds);
    }

    [Fact]
    public void A_review_is_asked_for_again_after_its_interval()
    {
        MasterRows.Load(new CommonValueMaster((uint)CommonValueType.ReviewIntervalDays, "30"));
        var review = ReviewPopupSaveData.Instance;
        Assert.True(review.CanShow());
        review.UpdateDate();
        _store.Restart();
        Assert.False(ReviewPopupSaveData.Instance.CanShow());
        ReviewPopupSaveData.Instance.PrevShowDate -= TimeSpan.FromDays(31);
        Assert.True(ReviewPopupSaveData.Instance.CanShow());
        // The date was moved 31 days back before, so it now lies 334 days ahead. A future date
        // must not block the request.
        ReviewPopupSaveData.Instance.PrevShowDate += TimeSpan.FromDays(365); // the clock ran ahead
        Assert.True(ReviewPopupSaveData.Instance.CanShow());
    }

    [Fact]
    public void The_last_ten_errors_are_kept()
    {
        using var logging = ErrorLogSaveData.Instance.StartLogging();
        Log.Warning("no error");
        Log.Exception(new RebootApplicationException(""));
        // Neither the warning nor the reboot exception is recorded. Eleven errors and one thrown
        // exception make twelve entries, so errors 1 and 2 fall out and error 3 comes first.
        for (var i = 1; i <= 11; i++) Log.Error($"error {i}");
        try { throw new InvalidOperationException("thrown"); }
        catch (InvalidOperationException e) { Log.Exception(e); }

        _store.Restart();
        var logs = ErrorLogSaveData.Instance.Logs;
        Assert.Equal(10, logs.Count);
        Assert.StartsWith("error 3\n\n[Date]", logs[0]);
        Assert.StartsWith("InvalidOperationException: thrown\n\n[Date]", logs[9]);
        // The stored stack trace has to lead to the caller, without the frames of the logger
        // itself.
        Assert.Contains(nameof(The_last_ten_errors_are_kept), logs[0]);
        Assert.DoesNotContain("Engine.Log", logs[0]);
    }
}
