#nullable disable

/// <summary>Somebody who is no King; the id is an <see cref="Npc"/>.</summary>
[Master]
public sealed partial class NpcMaster(uint Id, string CharacterName, uint NpcType, string CharacterVoice);

public enum NpcType
{
    None = 0,
    Player = 1,
    Npc = 2,
    Maker = 3,
}
