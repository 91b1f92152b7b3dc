namespace App;

/// <summary>
/// Marks a line that walks can have. The static method gets the line, and may be a task; one that touches the game gets it too. It stands in
/// the file of its area, under <c>areas/</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class WalkCommandAttribute(string name) : Attribute
{
    public string Name => name;

    /// <summary>The scene with which the game begins for it, if it hasn't begun yet.</summary>
    public string? Opens { get; init; }
}

/// <summary>
/// Marks what <c>player ready</c> does, so that nothing of this kind opens by itself: a static method without arguments, in the
/// file of its area. It changes what the device has noted as seen, or the tables of the server on the device.
/// <c>player ready but NAME</c> leaves it out.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class ReadyPlayerAttribute(string name) : Attribute
{
    public string Name => name;
}

/// <summary>Marks what <c>player grown</c> adds to that: a static method without arguments, in the file of its area.</summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class GrownPlayerAttribute : Attribute;
