using Kelm.Core.Utils;

namespace MockServer.Local;

/// <summary>
/// The troupes against whom the player is ranked. They are made up: their scores, names and lines follow from their place. Each month
/// others have it.
/// </summary>
static class Rivals
{
    public const int Count = 1500;
    const uint Lowest = 1000, Highest = 83_000;

    static readonly string[] s_first =
    [
        "あかり", "はなび", "こがらし", "つゆくさ", "みかづき", "さざなみ", "ひだまり", "しらゆき", "わたげ", "まねきねこ",
        "うたかた", "こんぺいとう", "ゆうやけ", "いろは", "てるてる", "かざぐるま", "おぼろ", "すずなり", "つむじ", "とおりあめ",
        "ほおずき", "はりがね", "おりづる", "ちぎりえ", "かみふぶき", "ねこやなぎ", "よいのくち", "しおさい", "やまびこ", "とうふや",
        "もみじ", "ふうりん", "たけとんぼ", "あさつゆ", "ほしくず", "にわかあめ", "まつぼっくり", "からくり", "ひとやすみ", "おおあたり",
    ];

    static readonly string[] s_last =
    [
        "座", "一座", "劇団", "楽団", "紙芝居", "人形館", "歌劇場", "小劇場", "幕間", "楽屋", "合唱隊", "おどり組", "切り紙堂", "太鼓衆", "提灯組",
        "旅芸人", "影絵座", "見習い隊", "同好会", "の会", "本舗", "倶楽部", "商店街", "三人組", "の面々", "行列", "応援団", "はぐれ組", "茶屋", "船乗り隊",
        "月夜組", "朝練組", "二代目", "西組", "東組", "南組", "北組", "夜の部",
    ];

    static readonly string[] s_lines =
    [
        "台本は、かじられる前に覚えましょう。", "三日つづけて紙ふぶき。", "うちの王様、今日もごきげんです。", "仕込み中につき、お静かに。", "つぎこそ一位！", "おやつは舞台のあとで。",
        "紙のはしで指を切りました。", "初日おめでとう、わたしたち。", "ミオさんの歌が好きです。", "コダマくんの鳥、うちに来てます。", "大シミに、絵本を貸しました。", "拍手はいつでも歓迎。",
        "座長、三代目です。", "のりがかわくまで、お待ちを。", "カガリさんの提灯、直しました。", "はさみはだれのものでもない。", "幕のうらから失礼します。", "よろしくお願いします。",
        "今日の衣装は新聞紙。", "ナギサさん、それはうちのくつです。", "ひと晩で千枚切りました。", "ねむい。けど、楽しい。", "しじまさんも、またどうぞ。", "雨の日は練習日和。",
    ];

    /// <summary>Of the best first. Many are close together, and a few are far ahead.</summary>
    public static readonly uint[] Scores =
        [.. Enumerable.Range(0, Count).Select(static place => Lowest + (uint)((Highest - Lowest) * Math.Pow(1 - place / (Count - 1.0), 1.8)))];

    /// <summary>The place that a score takes among them. Who comes to the same score stands before them.</summary>
    public static uint RankOf(uint score) => score == 0 ? 0 : 1 + (uint)Scores.Count(rival => rival > score);

    public static Api.Event.Ranking.List.RankingUserInfo Get(int place)
    {
        CardMaster[] cards = [.. CardMaster.Table.All];
        var troupe = place + (TimeUtility.Now.Year * 12 + TimeUtility.Now.Month) * 17;
        return new()
        {
            Score = Scores[place],
            UserLevel = 5 + (uint)((Count - place) * 55 / Count),
            UserName = s_first[troupe * 7 % s_first.Length] + s_last[troupe * 11 % s_last.Length],
            OpenUserId = $"1000-{place:0000}",
            OpenMessage = s_lines[troupe * 5 % s_lines.Length],
            ProfileCardId = cards[troupe * 13 % cards.Length].Id,
        };
    }
}
