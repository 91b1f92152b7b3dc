namespace Kelm.Scene.Battle.Manager;

/// <summary>Settings of the battle screen that outlive a battle.</summary>
public static class BattleConfig
{
    /// <summary>The frame rate while a battle is shown.</summary>
    public static readonly ReactiveValue<int> TargetFPS = new(60);
    public static readonly ReactiveValue<bool> HideBattleCamera = new();
    public static readonly ReactiveValue<BattleAutoModeType> AutoMode = new();
    /// <summary>Counts from 1.</summary>
    public static readonly ReactiveValue<int> BattleSpeed = new(1);
    /// <summary>Set while a script decides on the speed.</summary>
    public static readonly ReactiveValue<bool> HideMenuButtons = new();

    /// <summary>The quest is repeated without the player.</summary>
    public static bool IsAutoBattle { get; private set; }

    /// <summary>Binds the settings to what the player has saved, until the result is disposed.</summary>
    public static IDisposable Initialize(bool isAutoBattle)
    {
        var bindings = new CompositeDisposable();
        var saved = BattleSettingSaveData.Instance;
        IsAutoBattle = isAutoBattle;

        BattleSpeed.Set(isAutoBattle ? saved.AutoBattleSpeed : saved.NormalBattleSpeed);
        BattleSpeed.Changes.Subscribe(speed =>
        {
            if (isAutoBattle) saved.AutoBattleSpeed = speed;
            else saved.NormalBattleSpeed = speed;
            saved.Save();
        }).AddTo(bindings);

        AutoMode.Set(saved.AutoMode);
        AutoMode.Changes.Subscribe(mode =>
        {
            saved.AutoMode = mode;
            saved.Save();
        }).AddTo(bindings);

        var frameRate = Time.TargetFrameRate;
        TargetFPS.Subscribe(static fps => Time.TargetFrameRate = fps).AddTo(bindings);
        Disposable.Create(() => Time.TargetFrameRate = frameRate).AddTo(bindings);
        return bindings;
    }
}
