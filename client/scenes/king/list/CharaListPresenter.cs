/*
 * Runs the King list as a scene with two states, told apart by SelectedModel: null shows the list,
 * a King opens the panel about him. OnLoadAsync creates the view model, hands it to the list view
 * and wires the panel; a tap in the list sets SelectedModel, and the subscription here reacts. The
 * detail, training and closeness modules get the same view model and so share the selection.
 */
using Kelm.Presentation;
using Kelm.Scene.CharaCloseness;
using Kelm.Scene.CharaDetail;
using Kelm.Scene.CharaTraining;

namespace Kelm.Scene.CharaList;

/// <summary>The dressing room: the player's Kings, and what he can do with each of them.</summary>
public sealed class CharaListPresenter : OutGameScenePresenterBase<CharaListPresenter, StackablePresenterLoadModelWithTrainingBGM>, IGlobalUIHolder
{
    readonly CharaListSceneView _view = null!;
    readonly CharaInfoView _charaInfoView = null!;
    CharaListSceneViewModel _viewModel = null!;

    public void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(CharaListStrings.SceneName);
        setting.EnableBackButton();
    }

    protected override async Task OnLoadAsync(StackablePresenterLoadModelWithTrainingBGM model)
    {
        _viewModel = new();
        await _view.InitializeAsync(_viewModel);
        _viewModel.SelectedModel.Subscribe(king =>
        {
            _charaInfoView.Object.IsOn = king != null;
            if (king != null) _charaInfoView.UpdateView(king);
        }).RegisterTo(DestroyToken);
        GlobalUI.CurrentScope.OnClickBackButton().Subscribe(_ => GoBackAsync()).RegisterTo(DestroyToken);
        _charaInfoView.OnClickCharaDetailButtonView.Subscribe(_ => CharaDetailPresenter.ShowModuleAsync(_viewModel));
        _charaInfoView.OnClickCharaTrainingButtonView.Subscribe(_ => CharaTrainingPresenter.ShowModuleAsync(_viewModel));
        _charaInfoView.OnClickCharaClosenessButtonView.Subscribe(_ => CharaClosenessPresenter.ShowModuleAsync(_viewModel));
        _charaInfoView.OnClickPrevButtonView.Subscribe(_ => _viewModel.SelectPrev());
        _charaInfoView.OnClickNextButtonView.Subscribe(_ => _viewModel.SelectNext());
    }

    /// <summary>Kings may have grown, and there may be medals for them.</summary>
    protected override Task OnReturnAsync()
    {
        // Comes first, because both branches below only redraw what the entries hold.
        _viewModel.UpdateUserKings();
        // With the panel closed the list is redrawn; with it open the King is sent again, which
        // refills the panel although the selected entry is the same object.
        if (_viewModel.SelectedModel.Value == null) _view.ShowKingsAnew();
        else _viewModel.SelectedModel.Resend();
        return Task.CompletedTask;
    }

    /// <summary>From the panel about a King back to the list, which turns to his page, and from there to the screen before.</summary>
    async Task GoBackAsync()
    {
        if (_viewModel.SelectedModel.Value == null)
        {
            await PresenterLoader.LoadBackAsync();
            return;
        }
        // Has to precede the clearing of the selection, since the carousel looks for the page of
        // the selected King while it is filled. If the player opened the third King and paged on
        // to the sixth, the list turns to its second page.
        await _view.InitializeAsync(_viewModel);
        _viewModel.SelectedModel.Set(null);
    }
}

[MasterStringHolder]
public static class CharaListStrings
{
    /// <summary>
    /// Title and Message belong to the question asked before the filters are reset.
    /// </summary>
    public static readonly MasterString Title = "フィルタ解除";
    public static readonly MasterString Message = "フィルタを解除して\n全てのキャラクターを表示します";
    public static readonly MasterString SceneName = "キャラ選択";
    public static readonly MasterString LevelCurrentAndMax = "Lv.{0}/{1}";
    public static readonly MasterString ClosenessLevelWithColor = "信頼度 <color=#da2963>{0}";
    public static readonly MasterString GradeValue = "{0}";
    /// <summary>
    /// Has no closing tag, so it colours whatever text is put after it.
    /// </summary>
    public static readonly MasterString LevelMaxColor = "<color=#da2963>";
    public static readonly MasterString LevelValueText = "{0}";
    public static readonly MasterString LevelMaxText = "{0}";
    public static readonly MasterString GradeText = "{0}";
    public static readonly MasterString ClosenessLevel = "信頼度   {0}";
}
