using Kelm.Presentation;
using Kelm.UseCase.CommonCondition;

namespace Kelm.Scene.Tips;

/// <summary>Illustrated pages about a screen.</summary>
public sealed class TipsPresenter : PopupModulePresenterBase<TipsPresenter, TipsLoadModel, Unit>
{
    readonly TipsSceneView _view = null!;
    TaskCompletionSource _closed = new();

    protected override bool WithUnload => true;

    /// <summary>The player turns all pages before he can close them. Ends when he has, or at once when there are none for him.</summary>
    public static async Task OpenByTipsMasterKeyAsync(string? tipsMasterKey)
    {
        var pages = TipsDetailMasterHelper.Find(tipsMasterKey);
        if (pages.Length > 0) await ShowModuleAsync(new(pages, ForceReadAllPages: true));
    }

    protected override async Task ReadyAsync(TipsLoadModel model)
    {
        _closed = new();
        GlobalModulesPresenter.Instance?.MissionNotices.HoldBack().RegisterTo(DestroyToken); // they would lie over the title
        await _view.InitializeAsync(model.Masters, model.ForceReadAllPages);
        _view.OnClose.Subscribe(_ => _closed.TrySetResult()).RegisterTo(DestroyToken);
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        await _closed.Task.WaitAsync(ct);
        return default;
    }
}

/// <param name="Masters">At least one page.</param>
public sealed record TipsLoadModel(TipsDetailMaster[] Masters, bool ForceReadAllPages);

public static class TipsDetailMasterHelper
{
    /// <summary>The pages of a key that the player may see by now.</summary>
    public static TipsDetailMaster[] Find(string? keyName, ICommonConditionUseCase? conditionUseCase = null)
    {
        if (MasterDatabase.Current == null || string.IsNullOrEmpty(keyName)) return [];
        conditionUseCase ??= CommonConditionUseCaseFactory.Create();
        return [.. TipsDetailMaster.Table.FindByKeyName(keyName).Where(conditionUseCase.IsValid).OrderBy(static page => page.Index)];
    }
}
