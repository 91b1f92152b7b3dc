/// <summary>The row behind a character of the battle: a card, an enemy or a shield.</summary>
public interface IBattleCharacterMaster;
