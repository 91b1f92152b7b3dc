using Kelm.Rule.AssetPathDefines;
using Kelm.UseCase.UserData;

namespace Kelm.Scene.Battle.ViewModel;

/// <summary>The player's own figure, with the shield of the unit.</summary>
public sealed class BattleGuardianViewModel(BattleGuardianModel model) : BattleCharacterViewModelBase(model)
{
    public BattleGuardianModel GuardianModel => model;
    public override string PrefabPath { get; } = AssetPathBattle.GetBattleCharaViewPathForGuardian(UserDataUseCaseFactory.Create().Get().UserGender.Value);
}
