using Kelm.Scene.AutoBattle;
using Kelm.Scene.Battle.Sound;

namespace Kelm.Scene.Battle.View;

/// <summary>The song that an ultimate has brought in, and who sings it. As long as it is shown, it also keeps the song's lines going.</summary>
public sealed class BattleMusicInfoView : Component
{
    const float FadeTime = 0.5f;

    readonly CanvasGroup _canvasGroup = null!;
    readonly RichLabel _titleText = null!, _charaText = null!, _singerText = null!;
    readonly BattleMusicLyricsView _lyricsView = null!;
    [Live] BattleMusicPlaybackModel? _model;
    [Live] Tween? _sequence;
    bool _isForceCanvasFadeOut;
    [Live] CancellationTokenSource? _cts;

    /// <summary>In place of the song before.</summary>
    public void Play(BattleMusicPlaybackModel model)
    {
        _model = model;
        _isForceCanvasFadeOut = false;
        _titleText.Text = model.Master?.MusicName ?? "";
        _charaText.Text = string.Format(AutoBattleStrings.Character, model.Master?.GetCharacterName());
        _singerText.Text = string.Format(AutoBattleStrings.Singer, model.Master?.GetSingerName());
        _lyricsView.UpdateView(model);
        _cts?.Cancel();
        _cts = new();
        PlayAsync(model, _cts.Token).Forget();
    }

    public async Task PlayAsync(BattleMusicPlaybackModel model, CancellationToken ct)
    {
        await FadeTo(1).AsTask(ct);
        while (!model.IsFinished && !_isForceCanvasFadeOut)
        {
            model.Update();
            await Wait.NextFrame(ct);
        }
        _isForceCanvasFadeOut = false;
        await FadeTo(0).AsTask(ct);
        if (_model == model) _model = null;
    }

    /// <summary>Makes room for a cut-in, and comes back if the song still plays.</summary>
    public void Active(bool isActive) =>
        FadeTo(isActive && _model is { Master: not null, IsFinished: false, Playback.IsPlaying: true } && !_isForceCanvasFadeOut ? 1 : 0);

    /// <summary>Ends the show early. Without one there is nothing to end.</summary>
    public void ForceCanvasFadeOut()
    {
        if (_model is not { IsFinished: false } model) return;
        _isForceCanvasFadeOut = true;
        model.ForceFinished();
    }

    protected override void OnCreated() => _canvasGroup.Alpha = 0;
    protected override void OnDestroyed() => _cts?.Cancel();

    Tween FadeTo(float alpha)
    {
        _sequence?.Kill();
        return _sequence = _canvasGroup.FadeTo(alpha, FadeTime).LinkTo(this);
    }
}
