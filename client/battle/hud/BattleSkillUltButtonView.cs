/*
 * Binds an ultimate button to one King. A King without an ultimate skill gets a button that can't
 * be pressed and no subscriptions; otherwise InitializeAsync follows the gauge, the ready place
 * and the sacred field at once, and the King's actions only after the icon has loaded. Those
 * actions reach OnActionStart, which picks one of two optional clips and shows it for as long as
 * it plays. Clear merely ends the subscriptions, while Close also takes down the full and ready
 * signs.
 */
using Kelm.Common.Animation;
using Kelm.Core.AssetLoader;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.ToolTip;

namespace Kelm.Scene.Battle.View;

/// <summary>Asks for a King's ultimate skill once the gauge that all share is full.</summary>
public sealed class BattleSkillUltButtonView : Component
{
    const float GaugeMax = BattleConstants.MaxUltGauge;
    const int GaugeMaxLayer = 0, SacredFieldLayer = 1;

    readonly ButtonView _buttonView = null!;
    readonly Image _skillIcon = null!;
    readonly SceneObject _gaugeMax = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly SceneObject _readyView = null!;
    readonly RichLabel _readyNum = null!;
    readonly LayeredSkeletonAnimationController _stateView = null!;
    /// <summary>
    /// Either may be missing on a button, so each use has to allow for null.
    /// </summary>
    readonly AnimationClipPlayer? _startSacred, _startTyrant;
    readonly CompositeDisposable _disposable = [];

    public Observable<Unit> OnClick => _buttonView.OnClick(SE.BattleUltSkillReady);

    /// <summary>May come again, for another King.</summary>
    public async Task InitializeAsync(int panelIndex, BattleKingViewModel viewModel, Observable<float> gaugeValue, Observable<int> skillReady)
    {
        Clear();
        _stateView.Initialize(panelIndex);
        _attributeIconView.UpdateView(viewModel.Attribute);
        // Clear ends subscriptions but not a clip that is already playing, so the former King's
        // clip is hidden here.
        _startSacred?.Object.IsOn = false;
        _startTyrant?.Object.IsOn = false;
        _readyView.IsOn = false;
        _gaugeMax.IsOn = false;
        _skillIcon.Object.IsOn = viewModel.UltSkill != null;
        // The button is used again for other Kings, so the tooltip of the former skill has to go
        // as well.
        if (viewModel.UltSkill is not { } skill)
        {
            _buttonView.RemoveToolTip();
            _buttonView.Interactable = false;
            return;
        }

        _buttonView.SetToolTip(() => InGameSkillTipView.Create(Object, skill, viewModel.UltSkillLevel));
        _buttonView.Interactable = true;
        gaugeValue.Subscribe(value =>
        {
            var isFull = value >= GaugeMax;
            _gaugeMax.IsOn = isFull;
            _buttonView.Interactable = isFull;
            _stateView.SetLayerActive(GaugeMaxLayer, isFull);
            if (isFull) SE.BattleUltSkillGaugeMax.Play(1, false, 0.01f);
        }).AddTo(_disposable);
        skillReady.Subscribe(place =>
        {
            // Place 2 hides the full sign and shows the number, 0 hides both, and -1 hides only
            // the number and leaves the sign as the gauge last set it.
            if (place >= 0) _gaugeMax.IsOn = false;
            _readyView.IsOn = place > 0;
            _readyNum.Text = string.Format(BattleStrings.ReadyNumText, place);
        }).AddTo(_disposable);
        viewModel.Status.SacredField.Subscribe(isOn => _stateView.SetLayerActive(SacredFieldLayer, isOn)).AddTo(_disposable);

        var icon = await CommonAssetLoader.LoadAsync<Sprite>(skill.GetSkillIconPath());
        // Destroyed during the load: neither the icon nor the King's actions may be bound any
        // more.
        if (this == null) return;
        _skillIcon.Sprite = icon;
        viewModel.KingModel.OnActionStart.Subscribe(OnActionStart).AddTo(_disposable);
    }

    public void OnActionStart(BattleActionType actionType)
    {
        var clip = actionType switch
        {
            BattleActionType.UltimateSacred => _startSacred,
            BattleActionType.UltimateTyrant => _startTyrant,
            _ => null,
        };
        // Null both for other kinds of action and for a button that lacks the clip; nothing is
        // played in either case.
        if (clip) PlayOnceAsync(clip).Forget();
    }

    /// <summary>The battle is over: it can't be asked for any more.</summary>
    public void Close()
    {
        Clear();
        _buttonView.Interactable = false;
        _readyView.IsOn = false;
        _gaugeMax.IsOn = false;
        _stateView.SetLayerActive(GaugeMaxLayer, false);
    }

    /// <summary>The King has left: nothing of his acts here any more.</summary>
    public void Clear()
    {
        _disposable.Clear();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    async Task PlayOnceAsync(AnimationClipPlayer clip)
    {
        clip.Object.IsOn = true;
        await clip.PlayAsync(DestroyToken);
        clip.Object.IsOn = false;
    }
}

/// <summary>Marks an ultimate button.</summary>
public sealed class BattleUltSkillButtonView : Component;
