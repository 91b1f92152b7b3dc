/*
 * Draws one reward: a picture loaded by path, an attribute mark, a background with a frame, and a
 * long hold where the view has a button. Both UpdateView overloads meet in the one that takes a
 * view model, which sets these parts anew, so one view can serve many rewards in turn. The picture
 * load and the long-hold handler last as long as the shown reward: both sit in _disposable and are
 * given up when the next update begins.
 */
using Kelm.Core.AssetLoader;
using Kelm.Popup;
using Kelm.Presentation.UIParts.Button;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.AttributeIcon;

namespace Kelm.UIParts.Reward;

/// <summary>The picture of anything the player can get, framed by what it is worth. A long hold tells more of it.</summary>
public sealed class RewardIconView : Component
{
    /// <summary>The width for which places in <see cref="_maskImageSettings"/> are given.</summary>
    const float DesignedWidth = 120;

    readonly Image _image = null!;
    readonly Image? _background, _frame;
    readonly SceneObject _maskRoot = null!;
    readonly Image _maskedImage = null!;
    readonly ButtonView? _buttonView;
    readonly ItemFrameType _itemFrameType;

    /// <summary>The kinds of rewards whose picture is cut out, and how it lies in its opening.</summary>
    readonly Dictionary<RewardType, PositionAndScale> _maskImageSettings = [];
    readonly AttributeIconView _attributeIconView = null!;
    readonly Sprite? _defaultBackGroundSprite;
    CompositeDisposable _disposable = [];

    public enum ItemFrameType { None, Full }

    public ButtonView? ButtonView => _buttonView;

    public void UpdateView(RewardData rewardData) => UpdateView(new RewardIconViewModel(rewardData, ShowExtraButtonView.None));

    public void UpdateView(RewardIconViewModel viewModel)
    {
        // The old load has to end first, or a late picture of the previous reward could land on
        // the new one. A disposed CompositeDisposable disposes at once what is added to it, hence
        // the new one.
        _disposable.Dispose();
        _disposable = [ShowPicture(viewModel)];
        _attributeIconView.UpdateView(viewModel.Attribute);
        ShowFrame(viewModel);
        if (_buttonView) LongHoldInfoSetter.SetLongHoldItemInfo(_buttonView, viewModel.RewardData, viewModel.ShowExtraButtonView).AddTo(_disposable);
    }

    IDisposable ShowPicture(RewardIconViewModel viewModel)
    {
        var isCutOut = _maskImageSettings.TryGetValue(viewModel.RewardType, out var place);
        _maskRoot.IsOn = isCutOut;
        _image.Object.IsOn = !isCutOut;
        if (!isCutOut) return _image.AssetLoadAndSetSprite(viewModel.IconPath);
        // Places scale with the real width: a view 60 wide gives 0.5, so an offset of (10, -20)
        // becomes (5, -10) and a scale of 1.2 becomes 0.6.
        var ratio = Rect.Size.X / DesignedWidth;
        _maskedImage.Rect.AnchoredPosition = ratio * place.AnchoredPosition;
        _maskedImage.Rect.LocalScale = new(ratio * place.Scale);
        return _maskedImage.AssetLoadAndSetSprite(viewModel.IconPath);
    }

    void ShowFrame(RewardIconViewModel viewModel)
    {
        var isFramed = _itemFrameType == ItemFrameType.Full && viewModel.RewardType != RewardType.Quirky;
        var isEquipment = viewModel.RewardType == RewardType.Equipment;
        _background?.Object.IsOn = isFramed;
        // Equipment is coloured by its own rarity. Other rewards share one background, and their
        // frame follows the card rarity, which stays at its default value unless the reward is a
        // card.
        _background?.Sprite = isEquipment ? EquipmentRarityBgSpriteTable.Get()[viewModel.EquipmentRarity] : _defaultBackGroundSprite;
        _frame?.Object.IsOn = isFramed;
        _frame?.Sprite = isEquipment ? EquipmentRarityFrameSpriteTable.Get()[viewModel.EquipmentRarity] : CommonRarityFrameSpriteTable.Get()[viewModel.Rarity];
    }

    public readonly struct PositionAndScale
    {
        readonly Vector2 _anchoredPosition;
        readonly float _scale;

        public Vector2 AnchoredPosition => _anchoredPosition;
        public float Scale => _scale;
    }
}
