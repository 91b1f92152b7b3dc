/*
 * Runs the three download regions, master data, asset packages and extra assets, against a local
 * server that publishes small revisions. A test calls Serve, which publishes revision 1 and starts
 * the downloaders; Update then fetches what a revision needs, and Load asks for assets as a screen
 * does. Start can be called again at any point to imitate a new run of the program on the same
 * disk. Tests cause trouble by changing files on the disk or by altering replies through the
 * server's Wire. The downloaders, their address and the retry question are static, so Dispose
 * clears up after each test.
 */
using MessagePack;
using Kelm.Core.AssetLoader;
using Kelm.Core.Downloader;
using Kelm.Core.Property;
using Kelm.Core.Reboot;
using Loopback;
using Vintrel.Revision;

namespace Tests.Downloads;

/// <summary>The road of everything that is downloaded, from the server's lists to the assets that screens ask for.</summary>
public sealed class DownloadTests : IDisposable
{
    readonly SaveStore _store = new();
    readonly List<string> _log = [];
    /// <summary>
    /// Filled by Serve, which a test has to call first, since Dispose relies on it as well.
    /// </summary>
    ResourceServer _server = null!;

    public DownloadTests()
    {
        GameLoop.Start();
        Log.Written += Listen;
    }

    public void Dispose()
    {
        // The event is static and would keep this test's list alive and growing during later
        // tests.
        Log.Written -= Listen;
        RevisionManagedDataDownloader.RetryConfirm = null;
        // The downloaders are closed before the server goes away and before the store with their
        // files is disposed.
        End();
        _server.Dispose();
        _store.Dispose();
    }

    void Listen(LogEntry entry) => _log.Add(entry.Message);

    static void End()
    {
        ExtraAssetDownloader.Destroy();
        MasterDataDownloader.Destroy();
        AssetBundleDownloader.DestroyAsync().RunToEnd();
    }

    /// <summary>As after a start of the program: nothing is known but what lies on the disk.</summary>
    static void Start()
    {
        // Closes the previous instances first, because the Initialize calls put new ones in their
        // static places.
        End();
        MasterDataDownloader.Initialize();
        AssetBundleDownloader.Initialize();
        ExtraAssetDownloader.Initialize();
        DefaultAssetLoader.Initialize();
    }

    void Serve(bool isHttp)
    {
        _server = new(isHttp);
        // The address has to be known and revision 1 published before the downloaders start. Tests
        // that set RetryConfirm call Start again afterwards, so that the downloaders begin with it
        // in place.
        RevisionManagedDataDownloader.ResourceUrl = _server.Url;
        Publish(1);
        Start();
    }

    [Fact]
    public void Where_no_folder_can_be_made_the_game_can_still_show_why_it_does_not_start()
    {
        Serve(isHttp: false);
        // A plain file stands where a parent folder would be needed, so no folder can be made
        // below it. Start must get through that without throwing.
        var inTheWay = Path.Combine(Folders.Persistent, "file");
        File.WriteAllText(inTheWay, "");
        Folders.Persistent = Path.Combine(inTheWay, "player");
        Assert.Null(Record.Exception(Start));
    }

    /// <summary>From revision 2 on the songs are others, the recipes are gone and there is a letter.</summary>
    void Publish(int revision)
    {
        // Each entry carries the revision in which it last changed. Entries that stay at 1 are the
        // same in revision 2 and must not be fetched again.
        _server.Publish(ResourceServerPaths.MasterDataRegion, BuildSettings.MasterDataKey, revision,
            (ResourceServerPaths.MasterData, revision, MasterBinary.Write(new[] { new CommonValueMaster(Id: 1, Value: $"rules {revision}") })));
        (string Path, int Revision, byte[] Bytes)[] own = revision == 1
            ? [("Assets/Recipes.txt", 1, "soup"u8.ToArray())]
            : [("Assets/Letter.txt", revision, "Dear King"u8.ToArray())];
        _server.Publish(ResourceServerPaths.ExtraAssetRegion, BuildSettings.ExtraAssetKey, revision,
            [("Assets/ADVSettings/表 1.txt", 1, "a,b"u8.ToArray()), ("Assets/OnDemand/Story/1.txt", 1, "Once"u8.ToArray()),
                ("Assets/OnDemand/Plain/film.mp4", 1, [1, 2, 3]), ("Assets/OnDemand/Plain/film.wav", 1, [4, 5]), .. own]);
        // The needs form a chain: far needs songs, and songs needs common. With revision 2 just
        // the songs package changes.
        _server.Publish(ResourceServerPaths.AssetPackageRegion, BuildSettings.AssetPackageKey, revision, ResourceServer.Packages(
            ("common", 1, [], [("Texts/paper", "white")]),
            ("songs", revision, ["common"], [("Songs/first", $"la {revision}")]),
            ("ondemand/far", 1, ["songs"], [("Far/island", "palm")])));
    }

    static BatchDownloader.RevisionInfo[] Targets(uint revision, bool isForced = false) =>
    [
        .. new RevisionManagedDataDownloader[] { MasterDataDownloader.Instance!, AssetBundleDownloader.Instance!, ExtraAssetDownloader.Instance! }
            .Select(region => new BatchDownloader.RevisionInfo { Downloader = region, Revision = revision, IsForceCheck = isForced }),
    ];

    static void Update(uint revision, bool isForced = false)
    {
        // CreateAsync gives null when there is nothing to fetch, which counts as a finished
        // update.
        if (BatchDownloader.CreateAsync(Targets(revision, isForced)).RunToEnd().Result is { } batch) Finish(batch.DownloadAsync());
    }

    /// <summary>
    /// GetResult throws the original exception and not an AggregateException, so tests can name the
    /// type they expect.
    /// </summary>
    static void Finish(Task task) => task.RunToEnd().GetAwaiter().GetResult();

    static T? Load<T>(string path) where T : class => CommonAssetLoader.LoadAsync<T>(path).RunToEnd().Result;

    [Theory, InlineData(false), InlineData(true)]
    public void What_a_server_announces_is_fetched_once_and_found_by_its_path(bool isHttp)
    {
        Serve(isHttp);
        var batch = BatchDownloader.CreateAsync(Targets(1)).RunToEnd().Result!;
        Assert.Equal(0, batch.GetProgress());
        Assert.True(batch.TotalSize > 0);
        Finish(batch.DownloadAsync());
        Assert.Equal(1, batch.GetProgress());

        Assert.Equal("rules 1", CommonValueMaster.Get(1).Value);
        Assert.Equal("la 1", Load<string>("Songs/first"));
        Assert.Equal("a,b", Load<string>("ADVSettings/表 1.txt"));
        Assert.Null(Load<string>("Songs/unknown"));
        // Files under OnDemand are left out of the batch and arrive when somebody first asks for
        // them, by a path without that folder.
        Assert.False(File.Exists(ExtraAssetDownloader.Instance!.RevisionManager.GetLocalFilePath("Assets/OnDemand/Story/1.txt")));
        Assert.Equal("Once", Load<string>("Story/1.txt"));
        Assert.Equal("palm", Load<string>("Far/island.txt"));
        // Asking for the film also brings the sound file of the same name, which a player expects
        // beside it.
        var film = Load<LocalFilePath>("Plain/film.mp4")!.Path;
        Assert.Equal([1, 2, 3], File.ReadAllBytes(film));
        Assert.Equal([4, 5], File.ReadAllBytes(Path.ChangeExtension(film, ".wav")));

        _server.Requests.Clear();
        // The revision is already complete, so there is no batch. Even a forced check then causes
        // no request.
        Assert.Null(BatchDownloader.CreateAsync(Targets(1)).RunToEnd().Result);
        Update(1, isForced: true);
        Assert.Empty(_server.Requests);
        Start();
        Update(1);
        Assert.Equal("la 1", Load<string>("Songs/first"));
        // After a restart the lists may be asked for again, but no file that is already on the
        // disk.
        Assert.All(_server.Requests, path => Assert.Equal("r1/ResourceList.msgpack.enc", path));

        Publish(2);
        _server.Requests.Clear();
        Update(2);
        Assert.Equal("rules 2", CommonValueMaster.Get(1).Value);
        Assert.Equal(("la 2", "Dear King", null), (Load<string>("Songs/first"), Load<string>("Letter.txt"), Load<string>("Recipes.txt")));
        // A file that the new revision no longer lists is deleted from the disk as well.
        Assert.False(File.Exists(ExtraAssetDownloader.Instance!.RevisionManager.GetLocalFilePath("Assets/Recipes.txt")));
        // Over HTTP the exact requests are compared. The common and far packages are missing from
        // them because their revision did not change.
        if (isHttp)
            Assert.Equal(["r2/Assets/AssetBundles/files.msgpack.enc", "r2/Assets/AssetBundles/songs.enc", "r2/Assets/Letter.txt.enc",
                "r2/Assets/MasterData/masterdata.msgpack.enc"],
                _server.Requests.Where(path => !path.EndsWith("ResourceList.msgpack.enc")).Order());
    }

    /// <summary>
    /// Looked up anew at each use, because Start replaces the instance and an old manager would
    /// already be closed.
    /// </summary>
    static RevisionManager Packages => AssetBundleDownloader.Instance!.RevisionManager;
    const string Songs = ResourceServerPaths.AssetPackages + "songs";

    public static TheoryData<string> Files => new()
    {
        "MasterData/ResourceList.msgpack",
        "MasterData/Assets/MasterData/masterdata.msgpack.enc",
        "AssetBundle/Assets/AssetBundles/files.msgpack.enc",
        "AssetBundle/Assets/AssetBundles/songs.enc",
        "ExtraAsset/Assets/Recipes.txt.enc",
    };

    /// <summary>
    /// Covers a server list, the rules, the list of packages, a package and an extra asset, since
    /// each is read at a different stage of the start.
    /// </summary>
    [Theory, MemberData(nameof(Files))]
    public void A_damaged_or_lost_file_is_fetched_again_at_the_latest_when_the_game_starts_once_more(string file)
    {
        Serve(isHttp: false);
        Update(1);
        file = Path.Combine(Folders.Persistent, file);
        var bytes = File.ReadAllBytes(file);
        // Each file is shortened by 9 bytes, emptied and deleted in turn. The order needs no
        // restoring in between, as Play leaves a whole file behind.
        foreach (var damage in (Action[])[() => File.WriteAllBytes(file, bytes[..^9]), () => File.WriteAllBytes(file, []), () => File.Delete(file)])
        {
            damage();
            // The first run may fail while it discovers the damage, but the second has to succeed.
            // A failed assertion is let through, because wrong content is not acceptable even in
            // the first run.
            try { Play(); }
            catch (Exception e) when (e is not Xunit.Sdk.XunitException) { Play(); }
        }

        static void Play()
        {
            Start();
            Update(1);
            Assert.Equal(("rules 1", "la 1", "soup"), (CommonValueMaster.Get(1).Value, Load<string>("Songs/first"), Load<string>("Recipes.txt")));
        }
    }

    [Fact]
    public void Files_that_the_disk_has_emptied_are_fetched_again_before_anybody_misses_them()
    {
        Serve(isHttp: true);
        Update(1);
        var recipes = ExtraAssetDownloader.Instance!.RevisionManager.GetLocalFilePath("Assets/Recipes.txt");
        // The length stays right and just the content becomes zeros, so comparing sizes reveals
        // nothing and the damage shows when the file is read.
        foreach (var file in (string[])[recipes, Packages.GetLocalFilePath(Songs), Packages.GetLocalFilePath(ResourceServerPaths.AssetPackages + "common")])
            File.WriteAllBytes(file, new byte[new FileInfo(file).Length]);
        _server.Requests.Clear();
        Assert.Equal("soup", Load<string>("Recipes.txt"));
        var songs = AssetBundleDownloader.Instance!.Loader;
        // Both loads meet the same broken package, and the dependency is broken too. The list of
        // requests proves that each file is fetched once in spite of that.
        Assert.Equal((string?[])["la 1", "la 1"], Wait.All(songs.LoadAsync<string>("Songs/first"), songs.LoadAsync<string>("Songs/first")).RunToEnd().Result);
        Assert.Equal(["r1/Assets/AssetBundles/common.enc", "r1/Assets/AssetBundles/songs.enc", "r1/Assets/Recipes.txt.enc"], _server.Requests.Order());
    }

    [Fact]
    public void A_package_that_is_damaged_on_the_server_is_missing_only_to_whoever_asks_for_it()
    {
        Serve(isHttp: true);
        // The reply keeps its length, so the update itself succeeds and the damage is found on
        // loading.
        _server.Wire = static (path, reply) => path.EndsWith("songs.enc") ? reply with { Body = new byte[reply.Body.Length] } : reply;
        Update(1);
        Assert.Equal((null, "white"), (Load<string>("Songs/first"), Load<string>("Texts/paper")));
        // One transfer belongs to the update and one to the repair on loading. After that the
        // asset is given up as null, without an endless loop.
        Assert.Equal(2, _server.Requests.Count(static path => path.EndsWith("songs.enc")));
    }

    [Fact]
    public void What_the_game_was_unpacked_without_is_missing_only_to_whoever_asks_for_it()
    {
        Serve(isHttp: false);
        // Throws if the retry question is put, so the test also proves that a missing local file
        // is not treated as a failed connection.
        RevisionManagedDataDownloader.RetryConfirm = static (_, _) => throw new InvalidOperationException("Nobody asks the player.");
        Start();
        // Cuts the scheme off the address to get the server's folder, and removes one file that
        // the published list still names.
        File.Delete($"{_server.Url["file://".Length..]}/{ResourceServerPaths.ExtraAssetRegion}/r1/Assets/Recipes.txt.enc");
        Update(1);
        Assert.Equal((null, "la 1"), (Load<string>("Recipes.txt"), Load<string>("Songs/first")));
    }

    [Fact]
    public void A_damaged_picture_keeps_nobody_out_where_the_disk_cannot_note_that_it_is_gone()
    {
        Serve(isHttp: false);
        Update(1);
        var songs = Packages.GetLocalFilePath(Songs);
        File.WriteAllBytes(songs, new byte[new FileInfo(songs).Length]);
        // Expects a single file directly in the region's folder, the list of what is on the disk.
        // A folder that is not empty then takes its name, so the list can neither be written nor
        // replaced.
        var list = Directory.GetFiles(Packages.LocalPath).Single();
        File.Delete(list);
        Directory.CreateDirectory(list + "/in the way");
        Assert.Equal("la 1", Load<string>("Songs/first"));
    }

    [Fact]
    public void A_list_of_packages_that_is_not_there_is_no_fault_of_the_disk()
    {
        Serve(isHttp: true);
        // The retry is declined, so the 404 becomes final and must surface as a missing file
        // rather than as some disk error.
        RevisionManagedDataDownloader.RetryConfirm = static (_, _) => Task.FromResult(false);
        Start();
        _server.Wire = static (path, reply) => path.EndsWith("files.msgpack.enc") ? new(404, []) : reply;
        Assert.Throws<FileNotFoundException>(() => Update(1));
    }

    [Fact]
    public void A_damaged_list_of_packages_keeps_nobody_waiting()
    {
        Serve(isHttp: false);
        Update(1);
        var list = Packages.GetLocalFilePath(ResourceServerPaths.PackageList);
        // Cuts off the end of the list. Here the first start and update must already succeed,
        // whereas the general test for damaged files allows one failed run.
        File.WriteAllBytes(list, File.ReadAllBytes(list)[..^9]);
        Start();
        Update(1);
        Assert.Equal("la 1", Load<string>("Songs/first"));
    }

    [Fact]
    public void A_download_cut_off_before_it_has_its_name_is_made_anew_after_the_next_start()
    {
        Serve(isHttp: false);
        var list = Packages.LocalPath + ResourceServerPaths.FileList;
        // Leaves behind a half-written package and a half-written file list, both under their
        // temporary names. They must not be taken for finished files, and the next run has to
        // remove them.
        Folders.WriteWhole(Packages.GetLocalFilePath(Songs) + ".part", [1, 2, 3]);
        Folders.WriteWhole(list + ".new", [0xde, 0xad]);
        Start();
        Update(1);
        Assert.Equal("la 1", Load<string>("Songs/first"));
        Assert.False(File.Exists(Packages.GetLocalFilePath(Songs) + ".part") || File.Exists(list + ".new"));
    }

    [Fact]
    public void A_failed_transfer_is_tried_again_as_long_as_somebody_says_so()
    {
        Serve(isHttp: true);
        var asked = new List<(HttpFailure, int, int)>();
        RevisionManagedDataDownloader.RetryConfirm = (request, count) =>
        {
            asked.Add((request.Failure, request.Status, count));
            // Agrees at count 0 and declines at count 1, so each failing transfer is tried twice
            // and asks twice.
            return Task.FromResult(count < 1);
        };
        Start();
        _server.Wire = static (_, _) => new(500, []);
        // Two questions in total for status 500 show that the first list that fails ends the
        // creation. Lists make the task fail, while a single file reports false.
        Assert.True(BatchDownloader.CreateAsync(Targets(1)).RunToEnd().IsFaulted);
        // A transfer that breaks off has no usable status and is reported as a connection failure
        // with status 0. The other files, including the lists, still pass.
        _server.Wire = static (path, reply) => reply with { IsCutOff = path.EndsWith("songs.enc") };
        Assert.NotNull(BatchDownloader.CreateAsync(Targets(1)).RunToEnd().Result);
        Assert.False(Packages.DownloadAsync(Songs, null).RunToEnd().Result);
        Assert.Equal([(HttpFailure.Protocol, 500, 0), (HttpFailure.Protocol, 500, 1), (HttpFailure.Connection, 0, 0), (HttpFailure.Connection, 0, 1)], asked);
        Assert.False(File.Exists(Packages.GetLocalFilePath(Songs)));

        _server.Wire = static (_, reply) => reply;
        Assert.True(Packages.DownloadAsync(Songs, null).RunToEnd().Result);
    }

    /// <summary>
    /// One file is stored as it is and one encrypted, so that the check is proven for both ways of
    /// keeping files.
    /// </summary>
    [Theory, InlineData("OnDemand/Plain/film.mp4"), InlineData("OnDemand/Story/1.txt.enc")]
    public void A_page_that_a_network_puts_in_the_place_of_a_file_is_not_kept(string path)
    {
        Serve(isHttp: true);
        var asked = new List<HttpFailure>();
        RevisionManagedDataDownloader.RetryConfirm = (request, count) =>
        {
            asked.Add(request.Failure);
            return Task.FromResult(false);
        };
        Start();
        Update(1);
        var (region, name) = (ExtraAssetDownloader.Instance!.RevisionManager, $"Assets/{path.Replace(".enc", "")}");
        var (file, page) = (region.GetLocalFilePath(name), "<html>Please log in"u8.ToArray());
        // The status 200 looks like success, so the wrong reply has to be recognised by what
        // arrived. It counts as a connection failure and leaves no file.
        _server.Wire = (_, _) => new(200, page);
        Assert.False(region.DownloadAsync(name, null).RunToEnd().Result);
        Assert.Equal([HttpFailure.Connection], asked);
        Assert.False(File.Exists(file));

        _server.Wire = static (_, reply) => reply;
        Assert.True(region.DownloadAsync(name, null).RunToEnd().Result);
        var whole = File.ReadAllBytes(file);
        File.WriteAllBytes(file, page); // as an earlier version has kept it
        Start();
        Update(1);
        // The list says that the file is present, so the download has to notice the foreign
        // content and replace it instead of answering that nothing is to be done.
        Assert.True(ExtraAssetDownloader.Instance!.RevisionManager.DownloadAsync(name, null).RunToEnd().Result);
        Assert.Equal(whole, File.ReadAllBytes(file));
    }

    [Fact]
    public void What_is_broken_off_leaves_its_place_to_the_next_game()
    {
        Serve(isHttp: true);
        var asked = new TaskCompletionSource<bool>();
        // The question is never answered, so the cut-off download would wait in it for as long as
        // the game runs.
        RevisionManagedDataDownloader.RetryConfirm = (_, _) => asked.Task;
        Start();
        Update(1);
        const string film = "Assets/OnDemand/Plain/film.mp4";
        _server.Wire = static (_, reply) => reply with { IsCutOff = true };
        var region = ExtraAssetDownloader.Instance!.RevisionManager;
        var old = region.DownloadAsync(film, null);
        // Closing before the request has gone out would test nothing, so the loop runs until the
        // server has seen it.
        GameLoop.Run(Wait.Until(() => _server.Requests.Contains($"r1/{film}")));
        region.Close();
        // The continuation turns the cancelled task into a plain result that can be checked
        // without an exception, and the scheduler keeps it on the game loop.
        Assert.True(old.ContinueWith(static x => x.IsCanceled, TaskScheduler.FromCurrentSynchronizationContext()).RunToEnd().Result);

        _server.Wire = static (_, reply) => reply;
        Start();
        Update(1);
        // The abandoned download must leave neither a lock nor a remnant that stops the new
        // manager from fetching the same file.
        Assert.True(ExtraAssetDownloader.Instance!.RevisionManager.DownloadAsync(film, null).RunToEnd().Result);
    }

    [Fact]
    public void Whoever_wants_a_file_that_is_on_its_way_waits_for_it()
    {
        Serve(isHttp: true);
        // Creates the batch without running it: the lists are known afterwards, but no package is
        // on the disk yet.
        Finish(BatchDownloader.CreateAsync(Targets(1)));
        _server.Requests.Clear();
        var busy = new List<bool>();
        using var _ = RevisionManager.IsDownloading.Subscribe(busy.Add);
        // A path that the server does not list is left out here, and asking to download it answers
        // false at the end.
        Assert.Equal([Songs], Packages.GetNeedsDownloadFiles(["Assets/unknown", Songs]).Select(static file => file.Path));
        Assert.Equal([true, true], Wait.All(Packages.DownloadAsync(Songs, null), Packages.DownloadAsync(Songs, null)).RunToEnd().Result);
        Assert.Single(_server.Requests);
        Assert.Empty(Packages.GetNeedsDownloadFiles([Songs]));
        // The first false is the state on subscribing. Two callers of one file cause a single
        // change to busy and back.
        Assert.Equal([false, true, false], busy);
        Assert.False(Packages.DownloadAsync("Assets/unknown", null).RunToEnd().Result);
    }

    [Fact]
    public void A_file_that_cannot_be_written_is_an_error_at_once()
    {
        Serve(isHttp: false);
        RevisionManagedDataDownloader.RetryConfirm = static (_, _) => throw new InvalidOperationException("Nobody asks the player.");
        Start();
        var batch = BatchDownloader.CreateAsync(Targets(1)).RunToEnd().Result!;
        // A folder that is not empty occupies the package's name, so the finished download cannot
        // be put there.
        Directory.CreateDirectory(Packages.GetLocalFilePath(Songs) + "/in the way");
        // The type shows that the retry question was not put, since its handler would have thrown
        // this exception. Asking again could not mend a disk error.
        Assert.IsNotType<InvalidOperationException>(batch.DownloadAsync().RunToEnd().Exception!.InnerException);
        // The busy state has to end after a failure too, or whoever watches it would wait forever.
        Assert.False(RevisionManager.IsDownloading.FirstAsync().RunToEnd().Result);

        Directory.Delete(Packages.GetLocalFilePath(Songs), recursive: true);
        Start();
        Update(1);
        Assert.Equal("la 1", Load<string>("Songs/first"));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_package_with_one_wrong_bit_is_fetched_again(bool isInName)
    {
        Serve(isHttp: false);
        Update(1);
        var file = Packages.GetLocalFilePath(Songs);
        var whole = File.ReadAllBytes(file);
        var cipher = new Vintrel.CryptoManager(BuildSettings.AssetPackageKey);
        var zip = cipher.Decrypt(whole);
        // The last occurrence of the name lies in the archive's table at the end. Otherwise 30 is
        // the fixed size of the first file's header and byte 26 holds the length of its name, so
        // the flipped bit falls into the data. Encrypting again makes the decryption succeed,
        // which leaves the damage to the archive's own checks.
        zip[isInName ? zip.AsSpan().LastIndexOf("first"u8) : 30 + zip[26] + 3] ^= 1; // in its table, or behind the first file's header and name
        File.WriteAllBytes(file, cipher.Encrypt(zip));
        Start();
        Update(1);
        Assert.Equal("la 1", Load<string>("Songs/first"));
        Assert.Equal(whole, File.ReadAllBytes(file));
        Assert.Equal(!isInName, _log.Any(static line => line.Contains("broken"))); // a name that is hidden looks like no damage
    }

    [Fact]
    public void The_list_on_this_device_cannot_reach_outside_the_folder_either()
    {
        Serve(isHttp: false);
        Update(1);
        var plain = Path.Combine(Folders.Persistent, "plain.txt");
        File.WriteAllText(plain, "mine");
        var list = Path.Combine(Folders.Persistent, "ExtraAsset", ResourceServerPaths.FileList);
        // An update deletes files that the local list names and the server's list no longer does,
        // as happens to the recipes in revision 2. The planted entry would therefore lead to the
        // deletion of a file beside the region's folder.
        File.WriteAllBytes(list,
            MessagePackSerializer.Serialize(new Dictionary<string, int> { ["../plain.txt"] = 1, [ResourceServerPaths.FileList] = 0 },
            MessagePackSerializerOptions.Standard));
        Start();
        Update(1);
        Assert.Equal("mine", File.ReadAllText(plain));
    }

    [Fact]
    public void A_server_cannot_reach_outside_the_folder()
    {
        Serve(isHttp: false);
        var kept = Path.Combine(Folders.Persistent, "kept.enc");
        File.WriteAllText(kept, "mine");
        // Joined to the region's folder, the first path would end up at the kept file. The entry
        // must be dropped with a line in the log, while the other file is still accepted.
        _server.Publish(ResourceServerPaths.ExtraAssetRegion, BuildSettings.ExtraAssetKey, 1, ("../kept", 1, [1]), ("Assets/a.txt", 1, [1]));
        Update(1);
        Assert.Equal(["Assets/a.txt", ResourceServerPaths.FileList], ExtraAssetDownloader.Instance!.RevisionManager.ServerItems!.Keys);
        Assert.Equal("mine", File.ReadAllText(kept));
        Assert.Contains(_log, line => line.Contains("../kept"));
    }

    [Fact]
    public void A_batch_stops_between_two_files()
    {
        Serve(isHttp: true);
        var batch = BatchDownloader.CreateAsync(Targets(1)).RunToEnd().Result!;
        using var stop = new CancellationTokenSource();
        _server.Requests.Clear();
        _server.Wire = (_, reply) =>
        {
            // Cancels on the first request that the server sees. By then a second transfer may be
            // on its way, hence the range of 1 to 2.
            stop.Cancel();
            return reply;
        };
        Assert.True(batch.DownloadAsync(2, stop.Token).RunToEnd().IsCanceled);
        // Gives a batch that had not really stopped the time to start further requests.
        Wait.Frames(100).RunToEnd();
        Assert.InRange(_server.Requests.Count, 1, 2);
        // The rules are not put to use after a cancelled batch, although part of the files has
        // arrived.
        Assert.Null(MasterDatabase.Current);
        Assert.InRange(batch.GetProgress(), 0.001f, 0.999f);

        _server.Wire = static (_, reply) => reply;
        Update(1, isForced: true);
        Assert.Equal("la 1", Load<string>("Songs/first"));
    }

    [Fact]
    public void Rules_that_break_while_the_game_runs_start_it_anew()
    {
        Serve(isHttp: false);
        Update(1);
        var reboots = 0;
        // The handler is kept here and put back at the end, so that the one in use during this
        // test does not reach the others.
        var before = Log.Handler;
        RebootApplicationHandler.Initialize(_ =>
        {
            reboots++;
            return Task.CompletedTask;
        });
        try
        {
            Publish(2);
            // Overwrites the rules of revision 2 with three bytes that cannot be read, while the
            // other regions stay in order.
            _server.Publish(ResourceServerPaths.MasterDataRegion, BuildSettings.MasterDataKey, 2, (ResourceServerPaths.MasterData, 2, [1, 2, 3]));
            Assert.ThrowsAny<Exception>(() => Update(2));
            Assert.Equal(1, reboots);
        }
        finally
        {
            RebootApplicationHandler.Initialize(static _ => Task.CompletedTask);
            Log.Handler = before;
        }
        // Publishes good rules under the same revision number. The broken ones must not count as
        // already fetched after the restart.
        Publish(2);
        Start();
        Update(2);
        Assert.Equal("rules 2", CommonValueMaster.Get(1).Value);
    }

    [Fact]
    public void A_package_is_opened_with_all_that_it_needs_unless_it_needs_itself()
    {
        Serve(isHttp: false);
        Update(1);
        var loader = AssetBundleDownloader.Instance!.Loader;
        // The package that holds the asset comes first, followed by its needs down the whole
        // chain. An unknown path gives null.
        Assert.Equal(["ondemand/far", "songs", "common"],
            loader.GetIncludedAssetBundleWithDependencies("OnDemand/Far/island.txt")!.Select(package => package.Name));
        Assert.Null(loader.GetIncludedAssetBundleWithDependencies("Far/unknown"));

        // Both packages need each other, so following their needs would never end. The update has
        // to fail with the package's name.
        _server.Publish(ResourceServerPaths.AssetPackageRegion, BuildSettings.AssetPackageKey, 2,
            ResourceServer.Packages(("sun", 2, ["moon"], []), ("moon", 2, ["sun"], [])));
        var update = BatchDownloader.CreateAsync([new() { Downloader = AssetBundleDownloader.Instance!, Revision = 2 }])
            .RunToEnd().Result!.DownloadAsync().RunToEnd();
        Assert.Contains("sun", update.Exception!.InnerException!.Message);
        // After the refused update the packages of revision 1 can still be found.
        Assert.True(loader.IsExist("Far/island"));
    }

    [Fact]
    public void Deleting_all_downloads_leaves_what_belongs_to_the_engine()
    {
        Serve(isHttp: false);
        Update(1);
        Directory.CreateDirectory(Packages.LocalPath + "engine-cache");
        // Runs on another thread, so the deletion has to manage without the game loop. Wait also
        // brings any exception into the test.
        Task.Run(Packages.DeleteResourceList).Wait();
        // The downloads and their list are gone, but a folder that no download created stays, and
        // the next start fetches everything anew.
        Assert.Equal(["engine-cache"], Directory.GetFileSystemEntries(Packages.LocalPath).Select(Path.GetFileName));
        Start();
        Update(1);
        Assert.Equal("la 1", Load<string>("Songs/first"));
    }
}
