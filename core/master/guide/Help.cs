#nullable disable

[Master, Link("Category", typeof(HelpCategoryMaster), "__CategoryId__")]
public sealed partial class HelpMaster(uint Id, uint __CategoryId__, string Title, string Content, DateTime StartAt, DateTime EndAt);

[Master, Needs(typeof(HelpMaster), "Id", "__CategoryId__")]
public sealed partial class HelpCategoryMaster(uint Id, string Name);

[Master, Link("Category", typeof(FAQCategoryMaster), "__CategoryId__")]
public sealed partial class FAQMaster(uint Id, uint __CategoryId__, string QuestionTitle, string Question, string AnswerTitle,
    string Answer, DateTime StartAt, DateTime EndAt);

[Master, Needs(typeof(FAQMaster), "Id", "__CategoryId__")]
public sealed partial class FAQCategoryMaster(uint Id, string Name);
