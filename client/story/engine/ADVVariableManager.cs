namespace Vintrel.ADV;

/// <summary>What one story remembers while it plays, as texts by name.</summary>
public sealed class ADVVariableManager : IADVObject
{
    readonly Dictionary<string, string?> _variables = [];

    public string? GetVariableValue(string paramName) => _variables.GetValueOrDefault(paramName);
    public void SetVariableValue(string paramName, string? value) => _variables[paramName] = value;
}
