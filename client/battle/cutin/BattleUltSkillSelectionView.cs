using Framework.Utility;
using Kelm.Core.UI.Popup;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Battle.View;

/// <summary>A King who can sing in more than one way: time stands still, and the player picks. When he takes too long, the King decides.</summary>
public sealed class BattleUltSkillSelectionView : Component
{
    const string TriggerVelorin = "Velorin", TriggerSacred = "Sacred", TriggerTyrant = "Tyrant", ParamDefaultRight = "DefaultRight";

    readonly StateMachine _animator = null!;
    readonly ViewGroup _velorinView = new(), _sacredView = new(), _tyrantView = new();
    [Live] TaskCompletionSource _completionSource = new();

    public Task InitializeAsync()
    {
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    public async Task<CardMaster.UltimateSkillData> SelectAsync(BattleKingViewModel kingViewModel)
    {
        var skills = kingViewModel.KingModel.EnableUltimateSkills;
        var first = skills.First!;
        if (skills.Length < 2 || BattleSceneView.Manager is not { } manager) return first;
        manager.SetFocus(null, null);
        await manager.WaitFocusFinished();
        _velorinView.Setup(kingViewModel.UlSkillSelectSpriteVelorin, first.ActionIndex == KingActionIndex.UltimateVelorin);
        _sacredView.Setup(kingViewModel.UlSkillSelectSpriteSacred, first.ActionIndex == KingActionIndex.UltimateSacred);
        _tyrantView.Setup(kingViewModel.UlSkillSelectSpriteTyrant, first.ActionIndex == KingActionIndex.UltimateTyrant);

        using var standstill = TimeScaleController.CreateScope(0);
        Object.IsOn = true;
        _animator.SetFlag(ParamDefaultRight, first.ActionIndex == KingActionIndex.UltimateTyrant);
        _completionSource = new();
        using var rest = CancellationTokenSource.CreateLinkedTokenSource(DestroyToken);
        Task[] choices = [_completionSource.Task, _velorinView.OnClickAsync(rest.Token), _sacredView.OnClickAsync(rest.Token),
            _tyrantView.OnClickAsync(rest.Token)];
        var chosen = await Task.WhenAny(choices);
        rest.Cancel();
        DestroyToken.ThrowIfCancellationRequested();

        var result = Array.IndexOf(choices, chosen) switch
        {
            1 => skills.Velorin!,
            2 => skills.Sacred!,
            3 => skills.Tyrant!,
            _ => first,
        };
        _animator.SetTrigger(result == skills.Velorin ? TriggerVelorin : result == skills.Sacred ? TriggerSacred : TriggerTyrant);
        return result;
    }

    /// <summary>The panel's clip runs on while time stands still; but whoever has paused, or can't see it, isn't choosing.</summary>
    protected override void OnUpdate()
    {
        var speed = Window.IsMinimized || PopupCreator.OpenPopups.Any(static popup => popup.GetComponent<PopupFrame>()) ? 0 : 1; // stories stand there, too
        if (_animator.Speed != speed) _animator.Speed = speed;
    }

    /// <summary>Called by the panel's clip: the time to choose is up.</summary>
    public void OnTimeUp() => _completionSource.TrySetResult();

    /// <summary>Called by the panel's clip when it has closed.</summary>
    public void OnEnd() => Object.IsOn = false;

    /// <summary>One kind of ultimate skill.</summary>
    public sealed class ViewGroup
    {
        /// <summary>The way that is taken without a choice lies nearer.</summary>
        const float DefaultZ = -0.5f;

        readonly SceneObject _root = null!;
        readonly Image[] _modeImages = [];
        readonly ButtonView[] _buttonList = [];

        public void Setup(Sprite? sprite, bool isDefault)
        {
            _root.IsOn = sprite;
            _root.Transform.LocalPosition = _root.Transform.LocalPosition with { Z = isDefault ? DefaultZ : -DefaultZ };
            foreach (var image in _modeImages) image.Sprite = sprite;
        }

        public Task OnClickAsync(CancellationToken ct) => Task.WhenAny(_buttonList.Select(button => button.OnClickAsync(ct: ct))).Unwrap();
    }
}
