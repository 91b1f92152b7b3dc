namespace Kelm.Sound;

public static class SoundSeHelper
{
    /// <summary>Plays the sound before each value. The first ones of every subscription can be silent.</summary>
    public static Observable<T> AddSE<T>(this Observable<T> source, SE? se, int muteCount = 0)
    {
        if (se == SE.None) return source;
        se ??= SE.Default;
        return Observable.Defer(() =>
        {
            var index = 0;
            return source.Do(_ =>
            {
                if (index++ >= muteCount) se.Play();
            });
        });
    }
}
