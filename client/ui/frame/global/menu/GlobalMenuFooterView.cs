/*
 * Passes clicks out of the six buttons, and marks, balloons and selection into them. Badges are
 * bound once in Initialize and then follow the badge model by themselves. Balloons and selection
 * change only when the owner calls UpdateView and UpdateSelectedView, which do not depend on each
 * other.
 */
using Kelm.UseCase.Badge;

namespace Kelm.Presentation;

/// <summary>The row of six buttons at the lower edge of the screen.</summary>
public sealed class GlobalMenuFooterView : Component
{
    readonly GlobalMenuFooterButtonView _questButtonView = null!;
    readonly GlobalMenuFooterButtonView _partyButtonView = null!;
    readonly GlobalMenuFooterButtonView _artifactButtonView = null!;
    readonly GlobalMenuFooterButtonView _kingButtonView = null!;
    readonly GlobalMenuFooterButtonView _cardButtonView = null!;
    readonly GlobalMenuFooterButtonView _gachaButtonView = null!;

    /// <summary>
    /// The streams carry no target; the presenter that subscribes to them decides which scene
    /// opens.
    /// </summary>
    public Observable<Unit> OnQuest => _questButtonView.OnClick();
    public Observable<Unit> OnParty => _partyButtonView.OnClick();
    public Observable<Unit> OnArtifact => _artifactButtonView.OnClick();
    public Observable<Unit> OnKing => _kingButtonView.OnClick();
    public Observable<Unit> OnCard => _cardButtonView.OnClick();
    public Observable<Unit> OnGacha => _gachaButtonView.OnClick();

    public void Initialize()
    {
        var badges = BadgeUseCaseFactory.Create().BadgeModel;
        // The subscriptions end with the component, so Initialize is meant to run once; a second
        // run would double them.
        badges.IsEnableQuestBadge.Subscribe(_questButtonView.SetBadge).RegisterTo(DestroyToken);
        badges.IsEnableCardBadge.Subscribe(_cardButtonView.SetBadge).RegisterTo(DestroyToken);
        badges.IsEnableKingBadge.Subscribe(_kingButtonView.SetBadge).RegisterTo(DestroyToken);
        badges.IsEnableGachaBadge.Subscribe(_gachaButtonView.SetBadge).RegisterTo(DestroyToken);
        // Party and artifact are bound to no badge here, so their marks are switched off once.
        _partyButtonView.SetBadge(false);
        _artifactButtonView.SetBadge(false);
    }

    /// <summary>
    /// Sets all six, so a balloon that the new model lacks disappears.
    /// </summary>
    public void UpdateView(GlobalMenuFooterSettingModel model)
    {
        _questButtonView.SetBalloon(model.QuestBalloonMaster);
        _partyButtonView.SetBalloon(model.PartyBalloonMaster);
        _artifactButtonView.SetBalloon(model.ArtifactBalloonMaster);
        _kingButtonView.SetBalloon(model.KingBalloonMaster);
        _cardButtonView.SetBalloon(model.CardBalloonMaster);
        _gachaButtonView.SetBalloon(model.GachaBalloonMaster);
    }

    /// <summary>
    /// Every button is compared with the type, so the old selection goes out as the new one comes
    /// on. None matches no button and leaves the row unselected.
    /// </summary>
    public void UpdateSelectedView(SelectedFooterType type)
    {
        _questButtonView.EnableSelectedView(type == SelectedFooterType.Quest);
        _partyButtonView.EnableSelectedView(type == SelectedFooterType.Party);
        _artifactButtonView.EnableSelectedView(type == SelectedFooterType.Artifact);
        _kingButtonView.EnableSelectedView(type == SelectedFooterType.King);
        _cardButtonView.EnableSelectedView(type == SelectedFooterType.Card);
        _gachaButtonView.EnableSelectedView(type == SelectedFooterType.Gacha);
    }
}
