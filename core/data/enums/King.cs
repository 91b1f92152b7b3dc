/// <summary>What a King's quirk adds to the result of a battle.</summary>
public enum QuirkyType { KingClosenessExpUp = 1, GoldUp = 2, UserExpUp = 3, ItemUp = 4, ActivePointUp = 5, KingExpUp = 6 }

/// <summary>The characters of the story who are no Kings. Some of them made the Kings.</summary>
public enum Npc
{
    Undefined = 0,
    ManPlayer = 9001, WomanPlayer = 9002,
    Paras = 9003, Noxine = 9004, Filo = 9005,
    Anoixi = 9006, Kalokairi = 9007, Fthinoporo = 9008, Cheimonas = 9009,
    Jikkyo = 9010, Kaisetsu = 9011,
}
