/*
 * Checks the messages MasterGenerator gives for wrong table declarations. Each case is a line of
 * C# that is parsed, compiled in memory and run through the generator, whose reported problem is
 * compared with the expected text.
 */
using Generators;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Tests;

/// <summary>What somebody is told who declares a master table wrongly.</summary>
public class MasterGeneratorTests
{
    /// <summary>
    /// The runtime lists the assemblies it may load as one string of paths; handing them all to the
    /// compiler lets the small sources resolve their types.
    /// </summary>
    static readonly MetadataReference[] s_references =
        [.. ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(path => MetadataReference.CreateFromFile(path))];

    /// <summary>
    /// A null problem means the declaration is accepted: Group is the first column of Other's key,
    /// so many rows can be found by it, whereas Index alone can't.
    /// </summary>
    [Theory]
    [InlineData("""[Master("Nr")] partial class Row(uint Id);""", "Row has no column Nr")]
    [InlineData("""[Master, Index("Id", "Kind")] partial class Row(uint Id);""", "Row has no column Kind")]
    [InlineData("""[Master] partial class Row;""", "Row has no columns: write them as parameters of the class")]
    [InlineData("""[Master] partial class Row(uint Id, decimal Price);""", "Row can't store the column Price of type decimal")]
    [InlineData("""[Master, Link("Other", typeof(Other), "OtherId")] partial class Row(uint Id);""", "Row has no column OtherId, which its link Other names")]
    [InlineData("""[Master, Link("Text", typeof(string), "Id")] partial class Row(uint Id);""",
        "Row links Text to String, which is no master table: mark it with [Master]")]
    [InlineData("""[Master, Link("Other", typeof(Other), "Id")] partial class Row(uint Id);""", "Row can't find Other: the key of Other is (Group, Index)")]
    [InlineData("""[Master, Many("Others", typeof(Other), "Id", "Index")] partial class Row(uint Id);""",
        "Row can't find Others: Other has no key or [Index] that begins with Index")]
    [InlineData("""[Master, Many("Others", typeof(Other), "Id", "Group")] partial class Row(uint Id);""", null)]
    public void A_wrong_declaration_is_explained(string row, string? problem)
    {
        // Other is added to every case as a link target with a key of two columns.
        var source = CSharpSyntaxTree.ParseText($"using Kelm.Shared.Master; {row} [Master(\"Group\", \"Index\")] partial class Other(uint Group, uint Index);");
        CSharpGeneratorDriver.Create(new MasterGenerator())
            .RunGeneratorsAndUpdateCompilation(CSharpCompilation.Create("rows", [source], s_references), out _, out var problems);
        // SingleOrDefault also fails the test if more than one problem is reported.
        Assert.Equal(problem, problems.SingleOrDefault()?.GetMessage());
    }
}
