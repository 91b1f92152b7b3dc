/*
 * Binds the guardian's HP, states and shield to the panel. InitializeAsync sets the gauge and the
 * maximum first and then subscribes until the panel is destroyed; without a guardian the panel is
 * switched off and nothing is bound.
 */
using Kelm.Core.Utils;
using Kelm.UIParts.Gauge;

namespace Kelm.Scene.Battle.View;

/// <summary>The guardian's HP are the life of the whole unit.</summary>
public sealed class BattleGuardianPanelView : Component
{
    readonly RectGaugeView _hpGauge = null!;
    readonly RichLabel _currentHp = null!, _maxHp = null!;
    readonly BattleBuffIconListView _buffIconListView = null!;
    readonly SceneObject _shieldNormalView = null!, _shieldBreakView = null!;
    [Live] readonly NumberCharArray _currentHpCharArray = new(14, NumberCharArray.Option.WithComma);
    [Live] readonly NumberCharArray _maxHpCharArray = new(14, NumberCharArray.Option.WithComma);

    public Task InitializeAsync(BattleGuardianViewModel? model)
    {
        Object.IsOn = model != null;
        if (model == null) return Task.CompletedTask;
        var status = model.Status;
        _maxHp.Text = string.Format(BattleParameterStrings.Status, status.MaxHp);
        // MaxHp is read anew on each change of the buffs, as the text would otherwise keep the old
        // maximum.
        status.OnUpdateBuffState.Subscribe(_ => Write(_maxHp, _maxHpCharArray, status.MaxHp)).RegisterTo(DestroyToken);
        _hpGauge.Initialize(1);
        // The gauge runs to 1 and takes a share: 300 of 1200 HP give 0.25. Without the cast the
        // integer division would give 0.
        _hpGauge.SetImmediateValue((float)model.Hp.Value / status.MaxHp);
        model.Hp.Subscribe(hp =>
        {
            Write(_currentHp, _currentHpCharArray, hp);
            _hpGauge.Value = (float)hp / status.MaxHp;
        }).RegisterTo(DestroyToken);
        _buffIconListView.Initialize(status, BattleBuffIconListView.DefaultMaxDisplayNum);
        status.Freeze.Subscribe(isFrozen => (_shieldBreakView.IsOn, _shieldNormalView.IsOn) = (isFrozen, !isFrozen)).RegisterTo(DestroyToken);
        return Task.CompletedTask;
    }

    /// <summary>
    /// Reuses the label's own digit buffer, so no string has to be built here on each change; Start
    /// and Length mark the part in use.
    /// </summary>
    static void Write(RichLabel label, NumberCharArray digits, int value)
    {
        digits.SetValue(value);
        label.SetText(digits.Array.AsSpan(digits.Start, digits.Length));
    }
}
