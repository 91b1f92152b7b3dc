namespace System.Runtime.CompilerServices;

/// <summary>The compiler wants it for records, and the platform that generators run on lacks it.</summary>
static class IsExternalInit;
