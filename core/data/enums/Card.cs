public enum CardRarity
{
    None = 0,
    N = 1,
    R = 2,
    SR = 3,
    ASR = 4,
    SSR = 5,
}

[Flags]
public enum UserUnitCharacterFlag
{
    None = 0,
    Tyrant = 1,
}
