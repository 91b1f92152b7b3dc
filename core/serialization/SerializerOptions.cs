using Kelm.Shared.Master;
using MessagePack.Resolvers;

/// <summary>How the game's records are written and read.</summary>
public static class SerializerOptions
{
    /// <summary>For everything that names no options of its own.</summary>
    public static readonly MessagePackSerializerOptions Default = MessagePackSerializerOptions.Standard
        .WithResolver(CompositeResolver.Create(
            BuiltinResolver.Instance,
            MasterRecordResolver.Instance,
            GeneratedResolver.Instance,
            // Maps, pairs and arrays that are no member of a record.
            DynamicGenericResolver.Instance))
        .WithCompression(MessagePackCompression.Lz4BlockArray)
        .WithCompressionMinLength(1);

    /// <summary>The battle log travels as one block, and plain while it is short.</summary>
    public static readonly MessagePackSerializerOptions BattleLog =
        Default.WithCompression(MessagePackCompression.Lz4Block).WithCompressionMinLength(64);

    /// <summary>For records that are kept as JSON text.</summary>
    public static readonly MessagePackSerializerOptions Json = Default.WithCompression(MessagePackCompression.None);
}
