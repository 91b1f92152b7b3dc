namespace Kelm.Scene.Battle.View;

/// <summary>The stage on which a battle is fought, with its eyes and ears.</summary>
public sealed class BattleFieldView : Component
{
    readonly Transform _fieldTransform = null!;
    readonly BattleFieldCamera _fieldCamera = null!;
    readonly BattleSoundManager _soundManager = null!;
    [Live] IBattleActionTargetPosition? _currentFocusTarget;
    [Live] BattleFocusSetting? _currentSetting;

    public Transform FieldTransform => _fieldTransform;
    public BattleFieldCamera FieldCamera => _fieldCamera;
    public BattleSoundManager SoundManager => _soundManager;

    public async Task InitializeAsync()
    {
        await BattleStaticResources.InitializeAsync();
        Disposable.Create(BattleStaticResources.Clear).RegisterTo(DestroyToken);
        await SoundManager.InitializeAsync();
        FieldCamera.Initialize(isPlaying: true);
    }

    /// <summary>Looks at somebody and follows him; without a target back at the whole field. Asking for the same again changes nothing.</summary>
    public void SetFocus(IBattleActionTargetPosition? target, BattleFocusSetting? setting)
    {
        if (target == null && _currentSetting == null) return;
        setting ??= BattleFocusSetting.Default;
        if (target == _currentFocusTarget && setting == _currentSetting) return;
        (_currentFocusTarget, _currentSetting) = (target, setting);
        if (target == null) FieldCamera.FocusTo(Vector3.Zero, 1, setting.FocusTime);
        else
        {
            var place = Vector3.Zero; // where somebody who is gone was last seen
            FieldCamera.FocusTo(() => target.EffectRoot ? place = target.GetCenter() + setting.FocusOffset : place, setting.FocusScale, setting.FocusTime);
        }
    }

    public Task WaitFocusFinished() => FieldCamera.WaitFocusFinished();
}
