/*
 * Passes a rarity on to views that switch objects, move or scale. The manager calls SetRarity on
 * the groups it holds: once per list card when a show is initialized, and on the current card
 * whenever UpdateCurrent is called. The views map the rarity through Choose, so they share one
 * grouping into R, SR and SSR looks. The switcher can also be driven by clip flags, which it polls
 * on update.
 */
namespace Kelm.Scene.GachaProduction;

/// <summary>Looks different for each rarity that a card can seem to have.</summary>
public abstract class GachaProductionRarityViewBase : Component
{
    /// <summary>
    /// Does nothing by default, so a subclass that doesn't override it simply ignores the rarity.
    /// </summary>
    public virtual void SetRarity(CardRarity rarity) { }

    /// <summary>N looks as R does, ASR as SSR.</summary>
    protected static T Choose<T>(CardRarity rarity, T r, T sr, T ssr) => rarity switch
    {
        CardRarity.SR => sr,
        CardRarity.ASR or CardRarity.SSR => ssr,
        _ => r,
    };
}

/// <summary>Shows other objects for each rarity, or those that a clip chooses.</summary>
public sealed class GachaProductionRarityViewSwitcher : GachaProductionRarityViewBase
{
    readonly SceneObject[] _forR = [], _forSR = [], _forSSR = [];

    // Written by clips.
    readonly bool _controlFromAnimation;
    /// <summary>
    /// Several may be on together, unlike with SetRarity, which picks one group at most.
    /// </summary>
    readonly bool _isActiveR, _isActiveSR, _isActiveSSR;
    SceneObject[]? _allObjects;
    /// <summary>
    /// The last state taken from the clip flags; -1 matches no real state, as those run from 0 to
    /// 7.
    /// </summary>
    int _lastState = -1;

    /// <summary>
    /// The numbers are the bits that Show tests. None gives 0 and hides all groups, whereas Choose
    /// alone would treat it as R.
    /// </summary>
    public override void SetRarity(CardRarity rarity) => Show(rarity == CardRarity.None ? 0 : Choose(rarity, 1, 2, 4));

    protected override void OnUpdate()
    {
        if (!_controlFromAnimation)
        {
            // Forgetting the state makes the next clip apply its flags on its first update, even
            // if they equal those of the clip before; SetRarity may have changed the objects in
            // between.
            _lastState = -1;
            return;
        }
        // One bit per flag: R and SSR without SR give 1 + 4 = 5, which shows _forR and _forSSR.
        var state = (_isActiveR ? 1 : 0) + (_isActiveSR ? 2 : 0) + (_isActiveSSR ? 4 : 0);
        if (state == _lastState) return;
        _lastState = state;
        Show(state);
    }

    void Show(int state)
    {
        // All go off first, then the chosen groups on, so an object listed in two groups stays
        // visible if either is chosen. The union is built on the first call and kept.
        foreach (var shown in _allObjects ??= [.. _forR.Union(_forSR).Union(_forSSR)]) shown.IsOn = false;
        if ((state & 1) != 0) Show(_forR);
        if ((state & 2) != 0) Show(_forSR);
        if ((state & 4) != 0) Show(_forSSR);

        static void Show(SceneObject[] objects)
        {
            foreach (var shown in objects) shown.IsOn = true;
        }
    }
}

/// <summary>Stands elsewhere for each rarity.</summary>
public sealed class GachaProductionRarityViewPosition : GachaProductionRarityViewBase
{
    readonly Vector3 _positionForR, _positionForSR, _positionForSSR;

    public override void SetRarity(CardRarity rarity) => Transform.LocalPosition = Choose(rarity, _positionForR, _positionForSR, _positionForSSR);
}

/// <summary>Is larger or smaller for each rarity.</summary>
public sealed class GachaProductionRarityViewScaler : GachaProductionRarityViewBase
{
    readonly float _scaleForR = 1, _scaleForSR = 1, _scaleForSSR = 1;

    public override void SetRarity(CardRarity rarity) => Transform.LocalScale = Vector3.One * Choose(rarity, _scaleForR, _scaleForSR, _scaleForSSR);
}

/// <summary>Everything in the show that tells of a rarity.</summary>
public sealed class GachaProductionRarityViewManager : Component
{
    readonly SceneObject _normalOpeningView = null!;
    readonly SceneObject _rareOpeningView = null!;
    readonly GachaProductionRarityViewBase[] _currentCard = [];

    // The lights of the ten cards.
    readonly GachaProductionRarityViewBase[] _listCard1 = [], _listCard2 = [], _listCard3 = [], _listCard4 = [], _listCard5 = [];
    readonly GachaProductionRarityViewBase[] _listCard6 = [], _listCard7 = [], _listCard8 = [], _listCard9 = [], _listCard10 = [];

    public void Initialize(GachaProductionViewModel viewModel)
    {
        _normalOpeningView.IsOn = !viewModel.IsRareOpening;
        _rareOpeningView.IsOn = viewModel.IsRareOpening;
        GachaProductionRarityViewBase[][] list =
            [_listCard1, _listCard2, _listCard3, _listCard4, _listCard5, _listCard6, _listCard7, _listCard8, _listCard9, _listCard10];
        // Zip stops at the shorter side: a single card sets only _listCard1, and the other lights
        // keep their state. ListViewRarity is used so that the lights don't give a promotion away.
        foreach (var (views, card) in list.Zip(viewModel.Results)) Set(views, card.ListViewRarity);
    }

    public void UpdateCurrent(CardRarity rarity) => Set(_currentCard, rarity);

    static void Set(GachaProductionRarityViewBase[] views, CardRarity rarity)
    {
        foreach (var view in views) view.SetRarity(rarity);
    }
}
