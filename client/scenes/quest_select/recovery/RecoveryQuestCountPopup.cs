/*
 * Shows a notice whatever the view model holds, while the view model reads a stage's plays left
 * from its data at each access.
 */
using Kelm.Presentation;

namespace Kelm.Popup.RecoveryQuestCountPopup;

/// <summary>Will sell more plays of a stage.</summary>
public static class RecoveryQuestCountPopup
{
    public static Task ShowAsync(RecoveryQuestCountPopupViewModel viewModel) => UnfinishedScreen.ShowNoticeAsync();
}

public sealed class RecoveryQuestCountPopupViewModel(QuestStageData questStageData)
{
    public uint TimesRemainCount => questStageData.TimesRemain;
}
