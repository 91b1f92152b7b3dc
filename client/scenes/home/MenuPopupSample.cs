using Kelm.Popup.BirthSelect;
using Kelm.Popup.ItemList;
using Kelm.Popup.MusicList;
using Kelm.Popup.SelectMusicList;

namespace Kelm.Scene.MyPage;

/// <summary>Opens a popup of the player's menus, to look at it.</summary>
public sealed class MenuPopupSample : Component
{
    readonly Kind _kind;

    enum Kind { Birth, Items, Music, Song }

    protected override void OnStart() => ShowAsync().Forget();

    Task ShowAsync() => _kind switch
    {
        Kind.Birth => BirthSelectPopup.ShowAsync(new(2, 5)),
        Kind.Items => ItemListPopup.ShowAsync(new()),
        Kind.Music => MusicListPopup.ShowAsync(new()),
        _ => SelectMusicListPopup.ShowAsync(new(isAdd: false)),
    };
}
