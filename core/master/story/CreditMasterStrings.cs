/// <summary>
/// Holds the credit texts that CreditMaster fills by position, so the places must keep the order of
/// its Format arguments: voice then singer, or lyricist, composer, arranger, singers.
/// </summary>
[MasterStringHolder]
public static class CreditMasterStrings
{
    public static readonly MasterString CastKing = "CV：{0}　Singer：{1}";
    public static readonly MasterString CastKingWithoutSinger = "CV：{0}";
    public static readonly MasterString CastNpc = "CV：{0}";
    public static readonly MasterString Music = "作詞：{0}　作曲：{1}　編曲：{2}\n歌唱：{3}";
    public static readonly MasterString MusicInEndroll = "作詞：{0}　作曲：{1}\n編曲：{2}\n歌唱：{3}";
    /// <summary>
    /// Goes into {1} of CastKing outside the end roll.
    /// </summary>
    public static readonly MasterString NullOrEmptySinger = "???";
    public static readonly MasterString NullMessage = "<color=#da2963>取得に失敗しました";
}
