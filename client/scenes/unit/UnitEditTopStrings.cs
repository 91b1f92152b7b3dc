/// <summary>
/// Holds the heading that UnitEditTopPresenter gives to the global UI.
/// </summary>
[MasterStringHolder]
public static class UnitEditTopStrings
{
    public static readonly MasterString SceneName = "キャラ編成";
}
