/*
 * Fills the small stage shown in the pause: it picks the enemy layout that suits the number of
 * enemies, shows the guardian and the kings, and lets a tap on a figure open its details.
 * BattleOptionPopupBattleView and the enemy list wrap each character in a view model of its own
 * and subscribe BattleOptionCharaInfoPopup.Open to its OnSelect. Only then do they hand it to the
 * figure's view, whose button emits that same view model. Each subscription is tied to the
 * DestroyToken of the component that made it.
 */
using Kelm.UIParts.Button;
using Kelm.UIParts.Card;
using Kelm.UIParts.Enemy;
using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.Scene.Battle.Popup;

/// <summary>A figure in the pause. A tap on him emits him.</summary>
public interface IBattleOptionInfoViewModel;

public sealed class BattleOptionKingInfoViewModel(BattleKingViewModel king) : IBattleOptionInfoViewModel
{
    public BattleKingViewModel KingData => king;
    public CardMaster Master => king.MainCard;
    public Subject<IBattleOptionInfoViewModel> OnSelect { get; } = new();
}

public sealed class BattleOptionGuardianInfoViewModel(BattleGuardianViewModel guardian) : IBattleOptionInfoViewModel
{
    public BattleGuardianViewModel GuardianData => guardian;
    public Subject<IBattleOptionInfoViewModel> OnSelect { get; } = new();
}

public sealed class BattleOptionEnemyInfoViewModel(BattleEnemyViewModel enemy) : IBattleOptionInfoViewModel
{
    public BattleEnemyViewModel ViewModel => enemy;
    /// <summary>
    /// The cast throws when the enemy carries another kind of model, so only enemies built on a
    /// BattleEnemyModel may be asked for it.
    /// </summary>
    public BattleEnemyModel Model => (BattleEnemyModel)enemy.Model;
    public EnemyMaster Master => enemy.EnemyMaster;
    public Subject<IBattleOptionInfoViewModel> OnSelect { get; } = new();
}

/// <summary>The stage in small, with everybody on his side.</summary>
public sealed class BattleOptionPopupBattleView : Component
{
    /// <summary>The first for one enemy, the next for two, and so on.</summary>
    readonly BattleOptionEnemyListView[] _enemyInfoListView = [];
    readonly BattleOptionGuardianInfoView _guardianInfoView = null!;
    readonly BattleOptionKingInfoView[] _kingInfoView = [];

    public Task InitializeAsync(BattleOptionPopupBattleViewModel viewModel)
    {
        var (enemies, kings) = (viewModel.EnemyDataList, viewModel.KingDataList);
        // At most one layout is on. Three enemies light index 2 alone; with no enemies the index
        // sought is -1, so all layouts stay off, as they do when there are more enemies than
        // layouts.
        for (var i = 0; i < _enemyInfoListView.Length; i++)
        {
            var fits = i == enemies.Length - 1;
            _enemyInfoListView[i].Object.IsOn = fits;
            if (fits) _enemyInfoListView[i].UpdateView(enemies);
        }
        _guardianInfoView.Object.IsOn = viewModel.GuardianViewModel != null;
        if (viewModel.GuardianViewModel is { } guardianData)
        {
            var guardian = new BattleOptionGuardianInfoViewModel(guardianData);
            guardian.OnSelect.Subscribe(BattleOptionCharaInfoPopup.Open).RegisterTo(DestroyToken);
            _guardianInfoView.Initialize(guardian);
        }
        // Runs over the views, not the kings: a place without a king is switched off and left
        // unfilled, and a king beyond the last place is not shown.
        for (var i = 0; i < _kingInfoView.Length; i++)
        {
            _kingInfoView[i].Object.IsOn = i < kings.Length;
            if (i >= kings.Length) continue;
            var king = new BattleOptionKingInfoViewModel(kings[i]);
            king.OnSelect.Subscribe(BattleOptionCharaInfoPopup.Open).RegisterTo(DestroyToken);
            _kingInfoView[i].Initialize(king);
        }
        return Task.CompletedTask;
    }
}

public sealed class BattleOptionEnemyListView : Component
{
    readonly BattleOptionEnemyInfoView[] _enemyInfoViewList = [];

    /// <summary>
    /// Counts by the enemies, so this layout needs at least as many figures as it is given. The
    /// caller sees to that by choosing the layout by the length of the array.
    /// </summary>
    public void UpdateView(BattleEnemyViewModel[] enemies)
    {
        for (var i = 0; i < enemies.Length; i++)
        {
            var enemy = new BattleOptionEnemyInfoViewModel(enemies[i]);
            enemy.OnSelect.Subscribe(BattleOptionCharaInfoPopup.Open).RegisterTo(DestroyToken);
            _enemyInfoViewList[i].Initialize(enemy);
        }
    }
}

public sealed class BattleOptionEnemyInfoView : Component
{
    readonly EnemyInfoView _view = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly ButtonView _buttonView = null!;
    readonly SceneObject _dead = null!;

    /// <summary>
    /// Call it once for each view: every call adds a click subscription that lasts until the view
    /// is destroyed, so after a second call one tap would emit both view models.
    /// </summary>
    public void Initialize(BattleOptionEnemyInfoViewModel viewModel)
    {
        _view.UpdateView(viewModel.Master);
        _attributeIconView.UpdateView(viewModel.Master.Attribute);
        // Read once while filling; the mark does not follow a death that comes later.
        _dead.IsOn = viewModel.ViewModel.IsDead;
        _buttonView.OnClick().Subscribe(_ => viewModel.OnSelect.OnNext(viewModel)).RegisterTo(DestroyToken);
    }
}

public sealed class BattleOptionGuardianInfoView : Component
{
    readonly SkeletonAnimation _image = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly ButtonView _buttonView = null!;

    public void Initialize(BattleOptionGuardianInfoViewModel viewModel)
    {
        // The picture is borrowed from the battle itself: the shield view on the guardian's figure
        // is asked to show on this skeleton. Without such a figure or shield view the image is
        // left as it is, but the scene's Manager must exist.
        BattleSceneView.Manager!.GetGuardianView()?.GetAttachment<BattleCharacterShieldView>()?.ShowOn(_image);
        _attributeIconView.UpdateView(viewModel.GuardianData.Attribute);
        _buttonView.OnClick().Subscribe(_ => viewModel.OnSelect.OnNext(viewModel)).RegisterTo(DestroyToken);
    }
}

public sealed class BattleOptionKingInfoView : Component
{
    readonly CardImageView _view = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly ButtonView _buttonView = null!;

    /// <summary>
    /// Picture and attribute both come from the king's main card, through Master. As with the other
    /// figures, a second call would add a second click subscription.
    /// </summary>
    public void Initialize(BattleOptionKingInfoViewModel viewModel)
    {
        _view.UpdateCardView(viewModel.Master, CardImageMode.Default);
        _attributeIconView.UpdateView(viewModel.Master.Attribute);
        _buttonView.OnClick().Subscribe(_ => viewModel.OnSelect.OnNext(viewModel)).RegisterTo(DestroyToken);
    }
}
