/*
 * Shows one offer of a gacha group as a button with its cost, frame and balloon, and reports the
 * offer when it is tapped. GachaSceneView calls UpdateView whenever a group is shown, with null
 * for a button that has nothing to offer. The offer is kept in _current, which links the two
 * sides: UpdateView writes it and OnSelect reads it.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Kelm.UIParts.Button;

namespace Kelm.Scene.Gacha.View;

/// <summary>The frame for each kind of button.</summary>
public sealed class ButtonTypeSprites : Dictionary<GachaButtonType, Sprite>;

/// <summary>A ticket on the counter: a tap on it draws.</summary>
public sealed class GachaButtonView : Component
{
    readonly ButtonView _button = null!;
    readonly Image _buttonFrameImage = null!;
    readonly ButtonTypeSprites _buttonFrameSprites = [];
    readonly Sprite _buttonFrameSpriteDefault = null!;
    readonly RichLabel _lotteryText = null!;
    readonly Image _costIconImage = null!;
    readonly RichLabel _costValueText = null!;
    readonly SceneObject? _freeView;
    readonly SceneObject _paymentView = null!;
    readonly SceneObject _balloonView = null!;
    readonly RichLabel _balloonText = null!;
    /// <summary>
    /// The offer that a tap reports; null while the button is hidden.
    /// </summary>
    GachaDataModel? _current;

    /// <summary>
    /// The offer is read at the moment of the tap, so a subscription made once stays right after
    /// each UpdateView. A null is filtered out.
    /// </summary>
    public Observable<GachaDataModel> OnSelect => _button.OnClick().Select(_ => _current).OfType<GachaDataModel?, GachaDataModel>();

    /// <summary>
    /// With a daily reset the number is the limit of times, else the count of one draw: a limit of
    /// 1 and a count of 10 put 1 into the daily text and 10 into the other.
    /// </summary>
    public static string GetLotteryText(GachaDataModel data) => data.Master.ResetType == ResetType.Daily
        ? GachaStrings.LotteryTextDailyReset.Format(data.Master.TimesLimit)
        : GachaStrings.LotteryCountDefault.Format(data.Master.LotteryCount);

    /// <summary>
    /// The default frame serves both a type without an entry and an entry without a sprite.
    /// </summary>
    public Sprite GetButtonTypeFrame(GachaButtonType type) => _buttonFrameSprites.GetValueOrDefault(type) ?? _buttonFrameSpriteDefault;

    /// <summary>None hides the button.</summary>
    public void UpdateView(GachaDataModel? data)
    {
        _current = data;
        Object.IsOn = data != null;
        if (data == null) return;
        var isFree = data.Master.CostType == CostType.Free;
        _lotteryText.Text = GetLotteryText(data);
        _freeView?.IsOn = isFree;
        _costIconImage.Object.IsOn = !isFree;
        // A free draw has no path and its icon is already off, so the sprite it had before can
        // stay.
        if (GetCostIconPath(data) is { } icon) _costIconImage.AssetLoadAndSetSprite(new(icon));
        _costValueText.Text = isFree ? GachaStrings.CostTypeFreeOnce : GachaStrings.CostValueText.Format(data.Master.Cost);
        _paymentView.IsOn = data.Master.CostType == CostType.PaymentDia;
        // Whoever lacks crystals is shown the way to the shop; tickets are not for sale.
        _button.Interactable = !data.IsEmpty && (data.Master.CostType != CostType.Item || data.HasEnoughCost());
        // The button greys only the picture that it has when its state changes.
        _buttonFrameImage.Sprite = GetButtonTypeFrame(data.Master.ButtonType).InState(_button.Interactable ? "normal" : "disabled");
        _balloonText.Text = data.GetBalloonText();
        // An offer without balloon text, or with blanks only, shows no empty balloon.
        _balloonView.IsOn = !string.IsNullOrWhiteSpace(_balloonText.Text);
    }

    /// <summary>
    /// An offer paid with an item must have its item master set, as the icon is looked up through
    /// it.
    /// </summary>
    static string? GetCostIconPath(GachaDataModel data) => data.Master.CostType switch
    {
        CostType.PaymentDia => AssetPathReward.GetIconPath(RewardType.PaymentDia),
        CostType.FreeDia => AssetPathReward.GetIconPath(RewardType.FreeDia),
        CostType.Item => AssetPathReward.GetIconPath(data.CostItemMaster!),
        _ => null,
    };
}
