namespace Kelm.UseCase.UserStatus;

/// <summary>Gives the player the stamina that came back while the game was away.</summary>
public sealed class AutoRecoveryStaminaManager : Component
{
    protected override void OnStart()
    {
        var status = UserStatusUseCaseFactory.Create().Get();
        GameLoop.Paused.Where(static isPaused => !isPaused).Subscribe(_ => status.AutoRecoveryStamina()).RegisterTo(DestroyToken);
    }
}
