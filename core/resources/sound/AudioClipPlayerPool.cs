namespace Kelm.Core.Sound;

/// <summary>Clones of one source. They come switched off.</summary>
public sealed class AudioClipPlayerPool(AudioClipPlayer template) : ComponentPool<AudioClipPlayer>(template)
{
    readonly MixerGroup? _defaultMixerGroup = template.Source.Group;

    protected override void OnRent(AudioClipPlayer instance)
    {
        instance.Source.Group = _defaultMixerGroup;
        instance.SourcePool = this;
    }
}
