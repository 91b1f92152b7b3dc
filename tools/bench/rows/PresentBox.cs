using Kelm.Popup.PresentBox;
using Model.Present;
using Vintrel.Input;

namespace Bench;

/// <summary>The present box while it scrolls through 1,000 presents, beside the same with 20.</summary>
sealed class PresentBox : IBenchRow
{
    const int Few = 20, Many = 1000;

    public string Name => "a frame of the present box, scrolling through 1,000";

    public Figure Measure() => HomeScreen.AtHome(static () =>
    {
        PresentBoxPopup.ShowAsync(R3.Unit.Default).Forget();
        while (InputBlockController.IsBlocking || !Scenes.GetComponents<PresentBoxPopupListView>().Any()) HomeScreen.Step();
        var list = Scenes.GetComponents<PresentBoxPopupListView>().First();
        var (many, few) = (Presents(Many), Presents(Few));
        return HomeScreen.Scroll(list.GetComponent<ScrollView>()!, () => list.SetList(many), () => list.SetList(few), 1.1);
    });

    static PresentReward[] Presents(int count) => [.. Enumerable.Range(0, count).Select(static i => new PresentReward
    {
        PresentId = (ulong)i, Message = "劇場のみんなより", RewardData = new() { RewardType = RewardType.FreeDia, RewardNum = (uint)i + 1 },
    })];
}
