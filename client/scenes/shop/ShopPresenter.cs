using Kelm.Presentation;

namespace Kelm.Scene.Shop;

/// <summary>Will sell crystals and what costs real money.</summary>
public static class ShopPresenter
{
    public static Task ShowModuleAsync(ShopLoadModel model) => UnfinishedScreen.ShowNoticeAsync();
}

public sealed class ShopLoadModel
{
    /// <summary>Whether the header and the menu stay in reach.</summary>
    public bool IsShowGlobalMenu { get; init; }

    /// <summary>The tab that is open at first.</summary>
    public ShopCategoryType SelectedCategory { get; init; }
}
