#nullable disable

[Master, Link("Part", typeof(MainQuestPartMaster), "__PartId__"), Link("Country", typeof(CountryMaster), "__CountryId__")]
public sealed partial class MainQuestChapterMaster(uint Id, uint __PartId__, string ChapterName, uint __CountryId__, DateTime OpenAt,
    string ChapterImgPath, uint IntroductionScenarioId, uint ChapterNumber, uint _Unused1,
    DateTime ComingSoonStartAt) : IQuestChapterMaster;

[Master]
public sealed partial class MainQuestPartMaster(uint Id, string PartName);
