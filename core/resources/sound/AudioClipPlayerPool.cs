namespace Kelm.Core.Sound;

/// <summary>Clones of one source. Whoever has been free the longest plays next.</summary>
public sealed class AudioClipPlayerPool(AudioClipPlayer template)
{
    readonly Queue<AudioClipPlayer> _free = [];
    readonly MixerGroup? _defaultMixerGroup = template.Source.Group;

    /// <summary>A player that is still switched off.</summary>
    public AudioClipPlayer Rent()
    {
        if (!_free.TryDequeue(out var player)) player = template.Clone(template.Transform.Parent);
        player.Source.Group = _defaultMixerGroup;
        player.SourcePool = this;
        return player;
    }

    public void Return(AudioClipPlayer player)
    {
        player.Object.IsOn = false;
        _free.Enqueue(player);
    }
}
