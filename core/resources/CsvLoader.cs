namespace Kelm.Core.CsvLoader;

/// <summary>Reads tables of fields between commas. A field in double quotes may hold commas, but no quotes.</summary>
public static class CsvLoader
{
    /// <summary>The fields of each line, trimmed; none for an empty line.</summary>
    public static List<string[]> ReadCsvFile(TextAsset csvFile)
    {
        var rows = new List<string[]>();
        var reader = new StringReader(csvFile.Text);
        while (reader.ReadLine() is { } line)
            rows.Add([.. ReadFields(line) ?? throw new FormatException($"Line {rows.Count} cannot be parsed using the current Delimiters.")]);
        return rows;
    }

    /// <summary>None when a quoted field doesn't end before a comma or the end of the line.</summary>
    static List<string>? ReadFields(string line)
    {
        var fields = new List<string>();
        if (line.Length == 0) return fields;
        for (var start = 0; start <= line.Length;)
        {
            var isQuoted = start < line.Length && line[start] == '"';
            if (isQuoted) start++;
            var end = line.IndexOf(isQuoted ? '"' : ',', start);
            if (end < 0 && isQuoted) return null;
            if (end < 0) end = line.Length;
            fields.Add(line[start..end].Trim());
            if (isQuoted && ++end < line.Length && line[end] != ',') return null;
            start = end + 1;
        }
        return fields;
    }
}
