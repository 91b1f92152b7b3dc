using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text;

/// <summary>A part of every program and of all tests: they write and read numbers, dates and texts alike, whatever the machine's language.</summary>
static class Culture
{
    [ModuleInitializer]
    internal static void LeaveTheMachines()
    {
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.DefaultThreadCurrentUICulture = CultureInfo.InvariantCulture;
        Console.OutputEncoding = new UTF8Encoding(encoderShouldEmitUTF8Identifier: false);
    }
}
