/*
 * Turns the stored menu banners into view models, filtered by place if one is given.
 */
using Framework.View.UIParts.Banner;
using Kelm.Repository;

namespace Kelm.UseCase.MenuBanner;

public interface IMenuBannerUseCase
{
    /// <summary>The banners of one place, or all.</summary>
    IEnumerable<BannerViewModel> GetList(BannerPosition? position = null);
}

public static class MenuBannerUseCaseFactory
{
    public static IMenuBannerUseCase Create() => new MenuBannerInteractor();
}

sealed class MenuBannerInteractor : UseCaseBase, IMenuBannerUseCase
{
    [Repository] readonly IMenuBannerRepository _menuBannerRepository = null!;

    /// <summary>
    /// A banner without positions is left out once a place is asked for. The view models are made
    /// anew each time the result is gone through.
    /// </summary>
    public IEnumerable<BannerViewModel> GetList(BannerPosition? position = null) => _menuBannerRepository.GetAll()
        .Where(banner => position == null || banner.Positions?.Contains((uint)position) == true)
        .Select(static banner => new BannerViewModel(banner));
}
