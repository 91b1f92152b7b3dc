public static class ResolverSettingRuntimeInitializer
{
    /// <summary>Called once, before anything is read or written.</summary>
    public static void RegisterResolvers() => MessagePackSerializer.DefaultOptions = SerializerOptions.Default;
}
