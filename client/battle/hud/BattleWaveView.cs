namespace Kelm.Scene.Battle.View;

/// <summary>Which wave it is, and how many there are.</summary>
public sealed class BattleWaveView : Component
{
    readonly RichLabel _maxWaveNum = null!, _curWaveNum = null!;
    readonly CompositeDisposable _disposable = [];

    /// <summary>Once for each battle.</summary>
    public void Initialize(BattleWaveViewModel viewModel)
    {
        _disposable.Clear();
        _maxWaveNum.Text = string.Format(BattleStrings.WaveNumText, viewModel.MaxWave);
        viewModel.CurrentWave.Subscribe(wave => _curWaveNum.Text = string.Format(BattleStrings.WaveNumText, wave?.WaveNum ?? 0)).AddTo(_disposable);
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
