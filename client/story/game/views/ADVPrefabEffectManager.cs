using Kelm.Presentation;
using Kelm.UIParts.Button;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Puts effects on the stage that are objects: they come, may wait for a tap, and go or stay.</summary>
public sealed class ADVPrefabEffectManager : Component, IADVObject
{
    const string PrefabFolder = "ADV/Prefabs/";

    /// <summary>Not a layer of the story: in front of the camera that draws the screen.</summary>
    const int SpecialLayerIdMainCamera = 99;

    readonly ButtonView _buttonView = null!;
    readonly ADVPrefabEffectLayer[] _layerList = [];
    readonly List<SceneObject> _instanceList = [];
    int _awaitedTaps;

    protected override void OnCreated() => _buttonView.Object.IsOn = false;

    /// <summary>What hangs at the camera would outlast the story.</summary>
    protected override void OnDestroyed() => Reset();

    /// <param name="onCreate">Gets the new object before it is seen.</param>
    public async Task ShowEffectAsync(ADVScreenEffectManager.EffectSettings settings, Vector2 position, ADVProvider provider, CancellationToken ct,
        Func<SceneObject, Task>? onCreate)
    {
        if (GetLayerTransform(settings.LayerId) is not { } parent) return;
        var status = provider.Status;
        var isSkipMode = status.IsSkipMode;
        if (isSkipMode && !settings.Hold) return;
        var path = PrefabFolder + settings.FileName;
        var template = await ADVAssetLoader.LoadAsync<SceneObject>(path) ?? throw new FileNotFoundException("There is no such effect.", path);
        if (this == null) return;
        template.IsOn = false; // it is filled before it is seen
        var effect = template.Clone(parent);
        effect.Name = settings.FileName;
        _instanceList.Add(effect);
        if (effect.Transform is UiRect rect) rect.AnchoredPosition = position;
        if (onCreate != null) await onCreate(effect);
        await Wait.All(effect.GetComponentsBelow<ADVPrefabResourceAttacher>(inactiveToo: true).Select(attacher => attacher.InitializeAsync(provider))
            .ToArray());
        provider.Get<ADVViewObjectManager>()!.RegisterPlainObjects(effect);
        effect.IsOn = true;

        var (isAutoMode, viewSpeed) = (status.AutoMode.Value, status.ViewSpeed);
        var view = effect.GetComponent<ADVPrefabEffectView>();
        var show = view?.ShowAsync(viewSpeed, ct) ?? Task.CompletedTask;
        if (settings.WaitFinish && !isSkipMode) await show;
        else show.Forget();
        if (settings.WaitClick && !isSkipMode) await WaitForTapAsync(isAutoMode ? view?.AutoModeWaitTime ?? ADVPrefabEffectView.DefaultWaitTime : null, ct);
        if (settings.Hold) return;
        if (view) await view.HideAsync(viewSpeed, ct);
        if (effect) effect.GetOrAddComponent<CanvasGroup>().CatchesTouches = false; // it stays, unseen, over what can be tapped
    }

    public Task HideEffectAsync(ADVScreenEffectManager.EffectSettings settings, ADVProvider provider, CancellationToken ct)
    {
        if (_instanceList.Find(effect => effect && effect.Name == settings.FileName) is not { } found)
        {
            ADVDebugLog.LogError($"演出が見つかりません：{settings.FileName}");
            return Task.CompletedTask;
        }
        _instanceList.Remove(found); // the next call means the next one
        var hide = HideAsync();
        if (settings.WaitFinish) return hide;
        hide.Forget();
        return Task.CompletedTask;

        async Task HideAsync()
        {
            try
            {
                if (found.GetComponent<ADVPrefabEffectView>() is { } view) await view.HideAsync(provider.Status.ViewSpeed, ct);
            }
            finally { found.Destroy(); }
        }
    }

    public Transform? GetLayerTransform(int layerId)
    {
        if (layerId == SpecialLayerIdMainCamera) return GlobalModulesPresenter.Instance!.CameraManager.MainCamera.Transform;
        if (Array.Find(_layerList, layer => layer.LayerId == layerId) is { } found) return found.Transform;
        ADVDebugLog.LogError($"演出Layerが見つかりません：LayerId={layerId}");
        return null;
    }

    /// <summary>Takes all effects away.</summary>
    public void Reset()
    {
        foreach (var effect in _instanceList) effect.Destroy();
        _instanceList.Clear();
    }

    /// <summary>Only then does the button lie over the stage: it would swallow the taps that turn pages.</summary>
    async Task WaitForTapAsync(float? atMost, CancellationToken ct)
    {
        _awaitedTaps++;
        _buttonView.Object.IsOn = true;
        try
        {
            var click = _buttonView.OnClickAsync(null, ct);
            if (atMost is { } seconds) await Wait.First(click, Wait.Seconds(seconds, ct));
            else await click;
        }
        finally
        {
            if (--_awaitedTaps == 0) _buttonView.Object.IsOn = false;
        }
    }
}

/// <summary>Where effects with this number appear.</summary>
public sealed class ADVPrefabEffectLayer : Component
{
    readonly int _layerId;

    public int LayerId => _layerId;
}
