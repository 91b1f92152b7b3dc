namespace Pack;

/// <summary>A folder of plain files beside the program. What is no longer in the sources is deleted.</summary>
static class PlainFolder
{
    public static void Write(string folder, IReadOnlyCollection<ContentFile> files)
    {
        var listFile = Path.Combine(folder, ".fingerprints");
        var old = File.Exists(listFile) ? File.ReadLines(listFile).Select(l => l.Split('\t')).ToDictionary(w => w[0], w => w[1]) : [];
        var changed = files.Where(f => old.GetValueOrDefault(f.Path) != f.Fingerprint || !File.Exists(Path.Combine(folder, f.Path))).ToArray();
        var gone = old.Keys.Except(files.Select(f => f.Path)).ToArray();
        if (changed.Length + gone.Length == 0 && File.Exists(listFile)) return;

        // First what is gone: it may have come back with other capitals, which some systems take for the same file.
        foreach (var path in gone) File.Delete(Path.Combine(folder, path));
        Parallel.ForEach(changed, file => Files.Write(Path.Combine(folder, file.Path), file.Make()));
        Files.Write(listFile, System.Text.Encoding.UTF8.GetBytes(string.Concat(files.Select(f => $"{f.Path}\t{f.Fingerprint}\n"))));
    }
}
