using Xunit.Abstractions;

[assembly: TestCollectionOrderer("Tests.PartOfTests", "client.tests")]

namespace Tests;

/// <summary>
/// One process passes its tests one by one, and these last longer than any walk: ./check shares them among several. In the part 2/4 are the
/// second class of all and every fourth after it.
/// </summary>
public sealed class PartOfTests : ITestCollectionOrderer
{
    public IEnumerable<ITestCollection> OrderTestCollections(IEnumerable<ITestCollection> all)
    {
        if (Environment.GetEnvironmentVariable("TEST_PART")?.Split('/') is not [var part, var parts]) return all;
        return all.OrderBy(static tests => tests.DisplayName, StringComparer.Ordinal).Where((_, i) => i % int.Parse(parts) == int.Parse(part) - 1);
    }
}
