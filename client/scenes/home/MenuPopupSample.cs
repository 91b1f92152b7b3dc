/*
 * Opens one popup of the menus as soon as the component starts, chosen by _kind. OnStart does not
 * wait for it.
 */
using Kelm.Popup.BirthSelect;
using Kelm.Popup.GroupedDescription;
using Kelm.Popup.ItemList;
using Kelm.Popup.MusicList;
using Kelm.Popup.SelectMusicList;

namespace Kelm.Scene.MyPage;

/// <summary>Opens a popup of the player's menus, to look at it.</summary>
public sealed class MenuPopupSample : Component
{
    readonly Kind _kind;

    enum Kind { Birth, Items, Music, Song, Notes }

    protected override void OnStart() => ShowAsync().Forget();

    /// <summary>
    /// Song has no arm of its own and takes the last one, which opens the song selection. A new
    /// Kind without an arm would land there too.
    /// </summary>
    Task ShowAsync() => _kind switch
    {
        Kind.Birth => BirthSelectPopup.ShowAsync(new(2, 5)),
        Kind.Items => ItemListPopup.ShowAsync(new()),
        Kind.Music => MusicListPopup.ShowAsync(new()),
        Kind.Notes => GroupedDescriptionPopup.ShowAsync(new GroupedDescriptionViewModel("ご注意")
            .AddDescriptionGroup("挑戦の回数", "強敵には、1日に5回まで挑戦できます。")
            .AddDescriptionGroup("時間", "見つけてから30分で、強敵は帰ってしまいます。")),
        _ => SelectMusicListPopup.ShowAsync(new(isAdd: false)),
    };
}
