using Framework.Utility;
using Kelm.ADV;
using Kelm.Core.AssetLoader;
using Kelm.Core.Downloader;
using Kelm.Presentation;
using Kelm.Rule.AssetPathDefines;
using Kelm.Scene.Battle.Popup;
using Kelm.UIParts.Popup;
using Kelm.UseCase.GameOption;

namespace Kelm.Scene.Battle;

/// <summary>Opens a battle over the quest, starts it, and hands its outcome back.</summary>
public sealed class BattlePresenter : Component, IModulePresenter
{
    readonly BattleSceneView _view = null!;
    [Live] BattleSceneViewModel _viewModel = null!;
    [Live] IBattleProvider? _provider;
    bool _isPausing;
    [Live] IQuestStageMaster? _stageMaster;
    bool _isMockBattle;

    /// <summary>Whether a story leads the battle. None before there is anything to pause.</summary>
    [Live] Func<bool>? _isLed;

    /// <param name="isAutoBattle">One round of a battle that is repeated without the player.</param>
    public async Task InitializeAsync(IQuestStageMaster? stageMaster, bool isMockBattle, BattleStartData startData, bool isAutoBattle)
    {
        BattleConfig.Initialize(isAutoBattle).RegisterTo(DestroyToken);
        GlobalModulesPresenter.Instance?.MissionNotices.HoldBack().RegisterTo(DestroyToken); // they would lie over its buttons
        BattleConfig.TargetFPS.Set(GameOptionUseCaseFactory.Create().BattleSettings.IsSixtyFps.Value ? 60 : 30);
        BattleDebug.ShowErrorAsync = static message => CommonPopup.ShowErrorAsync(message);
        (_stageMaster, _isMockBattle) = (stageMaster, isMockBattle);
        AssetBundleDownloader.Instance?.IncGeneration();
        await Resources.ReleaseUnusedAsync(); // the story before it is over
        var start = Time.RealNow;
        _provider = BattleProviderFactory.Create(startData, stageMaster);
        _viewModel = BattleSceneViewModel.Create(_provider, isAutoBattle);
        _provider.Initialize();
        foreach (var id in startData.Waves.SelectMany(static wave => wave.Enemies).Select(static enemy => enemy.EnemyId).Distinct())
            _viewModel.AddLoadingTask(LoadFigureAsync(EnemyMaster.Get(id)));
        await _view.InitializeAsync(_viewModel);
        _viewModel.OnStart.Where(static isStart => isStart).Subscribe(_ => PutAwayAllBefore(start)).RegisterTo(DestroyToken);
        _view.OnClickOptionButton.Subscribe(_ => PauseAsync()).RegisterTo(DestroyToken);
        await _provider.ReadyAsync();
        _isLed = () => startData.ExternalController != null;
    }

    public Task OnLoadAsync() => Task.CompletedTask;
    public Task OnInjectAsync(IScenePresenter? scenePresenter) => Task.CompletedTask;

    public Task OpenAsync(bool showAnimation)
    {
        _provider?.Start();
        return Task.CompletedTask;
    }

    public Task CloseAsync(bool showAnimation)
    {
        DestroyProvider();
        Object.IsOn = false;
        return Task.CompletedTask;
    }

    public void Retire()
    {
        _provider?.Retire();
        Object.GetComponentBelow<BattleUltSkillSelectionView>()?.OnTimeUp(); // nobody is asked for a song any more
    }

    public BattleResultData GetBattleResultData() => _provider!.GetBattleResultData();
    public BattleSceneViewModel GetViewModel() => _viewModel;

    public async Task<BattleResultType> WaitAndGetBattleResult(CancellationToken ct)
    {
        var viewModel = _viewModel;
        await Wait.While(() => viewModel.BattleResult.Value == BattleResultType.Running, ct);
        return viewModel.BattleResult.Value;
    }

    /// <summary>The battle stands still until the player comes back.</summary>
    internal async Task PauseAsync()
    {
        if (_isPausing) return;
        _isPausing = true;
        try
        {
            int answer;
            using (var stop = TimeScaleController.CreateScope(0))
            using (DestroyToken.Register(stop.Dispose)) // the battle may go while its popup is open
                answer = await BattleOptionPopup.ShowAsync(new(_stageMaster, _isMockBattle, _viewModel.CharacterViewModelManager, showRetire: true));
            if (answer == BattleOptionPopup.Retire) Retire();
        }
        finally { _isPausing = false; }
    }

    /// <summary>Who can't see the battle shouldn't lose it. A page of the story holds it anyway, and some stories leave no way out of theirs.</summary>
    protected override void OnUpdate()
    {
        if (!Window.IsMinimized || _isLed == null || _viewModel.BattleResult.Value != BattleResultType.Running || _viewModel.IsAutoMode) return;
        if (!_isLed() || (_view.HasOptionButton && ADVInstanceManager.Current?.Provider.Get<ADVRootView>() is not { IsHidden: false })) PauseAsync().Forget();
    }

    protected override void OnDestroyed() => DestroyProvider();

    /// <summary>What belonged to the way here. It opens as a module, and only a change of screen would sweep.</summary>
    static void PutAwayAllBefore(double start)
    {
        AssetBundleDownloader.Instance?.ClearCacheAsync().Forget();
        Texture.PutAwayUnseen(start);
    }

    /// <summary>
    /// Who comes with a later wave is read behind the cover too: the march there must not stumble. His picture, the largest part, is read
    /// beside the frames.
    /// </summary>
    static async Task LoadFigureAsync(EnemyMaster enemy)
    {
        if (enemy.SkeletonDataPath.Length > 0) await CommonAssetLoader.LoadAsync<SkeletonData>(AssetPathEnemy.GetSkeletonPath(enemy));
        await BattleCharacterView.LoadTemplateAsync(AssetPathBattle.GetBattleCharaViewPath(enemy));
    }

    void DestroyProvider()
    {
        _provider?.Destroy();
        _provider = null;
    }
}
