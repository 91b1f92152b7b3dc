namespace Kelm.Scene.Battle.View;

public enum BattleUltSkillCutInType { CutIn = 0, ReadyEffect = 1 }

/// <summary>The card of a King over the whole screen.</summary>
public sealed class BattleUltSkillCutInView : Component
{
    public void Initialize(IBattleCharacterViewModel? viewModel, BattleUltSkillCutInType cutInType) { }

    /// <summary>Follows the clip of a timeline, whose seconds these are.</summary>
    public void ProcessFrame(float time) { }
}
