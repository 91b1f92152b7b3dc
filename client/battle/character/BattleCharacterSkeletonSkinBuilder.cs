/*
 * Keeps a figure's skin in step with its status. Each setting names the skin it wants now and may
 * offer a stream that tells when to ask again; the builder merges those streams and sets one skin,
 * or several combined, on the animation table. The settings hold no state of the figure and read
 * the view model each time, so UpdateSkin can be called at any moment after OnAttached.
 */
using Vintrel.Extensions;

namespace Kelm.Scene.Battle.View;

/// <summary>One reason for a figure to change its clothes.</summary>
public interface ISkeletonSkinBuilderSetting
{
    /// <summary>Tells each time that another skin may be wanted; none when that never happens.</summary>
    Observable<Unit>? GetStream(IBattleCharacterViewModel viewModel);
    /// <summary>
    /// Asked anew at each update, so it has to answer from the present status.
    /// </summary>
    SkeletonSkin GetCurrentSkin(SkeletonData skeletonData, IBattleCharacterViewModel viewModel);
}

/// <summary>Dresses a figure as its attribute and its tyrant mode want it.</summary>
public sealed class BattleCharacterSkeletonSkinBuilder : BattleCharacterViewAttachmentBase
{
    readonly BattleSkeletonAnimationTableBase _animationTable = null!;
    /// <summary>
    /// With several settings, the order here is the order in which their skins are added.
    /// </summary>
    readonly ISkeletonSkinBuilderSetting[] _settings = [];
    [Live] IBattleCharacterViewModel _parent = null!;

    public override void OnAttached(BattleCharacterView parent)
    {
        // Has to be set before the first UpdateSkin, as the settings read it.
        _parent = parent.ViewModel!;
        UpdateSkin();
        // OfType drops the null of a setting that never changes.
        var streams = _settings.Select(s => s.GetStream(_parent)).OfType<Observable<Unit>>().ToArray();
        // Changes that come together, such as attribute and tyrant mode in one frame, lead to a
        // single rebuild a frame later.
        if (streams.Length > 0) Observable.Merge(streams).DebounceFrame(1).Subscribe(_ => UpdateSkin()).RegisterTo(DestroyToken);
    }

    /// <summary>An ultimate may have changed it.</summary>
    public override void OnTimelineEnd(BattleActionTimelineType type) => UpdateSkin();

    public void UpdateSkin() => _animationTable.SetSkin(GetCurrentSkin());

    SkeletonSkin? GetCurrentSkin()
    {
        // Without skeleton data or settings, null is passed on to the table.
        if (_animationTable.SkeletonData is not { } data || _settings.Length == 0) return null;
        // A single setting's skin is used as it is; a combined skin is built only for two or more.
        if (_settings is [var only]) return only.GetCurrentSkin(data, _parent);
        var combined = new SkeletonSkin("CombinedSkin");
        foreach (var setting in _settings) combined.Add(setting.GetCurrentSkin(data, _parent));
        return combined;
    }

    /// <summary>
    /// Shared by the settings. A name that does not exist is logged and answered with the default
    /// skin, so the figure is still dressed.
    /// </summary>
    internal static SkeletonSkin Find(SkeletonData data, string name)
    {
        if (data.FindSkin(name) is { } skin) return skin;
        Debug.LogError("Skinが見つかりません：" + name);
        return data.DefaultSkin;
    }
}

/// <summary>The skin that bears the name of the attribute.</summary>
public sealed class CharaAttribute : ISkeletonSkinBuilderSetting
{
    public Observable<Unit> GetStream(IBattleCharacterViewModel viewModel) => viewModel.Model.Status.Attribute.Changes.Select(static _ => Unit.Default);
    /// <summary>
    /// Without an attribute there is no name to look up, so the default skin is taken directly and
    /// no error is logged.
    /// </summary>
    public SkeletonSkin GetCurrentSkin(SkeletonData skeletonData, IBattleCharacterViewModel viewModel) => viewModel.Model.Attribute == BattleAttribute.None
        ? skeletonData.DefaultSkin // whom a story has brought in
        : BattleCharacterSkeletonSkinBuilder.Find(skeletonData, viewModel.Model.Attribute.ToSkinName());
}

/// <summary>"tyrant" or "normal".</summary>
public sealed class TyrantMode : ISkeletonSkinBuilderSetting
{
    public Observable<Unit> GetStream(IBattleCharacterViewModel viewModel) => viewModel.Model.Status.TyrantMode.Changes.Select(static _ => Unit.Default);
    public SkeletonSkin GetCurrentSkin(SkeletonData skeletonData, IBattleCharacterViewModel viewModel) =>
        BattleCharacterSkeletonSkinBuilder.Find(skeletonData, viewModel.Model.Status.TyrantMode.Value ? "tyrant" : "normal");
}

/// <summary>A name that is put together: "{Attribute}-{Tyrant}".</summary>
public sealed class ConcatName : ISkeletonSkinBuilderSetting
{
    const string ReplaceForAttribute = "{Attribute}", ReplaceForTyrant = "{Tyrant}";

    /// <summary>
    /// The placeholders are optional: "body-{Tyrant}" follows tyrant mode alone, and a format
    /// without any always asks for the same skin.
    /// </summary>
    readonly string _format = "";
    /// <summary>
    /// The text put in for the tyrant placeholder while the mode is off; the next field is the one
    /// for on.
    /// </summary>
    readonly string _tyrantOff = "";
    readonly string _tyrantOn = "";

    public Observable<Unit>? GetStream(IBattleCharacterViewModel viewModel)
    {
        var status = viewModel.Model.Status;
        // Only a placeholder that occurs in the format is watched, so a change that could not
        // alter the name causes no rebuild.
        var tyrant = _format.Contains(ReplaceForTyrant) ? status.TyrantMode.Changes.Select(static _ => Unit.Default) : null;
        var attribute = _format.Contains(ReplaceForAttribute) ? status.Attribute.Changes.Select(static _ => Unit.Default) : null;
        // With both placeholders the streams are merged, with one it is passed on alone, and with
        // none the result is null, which the builder leaves out.
        return tyrant == null ? attribute : attribute == null ? tyrant : tyrant.Merge(attribute);
    }

    /// <summary>
    /// Were the attribute's skin name "red" and the text for tyrant mode "on",
    /// "{Attribute}-{Tyrant}" would look for "red-on".
    /// </summary>
    public SkeletonSkin GetCurrentSkin(SkeletonData skeletonData, IBattleCharacterViewModel viewModel) => BattleCharacterSkeletonSkinBuilder.Find(skeletonData,
        _format.Replace(ReplaceForAttribute, viewModel.Model.Attribute.ToSkinName())
            .Replace(ReplaceForTyrant, viewModel.Model.Status.TyrantMode.Value ? _tyrantOn : _tyrantOff));
}
