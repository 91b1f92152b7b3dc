using Kelm.ADV;
using Kelm.Common.Sound;
using Kelm.Core.Effect;
using Kelm.Core.Sound;
using Kelm.Core.UI;
using Kelm.Core.UI.Popup;
using Kelm.Popup.PopupParts;
using Kelm.UseCase.GameOption;

namespace Kelm.Presentation;

/// <summary>What all screens share: header, footer and menu, the signs above everything, cameras, and the place of popups.</summary>
public sealed class GlobalModulesPresenter : Component, IModulePresenter
{
    static GlobalModulesPresenter? s_instance;
    static SceneObject? _dontDestroyInstance;

    readonly SceneObject _dontDestroyTemplate = null!;
    readonly GlobalUIPresenter _globalUI = null!;
    readonly LoadingView _loadingView = null!;
    readonly GlobalCautionView _cautionView = null!;
    readonly GlobalUIMissionNoticeView _missionNoticeView = null!;
    readonly CameraStackingManager _cameraManager = null!;
    readonly ScreenTapEffect _screenTapEffect = null!;

    /// <summary>Raised once in the life of the process, when the objects that outlive every screen stand.</summary>
    public static event Action? OnCreateDontDestroyInstance;

    /// <summary>Raised at every start and every return to the title.</summary>
    public static event Action? OnLoadModule;

    /// <summary>None before the game has come that far, and while it returns to the title.</summary>
    public static GlobalModulesPresenter? Instance => s_instance.OrNull();

    /// <summary>Popups and stories stand below it.</summary>
    public Transform CreationParent { get; } = null!;

    public GlobalUIPresenter GlobalUI => _globalUI;
    public CameraStackingManager CameraManager => _cameraManager;
    public GlobalUIMissionNoticeView MissionNotices => _missionNoticeView;

    public void ShowCaution(string text) => _cautionView.Show(text);

    public Task OnLoadAsync()
    {
        s_instance = this;
        PopupCreator.CreateParent = ADVScenarioPlayer.CreateParent = CreationParent;
        SetUpTapEffect();
        BindOptions();
        _cameraManager.Initialize();
        ManagedCanvasManager.Initialize(_cameraManager);
        CreateDontDestroyInstance();
        OnLoadModule?.Invoke();
        _loadingView.Initialize();
        _globalUI.Initialize();
        _cautionView.Initialize();
        _missionNoticeView.Initialize();
        return Task.CompletedTask;
    }

    public Task OnInjectAsync(IScenePresenter? scenePresenter) => Task.CompletedTask;
    public Task OpenAsync(bool showAnimation) => Task.CompletedTask;
    public Task CloseAsync(bool showAnimation) => Task.CompletedTask;

    protected override void OnUpdate()
    {
        DeviceResolutionInfo.CheckUpdateScreenSafeArea();
        NewDay.Watch();
    }

    /// <summary>No paper flies on the blurred pictures that are taken of the screen.</summary>
    void SetUpTapEffect()
    {
        _screenTapEffect.On();
        CapturedTextureBlur.OnReady.Subscribe(blur =>
        {
            _screenTapEffect.Off();
            CapturedTextureBlur.OnCaptured.Where(captured => captured == blur).Take(1).TakeUntil(blur.DestroyToken)
                .Subscribe(static _ => { }, _ => _screenTapEffect.On());
        }).RegisterTo(DestroyToken);
    }

    /// <summary>What the player sets is heard and seen at once, before he saves it.</summary>
    void BindOptions()
    {
        var options = GameOptionUseCaseFactory.Create();
        if (SoundManager.Instance is { } manager)
        {
            var sound = options.SoundSettings;
            Bind(manager.BGMPlayer.AudioPlayer, sound.BgmVolume, sound.BgmMute);
            Bind(manager.SEPlayer.AudioPlayer, sound.SeVolume, sound.SeMute);
            Bind(manager.VoicePlayer, sound.VoiceVolume, sound.VoiceMute);
        }
        var quality = options.DisplaySettings.ResolutionQuality;
        quality.Subscribe(ResolutionSetting.SetResolution).RegisterTo(DestroyToken);
        DeviceResolutionInfo.OnUpdateDeviceResolution.Subscribe(_ => ResolutionSetting.SetResolution(quality.Value)).RegisterTo(DestroyToken);
        GameLoop.Paused.Where(static isPaused => !isPaused).AsUnitObservable().Merge(Screen.Changed)
            .Subscribe(static _ => DeviceResolutionInfo.CheckUpdateDeviceResolution()).RegisterTo(DestroyToken);

        void Bind(IAudioPlayer player, Observable<float> volume, Observable<bool> isMute) =>
            volume.CombineLatest(isMute, static (volume, isMute) => isMute ? 0 : volume).Subscribe(x => player.UserSettingVolume = x).RegisterTo(DestroyToken);
    }

    void CreateDontDestroyInstance()
    {
        if (_dontDestroyInstance) return;
        _dontDestroyInstance = _dontDestroyTemplate.Clone();
        _dontDestroyInstance.KeepForever();
        OnCreateDontDestroyInstance?.Invoke();
        OnCreateDontDestroyInstance = null;
    }
}
