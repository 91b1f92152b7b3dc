/*
 * Changes the stage under cover: ViewResetAsync fades a coloured sheet in, hides figures, message
 * windows and items, clears the speaker, raises OnReset, sets the new background and fades the
 * sheet out again. Each step is awaited before the next, so the change stays behind the sheet.
 * ADVResetEffectView owns the sheet and its fade.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Clears the stage between two scenes, behind a colour that covers it.</summary>
public sealed class ADVResetViewManager : Component, IADVObject
{
    readonly ADVResetEffectView _view = null!;

    /// <summary>Raised while nobody sees the stage.</summary>
    public event Action OnReset = static () => { };

    public async Task ViewResetAsync(ADVProvider provider, string? backgroundName, string? backgroundColor, string? effectColor, float duration,
        CancellationToken token)
    {
        _view.Color = provider.Get<ADVColorTable>()!.ToColor(effectColor);
        await _view.FadeAsync(0, 1, duration, token);

        var objects = provider.Get<ADVViewObjectManager>()!;
        // The names are read to the end before the first object is hidden, so hiding cannot
        // disturb the listing.
        string[] names = [.. objects.GetNameAll<ADVCharacterView>(), .. objects.GetNameAll<ADVMessageWindowView>(), .. objects.GetNameAll<ADVItemView>()];
        await Wait.All(names.Select(name => objects.HideAsync(name, 0, token)).ToArray());
        provider.Get<ADVMessageManager>()!.UpdateSpeaker(null, null, false);
        // Handlers are plain actions: what they start and leave running is not waited for before
        // the sheet goes.
        OnReset();
        var background = provider.Get<ADVBackgroundView>()!;
        // Null leaves that part of the background alone; when both are given, the colour is
        // applied after the picture.
        if (backgroundName != null) await background.ShowImageAsync(backgroundName, 0, null, token);
        if (backgroundColor != null) await background.ShowColorAsync(backgroundColor, 0, token);

        await _view.FadeAsync(1, 0, duration, token);
    }
}

/// <summary>The colour that covers the stage.</summary>
public sealed class ADVResetEffectView : Component
{
    readonly Image _image = null!;
    readonly CanvasGroup _canvasGroup = null!;
    readonly ADVSequenceManagement _fadeSequence = new();

    public Color Color
    {
        get => _image.Color;
        set => _image.Color = value;
    }

    public Task FadeAsync(float from, float to, float duration, CancellationToken token)
    {
        if (duration <= 0)
        {
            // Without a duration the start value plays no part; the sheet jumps straight to its
            // end.
            _canvasGroup.Alpha = to;
            return Task.CompletedTask;
        }
        _fadeSequence.Initialize();
        _canvasGroup.Alpha = from;
        _fadeSequence.Append(_canvasGroup.FadeTo(to, duration));
        return _fadeSequence.CompleteWithCancel(token);
    }
}
