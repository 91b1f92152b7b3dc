using MessagePack.Resolvers;

/// <summary>Sets the serializer up, once, before anything is read or written.</summary>
public static class ResolverSettingRuntimeInitializer
{
    static readonly MessagePackSerializerOptions s_defaults = MessagePackSerializerOptions.Standard
        .WithResolver(CompositeResolver.Create(
            BuiltinResolver.Instance,
            SourceGeneratedFormatterResolver.Instance,
            // Maps, pairs and arrays that are no member of a record.
            DynamicGenericResolver.Instance))
        .WithCompression(MessagePackCompression.Lz4BlockArray)
        .WithCompressionMinLength(1);

    /// <summary>The battle log travels as one block, and plain while it is short.</summary>
    public static MessagePackSerializerOptions BattleLogOptions { get; } =
        s_defaults.WithCompression(MessagePackCompression.Lz4Block).WithCompressionMinLength(64);

    /// <summary>For records kept as JSON text.</summary>
    public static MessagePackSerializerOptions JsonOptions { get; } = s_defaults.WithCompression(MessagePackCompression.None);

    public static void RegisterResolvers() => MessagePackSerializer.DefaultOptions = s_defaults;
}
