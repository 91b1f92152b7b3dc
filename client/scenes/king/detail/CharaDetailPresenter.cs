/*
 * Connects the King detail screen to the list of Kings it pages through. The base class handles
 * the arrows and the back button; each King that SelectedModel then yields is handed to the view.
 * Two more buttons open the union skills and the portrait selection for the King selected at the
 * moment of the click.
 */
using Kelm.Popup.UnitInfo;
using Kelm.Presentation;
using Kelm.Scene.CharaList;
using Kelm.Scene.SelectCard;

namespace Kelm.Scene.CharaDetail;

/// <summary>All about one King: what he can do, who he is, and what he says.</summary>
public sealed class CharaDetailPresenter : CharaChangeablePopupModulePresenterBase<CharaDetailPresenter>
{
    readonly CharaDetailView _view = null!;
    readonly ManagedCanvasHolder _canvasHolder = null!;

    protected override CanvasSortOrder BottomCanvasSortOrder => _canvasHolder.CanvasSortOrder.Value;

    public override void SetupGlobalUI(GlobalUISettingModel setting)
    {
        setting.EnableSceneName(CharaDetailStrings.SceneName);
        base.SetupGlobalUI(setting);
        _canvasHolder.UpdateOrder(CanvasSortOrder.CharaDetailInfo);
    }

    protected override async Task ReadyAsync(CharaListSceneViewModel viewModel)
    {
        // Has to come first: the base clears Disposables, and subscriptions added before it would
        // be lost.
        await base.ReadyAsync(viewModel);
        _view.Initialize();
        viewModel.SelectedModel.Subscribe(king =>
        {
            // With no King selected, the view keeps the last one. The update isn't awaited, so a
            // quick change can start another while one is loading; the view sorts that out itself.
            if (king != null) _view.UpdateViewAsync(king.UserKingData).Forget();
        }).AddTo(Disposables);
        _view.OnClickUnionSkillsButtonView
            .Subscribe(_ => UnitInfoPopup.ShowAsync(new() { UnionSkillModel = new(viewModel.SelectedModel.Value!.Master) })).AddTo(Disposables);
        _view.OnClickPortraitSelectButtonView
            .Subscribe(_ => SelectCardPresenter.ShowModuleAsync(new(FromSceneName.CharaDetail, viewModel.SelectedModel.Value!.Master))).AddTo(Disposables);
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        // Stops the voice however the wait ends, by the back button, a cancellation or an error.
        try { return await base.WaitForResult(ct); }
        finally { _view.StopVoice(); }
    }
}

[MasterStringHolder]
public static class CharaDetailStrings
{
    public static readonly MasterString SceneName = "キャラ詳細";
    public static readonly MasterString ClosenessLevel = "信頼度 {0}";
    public static readonly MasterString ExpCurrentAndNext = "{0}/{1}";
    public static readonly MasterString Singer = "{0}";
    public static readonly MasterString NullOrEmptySinger = "？";
}
