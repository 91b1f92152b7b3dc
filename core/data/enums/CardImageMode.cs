namespace Kelm;

/// <summary>Which picture of a card is meant.</summary>
public enum CardImageMode
{
    Default = 0,
    Sacred = 1,
    Tyrant = 2,
}
