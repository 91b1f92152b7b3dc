using Kelm.Presentation;

namespace Kelm.Scene.EquipmentTuneUp;

/// <summary>The bench on which a piece of equipment is mended.</summary>
public static class EquipmentTuneUpPresenter
{
    public static Task ShowModuleAsync(EquipmentTuneUpLoadModel model) => UnfinishedScreen.ShowNoticeAsync();
}
