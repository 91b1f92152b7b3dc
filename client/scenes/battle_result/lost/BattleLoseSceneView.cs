/*
 * Draws the screen of a lost battle and passes its clicks on to the presenter. InitializeAsync
 * switches between two layouts: the full one with advice, training and exit, and a passing one
 * where a tap leads on to the result of an earlier win. It loads the picture before it turns the
 * screen on.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation;
using Kelm.Scene.BattleLose.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UIParts.User;
using Kelm.UseCase.UserData;

namespace Kelm.Scene.BattleLose.View;

public sealed class BattleLoseSceneView : Component
{
    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly UserImageView _userImageView = null!;
    readonly Image _tipsImage = null!;

    /// <summary>What is seen instead when the result of an earlier win comes next.</summary>
    readonly SceneObject _autoView = null!;
    readonly ButtonView _trainingButtonView = null!, _exitButtonView = null!, _continueButtonView = null!, _reportButtonView = null!;
    readonly ButtonView _tapScreen = null!;

    public Observable<Unit> OnTraining => _trainingButtonView.OnClick();
    public Observable<Unit> OnNext => _tapScreen.OnClick();
    public Observable<Unit> OnExit => _exitButtonView.OnClick();
    public Observable<Unit> OnContinue => _continueButtonView.OnClick();
    public Observable<Unit> OnReport => _reportButtonView.OnClick();

    public async Task InitializeAsync(BattleLoseSceneViewModel viewModel)
    {
        // Needs both flags: an earlier win to show and an auto battle.
        var isPassing = viewModel is { IsShowWinResultAfterLoseResult: true, IsAutoBattle: true };
        _canvasHolder.UpdateOrder(CanvasSortOrder.BattleLose);
        _userImageView.UpdateView(UserDataUseCaseFactory.Create().Get().UserGender.Value);
        // Awaited before the image is turned on, so the old sprite is not seen first. Nothing is
        // loaded when the picture would stay hidden.
        if (!isPassing && viewModel.BattleResultTipsMaster is { } tips) await _tipsImage.AssetLoadAndSetSpriteAsync(new("Tips/" + tips.ResourceName));
        _tipsImage.Object.IsOn = !isPassing && viewModel.BattleResultTipsMaster != null;
        _trainingButtonView.Object.IsOn = _exitButtonView.Object.IsOn = !isPassing;
        _autoView.IsOn = _tapScreen.Object.IsOn = isPassing;
        _continueButtonView.Object.IsOn = viewModel.IsShowContinue;
        // Depends on the earlier win alone, not on isPassing.
        _reportButtonView.Object.IsOn = !viewModel.IsShowWinResultAfterLoseResult;
        // Comes last, so the screen appears with its buttons and picture already set.
        Object.IsOn = true;
    }
}
