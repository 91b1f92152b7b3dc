using Kelm.DataModel;
using Kelm.UseCase.Gambit;

namespace Kelm.Popup.UnitEditGambit;

/// <summary>The rules of one King's card while the player changes them.</summary>
/// <param name="card">None in an empty frame.</param>
public sealed class UnitEditGambitPopupViewModel
{
    readonly List<UserGambitConfig> _configs = [];
    readonly ReplaySubject<UserGambitConfig> _onChange = new();

    public UnitEditGambitPopupViewModel(UserCardDataModel? card)
    {
        Card = card;
        if (card != null) _configs.AddRange(UserGambitUseCaseFactory.Create().GetOrEmpty(card.MasterId));
        foreach (var config in _configs) _onChange.OnNext(config);
    }

    public UserCardDataModel? Card { get; }

    /// <summary>Every rule that has been set, also to those who come late.</summary>
    public Observable<UserGambitConfig> OnChange => _onChange;

    /// <summary>0 is chance.</summary>
    public uint Get(KingActionIndex actionIndex, BattleFilterTargetTeam team) => Find(actionIndex, team)?.GambitId ?? 0;

    public void Update(KingActionIndex actionIndex, BattleFilterTargetTeam team, uint gambitId)
    {
        var config = Find(actionIndex, team);
        if (config == null) _configs.Add(config = new() { ActionIndex = actionIndex, Team = team });
        config.GambitId = gambitId;
        _onChange.OnNext(config);
    }

    /// <summary>Back to chance, for every action.</summary>
    public void Reset()
    {
        foreach (var config in _configs)
        {
            config.GambitId = 0;
            _onChange.OnNext(config);
        }
    }

    /// <summary>One card after the other: the server takes one call at a time. Whatever it refuses is told once, and holds up nobody else's rules.</summary>
    public static async Task SaveAllAsync(IEnumerable<UnitEditGambitPopupViewModel> viewModels)
    {
        var gambits = UserGambitUseCaseFactory.Create();
        var isTold = false;
        foreach (var viewModel in viewModels)
            try
            {
                if (viewModel.Card is { } card) await gambits.SaveAsync(card.MasterId, viewModel._configs, isQuiet: isTold);
            }
            catch (OperationCanceledException) { isTold = true; }
    }

    UserGambitConfig? Find(KingActionIndex actionIndex, BattleFilterTargetTeam team) =>
        _configs.Find(config => config.ActionIndex == actionIndex && config.Team == team);
}

/// <summary>One action of the card, and the sides for which a rule can be chosen.</summary>
public sealed class UnitEditGambitPopupItemViewModel
{
    const uint MostTargets = 98; // more means everybody

    public UnitEditGambitPopupItemViewModel(UnitEditGambitPopupViewModel viewModel, KingActionIndex actionIndex)
    {
        Gambits = viewModel.OnChange.Where(config => config.ActionIndex == actionIndex);
        var skills = viewModel.Card!.EnableUltimateSkills;
        Skill = actionIndex switch
        {
            KingActionIndex.NormalAttack => null,
            KingActionIndex.UltimateVelorin or KingActionIndex.UltimateSacred => skills.Sacred?.SkillMaster ?? skills.Velorin?.SkillMaster,
            KingActionIndex.UltimateTyrant => skills.Tyrant?.SkillMaster,
            _ => viewModel.Card.Master!.GetSkill(actionIndex),
        };
        Teams = actionIndex == KingActionIndex.NormalAttack ? [BattleFilterTargetTeam.OpponentTeam] : GetTeams(Skill);
    }

    public KingSkillMaster? Skill { get; }
    public Observable<UserGambitConfig> Gambits { get; }
    public BattleFilterTargetTeam[] Teams { get; }

    static BattleFilterTargetTeam[] GetTeams(KingSkillMaster? skill) => skill == null ? [] :
    [
        .. skill.Actions.Where(static action => action is { TargetNum: >= 1 and <= MostTargets, TargetFilterId: > 0 })
            .SelectMany(static action => BattleActionFilterMaster.Table.FindById((uint)action.TargetFilterId))
            // On the own side only the guardian has HP.
            .Where(static filter => filter.Team != BattleFilterTargetTeam.SameTeam || filter.TargetCategory is not { ExistsHp: not 0 })
            .Select(static filter => filter.Team).Distinct().Where(static team => team != BattleFilterTargetTeam.All),
    ];
}
