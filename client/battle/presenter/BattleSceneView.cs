/*
 * Brings up the views of a battle behind a cover and keeps the static Manager through which they
 * find each other. InitializeAsync sets the Manager first, starts the views' loading, and passes
 * two rehearsals to the view model as loading tasks. When the view model reports the start, the
 * cover fades and is switched off. The Manager lasts until the component is destroyed, or, when
 * set up without a battle, until the returned disposable is disposed.
 */
using Kelm.Scene.Battle.Timeline;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Battle.View;

/// <summary>All that is seen of a battle.</summary>
public sealed class BattleSceneView : Component
{
    const float CoverFadeTime = 0.2f;

    readonly BattleFieldView _fieldView = null!;
    readonly BattleUltGaugeView _ultGaugeView = null!;
    readonly BattleWaveView _waveView = null!;
    readonly BattleRestTimeView _restTimeView = null!;
    readonly BattleGuardianPanelView _guardianPanelView = null!;
    readonly BattleKingMemberView _kingView = null!;
    readonly BattleEnemyMemberView _enemyView = null!;
    readonly ButtonView _optionButtonView = null!;
    readonly BattlePooledEffectView _pooledEffectView = null!;
    readonly BattleSceneEffectView _sceneEffectView = null!;
    readonly BattleLocations _locations = null!;
    readonly BattleTimelineBindings _timelineBindings = null!;
    readonly BattleHeaderView _headerView = null!;
    readonly BattleFieldBackgroundView _backgroundView = null!;
    readonly BattleQuirkyView _quirkyView = null!;
    readonly BattleUIView _uiView = null!;

    /// <summary>Hides the stage until the battle begins.</summary>
    readonly CanvasGroup _cover = null!;

    /// <summary>Through it all that is seen of the present battle finds each other. None without a battle.</summary>
    public static BattleSceneViewManager? Manager { get; private set; }

    public Observable<Unit> OnClickOptionButton => _optionButtonView.OnClick(SE.BattleMenuOpen);
    /// <summary>
    /// False in a tutorial and once the battle is decided, since the button then takes no clicks.
    /// BattlePresenter asks this before it pauses a story-led battle in a minimised window. Hiding
    /// by HideMenuButtons is not considered here.
    /// </summary>
    public bool HasOptionButton => _optionButtonView.Interactable && _uiView.HasHeaderRight;

    public Task InitializeAsync(BattleSceneViewModel viewModel)
    {
        // Must come before the loads: they start as soon as the array below is built, and views of
        // the battle look for each other through Manager.
        Manager = new(_pooledEffectView.CreateManager(), _sceneEffectView, _fieldView, _uiView, _locations, _timelineBindings);
        Disposable.Create(static () => Manager = null).RegisterTo(DestroyToken);

        // Building the array starts all of these without waiting for one another, so none may
        // count on an earlier one being finished.
        Task[] loads =
        [
            _fieldView.InitializeAsync(),
            _ultGaugeView.InitializeAsync(viewModel),
            _pooledEffectView.InitializeAsync(),
            _sceneEffectView.InitializeAsync(viewModel),
            _headerView.InitializeAsync(viewModel),
            _backgroundView.InitializeAsync(viewModel),
            _quirkyView.InitializeAsync(viewModel),
            _guardianPanelView.InitializeAsync(viewModel.CharacterViewModelManager.Guardian),
            _locations.Guardian?.LoadCharacterAsync(viewModel.CharacterViewModelManager.Guardian) ?? Task.CompletedTask,
            _kingView.InitializeAsync(viewModel, _locations),
            _enemyView.InitializeAsync(viewModel, _locations),
        ];
        _waveView.Initialize(viewModel.WaveViewModel);
        _restTimeView.Initialize(viewModel);
        SetUpOptionButton(viewModel);

        // The cover is up before the caller begins to wait, so no half-loaded stage is seen.
        _cover.Alpha = 1;
        _cover.Object.IsOn = true;
        viewModel.OnStart.Where(static isStart => isStart).Subscribe(_ =>
        {
            // Comes before the fade, while the cover is still opaque and hides the rehearsal.
            _sceneEffectView.RehearseWaveChange();
            _cover.FadeTo(0, CoverFadeTime).OnComplete(() => _cover.Object.IsOn = false);
        }).RegisterTo(DestroyToken);
        // This and the next rehearsal belong to the view model's loading tasks; the task returned
        // below waits for the views alone.
        viewModel.AddLoadingTask(Manager.PooledEffect.RehearseAsync());
        viewModel.AddLoadingTask(DrawingRehearsal.RunAsync(Object, ["Hidden", "Kelm/Battle", "Kelm/Blend"], DestroyToken));
        return Wait.All(loads);
    }

    /// <summary>For whoever shows effects without a battle.</summary>
    public static IDisposable SetupBattleSceneViewManager(
        BattlePooledEffectView pooledEffectView, BattleSceneEffectView sceneEffectView, BattleFieldView fieldView, BattleLocations locations,
            BattleTimelineBindings timelineBindings)
    {
        // There is no UI view here, so code reached from such a setup must cope without one. The
        // caller has to dispose the result, or Manager keeps pointing at these views.
        Manager = new(pooledEffectView.CreateManager(), sceneEffectView, fieldView, null, locations, timelineBindings);
        return Disposable.Create(static () => Manager = null);
    }

    void SetUpOptionButton(BattleSceneViewModel viewModel)
    {
        // Returns before anything is subscribed, so the running battle can't make the button
        // clickable again.
        if (viewModel.IsTutorial)
        {
            _optionButtonView.Interactable = false;
            return;
        }
        // Two separate switches: the result decides whether the button takes clicks, the setting
        // below whether it is seen. Neither undoes the other.
        viewModel.BattleResult.Subscribe(result => _optionButtonView.Interactable = result == BattleResultType.Running).RegisterTo(DestroyToken);
        BattleConfig.HideMenuButtons.Subscribe(isHidden => _optionButtonView.Object.IsOn = !isHidden).RegisterTo(DestroyToken);
    }
}
