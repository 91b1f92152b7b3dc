/*
 * Adds the key of each tip to the saved set of shown ones, then saves it.
 */
namespace App;

static class Tips
{
    [ReadyPlayer("tips")]
    static void Show()
    {
        foreach (var tips in TipsMaster.Table.All) TipsSaveData.Instance.ShowedKeys.Add(tips.KeyName);
        TipsSaveData.Instance.Save();
    }
}
