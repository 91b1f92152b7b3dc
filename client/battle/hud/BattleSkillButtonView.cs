/*
 * Drives one skill button from two streams: the gauge value decides between the charging and the
 * full look and whether the button can be pressed, the ready place decides the number on it.
 * InitializeAsync drops the former subscriptions, follows the new streams and only then loads the
 * icon, so the gauge already works during the load. Clear merely ends the streams, while Close
 * also takes the full look down.
 */
using Kelm.Common.Animation;
using Kelm.Core.AssetLoader;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Gauge;
using Kelm.UIParts.ToolTip;

namespace Kelm.Scene.Battle.View;

/// <summary>Asks for a King's active skill once its gauge is full. A long hold tells what the skill does.</summary>
public sealed class BattleSkillButtonView : Component
{
    const float GaugeMax = BattleConstants.MaxSkillGauge;
    const int GaugeMaxLayer = 0;

    readonly GaugeViewBase _gaugeView = null!;
    readonly ButtonView _buttonView = null!;
    readonly List<Image> _skillIconImages = [];
    readonly AnimationClipPlayer _gaugeMaxView = null!;
    readonly SceneObject _readyView = null!;
    readonly SceneObject _chargingView = null!;
    readonly RichLabel _readyNum = null!;
    readonly LayeredSkeletonAnimationController _stateView = null!;
    readonly CompositeDisposable _disposable = [];

    public Observable<Unit> OnClick => _buttonView.OnClick(SE.BattleActiveSkillReady);

    /// <summary>May come again, with another King's skill.</summary>
    public async Task InitializeAsync(KingSkillMaster skill, uint skillLevel, Observable<float> gaugeValue, Observable<int> skillReady)
    {
        // Without this the former King's gauge would go on writing to the same button.
        Clear();
        _stateView.Initialize(0);
        _buttonView.SetToolTip(() => InGameSkillTipView.Create(Object, skill, skillLevel));
        _buttonView.Interactable = true;
        _gaugeView.Initialize(GaugeMax);
        _readyView.IsOn = false;
        gaugeValue.Subscribe(value =>
        {
            var isFull = value >= GaugeMax;
            _chargingView.IsOn = !isFull;
            _gaugeView.Value = value;
            _buttonView.Interactable = isFull;
            _gaugeMaxView.Object.IsOn = isFull;
            if (isFull) SE.BattleActiveSkillGaugeMax.Play(1, false, 0.01f);
            _stateView.SetLayerActive(GaugeMaxLayer, isFull);
        }).AddTo(_disposable);
        skillReady.Subscribe(place =>
        {
            // Places count from 1; at 0 or below the number is hidden, though its text is still
            // written.
            _readyView.IsOn = place > 0;
            _readyNum.Text = string.Format(BattleStrings.ReadyNumText, place);
        }).AddTo(_disposable);

        var icon = await CommonAssetLoader.LoadAsync<Sprite>(skill.GetSkillIconPath());
        // The view can be destroyed while the icon loads, and its images must not be touched then.
        if (this == null) return;
        foreach (var image in _skillIconImages) image.Sprite = icon;
    }

    /// <summary>The battle is over: it can't be asked for any more.</summary>
    public void Close()
    {
        Clear();
        _buttonView.Interactable = false;
        _readyView.IsOn = false;
        _gaugeMaxView.Object.IsOn = false;
        _stateView.SetLayerActive(GaugeMaxLayer, false);
    }

    /// <summary>The King has left: nothing of his acts here any more.</summary>
    public void Clear()
    {
        // Clear ends the subscriptions but leaves the container usable for the next
        // InitializeAsync; after Dispose it would end each new one at once.
        _disposable.Clear();
    }

    /// <summary>All full buttons shine in step.</summary>
    protected override void OnUpdate()
    {
        // The position comes from the common clock and not from the moment the gauge filled: with
        // a clip of 2 seconds, at 7.5 each full button stands at 1.5.
        if (_gaugeMaxView.Object.IsActive) _gaugeMaxView.Time = (float)(Time.Now % _gaugeMaxView.Length);
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
