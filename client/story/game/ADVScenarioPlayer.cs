using Kelm.Common.Sound;
using Kelm.Core;
using Kelm.Core.Downloader;
using Kelm.Core.Property;
using Kelm.Core.Reboot;
using Kelm.Core.Sound;
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UseCase.Scenario;
using Vintrel.ADV;

namespace Kelm.ADV;

[MasterStringHolder]
public static class ADVScenarioPlayerStrings
{
    public static readonly MasterString NoticeErrorToTitle = "シナリオ再生中にエラーが発生しました。タイトルに戻ります。";
    public static readonly MasterString ScenarioCategoryStoryMain = "メインストーリー";
    public static readonly MasterString ScenarioCategoryStoryCharacter = "キャラストーリー";
    public static readonly MasterString ScenarioCategoryEvent = "イベントストーリー";
}

/// <summary>The one door through which the rest of the game plays a story.</summary>
public sealed class ADVScenarioPlayer : IScenarioPlayer
{
    /// <summary>Below it stands every story. It outlives every screen.</summary>
    public static Transform? CreateParent { get; set; }

    /// <summary>May give another loader for the files of stories.</summary>
    public static event Func<IADVAssetLoader?>? AssetLoaderGetter;

    /// <summary>
    /// Files of stories that have failed since the program began. The player knows of it, and has to get past them: when such a story is due
    /// again, it counts as told. Whoever tries it all the same takes it out.
    /// </summary>
    public static HashSet<string> Failed { get; } = [];

    public bool IsPlaying => ADVInstanceManager.Current != null;

    /// <summary>Never gives an error: the player is told of it and returns to the title.</summary>
    public async Task<ADVPlayResult> PlayAsync(ScenarioPlayArgs args)
    {
        while (!ADVInstanceManager.IsReady) await ADVInstanceManager.WaitForReady(); // others wait too
        if (RebootApplicationHandler.IsRebooting) return ADVPlayResult.Canceled;
        if (Failed.Contains(args.Master.FileName))
        {
            foreach (var caller in (args.ExternalObjects ?? []).OfType<IADVExternalCallbackHandler>()) await caller.OnInitializedAsync();
            return ADVPlayResult.Finish;
        }
        InitializeLoader();
        var holder = new SceneObject(ADVResourcePath.ADVPrefabPath, CreateParent.OrNull(), ui: true);
        var result = ADVPlayResult.Error;
        try
        {
            ButtonView.AddTo(holder).SetAndroidBackButton();
            var music = SoundManager.Instance?.BGMPlayer.CurrentAudioName;
            using var awake = ScreenSleepTimeoutController.SetNeverSleepWithUsing();
            using var quiet = GlobalModulesPresenter.Instance?.MissionNotices.HoldBack();
            var story = await ADVInstanceManager.CreateInstanceAsync(new ADVPresentationModel(), holder.Transform)
                ?? throw new InvalidOperationException("ADVの起動に失敗しました");
            foreach (var service in args.ExternalObjects ?? [])
                if (service != null) story.Provider.Set(service);
            story.Provider.Set(new ADVProjectDataManager(args.Master));

            result = await story.PlayAsync(args.Master.FileName);
            if (result != ADVPlayResult.Error && !string.IsNullOrEmpty(music) && story.Provider.Get<ADVSoundManager>() is { IsRevertBgmOnExit: true })
                SoundHelper.Play(SoundManager.Instance!.BGMPlayer, music);
        }
        catch (Exception e) when (e is not (OperationCanceledException or RebootApplicationException)) { Debug.LogException(e); } // the stage itself is damaged
        finally { holder.Destroy(); }
        if (result == ADVPlayResult.Error)
        {
            if (!RebootApplicationHandler.IsRebooting) Failed.Add(args.Master.FileName); // else it may only have missed what is gone already
            throw new RebootApplicationException(ADVScenarioPlayerStrings.NoticeErrorToTitle);
        }
        AndroidBackButton.RemoveUnusedButtons();
        return result;
    }

    public static void InitializeLoader() => ADVAssetLoader.SetLoader(AssetLoaderGetter?.Invoke() ?? ADVAssetLoaderWrapper.Instance);

    [StartHook]
    static void RuntimeInitialize()
    {
        Failed.Clear();
        ScenarioPlayerSettings.Player = new ADVScenarioPlayer();
        ScenarioPlayerSettings.DefaultScriptManagerGetter = static () => new ADVExternalScriptManager();
        ADVGlobalInitializer.InitializeFunctions -= ADVCharacterResourceLoader.InitializeAsync; // the program may start this twice in tests
        ADVGlobalInitializer.InitializeFunctions += ADVCharacterResourceLoader.InitializeAsync;
        ExtraAssetDownloader.SetUpStories = static () =>
        {
            ADVAssetLoader.SetLoader(ADVAssetLoaderWrapper.Instance);
            return ADVGlobalInitializer.InitializeAsync();
        };
    }
}
