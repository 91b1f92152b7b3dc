/*
 * Finds the picture for an ability board panel by its type and then its state. The base class
 * holds the two-level search; the branch and root tables each load their own asset at the first
 * use of Instance and keep it in a static field. The branch table also takes a panel's master data
 * and picks the type from it.
 */
using Kelm.AbilityBoard;

namespace Kelm.AbilityBoard
{
    public enum PanelState { Selectable, Open, Lock, Selected }
}

namespace Kelm.SpriteTables
{
    /// <summary>The pictures of an ability board's panels. Every kind needs all states: a gap is an error.</summary>
    public abstract class AbilityBoardPanelSpriteTable : DataAsset
    {
        readonly AbilityBoardPanelSprite[] _abilityBoardPanelSprites = [];

        /// <summary>
        /// First throws when the type or the state has no entry, and takes the earlier one when
        /// there are two.
        /// </summary>
        public Sprite GetPanelSprite(AbilityBoardPanelType type, PanelState state) =>
            _abilityBoardPanelSprites.First(x => x.PanelType == type).PanelStates.First(x => x.State == state).PanelSprite;

        public sealed class AbilityBoardPanelSprite
        {
            public AbilityBoardPanelType PanelType { get; init; }
            public AbilityBoardPanelStateSprite[] PanelStates { get; init; } = [];
        }

        public sealed class AbilityBoardPanelStateSprite
        {
            public PanelState State { get; init; }
            public Sprite PanelSprite { get; init; } = null!;
        }
    }

    public sealed class AbilityBoardBranchPanelSpriteTable : AbilityBoardPanelSpriteTable
    {
        static AbilityBoardBranchPanelSpriteTable? _instance;

        /// <summary>
        /// The path is the bare class name, with no folder, so renaming the class also means
        /// renaming the asset.
        /// </summary>
        public static AbilityBoardBranchPanelSpriteTable Instance =>
            _instance ??= Resources.Load<AbilityBoardBranchPanelSpriteTable>(nameof(AbilityBoardBranchPanelSpriteTable))!;

        /// <summary>Rare panels look alike, whatever they give.</summary>
        public Sprite GetPanelSprite(AbilityBoardCardPanelMaster panel, PanelState state) =>
            GetPanelSprite(panel.RarePanelFlag == 1 ? AbilityBoardPanelType.Rare : panel.PanelType, state);
    }

    public sealed class AbilityBoardRootPanelSpriteTable : AbilityBoardPanelSpriteTable
    {
        static AbilityBoardRootPanelSpriteTable? _instance;

        public static AbilityBoardRootPanelSpriteTable Instance =>
            _instance ??= Resources.Load<AbilityBoardRootPanelSpriteTable>(nameof(AbilityBoardRootPanelSpriteTable))!;
    }
}
