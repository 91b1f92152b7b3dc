/*
 * Numbers genders, ways of inheriting and platforms; OS has no entry for zero.
 */
using Vintrel.Helpers;

public enum Gender
{
    None = 0,
    Men = 1,
    Women = 2,
}

public enum InheritType
{
    [Name("コード入力")] Normal = 0,
    [Name("Twitter")] Twitter = 1,
    [Name("Apple")] SignInWithApple = 2,
    [Name("デバッグ用")] Debug = 999,
}

public enum OS
{
    iOS = 1,
    Android = 2,
    StandaloneWindows = 10,
    StandaloneOSX = 20,
}
