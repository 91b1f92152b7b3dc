/*
 * Moves one message sheet in and out. Show and Hide both go through Animate, which changes opacity
 * and height together and keeps the running tween in _sequence.
 */
namespace Kelm.Scene.MyPage;

/// <summary>One sheet with what the King says.</summary>
public sealed class MyPageCardMessageWindowView : Component
{
    /// <summary>
    /// Showing moves the sheet up from 130 to 160, and hiding lowers it again.
    /// </summary>
    const float ShowPosY = 160;
    const float HidePosY = 130;

    readonly CanvasGroup _canvasGroup = null!;
    readonly RichLabel _messageText = null!;
    readonly RichLabel _nameText = null!;
    readonly SceneObject _voiceIcon = null!;
    Tween? _sequence;

    public void Show(HomeMessageMaster message, float duration)
    {
        _messageText.Text = message.Message;
        _voiceIcon.IsOn = !string.IsNullOrEmpty(message.VoiceFileName);
        Animate(duration, 1, ShowPosY);
    }

    public void Hide(float duration) => Animate(duration, 0, HidePosY);

    public void SetName(CardMaster? card) => _nameText.Text = card?.King.CharacterName ?? "";

    void Animate(float duration, float alpha, float posY)
    {
        // A Hide may come while a Show still runs. Without the Kill, two tweens would pull at the
        // same opacity and position.
        _sequence?.Kill();
        _sequence = new Sequence().Append(_canvasGroup.FadeTo(alpha, duration)).Join(Rect.MoveYTo(posY, duration)).LinkTo(Object);
    }
}
