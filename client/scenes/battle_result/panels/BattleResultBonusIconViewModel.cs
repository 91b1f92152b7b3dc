/*
 * Keeps track of which King's picture is due. The first is set at construction, and
 * SetNextKingImagePath moves on through the ids in their given order.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.Scene.BattleResult.ViewModel;

/// <param name="kingIds">At least one.</param>
public sealed class BattleResultBonusIconViewModel(uint[] kingIds)
{
    int _currentIndex;

    public uint[] BonusKingIds => kingIds;
    public AssetPath<Sprite> ImagePath { get; private set; } = PathOf(kingIds[0]);
    public bool IsMulti() => kingIds.Length > 1;

    public void SetNextKingImagePath()
    {
        if (!IsMulti()) return;
        // Wraps round at the end: with three Kings the index runs 0, 1, 2, 0.
        _currentIndex = (_currentIndex + 1) % kingIds.Length;
        ImagePath = PathOf(kingIds[_currentIndex]);
    }

    static AssetPath<Sprite> PathOf(uint kingId) => new(AssetPathKing.GetKingImagePath(KingMaster.Get(kingId), KingImageType.Sd));
}
