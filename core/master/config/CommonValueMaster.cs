#nullable disable

/// <summary>The text of one setting; its id is a <see cref="CommonValueType"/>.</summary>
[Master]
public sealed partial class CommonValueMaster(uint Id, string Value);
