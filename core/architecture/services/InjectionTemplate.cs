namespace Kelm.Core.Utility;

/// <summary>Objects that an event adds to a screen.</summary>
public sealed class InjectionTemplate;
