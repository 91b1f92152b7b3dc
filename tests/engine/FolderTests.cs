/*
 * Checks the lock on the persistent folder and the replacing of a file in it. Each test gets a
 * temporary folder of its own, and Dispose gives up the lock before deleting it.
 */
namespace Tests;

public sealed class FolderTests : IDisposable
{
    readonly string _before = Folders.Persistent;
    readonly string _folder = Directory.CreateTempSubdirectory("data").FullName;

    public FolderTests() => Folders.Persistent = _folder;

    public void Dispose()
    {
        Folders.LeavePersistent();
        Folders.Persistent = _before;
        Directory.Delete(_folder, recursive: true); // Windows refuses it while the folder is taken
    }

    /// <summary>
    /// FileShare.None makes a second opening fail with an IOException, so this both plays another
    /// game and probes whether the lock is held.
    /// </summary>
    FileStream Hold(string name) => new(Path.Combine(_folder, name), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);

    [Fact]
    public void The_players_data_are_open_to_one_game_at_a_time()
    {
        using (Hold(".open")) Assert.False(Folders.TryTakePersistent());
        Assert.True(Folders.TryTakePersistent());
        Assert.Throws<IOException>(() => Hold(".open"));
        Folders.LeavePersistent();
        Hold(".open").Dispose();
    }

    [Fact]
    public void A_save_outlasts_a_scanner_that_looks_into_the_last()
    {
        var file = Path.Combine(_folder, "save");
        Folders.WriteWhole(file, [1]);
        var scanner = Hold("save");
        var scan = Task.Run(() =>
        {
            Thread.Sleep(100);
            scanner.Dispose();
        });
        // Begins while the scanner still holds the old file for about 100 milliseconds, so the
        // write must outlast a passing refusal instead of failing at once.
        Folders.WriteWhole(file, [2]);
        scan.Wait();
        Assert.Equal([2], File.ReadAllBytes(file));
    }
}
