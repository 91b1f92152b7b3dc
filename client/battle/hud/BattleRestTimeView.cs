/*
 * Shows the remaining time as separate minutes and seconds. Initialize cuts RestTime to whole
 * seconds and lets only changes through; Write then puts each part into its own reused digit array
 * and hands that to the label.
 */
using Kelm.Core.Utils;

namespace Kelm.Scene.Battle.View;

/// <summary>How long the battle may still last. Written anew only when a second has gone by.</summary>
public sealed class BattleRestTimeView : Component
{
    readonly RichLabel _minText = null!, _secText = null!;
    readonly CompositeDisposable _disposable = [];
    [Live] readonly NumberCharArray _minValueCharArray = new(2, NumberCharArray.Option.ZeroFill), _secValueCharArray = new(2, NumberCharArray.Option.ZeroFill);

    /// <summary>Once for each battle.</summary>
    public void Initialize(BattleSceneViewModel viewModel)
    {
        _disposable.Clear();
        viewModel.RestTime.Select(static seconds => (int)seconds).DistinctUntilChanged().Subscribe(seconds =>
        {
            // 125.7 is cut to 125 and gives 2 and 5, filled up with zeros. A negative rest shows
            // zeros in both, since % keeps the sign and Max lifts it.
            Write(_minText, _minValueCharArray, Math.Max(0, seconds / 60));
            Write(_secText, _secValueCharArray, Math.Max(0, seconds % 60));
        }).AddTo(_disposable);
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    static void Write(RichLabel label, NumberCharArray digits, int value)
    {
        digits.SetValue(value);
        label.SetText(digits.Array);
    }
}
