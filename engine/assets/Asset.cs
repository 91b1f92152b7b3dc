namespace Engine;

/// <summary>What a file holds for the game: a picture, a sound, a clip, a table. It is loaded once and shared.</summary>
public abstract class Asset : EngineObject
{
    /// <summary>
    /// Hardly any picture is ever seen, and no sound heard, as in a walk that nobody watches and in a test. Each is unpacked only when it is
    /// needed, and none is put away: that would take more time than all else.
    /// </summary>
    public static bool StayPacked { get; set; }

    /// <summary>The last part of its path, for the log.</summary>
    public string Name { get; set; } = "";

    /// <summary>Lets go of what it holds. From then on it equals null.</summary>
    public void Unload()
    {
        if (IsGone) return;
        IsGone = true;
        OnUnloaded();
    }

    protected virtual void OnUnloaded() { }

    public override string ToString() => Name;
}

/// <summary>A file as it is.</summary>
public sealed class TextAsset(byte[] bytes) : Asset
{
    string? _text;
    public byte[] Bytes { get; } = bytes;
    public string Text => _text ??= new StreamReader(new MemoryStream(Bytes)).ReadToEnd();
}
