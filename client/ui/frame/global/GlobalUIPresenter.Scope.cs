/*
 * A scope is one entry in the presenter's list, and only the last entry is in force. Being in
 * force is worked out anew at each question, so a scope that was covered works again once those
 * above it are gone. Its clicks come from the back button stream that the scopes share.
 */
using Kelm.Scene.Tips;
using Kelm.UseCase.PlayGuide;

namespace Kelm.Presentation;

public sealed partial class GlobalUIPresenter
{
    sealed class GlobalUIScope(GlobalUIPresenter parent, GlobalUISettingModel setting) : IGlobalUIScope
    {
        public GlobalUISettingModel Setting => setting;

        bool IsInForce => parent._scopes[^1] == this;

        public void EnableSceneName(bool enable)
        {
            // A covered scope only keeps the change; it is seen when the scope is applied again.
            setting.SetSceneNameActive(enable);
            if (IsInForce) parent.Apply(setting);
        }

        public Task ShowForceTipsAsync() =>
            IsInForce && setting is { EnableForceTips: true, TipsKeyName: { } key } && !TipsSaveData.Instance.ShowedKeys.Contains(key)
                && !PlayGuideUseCaseFactory.Create().IsPlaying
                ? TipsPresenter.OpenByTipsMasterKeyAsync(key)
                : Task.CompletedTask;

        public Observable<Unit> OnClickBackButton() => parent._onClickBackButtonShare.Where(_ => IsInForce);

        /// <summary>When the game goes back to the title, the button goes without having been clicked.</summary>
        public async Task OnClickBackButtonAsync(CancellationToken cancellation)
        {
            // A stream that ends without a click yields false, which becomes a cancellation for
            // the caller.
            var isClicked = await OnClickBackButton().Select(static _ => true).FirstOrDefaultAsync(false, cancellation);
            if (!isClicked) throw new OperationCanceledException();
        }

        public IDisposable SetDefaultBackButton() => OnClickBackButton().Subscribe(static _ => PresenterLoader.LoadBackAsync());

        public void Dispose()
        {
            // A second Dispose finds nothing to remove and does nothing.
            if (parent._scopes.Remove(this)) parent.UpdateActiveScope();
        }
    }
}
