using Kelm.UIParts.Button;
using Kelm.UseCase.GameOption;

namespace Kelm.UIParts.Option;

/// <summary>How fast the text of stories is typed: one tab for each speed.</summary>
public sealed class GameOptionTextSettingView : Component
{
    /// <summary>Factors on the time that a letter takes.</summary>
    readonly float[] _speedValues = [1, 0.5f, 0];
    readonly ButtonView _defaultButton = null!;
    readonly TabButtonListView _buttons = null!;

    public Task InitializeAsync(ReactiveADVSettingsModel model)
    {
        _buttons.TabIndex.Set(Math.Max(0, Array.FindIndex(_speedValues, speed => IsSame(speed, model.TextSpeed.Value))));
        _buttons.TabIndex.Subscribe(index => model.TextSpeed.Set(_speedValues[index])).RegisterTo(DestroyToken);
        _defaultButton.OnClick().Subscribe(_ => _buttons.TabIndex.Set(0)).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    static bool IsSame(float a, float b) => MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), float.Epsilon * 8);
}
