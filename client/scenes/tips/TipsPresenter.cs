using Kelm.Presentation;

namespace Kelm.Scene.Tips;

/// <summary>Illustrated pages about a screen.</summary>
public abstract class TipsPresenter : PopupModulePresenterBase<TipsPresenter, TipsLoadModel, Unit>
{
    public static Task OpenByTipsMasterKeyAsync(string? tipsMasterKey) => Task.CompletedTask;
}

public sealed record TipsLoadModel(TipsDetailMaster[] Masters, bool ForceReadAllPages);

public static class TipsDetailMasterHelper
{
    /// <summary>The pages of a key that the player may see by now.</summary>
    public static TipsDetailMaster[] Find(string? keyName) => [];
}
