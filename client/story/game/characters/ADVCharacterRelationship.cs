/*
 * Holds, for each relation, the states that say which characters are carried by a parent and at
 * what offset. ADVCharacterRelationshipLoader reads the relations from one JSON table and wraps
 * each in an ADVCharacterRelationship, which indexes its states by name for GetState. Array is
 * empty until InitializeAsync has finished.
 */
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>Characters that are drawn on another one, like a bird on a shoulder. Each state tells who carries whom.</summary>
public sealed class ADVCharacterRelationship(ADVCharacterRelationship.Relationship relationship)
{
    /// <summary>
    /// Two states of the same name in one relation throw here, and the whole load fails with them.
    /// </summary>
    readonly Dictionary<string, State> _states = relationship.StateList.ToDictionary(static x => x.StateName);

    public string RelationName => relationship.RelationName;
    public string DefaultState => relationship.DefaultState;

    /// <summary>None while nobody is carried.</summary>
    public State? GetState(string stateName)
    {
        // Checked before the lookup, so the name for nobody being carried gives null without the
        // error that an undefined name logs.
        if (stateName == relationship.InvalidState) return null;
        if (_states.TryGetValue(stateName, out var state)) return state;
        ADVDebugLog.LogError($"親子関係設定：「{RelationName}」に「{stateName}」の状態は定義されていません");
        return null;
    }

    public sealed class Relationship
    {
        public string RelationName = "";
        public string DefaultState = "";
        public string InvalidState = "";
        public State[] StateList = [];
    }

    public sealed class State
    {
        public string StateName = "";
        public string Parent = "";
        public Child[] Children = [];
    }

    public sealed class Child
    {
        public string Name = "";
        public float OffsetX;
        public float OffsetY;
    }
}

public sealed class ADVCharacterRelationshipLoader
{
    const string CharacterRelationshipDefinesFileName = "character_relationship";

    public ADVCharacterRelationship[] Array { get; private set; } = [];

    public async Task InitializeAsync()
    {
        var defines = await ADVSettingTableReader.LoadJsonAsync<RelationshipDefines>(CharacterRelationshipDefinesFileName)
            ?? throw new FileNotFoundException($"The table {CharacterRelationshipDefinesFileName} is missing.");
        // System.Array is spelled out because the property Array hides the type's name here.
        Array = System.Array.ConvertAll(defines.Array, static x => new ADVCharacterRelationship(x));
    }

    public sealed class RelationshipDefines
    {
        public ADVCharacterRelationship.Relationship[] Array = [];
    }
}
