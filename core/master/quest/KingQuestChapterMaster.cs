/*
 * Lets the stages of one King answer as a chapter, though without part, number, country or
 * picture.
 */
#nullable disable
using Kelm.Core.Utils;

/// <summary>All stages of one King, under his id.</summary>
[Master]
public sealed partial class KingQuestChapterMaster(uint Id, string CharacterName) : IQuestChapterMaster
{
    public MainQuestPartMaster Part => null;
    public uint ChapterNumber => 0;
    public string ChapterName => CharacterName;
    public CountryMaster Country => null;
    /// <summary>
    /// Read from the clock at each call, so the chapter counts as released.
    /// </summary>
    public DateTime OpenAt => TimeUtility.Now;
    public string ChapterImgPath => "";
}

[Master]
public sealed partial class KingQuestStoryMaster(uint Id, string Story);
