#nullable disable

[Master]
public sealed partial class CreditMaster(uint Id, string Title, string Message, CreditCategory CreditCategory, uint __Unused1__,
    DateTime StartAt, DateTime EndAt, uint Priority, uint ReferenceId, uint[] PartNumbers, CreditUsedScene CreditUsedScene);

[Master]
public sealed partial class CreditCategoryMaster(uint CreditCategoryId, string CreditCategoryName);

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
