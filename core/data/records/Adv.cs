/*
 * Carries the names that make up a character's look as plain strings, which MessagePack stores by
 * their Key numbers.
 */
#nullable disable

namespace Model.Adv;

[MessagePackObject]
public partial class CharacterParam
{
    [Key(0)] public string CharacterName { get; set; }
    [Key(1)] public string BodyName { get; set; }
    [Key(2)] public string FaceName { get; set; }
    [Key(3)] public string PoseName { get; set; }
    [Key(4)] public string StateName { get; set; }
    [Key(5)] public string[] ExtraParts { get; set; }
}
