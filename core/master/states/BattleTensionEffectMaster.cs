#nullable disable

[Master]
public sealed partial class BattleTensionEffectMaster(uint Tension, float PhysicAttackRate, float MagicAttackRate, float SpeedRate,
    float ClosenessExpRate, uint QuirkyBehaviorRate, float ActivePointRate);
