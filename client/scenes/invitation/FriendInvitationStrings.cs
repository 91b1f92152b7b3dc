/// <summary>
/// Holds the texts of the invitation screen, its popups and the posts it shares. Two of them
/// contain a placeholder: CampaignEndTime is filled by Format, while SNSTextSerialCodeWord is
/// itself the word to be replaced.
/// </summary>
[MasterStringHolder]
public static class FriendInvitationStrings
{
    public static readonly MasterString CopySuccess = "シリアルコードをコピーしました。";
    public static readonly MasterString CautionPopupTitle = "注意事項";
    public static readonly MasterString CautionPopupInnerTitle = "注意事項";
    public static readonly MasterString CautionPopupTextMissing = "テキストがありません";
    /// <summary>
    /// Month and day have no leading zero but hour and minute do, so 9:05 on 5 March reads 3/5
    /// 09:05 after the year.
    /// </summary>
    public static readonly MasterString CampaignEndTime = "〜 {0:yyyy/M/d HH:mm}まで";
    public static readonly MasterString CampaignMissing = "この招待キャンペーンは終了しました。";
    public static readonly MasterString CodeRegisterPopupAlreadyRegistered = "すでに登録されています。";
    public static readonly MasterString CodeRegisterPopupError = "コード登録に失敗しました。\nコードを確認して、もう一度やり直してください。";
    public static readonly MasterString CodeRegisterPopupErrorTryRegisterMyCode = "自分の招待コードは登録できません。";
    public static readonly MasterString CodeRegisterPopupSuccess = "コードを登録しました。";
    /// <summary>
    /// Campaign texts must contain exactly these characters where the player's code should stand.
    /// </summary>
    public static readonly MasterString SNSTextSerialCodeWord = "{0}";
    /// <summary>
    /// Begins with two line breaks because it is joined directly to the end of the post.
    /// </summary>
    public static readonly MasterString TwitterHashTag = "\n\n#ルミナ\n#ルミナ友達招待キャンペーン";
    public static readonly MasterString NoticePopupTitle = "お知らせ";
    public static readonly MasterString NoticePopupDecision = "友達招待画面へ";
    public static readonly MasterString CodeRegisterPopupText = "登録するコードを入力してください。";
    public static readonly MasterString CodeRegisterPopupTitle = "コード入力";
    public static readonly MasterString NoCode = "コードが入力されていません。";
}
