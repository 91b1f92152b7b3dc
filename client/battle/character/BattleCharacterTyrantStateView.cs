namespace Kelm.Scene.Battle.View;

/// <summary>What burns around a King in tyrant mode, until his next action after it.</summary>
public sealed class BattleCharacterTyrantStateView : BattleCharacterViewAttachmentBase
{
    readonly SkeletonAnimation _animation = null!;

    public override void OnAttached(BattleCharacterView parent)
    {
        var player = SkeletonEffectPlayer.Attach(_animation, controlActivation: true)!;
        Action stop = player.Stop;
        parent.ViewModelBase.Status.TyrantMode.Changes.Subscribe(isTyrant =>
        {
            if (isTyrant) player.Play(EffectPlaySetting.Retain);
            else parent.ViewModel!.Model.AddOnNextAction(stop);
        }).RegisterTo(DestroyToken);
    }
}
