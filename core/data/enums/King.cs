using Vintrel.Helpers;

/// <summary>What a King's quirk adds to the result of a battle.</summary>
public enum QuirkyType
{
    [Name("キャラクター信頼度 {0}Up")] KingClosenessExpUp = 1,
    [Name("ゴールド {0}%Up")] GoldUp = 2,
    [Name("プレイヤー経験値 {0}Up")] UserExpUp = 3,
    [Name("素材ドロップ{0}個追加")] ItemUp = 4,
    [Name("活躍Pt {0}%Up")] ActivePointUp = 5,
    [Name("キャラクター経験値 {0}Up")] KingExpUp = 6,
}

/// <summary>The characters of the story who are no Kings. Some of them made the Kings.</summary>
public enum Npc
{
    Undefined = 0,
    ManPlayer = 9001, WomanPlayer = 9002,
    Paras = 9003, Noxine = 9004, Filo = 9005,
    Anoixi = 9006, Kalokairi = 9007, Fthinoporo = 9008, Cheimonas = 9009,
    Jikkyo = 9010, Kaisetsu = 9011,
}
