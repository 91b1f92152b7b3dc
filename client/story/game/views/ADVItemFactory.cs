using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Makes the pictures that scripts put on the stage as things with a name.</summary>
public sealed class ADVItemFactory : Component, IADVItemFactory, IADVObjectInitializer
{
    const string ItemTable = "item_table";

    readonly ADVItemView _item = null!;
    readonly Dictionary<string, string> _resourceNameTable = [];

    public async Task<ADVViewObjectBase?> CreateAsync(string itemName)
    {
        var item = _item.Clone(Transform);
        await item.InitializeAsync(GetResourcePath(itemName));
        return item;
    }

    public Task InitializeAsync(ADVProvider provider)
    {
        _resourceNameTable.Clear();
        return ADVUtility.LoadTableDataAsync(ItemTable, 2, line => _resourceNameTable[line[0]] = line[1]);
    }

    /// <summary>A name that is in no table is a path.</summary>
    public string GetResourcePath(string itemName) =>
        _resourceNameTable.TryGetValue(itemName, out var path) ? ADVUtility.NormalizePath(ADVResourcePath.ItemFolderPath + path) : itemName;
}

public sealed class ADVItemView : ADVViewObjectBase
{
    readonly Image _image = null!;

    public async Task InitializeAsync(string resourcePath)
    {
        _image.Sprite = await ADVAssetLoader.LoadAsync<Sprite>(resourcePath);
        _image.FitSprite();
    }
}
