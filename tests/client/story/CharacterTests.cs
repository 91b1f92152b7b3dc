/*
 * Composes story characters from layered sprites and checks layer order, error texts, accessories,
 * fading and the view that shows a King. Load starts the game loop, installs a ContentLoader and
 * initialises ADVCharacterResourceLoader through it; Show then turns one ADVCharacterParam into
 * sprites or an error. The loader and the resources are reached statically, so a test calls Load
 * before anything else, and one that replaces a table has to initialise the resources again.
 */
using Kelm.ADV;
using Kelm.Presentation.UIParts.Character;
using Tests.Master;
using Vintrel.ADV;

namespace Tests;

public class CharacterTests
{
    /// <summary>Reads the game's own tables and puts atlases together from the drawn layers.</summary>
    sealed class ContentLoader : IADVAssetLoader
    {
        static readonly string s_content = Path.Combine(Folders.Content, "..", "content", "extra");

        /// <summary>
        /// Texts put here go before the files on disk, path for path, so a test can replace a
        /// single table.
        /// </summary>
        public Dictionary<string, string> Tables { get; } = [];

        /// <summary>
        /// Serves atlases and texts alike. The cast with "as" turns a request for some other type
        /// into null, the same result as for a missing file.
        /// </summary>
        public Task<T?> LoadAsync<T>(string path) where T : class => Task.FromResult(
            (typeof(T) == typeof(SpriteAtlas) ? (object?)Atlas(path) : Tables.GetValueOrDefault(path) ?? Read(path)) as T);

        static string? Read(string path) => Path.Combine(s_content, path) is var file && File.Exists(file) ? File.ReadAllText(file) : null;

        /// <summary>Each layer is a field of its own width, so that pictures can be told apart.</summary>
        static SpriteAtlas? Atlas(string path)
        {
            // Other characters get no atlas, which is how ミオ comes to lack a body picture.
            if (!path.Contains("chara_0001")) return null;
            string[] names = path.Contains("body") ? ["back", "hair", "front"] : ["calm", "calm_brows", "delighted", "delighted_brows"];
            // The sprites are all 70 by 90, the size the fading test expects of the image, and are
            // told apart by name.
            return new([.. names.Select(n => new Sprite(new Texture(70, 90), new SpriteEntry((path.Contains("body") ? "body_0001_" : "face_0001_") + n)))]);
        }
    }

    static ContentLoader Load()
    {
        GameLoop.Start();
        MasterRows.Load();
        var loader = new ContentLoader();
        // Has to come before InitializeAsync, which reads its tables through this loader.
        ADVAssetLoader.SetLoader(loader);
        GameLoop.Run(ADVCharacterResourceLoader.InitializeAsync());
        return loader;
    }

    static (ADVCharacterSpriteLoader Loader, string? Error) Show(ADVCharacterParam param)
    {
        var loader = new ADVCharacterSpriteLoader(param);
        var loading = loader.InitializeAsync();
        GameLoop.Run(loading);
        // A failure arrives as text and not as an exception; null means that the sprites are
        // ready.
        return (loader, loading.Result);
    }

    [Fact]
    public void A_character_is_laid_from_back_to_front_in_his_usual_look()
    {
        Load();
        var param = new ADVCharacterParam { CharacterName = "カガリ", FaceName = "笑顔" };
        var (loader, error) = Show(param);
        Assert.Null(error);
        // The layers of the two atlases interleave: the face lies between the back of the body and
        // the hair, the brows lie over the hair, and the body's front covers them.
        Assert.Equal(["body_0001_back", "face_0001_delighted", "body_0001_hair", "face_0001_delighted_brows", "body_0001_front"],
            loader.Sprites!.Select(s => s.Name));
        // Names left unset are filled in on the caller's own param, so it can be read afterwards.
        Assert.Equal(("通常", "通常", "通常"), (param.BodyName, param.PoseName, param.StateName));
    }

    [Theory]
    [InlineData("だれか", null, "で登録されているキャラクターを取得できませんでした")]
    [InlineData("カガリ", "ねむい", "カガリの表情「ねむい」が未定義です")]
    [InlineData("ミオ", null, "ミオのボディ画像が見つかりませんでした。")]
    public void What_is_missing_is_told_to_the_developers(string name, string? face, string told)
    {
        Load();
        Assert.Contains(told, Show(new() { CharacterName = name, FaceName = face }).Error);
    }

    [Fact]
    public void Accessories_come_with_the_dress_and_a_row_for_one_name_goes_before_the_rest()
    {
        var loader = Load();
        // The first row fits カガリ in 浴衣 and puts the 面 into state 赤. The starred row takes the
        // rest, so his 通常 falls to DEFAULT.
        loader.Tables["ADVSettings/character_body_id_table.txt"] = "カガリ：祭：浴衣：2：1：通常：面=赤\n*：DEFAULT：*：1：1\n";
        loader.Tables["ADVSettings/character_structure_extra_parts.txt"] = """
            {"Array": [{"TargetChara": ["*"], "Name": "面", "StateNames": ["赤", "白"], "DefaultStates": [{"State": "白"}],
             "Layers": [{"Order": 50, "Atlas": "face", "SuffixFormat": "hidden"},
                        {"Order": 60, "Atlas": "face", "SuffixFormat": "mask", "Condition": {"PartsState": "赤"}}]}]}
            """;
        // Load has already read the tables from disk, so the replaced texts count only after this
        // second run.
        GameLoop.Run(ADVCharacterResourceLoader.InitializeAsync());
        var resources = ADVCharacterResourceLoader.Instance!;
        Assert.Equal(("祭", "DEFAULT"), (resources.GetBodyDefine("カガリ", "浴衣")!.GroupName, resources.GetBodyDefine("カガリ", "通常")!.GroupName));

        var structure = resources.StructureLoader.GetStructure("カガリ")!;
        var param = new ADVCharacterParam { CharacterName = "カガリ", BodyName = "浴衣", PoseName = "通常", StateName = "通常" };
        param.AddExtraParts([]);
        // The dress row's 赤 wins over 白, the default in the structure, and so meets the condition
        // on the mask layer.
        Assert.Equal("赤", param.ExtraParts!["面"]);
        // The return value is an error text, so null means that the settings were found.
        Assert.Null(structure.TryGetSpriteSettings(param, new("calm", 0), out var settings));
        // The mask is on top; its other layer would lie where a base layer is.
        Assert.Equal(["body_0001_back", "face_0001_calm", "body_0001_hair", "face_0001_calm_brows", "body_0001_front", "face_0001_mask"],
            settings!.Select(s => s.SpriteName));
    }

    [Fact]
    public void A_picture_fades_into_the_next_and_its_face_can_be_placed()
    {
        Load();
        var canvas = new SceneObject("Canvas", ui: true);
        canvas.AddComponent<Canvas>();
        var image = new SceneObject("Character", canvas.Rect, ui: true).AddComponent<ADVCharacterViewImage>();
        image.SetSprites(Show(new() { CharacterName = "カガリ" }).Loader, withRenderEffect: true);
        Assert.Equal(new(70, 90), image.Rect.Size);
        // The first picture has nothing to fade from; "_SubTex" is set once a second one follows.
        Assert.Null(image.Effects!.GetTexture("_SubTex"));

        image.SetSprites(Show(new() { CharacterName = "カガリ", FaceName = "笑顔" }).Loader, withRenderEffect: true);
        Assert.NotNull(image.Effects.GetTexture("_SubTex"));
        // The keyword is already on when the call returns, before the loop has run, and goes off
        // when the fade ends.
        var fade = image.CrossFadeAsync(0.2f);
        Assert.True(image.Effects.IsKeywordEnabled("ADV_CROSS_FADE"));
        GameLoop.Run(fade);
        Assert.False(image.Effects.IsKeywordEnabled("ADV_CROSS_FADE"));

        image.SetCharaOffsetPosition(new(10, 20));
        // The height is the offset of 20 on top of 372, while the sideways offset is taken as it
        // is.
        Assert.Equal(new(10, 392, 0), image.Transform.LocalPosition);
    }

    [Fact]
    public void Screens_show_a_King_as_the_stories_draw_him_or_nobody()
    {
        Load();
        MasterRows.Load(MasterRows.Row<AdvCharacterViewMaster>(new { Id = 1, ViewType = AdvCharacterViewType.HighTension, KingId = 1, FaceName = "笑顔" }));
        var view = new Stage().Show<CharacterImageView>("<Use Template='UI/CharacterImageView'/>");
        var king = MasterRows.Row<KingMaster>(new { Id = 1, ADVCharacterName = "カガリ" });
        GameLoop.Run(view.UpdateViewAsync(king, AdvCharacterViewType.HighTension));
        var picture = view.GetComponentsBelow<ADVCharacterViewImage>().Single();
        // Index 1 is the face layer, right above the back of the body. Its look comes from the
        // FaceName in the row for HighTension.
        Assert.Equal("face_0001_delighted", picture.CurrentSprites!.Sprites![1].Name);
        GameLoop.Run(view.UpdateViewAsync(new() { CharacterName = "だれか" }));
        // An unknown name hides the picture without an exception, whereas a king with no row for
        // the asked tension throws KeyNotFoundException.
        Assert.False(picture.IsActive);
        Assert.Throws<KeyNotFoundException>(() => GameLoop.Run(view.UpdateViewAsync(king, AdvCharacterViewType.BadTension)));
    }
}
