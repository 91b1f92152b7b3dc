namespace Kelm.Scene.Battle.Model;

/// <summary>Fills as the character acts and pays for its active skill.</summary>
public sealed class BattleCharacterValueSkillGauge(float maxValue) : BattleObservedValue<float>(0)
{
    public float MaxValue => maxValue;
    public bool IsMax => maxValue <= Value;

    public void AddValue(float value) => SetValue(Value + value);
    public void SetValue(float value) => Current.Set(Math.Clamp(value, 0, maxValue));
}
