namespace Engine;

/// <summary>
/// Data of the game as a file: the element is the class, what is in it its fields, as in a scene file. Fields that the file
/// leaves out keep what the class says.
/// </summary>
public abstract class DataAsset : Asset;
