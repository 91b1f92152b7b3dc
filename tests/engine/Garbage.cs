namespace Tests;

static class Garbage
{
    /// <summary>
    /// Bytes that the work takes from the heap. A collection in the middle counts what it leaves unused; garbage of the work's own shows
    /// every time.
    /// </summary>
    public static long Of(Action work) => Enumerable.Range(0, 5).Min(_ =>
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        work();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    });
}
