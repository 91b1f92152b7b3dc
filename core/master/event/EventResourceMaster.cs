#nullable disable

[Master]
public sealed partial class EventResourceMaster(uint Id, string Name, ulong MaxNum, string Description, string ResourceName, uint EventId);
