/*
 * Builds a column of labels, one for each lyric line of the model, and slides the whole column so
 * that the current line comes into place. UpdateView drops the former song's subscription, has
 * SetLyrics rebuild the labels and then follows LyricsData for the scroll target. SetLyrics reads
 * the model that UpdateView stores, so it needs that call first.
 */
using Kelm.Scene.Battle.Sound;

namespace Kelm.Scene.Battle.View;

/// <summary>The lines of a song; the one that is being sung stands in the window.</summary>
public sealed class BattleMusicLyricsView : Component
{
    /// <summary>From one line to the next.</summary>
    public const int SongTextHeight = 170;

    const float ScrollTime = 0.25f;

    readonly RichLabel _songText = null!;
    readonly UiRect _songList = null!;
    readonly CompositeDisposable _disposable = [];
    [Live] readonly List<RichLabel> _songTextList = [];
    [Live] BattleMusicPlaybackModel? _model;
    [Live] Tween? _scroll;

    public void UpdateView(BattleMusicPlaybackModel model)
    {
        _model = model;
        _disposable.Clear();
        SetLyrics();
        model.LyricsData.Subscribe(line =>
        {
            // A glide still under way would go on pulling the list towards its old line, even
            // after the jump to the top.
            _scroll?.Kill();
            // Index 3 glides to y = 3 * 170 = 510.
            if (line == null) _songList.AnchoredPosition = default;
            else _scroll = _songList.MoveTo(new Vector2(0, line.Index * SongTextHeight), ScrollTime).Unscaled().LinkTo(this);
        }).AddTo(_disposable);
    }

    public void SetLyrics()
    {
        foreach (var text in _songTextList) text.Object.Destroy();
        _songTextList.Clear();
        _songList.AnchoredPosition = default;
        // Serves only as the pattern for the clones and stays off, which is why each clone is
        // switched on below.
        _songText.Object.IsOn = false;
        foreach (var line in _model!.LyricsDataArray)
        {
            var text = _songText.Clone(_songList);
            text.Text = line.Lyrics;
            text.Object.IsOn = true;
            _songTextList.Add(text);
        }
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
