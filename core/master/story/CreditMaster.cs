#nullable disable

/// <summary>A line of the credits. PartNumbers says in which parts of the story and at which ends.</summary>
[Master]
public sealed partial class CreditMaster(uint Id, string Title, string Message, CreditCategory CreditCategory, uint __Unused1__,
    DateTime StartAt, DateTime EndAt, uint Priority, uint ReferenceId, uint[] PartNumbers, CreditUsedScene CreditUsedScene)
{
    public const uint NpcIdBorder = 9000;

    /// <summary>The text under the title.</summary>
    public string GetMessage(bool isEndroll) => CreditCategory switch
    {
        CreditCategory.Staff => Message,
        CreditCategory.Music => MusicMessage(isEndroll),
        CreditCategory.Cast => ReferenceId < NpcIdBorder ? KingMessage(isEndroll) : NpcMessage(),
        _ => "",
    };

    string MusicMessage(bool isEndroll) =>
        MusicMaster.GetOrDefault(ReferenceId) is { } music
            ? (isEndroll ? CreditMasterStrings.MusicInEndroll : CreditMasterStrings.Music)
                .Format(music.Lyricist, music.Composer, music.Arrange, music.GetSingerName())
            : CreditMasterStrings.NullMessage;

    string NpcMessage() =>
        NpcMaster.GetOrDefault(ReferenceId) is { } npc
            ? CreditMasterStrings.CastNpc.Format(npc.CharacterVoice)
            : CreditMasterStrings.NullMessage;

    /// <remarks>A singer not yet revealed is a secret in the list of credits, and left out at the end of a story.</remarks>
    string KingMessage(bool isEndroll)
    {
        if (KingMaster.GetOrDefault(ReferenceId) is not { } king) return CreditMasterStrings.NullMessage;
        var singer = king.GetSingerName();
        if (!string.IsNullOrEmpty(singer)) return CreditMasterStrings.CastKing.Format(king.CharacterVoice, singer);
        return isEndroll
            ? CreditMasterStrings.CastKingWithoutSinger.Format(king.CharacterVoice)
            : CreditMasterStrings.CastKing.Format(king.CharacterVoice, CreditMasterStrings.NullOrEmptySinger.ToString());
    }
}

[Master]
public sealed partial class CreditCategoryMaster(uint CreditCategoryId, string CreditCategoryName);

/// <summary>A picture at the end of a part.</summary>
[Master, Index("EndrollId")]
public sealed partial class EndrollMaster(uint Id, uint EndrollId, string EndrollResourcePath, uint Priority);

/// <summary>Players read these names in the end roll.</summary>
public enum CreditCategory
{
    None = 0,
    Cast = 1,
    Staff = 2,
    Music = 3,
}

public enum CreditUsedScene
{
    None = 0,
    All = 1,
    CreditOnly = 2,
    EndrollOnly = 3,
}
