/*
 * Draws a dungeon panel from its view model and follows it through two subscriptions: IsActioned
 * decides the pictures and ends the effect, IsHide decides the tint and whether the effect is
 * shown anew. ClearedHiddenView draws the same parts directly when a panel is revealed. The
 * effect's clip is found by the number of the PanelEffectType, which the view model derives from
 * the name of the panel type.
 */
using Kelm.Common.Animation;
using Kelm.SpriteTables;

namespace Kelm.UIParts.Icon.DungeonEventPanelIcon;

/// <summary>In the order of the clips that play them.</summary>
public enum PanelEffectType { None, Start, End, Battle1, Battle2, Battle3, Battle4, Reward1, Reward2, Recover, Buff, Empty, Happening, Unknown }

/// <summary>A panel of a dungeon: its plate, and what waits on it.</summary>
public class DungeonEventPanelIconView : Component
{
    const float FaintEffect = 0.3f;

    readonly Image _panelImage = null!, _iconImage = null!, _iconShadowImage = null!;
    readonly Color _hideColor;
    readonly SceneObject? _currentEffectView, _effectView;

    /// <summary>The effect of a panel that can't be reached any more is faint.</summary>
    readonly CanvasGroup? _effectCanvasGroup;

    /// <summary>One clip for each <see cref="PanelEffectType"/>.</summary>
    readonly AnimationClipsPlayer? _effectAnimationClipsPlayer;
    readonly SceneObject _unHiddenEffect = null!;
    readonly CompositeDisposable _disposable = [];

    public virtual void Initialize(DungeonEventPanelIconViewModel viewModel)
    {
        // Ends the subscriptions to an earlier view model, so the view can be used again. Clear
        // leaves the collection open for new ones, which Dispose would not.
        _disposable.Clear();
        _unHiddenEffect.IsOn = false;
        viewModel.IsActioned.Subscribe(isActioned =>
        {
            ShowPictures(viewModel, isActioned);
            // Only the taken panel is dealt with here; starting an effect is left to the IsHide
            // subscription and to ClearedHiddenView.
            if (isActioned) HideEffectView();
        }).AddTo(_disposable);
        viewModel.IsHide.Subscribe(isHide =>
        {
            Tint(isHide);
            // Being out of reach doesn't end the effect, as only IsActioned is asked; Tint has
            // made it faint.
            ShowEffect(viewModel, !viewModel.IsActioned.Value);
        }).AddTo(_disposable);
    }

    /// <summary>The panel comes out of the fog.</summary>
    public void ClearedHiddenView(DungeonEventPanelIconViewModel viewModel)
    {
        _unHiddenEffect.IsOn = true;
        // Drawn as not yet taken, whatever IsActioned holds at this moment.
        ShowPictures(viewModel, isActioned: false);
        Tint(viewModel.IsHide.Value);
        ShowEffect(viewModel, isWanted: true);
    }

    /// <summary>The player stands on it.</summary>
    public void ActiveCurrentEffectView(bool active) => _currentEffectView.OrNull()?.IsOn = active;

    public void ShowEffectView(int index)
    {
        _effectView.OrNull()?.IsOn = true;
        _effectAnimationClipsPlayer.OrNull()?.Play(index);
    }

    public void HideEffectView()
    {
        _effectView.OrNull()?.IsOn = false;
        _effectAnimationClipsPlayer.OrNull()?.Stop();
    }

    protected override void OnDestroyed() => _disposable.Dispose();

    void ShowPictures(DungeonEventPanelIconViewModel viewModel, bool isActioned)
    {
        var panel = viewModel.PanelModel;
        _panelImage.ShowOrHide(panel?.PanelSprite);
        _iconImage.ShowOrHide(isActioned ? panel?.ActionedPanelIcon : panel?.PanelIcon);
        // Copies the icon's state, so it has to come after the icon was shown or hidden.
        _iconShadowImage.Object.IsOn = _iconImage.Object.IsOn;
    }

    void Tint(bool isHide)
    {
        _iconImage.Color = _panelImage.Color = isHide ? _hideColor : Color.White;
        _effectCanvasGroup.OrNull()?.Alpha = isHide ? FaintEffect : 1;
    }

    void ShowEffect(DungeonEventPanelIconViewModel viewModel, bool isWanted)
    {
        var index = (int)viewModel.EffectType;
        // The enum's value is the clip's index: Battle1 is 3 and plays clip 3, so a member put in
        // between shifts all that follow. Without a player or a clip at that index, the effect is
        // hidden.
        if (isWanted && _effectAnimationClipsPlayer.OrNull()?.HasClip(index) == true) ShowEffectView(index);
        else HideEffectView();
    }
}

public sealed class DungeonEventPanelIconViewModel(DungeonPanelType type, bool isActioned, bool isHide)
{
    readonly ReactiveValue<bool> _isActioned = new(isActioned), _isHide = new(isHide);

    public DungeonPanelType Type => type;
    public PanelEffectType EffectType { get; } = SetPanelEffectType(type);

    /// <summary>What was on the panel is taken.</summary>
    public ReadOnlyReactiveValue<bool> IsActioned => _isActioned;

    /// <summary>The troupe can no longer reach it.</summary>
    public ReadOnlyReactiveValue<bool> IsHide => _isHide;

    public DungeonEventPanelSpriteTable.DungeonEventPanelModel? PanelModel => DungeonEventPanelSpriteTable.Instance.GetPanelModel(type);

    public void SetActioned(bool isActioned) => _isActioned.Set(isActioned);
    public void SetHide(bool isHide) => _isHide.Set(isHide);

    /// <summary>
    /// Matches by name: the panel type End becomes the effect End, and a name that the effects lack
    /// becomes None. Renaming a member in just one of the enums therefore loses its effect without
    /// an error.
    /// </summary>
    public static PanelEffectType SetPanelEffectType(DungeonPanelType type) =>
        Enum.TryParse<PanelEffectType>(type.ToString(), out var effect) ? effect : PanelEffectType.None;
}
