namespace Kelm.Presentation;

/// <summary>Header, footer and menu over all screens. They look as the newest scope wants them.</summary>
public sealed partial class GlobalUIPresenter : Component
{
    readonly List<GlobalUIScope> _scopes = [];
    Observable<Unit> _onClickBackButtonShare = Observable.Never<Unit>();

    public IGlobalUIScope CurrentScope => _scopes[^1];

    public void Initialize() => _scopes.Add(new(this, new()));

    public IGlobalUIScope CreateScope(GlobalUISettingModel setting)
    {
        var scope = new GlobalUIScope(this, setting);
        _scopes.Add(scope);
        UpdateActiveScope();
        return scope;
    }

    /// <summary>Another scope with the settings that are in force. A change of them through either is a change for both.</summary>
    public IGlobalUIScope CloneScope() => CreateScope(_scopes[^1].Setting);

    /// <summary>Takes the back button for one click. Disposing the handle before that gives it back unused.</summary>
    public IDisposable CreateUntilBackButtonClickScope(Action onBack, Action<GlobalUISettingModel>? settingModifier = null)
    {
        var setting = new GlobalUISettingModel();
        setting.EnableBackButton();
        settingModifier?.Invoke(setting);
        var scope = CreateScope(setting);
        var handle = new CompositeDisposable(scope);
        handle.Add(scope.OnClickBackButton().Take(1).Subscribe(_ =>
        {
            onBack();
            handle.Dispose();
        }));
        return handle;
    }

    void UpdateActiveScope()
    {
        if (this) Apply(_scopes[^1].Setting);
    }

    void Apply(GlobalUISettingModel setting) { }

    sealed class GlobalUIScope(GlobalUIPresenter parent, GlobalUISettingModel setting) : IGlobalUIScope
    {
        public GlobalUISettingModel Setting => setting;

        bool IsInForce => parent._scopes[^1] == this;

        public void EnableSceneName(bool enable)
        {
            setting.SetSceneNameActive(enable);
            if (IsInForce) parent.Apply(setting);
        }

        public Task ShowForceTipsAsync() => Task.CompletedTask;

        public Observable<Unit> OnClickBackButton() => parent._onClickBackButtonShare.Where(_ => IsInForce);

        public Task OnClickBackButtonAsync(CancellationToken cancellation) => OnClickBackButton().FirstAsync(cancellation);

        public IDisposable SetDefaultBackButton() => OnClickBackButton().Subscribe(static _ => PresenterLoader.LoadBackAsync().Forget());

        public void Dispose()
        {
            if (parent._scopes.Remove(this)) parent.UpdateActiveScope();
        }
    }
}
