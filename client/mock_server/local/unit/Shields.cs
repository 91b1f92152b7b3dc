using MockServer.Converter;
using MockServer.Database;

namespace MockServer.Local;

static class Shields
{
    /// <summary>By one level. Null when the player has no such shield, or when it can't rise any more.</summary>
    public static UserShield? Raise(uint shieldId)
    {
        if (MockDatabaseUserShield.Instance.FindByKey(shieldId) is not { } shield
            || ShieldLevelMaster.GetOrDefault(shieldId, shield.Level + 1) == null) return null;
        shield.Level++;
        MockDatabaseUserShield.Instance.Update(shield);
        Missions.Note(new(MissionConditionType.ShieldLevel, shield.Level) { ShieldId = shieldId });
        return UserShieldConverter.Convert(shield);
    }
}
