#nullable disable

/// <summary>The live text of one master string.</summary>
[Master("Category", "VarName")]
public sealed partial class TextDataMaster(string Category, string VarName, string Value);
