/*
 * Runs the popup of received rewards with one of two views, the plain one or the one for a
 * ranking. ReadyAsync stores the model, shows the chosen view and prepares it. WaitForResult then
 * plays the productions of new cards, fades in the ranking lines if there is a ranking, and hands
 * the rewards to the same view for paging. Both methods decide by whether EventRanking is null, so
 * they agree on the view.
 */
using Kelm.Presentation;
using Kelm.Scene.GachaProduction;

namespace Kelm.Scene.RewardReceived;

[MasterStringHolder]
public static class RewardReceivedStrings
{
    public static readonly MasterString RewardNumText = "×{0:#,##0}";
    public static readonly MasterString DefaultHeader = "REWARD";
    public static readonly MasterString DefaultRankingHeader = "順位発表";
}

/// <summary>Whatever the server has given is unwrapped here, page by page.</summary>
public sealed class RewardReceivedPresenter : PopupModulePresenterBase<RewardReceivedPresenter, RewardReceivedSceneLoadModel, Unit>
{
    const int RankingPauseMilliseconds = 800;

    readonly RewardReceivedView _view = null!;
    readonly RewardReceivedView _rankingRewardView = null!;
    [Live] RewardReceivedSceneLoadModel _model = null!;

    protected override Task ReadyAsync(RewardReceivedSceneLoadModel model)
    {
        _model = model;
        // The test is for null alone: an empty ranking text still picks the ranking layout.
        var isRanking = model.EventRanking != null;
        _view.Object.IsOn = !isRanking;
        _rankingRewardView.Object.IsOn = isRanking;
        // The ranking layout takes a fixed header and ignores HeaderText, which stays null in a
        // model built from plain RewardData; that constructor counts on a ranking being passed.
        if (isRanking) _rankingRewardView.Ready(RewardReceivedStrings.DefaultRankingHeader, model.EventRanking);
        else _view.Ready(model.HeaderText!, isBehindProduction: model.CardMasters is { Length: > 0 });
        return Task.CompletedTask;
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        // One production has to end before the next begins, and a missing list counts as no cards.
        foreach (var card in _model.CardMasters ?? []) await ShowCardProductionAsync(card);
        if (_model.EventRanking == null)
        {
            await _view.ShowPagesAsync(_model.Rewards, ct);
            return Unit.Default;
        }
        await _rankingRewardView.ShowRankingAsync(ct);
        await _rankingRewardView.ShowPagesAsync(_model.Rewards, ct);
        // After the tap on the last page the ranking layout stays for another 800 milliseconds
        // before the popup gets its result.
        await Wait.Delay(RankingPauseMilliseconds, ct);
        return Unit.Default;
    }

    /// <summary>A new card of a high rarity steps onto the stage, as it does when it is drawn.</summary>
    static Task ShowCardProductionAsync(CardMaster card) => GachaProductionPresenter.ShowRewardProductionAsync(card);
}

/// <summary>Opens it after a ranking, with more of every kind than fits on a page.</summary>
public sealed class RewardReceivedDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        await MyPage.MyPagePresenter.LoadAsync();
        // Amounts run from 1 to 25, so that numbers of one and two digits are both seen.
        RewardReceivedPresenter.ShowModuleAsync(new(
        [
            .. Enumerable.Repeat(Of(RewardType.Card, CardMaster.Table.All.First.Id), 7),
            .. Enumerable.Repeat(Of(RewardType.Quirky, KingQuirkyMaster.Table.All.First.Id), 6),
            .. Enumerable.Range(1, 25).Select(static amount => Of(RewardType.FreeDia, 0, (uint)amount)),
        ], eventRanking: "1位")).Forget();

        static RewardData Of(RewardType type, uint id, uint number = 1) => new() { RewardType = type, RewardId = id, RewardNum = number };
    }
}
