/*
 * Fills the parts of an effect from story variables, each setting pairing one variable name with
 * one target. InitializeAsync hands each setting to the outer AttachAsync, which looks up the
 * value and passes it to the setting's own AttachAsync. There a subclass turns it into a text, a
 * sprite or a colour, with the help of services that the provider must already hold. A setting
 * without a name or value is logged and passed over, so the rest still get theirs.
 */
using Kelm.Core.AssetLoader;
using Kelm.Core.Utils;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Anywhere in an effect: puts the values of story variables into it.</summary>
public sealed class ADVPrefabResourceAttacher : Component
{
    readonly AttachSetting[] _attachSettings = [];

    public interface IAttachSetting
    {
        string GetVariableName();
        Task AttachAsync(ADVProvider provider, string value);
    }

    /// <summary>
    /// ToArray runs through the settings once and starts them all before the wait, so none may
    /// count on another being finished.
    /// </summary>
    public Task InitializeAsync(ADVProvider provider) => Wait.All(_attachSettings.Select(setting => AttachAsync(provider, setting)).ToArray());

    public Task AttachAsync(ADVProvider provider, IAttachSetting? setting)
    {
        if (setting == null) return Task.CompletedTask;
        var name = setting.GetVariableName();
        if (string.IsNullOrEmpty(name))
        {
            Debug.LogError($"設定が正しくありません。{name}", this);
            return Task.CompletedTask;
        }
        // Null and "" both fail this pattern; the target then keeps what the effect was built
        // with.
        if (provider.Get<ADVVariableManager>()!.GetVariableValue(name) is { Length: > 0 } value) return setting.AttachAsync(provider, value);
        Debug.LogError($"変数に値が設定されていません。{name}", this);
        return Task.CompletedTask;
    }

    /// <summary>
    /// A new kind of target needs only a subclass with its own AttachAsync, which can rely on a
    /// value that is not empty when called through the component.
    /// </summary>
    public abstract class AttachSetting : IAttachSetting
    {
        readonly string _variableName = "";

        public string GetVariableName() => _variableName;
        public abstract Task AttachAsync(ADVProvider provider, string value);

        protected static string PathOf(ADVProvider provider, string item) => provider.Get<ADVItemFactory>()!.GetResourcePath(item);
        protected static Color ColorOf(ADVProvider provider, string color) => provider.Get<ADVColorTable>()!.ToColor(color);
    }

    /// <summary>A text, in which other variables may stand between '［' and '］'. Commands lose their blanks, so '＿' is one.</summary>
    public sealed class TextMessage : AttachSetting
    {
        readonly RichLabel _target = null!;

        public override Task AttachAsync(ADVProvider provider, string value)
        {
            // Variables are filled in first, so a '＿' inside a value becomes a blank too: "Hi＿［x］"
            // with x = "A＿B" gives "Hi A B".
            _target.Text = provider.Get<ADVVariableManager>()!.ReplaceWithVariableValue(value).Replace('＿', ' ');
            return Task.CompletedTask;
        }
    }

    public sealed class ImageSprite : AttachSetting
    {
        readonly Image _target = null!;

        public override Task AttachAsync(ADVProvider provider, string value) => _target.AssetLoadAndSetSpriteAsync(new(PathOf(provider, value)));
    }

    public sealed class ImageColor : AttachSetting
    {
        readonly Image _target = null!;

        public override Task AttachAsync(ADVProvider provider, string value)
        {
            _target.Color = ColorOf(provider, value);
            return Task.CompletedTask;
        }
    }

    public sealed class SpriteRendererSprite : AttachSetting
    {
        readonly SpriteRenderer _target = null!;

        /// <summary>
        /// The sprite is set only after loading, so the renderer shows its old one until then.
        /// </summary>
        public override async Task AttachAsync(ADVProvider provider, string value) =>
            _target.Sprite = await new AssetPath<Sprite>(PathOf(provider, value)).LoadAsync();
    }

    public sealed class SpriteRendererColor : AttachSetting
    {
        readonly SpriteRenderer _target = null!;

        public override Task AttachAsync(ADVProvider provider, string value)
        {
            _target.Color = ColorOf(provider, value);
            return Task.CompletedTask;
        }
    }
}
