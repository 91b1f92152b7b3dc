/*
 * Lets the character on the home screen speak: a line appears on a sheet, its voice plays and the
 * picture changes to match. InitializeAsync must come before SetSubscribe, because it stores the
 * view model and makes the second sheet. After that a tap only asks the view model for a new line,
 * which comes back through the HomeMessage subscription. Each message gets its own cancellation
 * source, which ties the hide timer to that one line.
 */
using Kelm.ADV;
using Kelm.Core.Sound;
using Kelm.Common.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.MyPage;

/// <summary>The King on the home screen. He answers a tap, and his lines take turns on two sheets.</summary>
public sealed class MyPageCardMessageView : Component
{
    const float AnimationDuration = 0.2f;
    const float HideMessageInterval = 10;

    readonly MyPageCharacterView _characterView = null!;
    readonly MyPageCardMessageWindowView _windowBase = null!;
    readonly ButtonView _buttonView = null!;
    MyPageCharacterViewModel _viewModel = null!;
    MyPageCardMessageWindowView? _window, _standByWindow;
    CancellationTokenSource _messageCanceller = new();

    /// <summary>Shows the King, who does not speak yet.</summary>
    public Task InitializeAsync(MyPageCharacterViewModel viewModel)
    {
        _viewModel = viewModel;
        _window = _windowBase;
        _window.Hide(0);
        _standByWindow = _windowBase.Clone(_windowBase.Transform.Parent);
        _standByWindow.Hide(0);
        return ShowCharacterAsync(viewModel.HomeMessage.Value);
    }

    /// <summary>From now on he speaks, beginning with the line he has ready.</summary>
    public void SetSubscribe()
    {
        // The null card stands for the present one, which UpdateHomeCard takes from HomeCard.
        _buttonView.OnClick().Subscribe(_ => _viewModel.UpdateHomeCard(null, HomeMessageShowType.OnTap)).RegisterTo(DestroyToken);
        _viewModel.HomeCard.Subscribe(card =>
        {
            // Both sheets get the name, since either may be the next to appear.
            _window!.SetName(card);
            _standByWindow!.SetName(card);
        }).RegisterTo(DestroyToken);
        _viewModel.HomeMessage.Subscribe(message =>
        {
            ShowMessage(message);
            // Not awaited, so the text and the voice need not wait until the sprites are loaded.
            ShowCharacterAsync(message).Forget();
        }).RegisterTo(DestroyToken);
    }

    /// <summary>
    /// A null message stops the last voice, hides the sheet and shows nothing new. A message
    /// without ShowMessageWindow is still spoken, but no sheet appears for it.
    /// </summary>
    public void ShowMessage(HomeMessageMaster? message)
    {
        // The line before must not take this one's sheet away when its own time is over.
        _messageCanceller.Cancel();
        _messageCanceller = new();
        var player = SoundManager.Instance?.VoicePlayer;
        player?.StopLastPlayback(0);
        _window!.Hide(AnimationDuration);
        if (message == null) return;
        AudioPlayback? voice = string.IsNullOrEmpty(message.VoiceFileName) ? null : player?.Play(message.VoiceFileName, 1, false, null, 0);
        if (voice is { } speaking) SoundHelper.MakeRoomAsync(speaking, _messageCanceller.Token).Forget();
        if (!message.ShowMessageWindow) return;
        (_window, _standByWindow) = (_standByWindow, _window);
        // After the swap _window is the sheet that was waiting, so the old one can leave while
        // this one enters. With sheets A and B, A hides and B shows, and for the next line B hides
        // and A shows.
        _window!.Show(message, AnimationDuration);
        HideLaterAsync(voice, _messageCanceller.Token).Forget();
    }

    /// <summary>The King as he looks while he says the line.</summary>
    public Task ShowCharacterAsync(HomeMessageMaster? message)
    {
        if (_viewModel.HomeCard.Value is not { } card) return Task.CompletedTask;
        // The entries count by position: [f, p, s, x, y] gives face f, pose p, state s and the
        // extra parts x and y. A card with a dress takes its body from the dress and leaves p
        // unused. A missing message gives an empty list.
        var structure = message?.CharacterStructure ?? [];
        var hasDress = !string.IsNullOrEmpty(card.DressName);
        var param = new ADVCharacterParam
        {
            CharacterName = card.King.ADVCharacterName,
            FaceName = structure.ElementAtOrDefault(0),
            BodyName = hasDress ? card.DressName : ADVCharacterSpriteLoader.Usual,
            PoseName = hasDress ? ADVCharacterSpriteLoader.Usual : structure.ElementAtOrDefault(1),
            StateName = structure.ElementAtOrDefault(2),
        };
        param.AddExtraParts(structure.Skip(3));
        return _characterView.UpdateViewAsync(param);
    }

    protected override void OnDestroyed() => _messageCanceller.Cancel();

    async Task HideLaterAsync(AudioPlayback? voice, CancellationToken ct)
    {
        var delay = Wait.Seconds(HideMessageInterval, ct);
        await (voice is { } playing ? Task.WhenAny(delay, playing.WaitFinishedAsync(ct)) : delay);
        // Task.WhenAny does not throw when the delay is cancelled, so the token is asked here. By
        // then _window may already be the sheet of a newer line.
        if (!ct.IsCancellationRequested) _window!.Hide(AnimationDuration);
    }
}
