/// <summary>
/// Holds the fixed texts of the FAQ popup: its title, a contact subject and two category names.
/// </summary>
[MasterStringHolder]
public static class FAQPopupStrings
{
    public static readonly MasterString PopupTitle = "FAQ";
    public static readonly MasterString ContactPopupSubject = "ご意見・ご要望";
    public static readonly MasterString CategoryNameNormal = "お知らせ";
    public static readonly MasterString CategoryNameBug = "不具合";
}
