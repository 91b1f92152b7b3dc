using Kelm.Presentation;

namespace Kelm.Scene.Shop;

/// <summary>Will sell crystals and what costs real money.</summary>
public static class ShopPresenter
{
    public static Task ShowModuleAsync(ShopLoadModel model) => UnfinishedScreen.ShowNoticeAsync();
}

/// <param name="isShowGlobalMenu">Whether the menu stays in reach.</param>
/// <param name="selectedCategory">The tab on show.</param>
public sealed class ShopLoadModel(bool isShowGlobalMenu, ShopCategoryType selectedCategory)
{
    public bool IsShowGlobalMenu { get; } = isShowGlobalMenu;
    public ShopCategoryType SelectedCategory { get; private set; } = selectedCategory;

    public void SetSelectedCategory(ShopCategoryType category) => SelectedCategory = category;
}
