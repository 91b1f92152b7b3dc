namespace Engine;

/// <summary>A picture, or the part of one that stands for itself.</summary>
public sealed class Sprite;
