/*
 * Writes a unit's total power and colours it by comparison with the stage's recommended power.
 */
using Kelm.Scene.UnitEditPopup.ViewModel;

namespace Kelm.Scene.UnitEditPopup.View;

/// <summary>A unit's whole strength, in a colour that says whether it is enough for the stage.</summary>
public sealed class UnitEditPopupTotalPowerView : Component
{
    readonly RichLabel _text = null!;
    readonly Image _background = null!;
    readonly Color _defaultColor, _safeColor, _dangerousColor;
    readonly TextLook _defaultMaterial = new(), _safeMaterial = new(), _dangerousMaterial = new();

    public void UpdateView(uint totalPower, UnitEditPopupStageInfoViewModel? stageInfo)
    {
        // Without a stage there is nothing to compare with, so the neutral look is used. Reaching
        // the recommendation is enough: for 5000, a power of 5000 is safe and 4999 dangerous.
        var (color, look) = stageInfo == null ? (_defaultColor, _defaultMaterial)
            : totalPower < stageInfo.RecommendPower ? (_dangerousColor, _dangerousMaterial) : (_safeColor, _safeMaterial);
        _background.Color = color;
        _text.Wear(look);
        _text.Text = UnitEditPopupStrings.TotalPowerText.Format(totalPower);
    }
}
