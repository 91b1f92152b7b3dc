/*
 * Gathers what the screen needs to show a King: his skills and levels, his prefab path and the
 * pictures for cut-ins and for the choice of an ultimate. The constructor reads the skills at once
 * but only starts the pictures, and only for skills that the King has. Each load goes to
 * BattleSceneViewModel as a task, and its WaitForLoading has to finish before the sprite
 * properties can be relied on. Until then they hold null or their default.
 */
using Kelm.Common.Sound;
using Kelm.Core.AssetLoader;
using Kelm.Presentation.UIParts;
using Kelm.Rule.AssetPathDefines;

namespace Kelm.Scene.Battle.ViewModel;

/// <summary>A King of the player, with the pictures that his skills show.</summary>
public sealed class BattleKingViewModel : BattleCharacterViewModelBase
{
    public BattleKingViewModel(BattleKingModel model, BattleSceneViewModel sceneViewModel) : base(model)
    {
        // Has to come first: MainCard reads KingModel, and the active skill, the prefab path and
        // the card pictures below all go through MainCard.
        KingModel = model;
        ActiveSkill = MainCard.GetActiveSkill();
        ActiveSkillLevel = model.SkillLevels?.ActiveSkillLevel ?? 0;
        var ultimates = model.EnableUltimateSkills;
        UltSkill = ultimates.First?.SkillMaster;
        // Level 0 goes with a null UltSkill: the King has no ultimate enabled.
        UltSkillLevel = ultimates.First?.Level ?? 0;
        PrefabPath = AssetPathBattle.GetBattleCharaViewPath(MainCard);

        if (ActiveSkill != null) Load(
            LoadAsync(AssetPathCard.GetImagePath(MainCard, CardImageType.LargeThumbnail, CardImageMode.Default), sprite => ActiveSkillCutInSprite = sprite));
        // This cut-in hangs on the chaos skill, not on the Tyrant ultimate, which loads its own
        // pair of pictures further down.
        if (model.KingMaster.GetChaosSkill() != null)
            Load(LoadAsync(AssetPathKing.GetKingImagePath(model.KingMaster, KingImageType.TyrantCutIn), sprite => TyrantSkillCutInSprite = sprite));
        if (model.HasUnionSkill)
            Load(LoadAsync(AssetPathKing.GetKingImagePath(model.KingMaster, KingImageType.Large), sprite => UnionSkillCutInSprite = sprite));
        if (ultimates.Velorin != null)
            Load(LoadUltimateSpritesAsync(CardImageMode.Default, (small, full) => (UlSkillSelectSpriteVelorin, UlSkillCutInSpriteVelorin) = (small, full)));
        if (ultimates.Sacred != null)
            Load(LoadUltimateSpritesAsync(CardImageMode.Sacred, (small, full) => (UlSkillSelectSpriteSacred, UlSkillCutInSpriteSacred) = (small, full)));
        if (ultimates.Tyrant != null)
            Load(LoadUltimateSpritesAsync(CardImageMode.Tyrant, (small, full) => (UlSkillSelectSpriteTyrant, UlSkillCutInSpriteTyrant) = (small, full)));

        void Load(Task task) => sceneViewModel.AddLoadingTask(task);
    }

    public BattleKingModel KingModel { get; }
    public CardMaster MainCard => KingModel.MainCardMaster;
    public CardRarity CardRarity => MainCard.Rarity;
    public override string PrefabPath { get; }
    public KingSkillMaster? ActiveSkill { get; }
    public uint ActiveSkillLevel { get; }
    public KingSkillMaster? UltSkill { get; }
    public uint UltSkillLevel { get; }

    // There when the wave begins. One that is missing was told in the log, and its place stays as the scene has it.
    public Sprite? ActiveSkillCutInSprite { get; private set; }
    public Sprite? TyrantSkillCutInSprite { get; private set; }
    public Sprite? UnionSkillCutInSprite { get; private set; }
    public Sprite? UlSkillSelectSpriteVelorin { get; private set; }
    public Sprite? UlSkillSelectSpriteSacred { get; private set; }
    public Sprite? UlSkillSelectSpriteTyrant { get; private set; }
    public SpriteAndFocusPoint UlSkillCutInSpriteVelorin { get; private set; }
    public SpriteAndFocusPoint UlSkillCutInSpriteSacred { get; private set; }
    public SpriteAndFocusPoint UlSkillCutInSpriteTyrant { get; private set; }

    /// <summary>Ready to sweep in over a running battle.</summary>
    static async Task LoadAsync(string path, Action<Sprite?> set)
    {
        var sprite = await CommonAssetLoader.LoadAsync<Sprite>(path);
        sprite?.Texture.Prepare();
        set(sprite);
    }

    async Task LoadUltimateSpritesAsync(CardImageMode mode, Action<Sprite?, SpriteAndFocusPoint> set)
    {
        // The three loads are started before the first await, so none of them waits for another to
        // begin.
        var small = CommonAssetLoader.LoadAsync<Sprite>(AssetPathCard.GetImagePath(MainCard, CardImageType.LargeThumbnail, mode));
        var full = AssetPathCard.LoadFullScreeSpriteAsync(MainCard, mode);
        var song = LoadSongAsync(mode);
        var (select, cutIn) = (await small, await full);
        select?.Texture.Prepare();
        cutIn.Sprite?.Texture.Prepare();
        set(select, cutIn);
        // Comes after set, so a song that fails leaves the pictures in place. The error still
        // travels with the task to WaitForLoading, which logs it.
        await song;
    }

    /// <summary>A song takes seconds to fetch the first time, and its ultimate doesn't wait for it.</summary>
    async Task LoadSongAsync(CardImageMode mode)
    {
        // No player, or a card without music for this mode, simply means no song.
        if (SoundManager.Instance?.BGMPlayer.AudioPlayer is not { } player || MainCard.GetMusicMaster(mode)?.GetBattleBgmName() is not { } name) return;
        // This call is part of a task that the wave waits for. A song that the loader doesn't
        // report as existing is therefore left out instead of holding up the start.
        if (player.Loader.IsExist(name)) await player.PreloadAsync(name);
    }
}
