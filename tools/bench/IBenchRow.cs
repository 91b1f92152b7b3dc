namespace Bench;

/// <summary>One measurement. Every class of this kind in the program is a row of the table.</summary>
public interface IBenchRow
{
    /// <summary>What is measured, in the table and on the command line.</summary>
    string Name { get; }

    /// <summary>It lasts longer than most, and begins before them.</summary>
    bool IsLong => false;

    /// <summary>So many processors it keeps busy.</summary>
    int Processors => 1;

    Figure Measure();
}
