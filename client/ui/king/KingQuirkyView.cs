/*
 * Shows a King's picture with the text of his quirk, both worked out by the view model when it is
 * built.
 */
using Vintrel.Helpers;

namespace Kelm.UIParts.King;

/// <summary>A King beside what his quirk brings.</summary>
public sealed class KingQuirkyView : Component
{
    readonly KingImageView _kingImageView = null!;
    readonly RichLabel _text = null!;

    public void UpdateView(KingQuirkyViewModel viewModel)
    {
        _kingImageView.UpdateView(viewModel.KingMaster);
        _text.Text = viewModel.Text;
    }
}

public sealed class KingQuirkyViewModel(KingQuirkyMaster master, uint level)
{
    public KingMaster KingMaster { get; } = KingMaster.Get(master.KingId);
    /// <summary>
    /// The name of the quirk's type serves as the format, and its value at this level fills the
    /// gap.
    /// </summary>
    public string Text { get; } = string.Format(EnumHelper.GetName(master.Type), master.GetValue(level));
}
