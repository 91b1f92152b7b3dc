/*
 * Decides from table rows which sprite layers make up a character's picture. TryGetSpriteSettings
 * collects the layers whose Condition passes IsMatch, sorts them and lets ToTypeAndSpriteName form
 * the names by which ADVCharacterSpriteLoader finds the sprites. GetDefaultExtraParts picks
 * accessory states with the same IsMatch, so a change to that method affects both. The nested
 * classes are the shapes of the rows, and the methods here only read them.
 */
namespace Kelm.ADV;

public enum ADVCharacterAtlasType { Invalid, Body, Face }

/// <summary>The layers that a character's picture is put together from, and when each of them is there.</summary>
public sealed class ADVCharacterStructure(int characterId, ADVCharacterStructure.StructureDefine define,
    ADVCharacterStructure.StructureExtraParts[] extraPartsArray)
{
    public string[] StateList => define.StateList;
    public string[] PoseList => define.PoseList;
    public string DefaultState => define.DefaultState;

    /// <summary>All layers come from the atlas of faces.</summary>
    public bool NoBody => define.NoBody;
    public RenderEffect? DefaultRenderEffect => define.RenderEffect;

    /// <summary>The sprites from back to front, or what is wrong. Of two layers in one place the first counts.</summary>
    public string? TryGetSpriteSettings(ADVCharacterParam param, FaceDefine faceDefine, out List<(ADVCharacterAtlasType Type, string? SpriteName)>? settings)
    {
        settings = null;
        // Past this check Array.IndexOf in IsMatch can't give -1 for the pose.
        if (!PoseList.Contains(param.PoseName)) return $"{param.CharacterName}のポーズが未定義です。\n衣装：{param.BodyName}、ポーズ：{param.PoseName}";

        var layers = define.Layers.Where(x => IsMatch(x.Condition, param, faceDefine.FaceDirection, null));
        if (param.ExtraParts != null)
            foreach (var part in extraPartsArray)
            {
                // An accessory that ExtraParts doesn't mention counts as being in its InvalidState
                // and adds no layers.
                var state = param.ExtraParts.GetValueOrDefault(part.Name, part.InvalidState);
                if (state == "" || state == part.InvalidState) continue;
                // The filters run only when the list is built below, so state has to be declared
                // inside the loop for each accessory to keep its own. Accessory layers are
                // appended last: if the base and an accessory both have a layer of Order 10, the
                // base one stays and the other is dropped.
                layers = layers.Concat(part.Layers.Where(x => IsMatch(x.Condition, param, faceDefine.FaceDirection, state)));
            }
        settings = [.. layers.DistinctBy(static x => x.Order).OrderBy(static x => x.Order).Select(x => ToTypeAndSpriteName(x, faceDefine))];
        return null;
    }

    /// <summary>
    /// A negative number or an empty text in a condition demands nothing. Dyed 0 asks for undyed
    /// and above 0 for dyed. Pose is an index into PoseList, so with the poses A and B a Pose of 1
    /// fits only B, and reordering that list changes what the rows mean. A null partsState fits
    /// only conditions that leave PartsState empty.
    /// </summary>
    public bool IsMatch(Condition? condition, ADVCharacterParam param, int faceDirection, string? partsState) => condition == null
        || (condition.Dyed < 0 || condition.Dyed > 0 == param.Dyed)
        && (condition.FaceDirection < 0 || condition.FaceDirection == faceDirection)
        && (condition.Pose < 0 || condition.Pose == Array.IndexOf(PoseList, param.PoseName))
        && (condition.CharaState == "" || condition.CharaState == param.StateName)
        && (condition.PartsState == "" || condition.PartsState == partsState);

    public (ADVCharacterAtlasType Type, string? SpriteName) ToTypeAndSpriteName(Layer layer, FaceDefine faceDefine)
    {
        var type = layer.Atlas switch { "body" => ADVCharacterAtlasType.Body, "face" => ADVCharacterAtlasType.Face, _ => ADVCharacterAtlasType.Invalid };
        // The null name finds no sprite, so the loader reports a row with an unknown atlas instead
        // of leaving the layer out.
        if (type == ADVCharacterAtlasType.Invalid) return (type, null);
        // Character 12, atlas face, format {FaceId}_{FaceDirection}, FaceId 03 and direction 1
        // give face_0012_03_1.
        var suffix = layer.SuffixFormat.Replace("{FaceId}", faceDefine.FaceId).Replace("{FaceDirection}", faceDefine.FaceDirection.ToString());
        return (type, $"{layer.Atlas}_{characterId:0000}_{suffix}");
    }

    /// <summary>The accessories that go with a dress, and those whose own rules say so.</summary>
    public Dictionary<string, string> GetDefaultExtraParts(ADVCharacterParam param)
    {
        var parts = new Dictionary<string, string>();
        // Only the first equals sign splits, so the state may contain more of them. An entry
        // without one is logged and skipped, and of two entries for one accessory the later wins.
        foreach (var extra in ADVCharacterResourceLoader.Instance!.GetBodyDefine(param.CharacterName, param.BodyName)?.ExtraParts ?? [])
            if (extra.Split('=', 2) is [var name, var state]) parts[name] = state;
            else Log.Error($"アクセサリの設定が正しくありません：{extra}");
        // What the dress says goes first; otherwise the first fitting selector counts. Direction
        // -1 means that a selector asking for a certain face direction can't fit here. An
        // accessory that nothing fits is left out.
        foreach (var part in extraPartsArray)
            if (!parts.ContainsKey(part.Name) && Array.Find(part.DefaultStates, x => IsMatch(x.Condition, param, -1, null)) is { } selector)
                parts[part.Name] = selector.State;
        return parts;
    }

    /// <summary>
    /// InvalidState is accepted even if StateNames doesn't list it; an unknown accessory is not.
    /// </summary>
    public bool IsValidParts(string partsName, string state) =>
        Array.Find(extraPartsArray, x => x.Name == partsName) is { } part && (state == part.InvalidState || part.StateNames.Contains(state));

    /// <summary>Each accessory with the states that can be chosen.</summary>
    public List<(string Name, string[] States)> GetEnableExtraParts() =>
        [.. extraPartsArray.Select(static x => (x.Name, (string[])[.. x.StateNames, x.InvalidState]))];

    // What follows is read from the tables by these names.

    public sealed class StructureDefine
    {
        public string[] TargetChara = [];
        public string[] PoseList = [];
        public string[] StateList = [];
        public string DefaultState = "";
        public Layer[] Layers = [];
        /// <summary>
        /// With this set no body atlas is loaded, so a layer of atlas body would make the load
        /// fail.
        /// </summary>
        public bool NoBody;
        public RenderEffect? RenderEffect;
    }

    public sealed class StructureExtraParts
    {
        public string[] TargetChara = [];
        public string Name = "";
        public string InvalidState = "0";
        public string[] StateNames = ["0", "1"];
        public DefaultStateSelector[] DefaultStates = [];
        public Layer[] Layers = [];
    }

    public sealed class Layer
    {
        /// <summary>
        /// A lower number lies further back, and only one layer for each number is drawn.
        /// </summary>
        public int Order;
        public string Atlas = "";
        public string SuffixFormat = "";
        public Condition? Condition;
    }

    public sealed class DefaultStateSelector
    {
        public string State = "";
        public Condition? Condition;
    }

    public sealed class Condition
    {
        public int Pose = -1;
        public int FaceDirection = -1;
        public int Dyed = -1;
        public string CharaState = "";
        public string PartsState = "";
    }

    /// <summary>"Float": up and down by <see cref="Range"/> pixels in <see cref="Interval"/> seconds.</summary>
    public sealed class RenderEffect
    {
        public string Type = "";
        public float Interval;
        public float Range;
    }
}
