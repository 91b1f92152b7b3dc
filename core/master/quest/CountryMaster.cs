#nullable disable

[Master]
public sealed partial class CountryMaster(uint Id, string Name, string ResourceName, string BgmName);
