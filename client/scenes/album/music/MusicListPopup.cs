/*
 * Lets the player edit the songs and the play mode of automatic battles. Taps become calls on the
 * view model, and each change there ends in Apply, which writes the song ids to the save data,
 * stores them and fires OnUpdate; the popup then redraws itself from the view model. Adding,
 * replacing and removing go through a second popup, whose callbacks bring the choice back.
 */
using Kelm.Popup.SelectMusicList;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Popup;
using Vintrel.Helpers;

namespace Kelm.Popup.MusicList;

/// <summary>Which songs are played while battles go by themselves, and in what order. Every change counts at once.</summary>
public sealed class MusicListPopup : DefaultPopupContentBase<MusicListPopup, MusicListPopupViewModel>
{
    readonly MusicListView _musicListView = null!;
    readonly SceneObject _listArea = null!;
    readonly ButtonView _modeButton = null!, _addButton = null!, _defaultButton = null!;
    readonly RichLabel _modeText = null!, _totalTimeText = null!;
    readonly SceneObject _randomModeText = null!, _emptyText = null!;

    public override async Task InitializeAsync(MusicListPopupViewModel viewModel)
    {
        PopupFrame.SetTitle(MusicListPopupStrings.PopupTitle);
        // The tapped place is kept until the second popup answers, so the list must not change its
        // order in between. That popup runs at most one of the two callbacks.
        _musicListView.OnSelect.Subscribe(index => SelectMusicListPopup.ShowAsync(new(isAdd: false)
        {
            OnSelect = song => viewModel.UpdateMusicMasterList(index, song.Id),
            OnRemove = () => viewModel.RemoveMusicMasterList(index),
        })).RegisterTo(DestroyToken);
        _addButton.OnClick().Subscribe(_ => SelectMusicListPopup.ShowAsync(new(isAdd: true)
        {
            OnSelect = song => viewModel.AddMusicMasterList(song.Id),
        })).RegisterTo(DestroyToken);
        _modeButton.OnClick(SE.Toggle).Subscribe(_ => viewModel.UpdateMusicPlayerType()).RegisterTo(DestroyToken);
        _defaultButton.OnClick().Subscribe(_ => ResetAsync(viewModel)).RegisterTo(DestroyToken);
        // Drawn once by hand, since OnUpdate only speaks after a change.
        Refresh(viewModel);
        viewModel.OnUpdate.Subscribe(_ => Refresh(viewModel)).RegisterTo(DestroyToken);
        await AddButtonAsync(PopupButtonData.Close);
    }

    static async Task ResetAsync(MusicListPopupViewModel viewModel)
    {
        // Clearing can't be undone, as it is stored at once, so it needs a yes first.
        if (await CommonPopup.ShowConfirmAsync(MusicListPopupStrings.ResetConfirmPopupTitle, MusicListPopupStrings.ResetConfirmPopupMessage))
            viewModel.ResetMusicMasterList();
    }

    void Refresh(MusicListPopupViewModel viewModel)
    {
        var songs = viewModel.MusicMasterList;
        var isRandom = viewModel.MusicPlayerType == MusicPlayerType.Random;
        _musicListView.UpdateView(songs);
        _modeText.Text = EnumHelper.GetName(viewModel.MusicPlayerType);
        _randomModeText.IsOn = isRandom;
        // In random mode the picked songs play no part, so the list and its reset are hidden; the
        // picks themselves stay stored.
        _listArea.IsOn = _defaultButton.Object.IsOn = !isRandom;
        // Songs of 200 and 185 seconds give 385, shown as 00:06:25.
        _totalTimeText.Text = isRandom ? "--" : $@"{TimeSpan.FromSeconds(songs.Sum(static song => song.MusicSeconds)):hh\:mm\:ss}";
        // The limit is kept here: with nine songs one more can be added, with ten the button goes
        // dead. Replacing a song stays possible.
        _addButton.Interactable = songs.Count < MusicListPopupViewModel.MaxCount;
        _emptyText.IsOn = songs.Count == 0;
    }
}

[MasterStringHolder]
public static class MusicListPopupStrings
{
    public static readonly MasterString NumberText = "{0}.";
    public static readonly MasterString PopupTitle = "楽曲リスト";
    public static readonly MasterString ResetConfirmPopupTitle = "確認";
    public static readonly MasterString ResetConfirmPopupMessage =
        "曲リストを初期状態に戻します。\nリストを作成している場合は削除されますが、よろしいですか？";
}

public sealed class MusicListPopupViewModel
{
    public const int MaxCount = 10;

    readonly AutoBattleOptionSaveData _saveData = AutoBattleOptionSaveData.Instance;
    readonly Subject<Unit> _onUpdate = new();

    /// <summary>A song that is over by now is left out; the next change forgets it.</summary>
    public MusicListPopupViewModel() =>
        MusicMasterList = [.. _saveData.MusicList.Select(static id => MusicMaster.GetOrDefault(id)).OfType<MusicMaster>()];

    /// <summary>
    /// The working copy, in playing order. The same song may stand in it more than once, and an
    /// index from the view points straight into it.
    /// </summary>
    public List<MusicMaster> MusicMasterList { get; }
    public MusicPlayerType MusicPlayerType => _saveData.PlayerType;

    /// <summary>Something has changed and is stored.</summary>
    public Observable<Unit> OnUpdate => _onUpdate;

    public void AddMusicMasterList(uint musicId)
    {
        MusicMasterList.Add(MusicMaster.Get(musicId));
        Apply();
    }

    public void UpdateMusicMasterList(int index, uint musicId)
    {
        MusicMasterList[index] = MusicMaster.Get(musicId);
        Apply();
    }

    /// <summary>
    /// The songs behind the removed one move up a place, so an index taken before this call is out
    /// of date.
    /// </summary>
    public void RemoveMusicMasterList(int index)
    {
        MusicMasterList.RemoveAt(index);
        Apply();
    }

    /// <summary>
    /// An empty list is a valid state: a run then draws on all songs allowed in automatic battles,
    /// shuffled.
    /// </summary>
    public void ResetMusicMasterList()
    {
        MusicMasterList.Clear();
        Apply();
    }

    /// <summary>The next way to play them.</summary>
    public void UpdateMusicPlayerType()
    {
        // Goes round from Random to Normal to Shuffle and back to Random. An unknown value throws
        // before anything is assigned or stored.
        _saveData.PlayerType = _saveData.PlayerType switch
        {
            MusicPlayerType.Random => MusicPlayerType.Normal,
            MusicPlayerType.Normal => MusicPlayerType.Shuffle,
            MusicPlayerType.Shuffle => MusicPlayerType.Random,
            var unknown => throw new InvalidOperationException($"There is no way {unknown} to play songs."),
        };
        Apply();
    }

    /// <summary>
    /// Each change must end here. Subscribers are told last, so they find the save data already up
    /// to date.
    /// </summary>
    public void Apply()
    {
        _saveData.MusicList = [.. MusicMasterList.Select(static song => song.Id)];
        _saveData.Save();
        _onUpdate.OnNext(Unit.Default);
    }
}
