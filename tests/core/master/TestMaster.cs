namespace Tests;

/// <summary>Master data made of the few rows that a test needs.</summary>
static class TestMaster
{
    /// <summary>Makes these rows the whole of the current master data. Each array holds the rows of one table in key order.</summary>
    public static void Load(params Array[] tables)
    {
        MasterConfig.ClearCacheAll();
        MasterDatabase.BuildMemoryDatabase(MasterBinary.Write(tables));
    }
}
