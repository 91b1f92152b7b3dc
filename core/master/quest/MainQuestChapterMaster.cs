#nullable disable

/// <summary>A chapter of the main story; the area stages share it. It counts as released from OpenAt on.</summary>
[Master, Link("Part", typeof(MainQuestPartMaster), "__PartId__"), Link("Country", typeof(CountryMaster), "__CountryId__")]
public sealed partial class MainQuestChapterMaster(uint Id, uint __PartId__, string ChapterName, uint __CountryId__, DateTime OpenAt,
    string ChapterImgPath, uint IntroductionScenarioId, uint ChapterNumber, uint _Unused1,
    DateTime ComingSoonStartAt) : IQuestChapterMaster;

/// <summary>Some chapters of the main story.</summary>
[Master]
public sealed partial class MainQuestPartMaster(uint Id, string PartName);
