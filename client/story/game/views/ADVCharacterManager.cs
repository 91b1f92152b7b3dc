using Vintrel.ADV;

namespace Kelm.ADV;

public sealed class ADVCharacterManager : Component, IADVObjectInitializer
{
    public Task InitializeAsync(ADVProvider provider) => throw new NotImplementedException();
    public ADVCharacterHideType GetHideType(string? characterName) => throw new NotImplementedException();
    public void SetHide(string characterName, ADVCharacterHideType hideType) => throw new NotImplementedException();
    public void SetGradation(string characterName, ADVCharacterViewImage.GradationSetting? setting) => throw new NotImplementedException();
    public bool IsDirty(string characterName) => throw new NotImplementedException();
    public void SetDirty(string characterName, bool value) => throw new NotImplementedException();
    public ADVCharacterParam GetCurrentParameter(string characterName) => throw new NotImplementedException();
    public Dictionary<string, string> GetCurrentExtraParts(string characterName) => throw new NotImplementedException();
    public void SetExtraPartsState(string characterName, string? partsName, string? state) => throw new NotImplementedException();
    public Task<ADVCharacterView?> CreateCharacterAsync(string speakerName) => throw new NotImplementedException();
    public void UpdateRelationshipState(string relationName, string stateName) => throw new NotImplementedException();
}
