namespace Kelm.Presentation;

/// <summary>Stands where a screen will be that the game does not have yet.</summary>
public static class UnfinishedScreen
{
    public static Task ShowNoticeAsync()
    {
        GlobalUIHelper.ShowCaution("準備中です");
        return Task.CompletedTask;
    }
}
