/*
 * Shows the backlog in a window whose rows come from a pool. Opening stops the voice and the auto
 * and skip modes, fills one row for each record and scrolls to the end; closing gives the rows
 * back. Whether the window's own object is on is the only record of its state: the toggle and
 * WaitForClose both read it. A row shows one record and runs that record's voice action when its
 * button is clicked.
 */
using Kelm.Core.Utility;
using Kelm.UIParts.Button;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>All that was said and chosen so far, the newest at the bottom.</summary>
public sealed class ADVBacklogWindowView : Component, IADVObjectInitializer
{
    readonly SceneObject _view = null!;
    readonly ADVBacklogNodeView _backlogNode = null!;
    readonly ButtonView _blocker = null!;
    readonly ButtonView _closeLogButton = null!;
    readonly UiRect _scrollView = null!;
    readonly UiRect _contentView = null!;
    OrderedComponentPool<ADVBacklogNodeView>? _nodePool;
    ADVProvider _provider = null!;

    public Task InitializeAsync(ADVProvider provider)
    {
        _provider = provider;
        // The node from the scene is only the pattern that the pool copies, so it stays off like
        // the closed window.
        Object.IsOn = _backlogNode.Object.IsOn = false;
        _blocker.OnClick().Subscribe(_ => OnClickLogEvent()).RegisterTo(DestroyToken);
        _closeLogButton.OnClick().Subscribe(_ => OnClickLogEvent()).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    /// <summary>Opens it, or closes it.</summary>
    public void OnClickLogEvent()
    {
        if (Object.IsOn) Close();
        else OpenAsync().Forget();
    }

    public async Task OpenAsync()
    {
        Object.IsOn = _closeLogButton.Object.IsOn = true;
        _closeLogButton.SetAndroidBackButton();
        _provider.Get<ADVSoundManager>()!.StopVoice();
        _provider.Status.AutoMode.Set(false);
        _provider.Status.SkipMode.Set(false);
        _nodePool ??= new(_backlogNode);
        foreach (var record in _provider.Get<ADVBacklogManager>()!.GetList()) _nodePool.Get().Initialize(record);
        _view.IsOn = _blocker.Object.IsOn = true;
        // The height of the content is right only after a layout pass, hence the wait for a frame
        // before scrolling. Content of 3000 in a view of 800 goes to 2200; content that fits stays
        // at 0.
        Layout.Dirty(_contentView);
        await Wait.NextFrame();
        _contentView.AnchoredPosition = _contentView.AnchoredPosition with { Y = Math.Max(0, _contentView.Size.Y - _scrollView.Size.Y) };
    }

    public void Close()
    {
        _provider.Get<ADVSoundManager>()!.StopVoice();
        // The pool is made at the first opening, so there may be none yet. Rows that weren't
        // returned would still stand there when the next opening adds the whole list again.
        _nodePool?.ReturnAll();
        _view.IsOn = _blocker.Object.IsOn = _closeLogButton.Object.IsOn = false;
        _closeLogButton.UnsetAndroidBackButton();
        Object.IsOn = false;
    }

    public Task WaitForClose(CancellationToken token) => Wait.While(() => Object.IsOn, token);
}

/// <summary>One line, or a choice that was taken.</summary>
public sealed class ADVBacklogNodeView : Component
{
    readonly RichLabel _name = null!;
    readonly SceneObject _nameView = null!;
    readonly RichLabel _message = null!;
    readonly ButtonView _voiceButtonView = null!;
    readonly SceneObject _selectionView = null!;
    Action? _voice;

    public void Initialize(BacklogData record)
    {
        (_name.Text, _message.Text) = (record.SpeakerName, record.Message);
        Object.IsOn = true;
        (_nameView.IsOn, _selectionView.IsOn) = (record.SpeakerName != "", record.IsSelection);
        SetVoice(record.VoiceAction);
    }

    public void SetVoice(Action? callback)
    {
        // Rows are used again for other records. The click is subscribed once, in OnCreated, and
        // reads this field, so a row plays the voice of its present record. Null hides the button.
        _voice = callback;
        _voiceButtonView.Object.IsOn = callback != null;
    }

    protected override void OnCreated() => _voiceButtonView.OnClick(Kelm.Sound.SE.None).Subscribe(_ => _voice?.Invoke()).RegisterTo(DestroyToken);
}
