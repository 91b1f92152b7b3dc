/*
 * Lists traits as rows cloned from one template, each filled, empty or locked. An update gives the
 * old rows back and takes one from the pool for each master, nulls included. The animation is a
 * separate step after that, and plays only on rows that show a trait.
 */
using Kelm.Common.Animation;
using Kelm.Core.Utility;
using Kelm.UIParts.Icon.RarityIcon;

namespace Kelm.UIParts.Equipment;

/// <summary>The traits of a piece, one below the other.</summary>
public sealed class EquipmentOptionStatusView : Component
{
    readonly EquipmentOptionStatusItemView _lotteryStatusItemView = null!;
    OrderedComponentPool<EquipmentOptionStatusItemView>? _pool;

    public void UpdateView(IEnumerable<EquipmentOptionMaster?> masters)
    {
        // Must come before the loop: it returns the earlier rows and sets _pool through the ref.
        _lotteryStatusItemView.ReturnClones(ref _pool);
        foreach (var master in masters) _pool.Get().UpdateView(new(master));
    }

    public void PlayOptionAnimation(bool isRarity)
    {
        // Before the first update there is no pool, and nothing plays.
        foreach (var row in _pool?.GetAllObjects() ?? []) row.PlayOptionAnimation(isRarity);
    }
}

/// <summary>One trait, or the place for one.</summary>
public sealed class EquipmentOptionStatusItemView : Component
{
    const int RestClip = 0, AppearClip = 1, RareClip = 2;

    readonly SceneObject _view = null!, _emptyView = null!, _lockedView = null!;
    readonly RarityIconView _rarityIconView = null!;
    readonly RichLabel _descriptionText = null!;
    readonly AnimationClipsPlayer? _animationClipsPlayer;
    EquipmentOptionStatusItemViewModel _viewModel = new(null);

    public void UpdateView(EquipmentOptionStatusItemViewModel viewModel)
    {
        _viewModel = viewModel;
        // Back to rest first, so that a reused row does not keep the pose of an earlier animation.
        _animationClipsPlayer.OrNull()?.Play(RestClip);
        // Both checks are needed, since HasData is also true for a null master. Null gives locked,
        // id 0 gives empty, another id gives the trait, so just one of the three objects is on.
        _view.IsOn = viewModel is { HasMaster: true, HasData: true };
        _emptyView.IsOn = viewModel.IsEmpty;
        _lockedView.IsOn = viewModel.IsLocked;
        if (!_view.IsOn) return;
        _rarityIconView.UpdateView(viewModel.Master!.Rarity, isOption: true);
        _descriptionText.Text = viewModel.Master.Description;
    }

    public void PlayOptionAnimation(bool isRarity)
    {
        // A view that is on has a master, which the next line relies on.
        if (!_animationClipsPlayer || !_view.IsOn) return;
        // With isRarity false an SSR trait appears like the others.
        _animationClipsPlayer.Play(isRarity && _viewModel.Master!.Rarity == EquipmentRarity.SSR ? RareClip : AppearClip);
    }
}

/// <param name="Master">Null: the place is shut; id 0: it is open and free.</param>
public sealed record EquipmentOptionStatusItemViewModel(EquipmentOptionMaster? Master)
{
    public bool IsLocked => Master == null;
    public bool IsEmpty => Master is { Id: 0 };
    public bool HasMaster => !IsLocked;
    public bool HasData => !IsEmpty;
}
