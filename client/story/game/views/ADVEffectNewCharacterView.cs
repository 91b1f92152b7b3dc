/*
 * Fills the labels and pictures of an introduction from two sources: a settings row found by the
 * character's name gives the texts, and KingMaster, asked by id, gives voice actor, singer and
 * images. Either may be missing without stopping the other; its fields are then blank, or a
 * question mark for the singer.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Vintrel.ADV;

namespace Kelm.ADV;

[MasterStringHolder]
public static class ADVEffectStrings
{
    public static readonly MasterString Singer = "{0}";
    public static readonly MasterString NullOrEmptySinger = "？";
}

/// <summary>Introduces a King whom the player meets for the first time.</summary>
public sealed class ADVEffectNewCharacterView : Component
{
    const string AppearanceTable = "chara_appearance_setting_table";

    readonly Image[] _charaImages = [];
    readonly Image[] _tyrantImages = [];
    readonly RichLabel[] _charaNames = [];
    readonly RichLabel _anotherNameFront = null!;
    readonly RichLabel _anotherNameBack = null!;
    readonly RichLabel _catchCopyText = null!;
    readonly RichLabel? _cvNameText, _singerNameText;

    public async Task InitializeAsync(string charaName, CancellationToken cancellationToken)
    {
        // Column 0 is the name that is searched for; the first row that has it counts.
        var row = (await ADVSettingTableReader.LoadAsync(AppearanceTable, 5)).FirstOrDefault(line => line[0] == charaName);
        foreach (var name in _charaNames) name.Text = Column(1);
        (_anotherNameFront.Text, _anotherNameBack.Text, _catchCopyText.Text) = (Column(2), Column(3), Column(4));

        var id = ADVCharacterResourceLoader.Instance!.CharacterIdTable.GetOrDefault(charaName, -1);
        // The check comes before the cast: -1, for an unknown name, would turn into 4294967295 as
        // a uint.
        var king = id < 1 ? null : KingMaster.GetOrDefault((uint)id);
        if (_cvNameText) _cvNameText.Text = king?.CharacterVoice ?? "";
        if (_singerNameText)
            _singerNameText.Text = king?.GetSingerName() is { Length: > 0 } singer
                ? ADVEffectStrings.Singer.Format(singer)
                : ADVEffectStrings.NullOrEmptySinger;
        await ShowAsync(_charaImages, KingImageType.Large);
        await ShowAsync(_tyrantImages, KingImageType.TyrantCutIn);

        // Without a matching row FirstOrDefault gives an empty one, which must not be indexed.
        string Column(int index) => row.IsEmpty() ? "" : row[index];

        async Task ShowAsync(Image[] images, KingImageType type)
        {
            // No image to fill, so nothing is loaded.
            if (images.Length == 0) return;
            // Loaded once and shared by all images of the array. Without a king they are set to
            // null, which removes a picture from before.
            var sprite = king == null ? null : await new AssetPath<Sprite>(AssetPathKing.GetKingImagePath(king, type)).LoadAsync();
            foreach (var image in images) image.Sprite = sprite;
        }
    }
}
