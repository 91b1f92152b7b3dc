/*
 * Pairs an enemy's master data with a level and a boss flag, and draws it as a row of a list. The
 * horizontal and the vertical list share the row type. A row hands the master on to its picture,
 * its attribute icon and, where it has them, its frame and its calculation type.
 */
using Kelm.SpriteTables;
using Kelm.UIParts.Icon.AttributeIcon;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.UIParts.Enemy;

/// <summary>An enemy that a stage will field.</summary>
public sealed class EnemyData(uint enemyId, uint level, bool isBoss)
{
    public EnemyMaster Master { get; } = EnemyMaster.Get(enemyId);
    public uint Level => level;

    /// <summary>Of his wave.</summary>
    public bool IsBoss => isBoss;
}

public sealed class EnemyInfoListItemView : ListItemViewAnimation<EnemyData>
{
    readonly EnemyInfoView _view = null!;
    readonly AttributeIconView _attributeIconView = null!;
    readonly Image? _bossFrameImage, _frameImage;
    readonly CalcTypeView? _calcTypeView;

    public override void UpdateData(EnemyData data)
    {
        _view.UpdateView(data.Master);
        _attributeIconView.UpdateView(data.Master.Attribute);
        // Written both ways, so that a row drawn again for an ordinary enemy loses the boss frame.
        if (_bossFrameImage) _bossFrameImage.Object.IsOn = data.IsBoss;
        if (_frameImage) _frameImage.Sprite = BattleAttributeFrameSpriteTable.Get()[data.Master.Attribute];
        _calcTypeView.OrNull()?.UpdateView(data.Master);
    }
}

public sealed class EnemyInfoListViewHorizontal : HorizontalGridListManager<EnemyInfoListItemView, EnemyData>;
public sealed class EnemyInfoListViewVertical : VerticalGridListManager<EnemyInfoListItemView, EnemyData>;
