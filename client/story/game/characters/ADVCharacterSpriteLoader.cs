/*
 * Turns the names in an ADVCharacterParam into the sprites of one character. InitializeAsync looks
 * up face and dress, asks the character's ADVCharacterStructure which layers apply, loads the
 * atlases and takes each layer's sprite from them. Failures it checks for come back as text for
 * the caller to show. The result properties are set together as its last step, so Sprites stays
 * null until a run has succeeded, and ADVCharacterViewImage.SetSprites relies on that null to
 * leave its picture alone.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Loads the layers of one character's picture.</summary>
public sealed class ADVCharacterSpriteLoader(ADVCharacterParam param)
{
    /// <summary>The dress, pose and face of whoever has no other.</summary>
    public const string Usual = "通常";

    const string Folder = "Character/";

    public string CharacterName => param.CharacterName!;
    public int BodyId { get; private set; }
    public string? BodyGroup { get; private set; }

    /// <summary>From back to front.</summary>
    public Sprite[]? Sprites { get; private set; }
    public ADVCharacterStructure.RenderEffect? RenderEffect { get; private set; }

    /// <summary>
    /// Numbers are padded to four digits and a null suffix adds nothing: character 12 with body 3
    /// gives Character/chara_0012/body_0012_0003_Atlas.
    /// </summary>
    public static string BodyAtlasPath(int characterId, int bodyId, string? suffix) =>
        $"{Folder}chara_{characterId:0000}/body_{characterId:0000}_{bodyId:0000}_Atlas{suffix}";
    public static string FaceAtlasPath(int characterId, int faceAtlasId, string? suffix) =>
        $"{Folder}chara_{characterId:0000}/face_{characterId:0000}_{faceAtlasId:0000}_Atlas{suffix}";

    /// <summary>None, or what is missing, for the developers. What the appearance leaves open is written into it.</summary>
    public async Task<string?> InitializeAsync()
    {
        var resources = ADVCharacterResourceLoader.Instance;
        if (resources?.CharacterIdTable.IsValidName(param.CharacterName) != true) return $"{param.CharacterName}で登録されているキャラクターを取得できませんでした";
        if (resources.StructureLoader.GetStructure(param.CharacterName) is not { } structure) return $"{param.CharacterName}の描画構成を取得できませんでした";

        param.BodyName = Or(param.BodyName, Usual);
        param.PoseName = Or(param.PoseName, Usual);
        param.FaceName = Or(param.FaceName, Usual);
        // The state has to be settled before GetFaceDefine, which finds a face by character, state
        // and face name together.
        param.StateName = Or(param.StateName, structure.DefaultState);
        // This comes after the default, so that the usual dress can be replaced too, and before
        // GetBodyDefine, so that atlas numbers and messages follow the replaced name.
        param.BodyName = AdvCostumeScheduleMaster.ReplaceBodyName(Vintrel.UnixTime.Now, CharacterName, param.BodyName);

        if (resources.GetFaceDefine(CharacterName, param.StateName, param.FaceName) is not { } face) return $"{param.CharacterName}の表情「{param.FaceName}」が未定義です";
        if (resources.GetBodyDefine(CharacterName, param.BodyName) is not { } body) return $"{param.CharacterName}の衣装「{param.BodyName}」が未定義です";
        if (structure.TryGetSpriteSettings(param, face, out var settings) is { } error) return error;
        param.ExtraParts ??= structure.GetDefaultExtraParts(param);

        var id = resources.CharacterIdTable.GetOrDefault(CharacterName, -1);
        var bodyAtlas = structure.NoBody ? null : await LoadAtlasAsync(BodyAtlasPath(id, body.BodyId, param.AtlasSuffix));
        if (!structure.NoBody && !bodyAtlas) return $"{param.CharacterName}のボディ画像が見つかりませんでした。\n衣装：{param.BodyName}、ポーズ：{param.PoseName}";
        // Number 0 means a dress without a face atlas. A layer that still asks for a face sprite
        // then fails in the loop below.
        var faceAtlas = body.FaceAtlasId == 0 ? null : await LoadAtlasAsync(FaceAtlasPath(id, body.FaceAtlasId, ""));
        if (body.FaceAtlasId > 0 && !faceAtlas) return $"{param.CharacterName}の表情画像が見つかりませんでした。\n表情AtlasID：{body.FaceAtlasId}";

        var sprites = new List<Sprite>();
        // The first sprite that can't be found ends the whole load, so a picture with a missing
        // layer is not handed out.
        foreach (var (type, name) in settings!)
            if (GetSprite(type == ADVCharacterAtlasType.Body ? bodyAtlas : faceAtlas, name) is { } sprite) sprites.Add(sprite);
            else return $"Spriteが見つかりませんでした。\nキャラ：{param.CharacterName}、Type：{type}、SpriteName：{name}、衣装：{param.BodyName}、ポーズ：{param.PoseName}";

        (BodyGroup, BodyId, Sprites, RenderEffect) = (body.GroupName, body.BodyId, [.. sprites], structure.DefaultRenderEffect);
        return null;
    }

    /// <summary>The first of these that is there.</summary>
    public static async Task<SpriteAtlas?> LoadAtlasAsync(params string[] paths)
    {
        // Paths are tried one after another, and a later one is loaded only if those before it
        // gave nothing usable.
        foreach (var path in paths)
            if (await ADVAssetLoader.LoadAsync<SpriteAtlas>(path) is { } atlas && atlas) return atlas;
        return null;
    }

    public static Sprite? GetSprite(SpriteAtlas? atlas, params string?[] spriteNames) =>
        atlas ? spriteNames.Select(name => name == null ? null : atlas.Find(name)).FirstOrDefault(static sprite => sprite != null) : null;

    static string Or(string? text, string otherwise) => string.IsNullOrWhiteSpace(text) ? otherwise : text;
}
