namespace Kelm.Framework;

/// <summary>A label with a text of the master data. Without one it keeps what the scene gave it.</summary>
public sealed class MasterStringText : RichLabel
{
    string _masterStringCategory = "";
    string _masterStringVarName = "";

    protected override void OnCreated()
    {
        base.OnCreated();
        if (MasterStringManager.Instance.GetStringValue(_masterStringCategory, _masterStringVarName) is { } text)
            Text = text;
    }
}
