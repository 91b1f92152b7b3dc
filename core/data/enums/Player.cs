public enum Gender
{
    None = 0,
    Men = 1,
    Women = 2,
}

public enum InheritType
{
    Normal = 0,
    Twitter = 1,
    SignInWithApple = 2,
    Debug = 999,
}

public enum OS
{
    iOS = 1,
    Android = 2,
    Windows = 10,
    MacOs = 20,
}
