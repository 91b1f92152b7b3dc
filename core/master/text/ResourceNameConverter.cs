namespace Kelm.MasterData.Extensions;

/// <summary>Gives the name of the picture or music to load in place of another at a time, in Unix seconds.</summary>
public interface IResourceNameConverter
{
    string? Convert(string name, long time);
}

public sealed class ResourceNameConverter(ResourceNameConverter.Delegate convert) : IResourceNameConverter
{
    public delegate string? Delegate(string name, long time);

    public string? Convert(string name, long time) => convert(name, time);
}
