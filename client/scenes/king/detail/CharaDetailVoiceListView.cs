/*
 * Lists a King's voice lines and plays the one that is clicked. The view model pairs each usable
 * line with the King's voice folders and keeps the pairs whose sound exists. A row passes its
 * click to the list through Context, and the list stops the running voice before it starts the
 * next.
 */
using Kelm.Common.Sound;
using Kelm.Core.Sound;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Scroll;
using Vintrel.Helpers;
using Vintrel.List;

namespace Kelm.Scene.CharaDetail;

/// <summary>What a King says: every word of it that is on this device.</summary>
public sealed class CharaDetailVoiceListViewModel(KingMaster king)
{
    /// <summary>
    /// Folder rows with the same directory and file format are taken once, since they would list
    /// the same voice twice. Two equal rows and a different one give at most two entries per line.
    /// </summary>
    public CharaDetailVoiceListItemViewModel[] DataList { get; } =
    [
        .. from line in SystemVoiceMaster.Table.All
           where line.Timing is not (SystemVoiceTiming.Undefined or SystemVoiceTiming.Sample) && !line.IsBreath
           from folder in SystemVoiceCharaMaster.Table.FindByCharaId(king.Id).DistinctBy(static folder => (folder.VoiceDirName, folder.VoiceFileFormat))
           let item = new CharaDetailVoiceListItemViewModel(line, folder)
           where item.Exists()
           select item,
    ];
}

public sealed class CharaDetailVoiceListItemViewModel(SystemVoiceMaster line, SystemVoiceCharaMaster folder)
{
    readonly string _path = SystemVoiceHelper.GetVoicePath(folder, line);

    public string Name { get; } = EnumHelper.GetName(line.Timing);

    /// <summary>
    /// Without a SoundManager the answer is false, so the whole list stays empty.
    /// </summary>
    public bool Exists() => SoundManager.Instance?.VoicePlayer.Loader.IsExist(_path) == true;

    public AudioPlayback Play() => SoundManager.Instance?.VoicePlayer.Play(_path, 1, loop: false, groupName: null, startTime: 0) ?? default;
}

public sealed class CharaDetailVoiceListView
    : VerticalGridListManager<CharaDetailVoiceListItemView, CharaDetailVoiceListItemViewModel, CharaDetailVoiceListView>
{
    /// <summary>
    /// The last voice started, kept so that it can be stopped; it is the default value until then.
    /// </summary>
    AudioPlayback _playing;

    /// <summary>He says one thing at a time.</summary>
    public void Play(CharaDetailVoiceListItemViewModel voice)
    {
        StopVoice();
        _playing = voice.Play();
    }

    public void StopVoice() => _playing.Stop();
}

public sealed class CharaDetailVoiceListItemView : ListItemViewAnimation<CharaDetailVoiceListItemViewModel, CharaDetailVoiceListView>
{
    readonly ButtonView _button = null!;
    readonly RichLabel _label = null!;
    readonly SerialDisposable _disposable = new();

    public override void UpdateData(CharaDetailVoiceListItemViewModel data)
    {
        _label.Text = data.Name;
        // A row can be given new data while it lives. Assigning here disposes the previous
        // subscription, so a click plays only the current voice.
        _disposable.Disposable = _button.OnClick(SE.None).Subscribe(_ => Context.Play(data));
    }

    protected override void OnDestroyed()
    {
        _disposable.Dispose();
        base.OnDestroyed();
    }
}
