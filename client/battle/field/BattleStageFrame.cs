using Kelm.Core.UI;

namespace Kelm.Scene.Battle.View;

/// <summary>The wings of the stage. On a wide screen they open as far as the two sides stand apart, or they would hide who stands outside.</summary>
public sealed class BattleStageFrame : Component
{
    protected override void OnCreated()
    {
        Apply(DeviceResolutionInfo.DeviceResolution);
        DeviceResolutionInfo.OnUpdateDeviceResolution.Subscribe(Apply).RegisterTo(DestroyToken);
    }

    void Apply(Resolution resolution) => Transform.LocalScale = BattleLocationTeam.CalcPosition(Vector3.One, resolution);
}
