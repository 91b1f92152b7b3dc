public enum CardRarity
{
    None = 0,
    N = 1,
    R = 2,
    SR = 3,
    ASR = 4,
    SSR = 5,
}

public enum CardImageMode
{
    Default = 0,
    Sacred = 1,
    Tyrant = 2,
}

[Flags]
public enum UserUnitCharacterFlag
{
    None = 0,
    Tyrant = 1,
}
