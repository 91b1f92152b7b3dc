/*
 * Shows a button for each kind of equipment and a reset button, and keeps them in step with the
 * chosen kinds. A tap goes from the slot view into its model's OnSelect, from there to
 * UpdateSelectData, and comes back as a new count that redraws the buttons. The views thus never
 * change the choice themselves.
 */
using Kelm.Sound;
using Kelm.SpriteTables;
using Kelm.UIParts.Button;

namespace Kelm.Scene.SelectEquipment;

/// <summary>A label for each shelf of the store: those that are pulled out are shown.</summary>
public sealed class SelectEquipmentSlotListView : Component
{
    readonly SelectEquipmentSlotView[] _slotViews = null!;
    readonly ButtonView _resetButton = null!;
    readonly CompositeDisposable _disposables = [];

    public void Initialize(SelectEquipmentSlotListModel viewModel)
    {
        _disposables.Clear();
        // Views and models are paired by index, so DataList needs at least as many entries as
        // there are views.
        for (var i = 0; i < _slotViews.Length; i++)
        {
            _slotViews[i].UpdateView(viewModel.DataList[i]);
            viewModel.DataList[i].OnSelect.Subscribe(viewModel.UpdateSelectData).AddTo(_disposables);
        }
        viewModel.SelectedDataCount.Subscribe(count =>
        {
            foreach (var view in _slotViews) view.UpdateSelect(viewModel.SelectData);
            _resetButton.Interactable = count > 0;
        }).AddTo(_disposables);
        _resetButton.Object.IsOn = !viewModel.HideReset;
        _resetButton.OnClick().Subscribe(_ => viewModel.ResetSelectData()).AddTo(_disposables);
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}

public sealed class SelectEquipmentSlotView : Component
{
    readonly Image _slotIconImage = null!;
    readonly RichLabel _name = null!;
    readonly ButtonView _buttonView = null!;
    SelectEquipmentSlotModel? _viewModel;
    [Live] IDisposable? _click;

    public void UpdateView(SelectEquipmentSlotModel viewModel)
    {
        _viewModel = viewModel;
        // Drops the click of the former model, or one tap would reach both.
        _click?.Dispose();
        _slotIconImage.Sprite = EquipmentSlotIconSpriteTable.Get()[viewModel.SlotType];
        _name.Text = SelectEquipmentStrings.GetSlotName(viewModel.SlotType);
        _buttonView.SetSelected(viewModel.IsSelect);
        // If Slot2 is the kind wanted, its button alone stays interactable, though without a click
        // handler, and the others are disabled. If the choice is free, all can be pressed.
        _buttonView.Interactable = !viewModel.NotSelect || viewModel.IsSelect;
        _click = viewModel.NotSelect ? null : _buttonView.OnClick(SE.Select).Subscribe(_ => viewModel.OnSelect.OnNext(viewModel));
    }

    /// <summary>
    /// The record's equality takes in its own OnSelect, so a button matches only the very model
    /// that was chosen.
    /// </summary>
    public void UpdateSelect(IReadOnlyCollection<SelectEquipmentSlotModel> selectList) => _buttonView.SetSelected(selectList.Contains(_viewModel));

    protected override void OnDestroyed() => _click?.Dispose();
}
