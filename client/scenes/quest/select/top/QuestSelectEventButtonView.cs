/*
 * Turns an event into a banner button with picture, term, lock and badge, and a click that leads
 * to the event or, before it starts, to its announcement. InitializeAsync sets up texts, icons and
 * subscriptions at once and returns the task of loading the picture, so awaiting it means waiting
 * for the picture. IsPreTerm decides between the announced and the started case for lock, badge,
 * label and click alike.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Utils;
using Kelm.Presentation;
using Kelm.Presentation.UIParts.Event;
using Kelm.Scene.QuestSelect.ViewModel;
using Kelm.UIParts.Button;
using Kelm.UseCase.Badge;
using Kelm.UseCase.Event;
using Kelm.UseCase.Quest;

namespace Kelm.Scene.QuestSelect.ViewModel
{
    public sealed class QuestSelectEventBannerViewModel(EventMaster eventMaster, ReactiveBadgeModel badgeModel)
    {
        public EventMaster EventMaster => eventMaster;
        public ReactiveBadgeModel BadgeModel => badgeModel;
        /// <summary>
        /// Looked up once, when the view model is built, and may be null.
        /// </summary>
        public EventBannerAdditionalInformationViewModel? AdditionalInformation { get; } =
            EventBannerAdditionalInformationUseCaseFactory.Create().GetInformationOrDefault(eventMaster.Id);
    }
}

namespace Kelm.Scene.QuestSelect.View
{
    /// <summary>The way to an event: announced, on, or over and still to be looked at.</summary>
    public sealed class QuestSelectEventButtonView : Component
    {
        readonly BannerImageType _bannerImageType;
        readonly Image _image = null!;
        readonly ButtonView _buttonView = null!;
        readonly RichLabel _termText = null!;
        readonly SceneObject _badge = null!, _preTermLabel = null!, _lockedIcon = null!;
        readonly EventBannerAdditionalInformationView? _eventBannerAdditionalInformationView;

        public enum BannerImageType
        {
            SmallBanner = 0,
            LargeBanner = 1,
            Logo = 2,
        }

        public Task InitializeAsync(QuestSelectEventBannerViewModel banner)
        {
            var master = banner.EventMaster;
            _buttonView.OnClick().Subscribe(_ => Open(master)).RegisterTo(DestroyToken);
            // Has to be set before the subscription below, whose handler reads the icon's state.
            // An announced event isn't locked, whatever the prologue says.
            _lockedIcon.IsOn = !master.IsPreTerm() && !QuestStageDataUseCaseFactory.Create().IsFinishedPrologue();
            // A locked event shows no badge. An announced one shows it until its information key
            // is among the read ones. A started one shows it with 1 or more trades, or with 0 as
            // long as no access is recorded.
            banner.BadgeModel.CanTradeEventCount.Subscribe(trades => _badge.IsOn = !_lockedIcon.IsOn && (master.IsPreTerm()
                ? !InformationSaveData.Instance.ReadKeys.Contains(master.PreInformationKey)
                : trades >= 1 || EventSaveData.Instance.GetLastAccessAt(master.Id) == null)).RegisterTo(DestroyToken);
            _termText.Text = DescribeTerm(master);
            _preTermLabel.IsOn = master.IsPreTerm();
            _eventBannerAdditionalInformationView.OrNull()?.UpdateView(banner.AdditionalInformation);
            return _image.AssetLoadAndSetSpriteAsync(_bannerImageType switch
            {
                BannerImageType.LargeBanner => master.BannerLAssetPath,
                BannerImageType.Logo => master.LogoAssetPath,
                _ => master.BannerAssetPath,
            });
        }

        /// <summary>
        /// The end is tested first, so a finished event isn't described by its remaining time. That
        /// time is worked out at the call and doesn't count down by itself.
        /// </summary>
        public static string DescribeTerm(EventMaster master)
        {
            if (master.IsFinishedPlayTerm()) return QuestSelectStrings.EventEnded;
            if (master.IsPreTerm()) return QuestSelectStrings.EventStartAt.Format(master.PlayStartAt);
            return TimeUtility.IsEndless(master.PlayEndAt)
                ? QuestSelectStrings.EventAlways
                : QuestSelectStrings.RestTimeLabel + TimeUtility.ToString(master.PlayEndAt - TimeUtility.Now);
        }

        void Open(EventMaster master)
        {
            if (!master.IsPreTerm())
            {
                InnerLinkDefines.ToEventAsync(master.Id).Forget();
                return;
            }
            InnerLinkDefines.OpenInformationAsync(master.PreInformationKey).Forget();
            // The badge handler runs on changes of the trade count, not of the read keys, so the
            // badge is switched off by hand.
            _badge.IsOn = false;
        }
    }
}
