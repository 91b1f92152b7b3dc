using Kelm.SpriteTables;

namespace Kelm.UIParts.Icon.CountryIcon;

public sealed class CountryIconView : Component
{
    readonly Image _iconImage = null!;

    /// <summary>Hides all of it where there is no country.</summary>
    public void UpdateView(CountryMaster? master)
    {
        Object.IsOn = master is { Id: not 0 };
        if (master != null) UpdateView(master.Id);
    }

    public void UpdateView(uint type) => _iconImage.ShowOrHide(CountryIconSpriteTable.Get()[type]);
}
