namespace Kelm.Scene.BattleResult.ViewModel;

/// <summary>What the Kings talk about after the show.</summary>
public enum ResultSerifPattern
{
    Normal = 0,
    Praise = 1,
    Boast = 2,
    Tease = 3,

    /// <summary>Silence.</summary>
    None = 4,
}
