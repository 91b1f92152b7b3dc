using Kelm.Presentation;

namespace Kelm.Scene.RewardReceived;

[MasterStringHolder]
public static class RewardReceivedStrings
{
    public static readonly MasterString RewardNumText = "×{0:#,##0}";
    public static readonly MasterString DefaultHeader = "REWARD";
}

public sealed class RewardReceivedSceneLoadModel(IEnumerable<RewardResult> results, string? headerText = null)
{
    /// <summary>What the player has really got: in place of a thing that he had already it can be something else.</summary>
    public RewardData[] Rewards { get; } = [.. results.Select(static result => result.Converted ?? result.Reward)];
    public string HeaderText { get; } = headerText ?? RewardReceivedStrings.DefaultHeader;
}

/// <summary>Whatever the server has given is unwrapped here, page by page.</summary>
public sealed class RewardReceivedPresenter : PopupModulePresenterBase<RewardReceivedPresenter, RewardReceivedSceneLoadModel, Unit>
{
    readonly RewardReceivedView _view = null!;
    [Live] RewardReceivedSceneLoadModel _model = null!;

    protected override Task ReadyAsync(RewardReceivedSceneLoadModel model)
    {
        _model = model;
        _view.Ready(model.HeaderText);
        return Task.CompletedTask;
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        await _view.ShowPagesAsync(_model.Rewards, ct);
        return Unit.Default;
    }
}

/// <summary>Opens it with a card, a quirk and more things than fit on a page.</summary>
public sealed class RewardReceivedDebugStarter : PresenterDebugStarterBase
{
    protected override async Task LoadAsync()
    {
        await MyPage.MyPagePresenter.LoadAsync();
        RewardReceivedPresenter.ShowModuleAsync(new(
        [
            Of(RewardType.Card, CardMaster.Table.All.First.Id), Of(RewardType.Quirky, KingQuirkyMaster.Table.All.First.Id),
            .. Enumerable.Range(1, 12).Select(static i => Of(RewardType.Item, ItemMaster.Table.All.First.Id, (uint)(i * i * i * i * i))),
        ])).Forget();

        static RewardResult Of(RewardType type, uint id, uint number = 1) => new() { Reward = new() { RewardType = type, RewardId = id, RewardNum = number } };
    }
}
