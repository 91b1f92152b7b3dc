/*
 * Fills the carousel that introduces Kings for the batch download. CreateListAsync reads a setting
 * table, turns each line into a view model with texts and two pictures, and leaves out the lines
 * whose King can't be found. The cell view then copies one view model at a time into its images
 * and labels.
 */
using Kelm.ADV;
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Kelm.UIParts.Carousel;
using Vintrel.ADV;

namespace Kelm.Scene.BatchDownload;

public sealed class BatchDownloadCarouselView : CarouselViewBase<BatchDownloadCarouselItemViewModel>;

public sealed class BatchDownloadCarouselItemView : CarouselCell<BatchDownloadCarouselItemViewModel>
{
    readonly Image _charaImage = null!;
    readonly Image _tyrantImage = null!;
    readonly RichLabel _charaName = null!;
    readonly RichLabel _anotherNameFront = null!;
    readonly RichLabel _anotherNameBack = null!;
    readonly RichLabel _catchCopyText = null!;

    public override void UpdateContent(BatchDownloadCarouselItemViewModel itemData)
    {
        // Every field is written, null sprites too, so a cell that is given another King keeps
        // nothing of the one before.
        _charaImage.Sprite = itemData.LargeSprite;
        _tyrantImage.Sprite = itemData.TyrantSprite;
        _charaName.Text = itemData.CharacterName;
        _anotherNameFront.Text = itemData.AnotherNameFront;
        _anotherNameBack.Text = itemData.AnotherNameBack;
        _catchCopyText.Text = itemData.CatchCopyText;
    }
}

/// <summary>How a King is introduced.</summary>
public sealed class BatchDownloadCarouselItemViewModel
{
    const string AppearanceTable = "chara_appearance_setting_table";

    public required string CharacterName { get; set; }

    /// <summary>The other name stands around the name.</summary>
    public required string AnotherNameFront { get; set; }
    public required string AnotherNameBack { get; set; }
    public required string CatchCopyText { get; set; }
    public Sprite? LargeSprite { get; set; }
    public Sprite? TyrantSprite { get; set; }

    public static async Task<BatchDownloadCarouselItemViewModel[]> CreateListAsync()
    {
        // CreateAsync takes line[0] as the key into the character id table and line[1] to line[4]
        // as the texts.
        var lines = await ADVSettingTableReader.LoadAsync(AppearanceTable, 5);
        // The lines are worked on together, while the two pictures of one King load in turn.
        // OfType drops the nulls of unknown Kings.
        return [.. (await Wait.All(lines.Select(CreateAsync))).OfType<BatchDownloadCarouselItemViewModel>()];
    }

    /// <summary>None when the game does not know the King yet.</summary>
    static async Task<BatchDownloadCarouselItemViewModel?> CreateAsync(ADVSettingTableReader.SettingLine line)
    {
        // A key that isn't in the table gives -1, which fails the test for more than 0 and never
        // reaches the cast, where it would turn into 4294967295. A missing loader instance gives
        // null and fails in the same way, so the line is left out.
        if (ADVCharacterResourceLoader.Instance?.CharacterIdTable.GetOrDefault(line[0], -1) is not (> 0 and var id)
            || KingMaster.GetOrDefault((uint)id) is not { } king) return null;
        return new()
        {
            CharacterName = line[1], AnotherNameFront = line[2], AnotherNameBack = line[3], CatchCopyText = line[4],
            LargeSprite = await LoadAsync(KingImageType.Large), TyrantSprite = await LoadAsync(KingImageType.TyrantCutIn),
        };

        Task<Sprite?> LoadAsync(KingImageType type) => new AssetPath<Sprite>(AssetPathKing.GetKingImagePath(king, type)).LoadAsync();
    }
}
