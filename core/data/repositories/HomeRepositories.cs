/*
 * Keeps menu banners and full-screen appeals under their Id and gachas as bare ids, leaving
 * storage and notices to the base classes, which call ToKey on each Update to find the slot that a
 * record fills or replaces.
 */
namespace Kelm.Repository;

public interface IMenuBannerRepository : IDictionaryDataRepository<uint, Api.Mypage.MenuBanner>;
public class MenuBannerRepository : DictionaryDataRepositoryBase<uint, Api.Mypage.MenuBanner>, IMenuBannerRepository
{
    protected override uint ToKey(Api.Mypage.MenuBanner value) => value.Id;
}

public interface IFullScreenAppealRepository : IDictionaryDataRepository<uint, Api.User.Login.FullScreenAppeal>;
public class FullScreenAppealRepository : DictionaryDataRepositoryBase<uint, Api.User.Login.FullScreenAppeal>, IFullScreenAppealRepository
{
    protected override uint ToKey(Api.User.Login.FullScreenAppeal value) => value.Id;
}

/// <summary>Ids of the gachas that the home screen listed.</summary>
public interface IGachaRepository : IHashSetRepository<uint>;
public class GachaRepository : HashSetRepositoryBase<uint>, IGachaRepository;
