/*
 * Shows an icon over a dungeon panel, with a clip and a sound, for what happens there. UpdateView
 * first returns to the rest clip, then looks for a sprite by icon type and, for Actioning and
 * Actioned, by panel type too. Only when one is found do the clip and, unless the view model is
 * marked as initial, the sound follow.
 */
using Kelm.Common.Animation;
using Kelm.Sound;

namespace Kelm.UIParts.Icon.ExclamationIcon;

public enum ExclamationIconType { None, Actioning, Actioned, ChooseBuff, HighTension, BadTension }

/// <summary>What somebody on a dungeon's panel calls out.</summary>
public sealed class ExclamationIconView : Component
{
    const float SeInterval = 1;
    const int RestClip = 0;
    const int ShownClip = 1;
    const int ActioningClip = 2;

    readonly Image _iconImage = null!;
    /// <summary>
    /// Searched by panel type: the first entry of a type counts, and a type without an entry shows
    /// no icon.
    /// </summary>
    readonly List<ExclamationIcon> _actioningIcons = [], _actionedIcons = [];
    readonly Sprite _chooseBuffIcon = null!, _highTensionIcon = null!, _badTensionIcon = null!;
    readonly AnimationClipsPlayer _animationClipsPlayer = null!;

    /// <param name="viewModel">What happens on the panel.</param>
    /// <param name="isFinishedPlayTerm">The event is over, and nobody calls any more.</param>
    public void UpdateView(ExclamationIconViewModel viewModel, bool isFinishedPlayTerm)
    {
        // Comes before the check below, so that an earlier icon is put to rest even when no new
        // one follows.
        StopAnimation();
        if (isFinishedPlayTerm || GetSprite(viewModel) is not { } sprite) return;
        _iconImage.Sprite = sprite;
        // Actioning has a clip of its own; the other icon types share one.
        _animationClipsPlayer.Play(viewModel.IconType == ExclamationIconType.Actioning ? ActioningClip : ShownClip, 0);
        if (!viewModel.IsInit) PlaySE(viewModel.Type, viewModel.IconType);
    }

    /// <summary>
    /// Doesn't stop the player but plays the rest clip, which takes the place of the one that was
    /// running.
    /// </summary>
    public void StopAnimation() => _animationClipsPlayer.Play(RestClip, 0);

    /// <summary>
    /// A pair without a sound is passed over in silence.
    /// </summary>
    public void PlaySE(DungeonPanelType type, ExclamationIconType iconType) => GetSE(type, iconType)?.Play(interval: SeInterval);

    Sprite? GetSprite(ExclamationIconViewModel viewModel) => viewModel.IconType switch
    {
        ExclamationIconType.Actioning => _actioningIcons.Find(x => x.Type == viewModel.Type)?.Sprite,
        ExclamationIconType.Actioned => _actionedIcons.Find(x => x.Type == viewModel.Type)?.Sprite,
        ExclamationIconType.ChooseBuff => _chooseBuffIcon,
        ExclamationIconType.HighTension => _highTensionIcon,
        ExclamationIconType.BadTension => _badTensionIcon,
        _ => null,
    };

    /// <summary>
    /// The first arm that fits wins, so the order matters: End sounds the same for every icon type,
    /// and Happening has its own sound only for Actioning. ChooseBuff on a reward or recover panel
    /// is silent unless the type also counts as a buff. At the end, a defined type that no arm took
    /// gives null, while a value outside the enum throws.
    /// </summary>
    static SE? GetSE(DungeonPanelType type, ExclamationIconType iconType) => (type, iconType) switch
    {
        (DungeonPanelType.End, _) => SE.DungeonEventGladExclamation,
        (DungeonPanelType.Happening, ExclamationIconType.Actioning) => SE.DungeonEventQuestionMark,
        _ when type.IsBattle() => iconType switch
        {
            ExclamationIconType.Actioning => SE.DungeonEventStartBattlePanel,
            ExclamationIconType.Actioned => SE.DungeonEventGladExclamation,
            ExclamationIconType.ChooseBuff => SE.DungeonEventGetExclamation,
            _ => null,
        },
        _ when type.IsReward() || type.IsRecover() || type.IsBuff() => iconType switch
        {
            ExclamationIconType.Actioning => SE.DungeonEventExclamation,
            ExclamationIconType.Actioned => SE.DungeonEventGetExclamation,
            ExclamationIconType.ChooseBuff when type.IsBuff() => SE.DungeonEventGetExclamation,
            _ => null,
        },
        _ => Enum.IsDefined(type) ? null : throw new ArgumentOutOfRangeException(nameof(type)),
    };
}

/// <summary>
/// Pairs a panel type with its sprite, for the lists that GetSprite searches.
/// </summary>
public sealed class ExclamationIcon
{
    public DungeonPanelType Type { get; init; }
    public Sprite Sprite { get; init; } = null!;
}

/// <param name="type">The panel on which it happens.</param>
/// <param name="iconType">What happens.</param>
/// <param name="isInit">It stood there before, and makes no sound.</param>
public sealed class ExclamationIconViewModel(DungeonPanelType type, ExclamationIconType iconType, bool isInit)
{
    /// <summary>
    /// Set once and never changed, so a new state on the panel needs a new view model and another
    /// call of UpdateView.
    /// </summary>
    public DungeonPanelType Type { get; } = type;
    public ExclamationIconType IconType { get; } = iconType;
    public bool IsInit { get; } = isInit;
}
