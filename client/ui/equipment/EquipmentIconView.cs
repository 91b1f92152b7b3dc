/*
 * Draws a piece of equipment with a frame and a background picked by rarity. The overloads lead
 * into one another: a piece or its master becomes a RewardData, that becomes a
 * RewardIconViewModel, and the last overload draws it. The sprite load and the long-hold handler
 * are held in one disposable, which is emptied at each update and disposed of with the component.
 */
using Kelm.Core.AssetLoader;
using Kelm.DataModel;
using Kelm.Popup;
using Kelm.Presentation.UIParts.Button;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;
using Kelm.UIParts.Reward;

namespace Kelm.UIParts.Equipment;

/// <summary>A piece of equipment, framed by its rarity.</summary>
public sealed class EquipmentIconView : Component
{
    readonly Image? _image, _background, _frame;
    readonly ButtonView? _buttonView;
    readonly SceneObject? _ssrEffect;
    readonly CompositeDisposable _disposable = [];

    /// <summary>
    /// Only for an icon that has a button; without one this access throws, and so does the next.
    /// </summary>
    public Observable<Unit> OnClick => _buttonView!.OnClick();
    public Observable<PointerEvent> OnLongHoldStart => _buttonView!.OnLongHoldStart;

    /// <summary>The player's own piece: whoever shows it says what a long hold does.</summary>
    public void UpdateView(UserEquipmentDataModel equipment) =>
        UpdateView(new RewardData { RewardType = RewardType.Equipment, RewardId = equipment.Master.Id }, isReward: false);

    /// <summary>A piece that he could get. A long hold tells more of it.</summary>
    public void UpdateView(EquipmentMaster master) =>
        UpdateView(new RewardData { RewardType = RewardType.Equipment, RewardId = master.Id, RewardNum = 1 }, isReward: true);

    public void UpdateView(RewardData reward, bool isReward) => UpdateView(new RewardIconViewModel(reward, ShowExtraButtonView.None), isReward);

    public void UpdateView(RewardIconViewModel viewModel, bool isReward)
    {
        // Lets go of the last update's handles first, or an icon drawn again would gather
        // long-hold handlers. It is cleared and not disposed, because a disposed
        // CompositeDisposable disposes at once of whatever is added to it.
        _disposable.Clear();
        _image.OrNull()?.AssetLoadAndSetSprite(viewModel.IconPath).AddTo(_disposable);
        _frame.OrNull()?.Sprite = EquipmentRarityFrameSpriteTable.Get()[viewModel.EquipmentRarity];
        _background.OrNull()?.Sprite = EquipmentRarityBgSpriteTable.Get()[viewModel.EquipmentRarity];
        if (_buttonView && isReward)
            LongHoldInfoSetter.SetLongHoldItemInfo(_buttonView, viewModel.RewardData, viewModel.ShowExtraButtonView).AddTo(_disposable);
        _ssrEffect.OrNull()?.IsOn = viewModel.EquipmentRarity == EquipmentRarity.SSR;
    }

    protected override void OnDestroyed() => _disposable.Dispose();
}
