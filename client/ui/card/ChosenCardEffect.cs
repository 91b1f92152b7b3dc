using Vintrel.Input;

namespace Kelm.UIParts.Card;

/// <summary>What is seen for a moment over a card that was chosen. A list without a template for it has no such moment.</summary>
static class ChosenCardEffect
{
    const int Duration = 200;

    public static async Task PlayChosenAsync(this CardView? template, Transform? root, CardView chosen)
    {
        if (!template || !root) return;
        using var hold = InputBlockController.BlockWithUsing();
        var effect = template.Clone(root);
        try
        {
            effect.Object.IsOn = true;
            effect.Transform.LocalPosition = Vector3.Zero;
            effect.UpdateView(chosen.CachedViewModel!);
            await Wait.Delay(Duration);
        }
        finally { effect.Object.Destroy(); }
    }
}
