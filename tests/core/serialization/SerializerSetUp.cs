/*
 * Registers the MessagePack resolvers when the test assembly loads, before its tests serialize
 * anything.
 */
using System.Runtime.CompilerServices;

namespace Tests;

static class SerializerSetUp
{
    [ModuleInitializer]
    internal static void Register() => ResolverSettingRuntimeInitializer.RegisterResolvers();
}
