/*
 * Shows the products of one shop tab as a grid. InitializeAsync gives the list its tab as context
 * and then its products, so it has to run before EnableView, which compares the context's
 * category. Pressing an item sends its product to the tab's OnSelect.
 */
using Kelm.Scene.Shop.ViewModel;
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Scene.Shop.View;

/// <summary>The shelves of one tab.</summary>
public sealed class ShopProductItemListView : VerticalGridListManager<ShopProductItemListItemView, ProductItemViewModel, ShopProductItemListViewModel>
{
    public Task InitializeAsync(ShopProductItemListViewModel tab)
    {
        Initialize(tab);
        SetList(tab.DataList);
        return Task.CompletedTask;
    }

    public void EnableView(ShopCategoryType category) => Object.IsOn = category == Context.CategoryType;
}

public sealed class ShopProductItemListItemView : ListItemViewAnimation<ProductItemViewModel, ShopProductItemListViewModel>
{
    readonly ButtonView? _buttonView;
    readonly ProductItemView _productItemView = null!;
    IDisposable? _disposable;

    public override void UpdateData(ProductItemViewModel product)
    {
        // UpdateData can run again with another product. Without this the old subscription would
        // live on, and one press would select both products.
        _disposable?.Dispose();
        _productItemView.InitializeAsync(product).Forget();
        _disposable = _buttonView?.OnClick(SE.Select).Subscribe(_ => Context.OnSelect.OnNext(product));
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        _disposable?.Dispose();
    }
}
