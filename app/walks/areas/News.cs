/*
 * Marks the mock server's news as read by key, sets the last showing to now, and saves both.
 */
using Kelm.Core.Utils;

namespace App;

static class News
{
    [ReadyPlayer("news")]
    static void Read()
    {
        var read = InformationSaveData.Instance;
        foreach (var news in MockServer.Local.News.All) read.ReadKeys.Add(news.Key);
        read.LastShowStartAt = TimeUtility.UnixTimeNow;
        read.Save();
    }
}
