using Api.Mypage;
using Framework.View.UIParts.Banner;
using Kelm.Core.Utils;
using Kelm.Extensions;
using Kelm.Presentation;
using Kelm.UseCase.ApiConnection.MyPage;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Card;
using Kelm.UseCase.MenuBanner;
using Kelm.UseCase.Quest;
using Kelm.UseCase.UserData;
using Kelm.UseCase.UserStatus;

namespace Kelm.Scene.MyPage;

/// <summary>All that one visit to the home screen shows, from one answer of the server.</summary>
public sealed class MyPagePresenterLogic
{
    static readonly TimeSpan s_patience = TimeSpan.FromSeconds(30);

    readonly CompositeDisposable _cachedDisposables;
    readonly IUserDataUseCase _userDataUseCase = UserDataUseCaseFactory.Create();
    readonly IUserCardUseCase _userCardUseCase = UserCardUseCaseFactory.Create();
    IDisposable? _messageDisposable;
    bool _isEnabledHomeMessage;

    MyPagePresenterLogic(Response response, MyPageOpenFinishedTaskModel? openFinishedTaskModel, CompositeDisposable disposables)
    {
        _cachedDisposables = disposables;
        OpenFinishedTaskModel = openFinishedTaskModel;
        PanelMissionGroupIds = response.PanelMissionGroupIds ?? [];
        FriendInvitationBannerViewModel = FriendInvitationCampaignMaster.Table.All.FirstOrDefault() is { } campaign ? new(campaign) : null;
        var banners = MenuBannerUseCaseFactory.Create().GetList(BannerPosition.MyPage).ToArray();
        BannerViewModels = [.. banners.Where(static banner => !banner.Category.IsRelatedToEvent())];
        EventBannerViewModel = Array.Find(banners, static banner => banner.Category.IsRelatedToEvent()) is { } ofEvent ? new(ofEvent) : null;
        MissionPassViewModel = new(UserStatusUseCaseFactory.Create().Get());
        ReadInformation(response.InformationList ?? []);
        HomeCard = GetHomeCard();
        CharacterViewModel.UpdateHomeCard(HomeCard, FirstMessageShowType);
        FirstMessageShowType = HomeMessageShowType.Default;
        CharacterViewModel.HomeMessage.Subscribe(_ => ResetIdleVoice()).AddTo(disposables);
        EventInfo = GetEventInfo(response);
        IsFreeVisit = !IsShowInformation && openFinishedTaskModel is { LoginBonusList: null or [], FullScreenAppealList: [] }
            && response.ForcePlayScenarios?.Any(static story => story.TargetScene == PresenterLoader.GetSceneName<MyPagePresenter>()) != true;
    }

    /// <summary>How the King greets at the next visit. The first one after the start is a welcome.</summary>
    public static HomeMessageShowType FirstMessageShowType { get; set; } = HomeMessageShowType.OnLogin;

    /// <summary>None while a play guide leads the player.</summary>
    public MyPageOpenFinishedTaskModel? OpenFinishedTaskModel { get; }

    public uint[] PanelMissionGroupIds { get; }
    public BannerViewModel[] BannerViewModels { get; }
    public MyPageEventBannerViewModel? EventBannerViewModel { get; }
    public ReactiveBadgeModel BadgeModel { get; } = BadgeUseCaseFactory.Create().BadgeModel;
    public MyPageMissionPassViewModel MissionPassViewModel { get; }

    /// <summary>How much of the news was never opened. It follows as the player reads.</summary>
    public Observable<int> InformationBadgeCount { get; private set; } = null!;

    public MyPageCharacterViewModel CharacterViewModel { get; } = new();

    /// <summary>None when no friends can be invited now.</summary>
    public MyPageFriendInvitationViewModel? FriendInvitationBannerViewModel { get; }

    /// <summary>An event whose ranking is settled, so that its rewards can be handed over.</summary>
    public UserEventInfo? EventInfo { get; set; }

    /// <summary>The card whose King stands on the home screen; none for a player without cards.</summary>
    public CardMaster? HomeCard { get; set; }

    /// <summary>There is newer news than ever opened by itself.</summary>
    public bool IsShowInformation { get; private set; }

    /// <summary>No bonus, story or news waits for the player: new cards can be shown off to him.</summary>
    public bool IsFreeVisit { get; }

    /// <summary>The prologue is over, and there are no new cards either: he has an ear for an invitation.</summary>
    public bool IsQuietVisit =>
        IsFreeVisit && OpenFinishedTaskModel is { AppealProductionList: [] } && QuestStageDataUseCaseFactory.Create().IsFinishedPrologue();

    /// <summary>None when the player never chose one.</summary>
    public CardMaster? SavedMyPageCard => CardMaster.GetOrDefault(_userDataUseCase.Get().MyPageCardId);

    public static async Task<MyPagePresenterLogic> CreateAsync(CompositeDisposable disposables)
    {
        var useCase = MyPageUseCaseFactory.Create();
        var response = await useCase.ConnectAsync();
        return new(response, await MyPageOpenFinishedTaskModel.CreateAsync(useCase, response), disposables);
    }

    /// <summary>The chosen card, or one of the player's, whoever likes to come.</summary>
    public CardMaster? GetHomeCard() =>
        SavedMyPageCard ?? (_userCardUseCase.GetList().Random() is { } card ? CardMaster.GetOrDefault(card.CardMasterId) : null);

    /// <summary>Whether the King speaks up by himself.</summary>
    public void SetEnableHomeMessage(bool enable)
    {
        _isEnabledHomeMessage = enable;
        ResetIdleVoice();
    }

    public void ResetIdleVoice()
    {
        if (_messageDisposable != null) _cachedDisposables.Remove(_messageDisposable);
        _messageDisposable = null;
        if (!_isEnabledHomeMessage) return;
        _messageDisposable = Observable.Timer(s_patience).Where(static _ => MasterDatabase.Current != null)
            .Subscribe(_ => CharacterViewModel.UpdateHomeCard(null, HomeMessageShowType.OnLeft));
        _cachedDisposables.Add(_messageDisposable);
    }

    static UserEventInfo? GetEventInfo(Response response) =>
        response.UserEventInfo?.FirstOrDefault(static info => info.RankingInfo?.IsRankingConfirmed == true);

    void ReadInformation(Information[] news)
    {
        var read = InformationSaveData.Instance;
        InformationBadgeCount = Observable.EveryUpdate().Prepend(Unit.Default).Select(_ => read.ReadKeys.Count).DistinctUntilChanged()
            .Select(_ => news.Count(item => !read.ReadKeys.Contains(item.InformationKey)));
        if (news.Length == 0) return;
        var newest = news.Max(static item => item.ShowStartAt);
        var isOld = newest < read.LastShowStartAt && read.LastShowStartAt <= TimeUtility.UnixTimeNow; // else it was shown by a clock that ran ahead
        if (newest == 0 || isOld || newest == read.LastShowStartAt) return;
        IsShowInformation = true;
        read.LastShowStartAt = newest;
        read.Save();
    }
}
