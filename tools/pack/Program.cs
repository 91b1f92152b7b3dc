using Engine;
using Pack;
using Pack.Orchestra;

// pack [CONTENT BUILT]            makes the built content from the sources; only what has changed
// pack sound OUT [PIECE …]        renders scores as WAV files, to listen to them
var sources = Folders.FindAbove("content") ?? throw new DirectoryNotFoundException("There is no content folder above the program.");
if (args is ["sound", var output, .. var pieces])
{
    var scores = new Scores(sources);
    Directory.CreateDirectory(output);
    Parallel.ForEach(pieces.Length > 0 ? pieces : scores.Names, piece => File.WriteAllBytes(Path.Combine(output, piece + ".wav"), scores.Render(piece)));
    return 0;
}

var (content, built) = args is [var from, var to] ? (from, to) : (sources, Path.Combine(Path.GetDirectoryName(sources)!, "built"));
try
{
    Directory.CreateDirectory(built);
    using var alone = Files.WaitForLock(Path.Combine(built, ".lock"));
    new Packer(Path.GetFullPath(content), Path.GetFullPath(built), Progress.Report).Pack();
    return 0;
}
catch (Exception e) when (e is FormatException or AggregateException)
{
    foreach (var problem in e is AggregateException many ? many.Flatten().InnerExceptions : [e])
        Console.Error.WriteLine(problem is FormatException ? problem.Message : problem);
    return 1;
}
finally
{
    Progress.End();
}
