/// <summary>Knows how the game's own records travel. The serializer's generator writes it from their declarations.</summary>
[GeneratedMessagePackResolver]
public sealed partial class GeneratedResolver;
