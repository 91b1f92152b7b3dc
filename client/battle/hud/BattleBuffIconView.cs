using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.Scene.Battle.View;

/// <summary>One state as an icon; those that stack with their number.</summary>
public sealed class BattleBuffIconView : Component
{
    readonly Image _buffIconImage = null!;
    readonly Image _numberIcon = null!;

    /// <summary>From 1 on; the last stands for all above.</summary>
    readonly Sprite[] _numberSprites = [];

    public void Initialize(BattleStateMaster stateMaster)
    {
        _buffIconImage.AssetLoadAndSetSprite(new(AssetPathBattle.GetBattleBuffIconPath(stateMaster.Definition!.ResourceName)));
        _numberIcon.Object.IsOn = stateMaster.MaxStacks != 0;
    }

    public void UpdateView(int count)
    {
        Object.IsOn = count > 0;
        _numberIcon.Sprite = count > 0 && _numberSprites.Length > 0 ? _numberSprites[Math.Min(count, _numberSprites.Length) - 1] : null;
    }
}
