/*
 * Bundles mission updates, a login bonus flag and one number for each notification type present.
 */
#nullable disable

namespace Model.GameStatus;

[MessagePackObject]
public partial class UserGameStatus
{
    [Key(0)] public MissionUpdateData[] MissionUpdates { get; set; }
    [Key(1)] public bool IsExistsLoginBonus { get; set; }
    [Key(2)] public Dictionary<NotificationType, int> Notifications { get; set; }
}
