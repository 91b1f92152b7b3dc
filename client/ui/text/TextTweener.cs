/*
 * Plays a typing effect on the label of its own object at each enabling and completes it on
 * disabling.
 */
using Kelm.Core.Utils;

namespace Kelm.UIParts.Text;

/// <summary>Types its label out whenever it is shown.</summary>
public sealed class TextTweener : Component
{
    float _durationBase;
    float _durationPerChar = 0.2f;
    RichLabel? _text;
    Tween? _tween;

    protected override void OnEnabled()
    {
        _text ??= GetComponent<RichLabel>()!;
        // Completed before the text is read, so that the next run starts from a finished one.
        _tween?.Complete();
        var message = new RichTextMessageData(_text.Text);
        _tween = message.PlayTween(_text, _durationBase + _durationPerChar * message.Length);
    }

    protected override void OnDisabled()
    {
        _tween?.Complete();
        _tween = null;
    }
}
