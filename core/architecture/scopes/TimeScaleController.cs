namespace Framework.Utility;

/// <summary>How fast game time runs: all scopes multiplied. A scope of 0 stops it.</summary>
public static class TimeScaleController
{
    static readonly ValueStacker<float> s_values = new();

    static TimeScaleController() => s_values.OnUpdate.Subscribe(UpdateTimeScale);

    public static float TimeScale { get; private set; } = 1;

    public static ValueStacker<float>.Scope CreateScope(float defValue) => s_values.CreateScope(defValue);

    static void UpdateTimeScale(IEnumerable<float> values) =>
        Time.Scale = TimeScale = values.Aggregate(1f, static (product, x) => product * x);
}
