using System.Text;

namespace Vintrel.ADV;

/// <summary>Turns a scenario into another text, for tools.</summary>
public interface IADVExportDataConverter
{
    Encoding ExportEncoding { get; }

    /// <summary>Without the dot.</summary>
    string FileExt { get; }

    /// <summary>Forgets what was read before.</summary>
    void Initialize();

    /// <summary>Gets a whole file as it stands.</summary>
    void ReadText(string text);
    Task ReadCommandAsync(ADVCommandBase command);

    /// <summary>What came of all that was read since the last <see cref="Initialize"/>.</summary>
    string GetExportData();
}

public static class ADVDataExporter
{
    /// <summary>Writes one file for a scenario: first what its text gives, then each of its scenes.</summary>
    public static async Task ExportAsync(string resourceName, string exportRootDir, IADVExportDataConverter converter)
    {
        var (player, export) = (new ADVScenePlayer(), new StringBuilder());
        await player.LoadFileAsync(resourceName, readExternalFiles: false, onReadText: text =>
        {
            converter.Initialize();
            converter.ReadText(text);
            export.Append(converter.GetExportData());
        });
        foreach (var scene in player.SceneDataDictionary.Values) export.Append(await scene.CreateExportTextDataAsync(converter));
        var path = $"{exportRootDir}/{resourceName}.{converter.FileExt}";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        await File.WriteAllTextAsync(path, export.ToString(), converter.ExportEncoding);
        ADVDebugLog.Log($"{resourceName}のエクスポート完了");
    }
}
