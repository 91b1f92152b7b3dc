/*
 * Shows the grid of Kings in which the player picks whose cards he wants to see. A tap only calls
 * UpdateSelectData on the shared Context; the change of SelectedDataCount then makes the cells
 * work out anew whether their King is picked. The highlight thus follows the data and not the tap,
 * and ResetSelectData reaches the cells in the same way.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.Icon.TensionIcon;
using Kelm.UIParts.King;
using Kelm.UIParts.Scroll;
using Kelm.UseCase.Character.King;
using Vintrel.List;

namespace Kelm.Scene.SelectCharacter;

public sealed class SelectCharacterListView
    : VerticalGridListManager<SelectCharacterListCharacterView, SelectCharacterListCharacterViewModel, SelectCharacterListViewModel>
{
    public Task InitializeAsync(SelectCharacterListViewModel viewModel)
    {
        Initialize(viewModel);
        // The index is 0 when no entry is the target King, since the view model raises the -1 of a
        // failed search.
        SetList(viewModel.DataList, viewModel.TargetKingIndex);
        return Task.CompletedTask;
    }
}

/// <summary>A King who is picked or let go by a tap.</summary>
public sealed class SelectCharacterListCharacterView : ListItemViewAnimation<SelectCharacterListCharacterViewModel, SelectCharacterListViewModel>
{
    readonly KingImageView _kingImageView = null!;
    readonly ButtonView _buttonView = null!;
    readonly Image _backgroundImage = null!;
    readonly Sprite _onSprite = null!, _offSprite = null!;
    readonly Color _onColor = Color.Black;
    readonly SceneObject _selectImageObj = null!;
    readonly SceneObject _setUnitNumberParent = null!, _levelView = null!, _sameCharaView = null!, _disableEditView = null!;
    readonly RichLabel _nameText = null!, _setUnitNumber = null!, _levelText = null!, _sameCharaText = null!, _disableEditText = null!;
    readonly TensionIconView _tensionIconView = null!;
    readonly CompositeDisposable _disposables = [];

    public override void UpdateData(SelectCharacterListCharacterViewModel data)
    {
        // A cell can be filled again for another King. An old click subscription would then toggle
        // the earlier King along with the new one.
        _disposables.Clear();
        _kingImageView.UpdateView(data.Master);
        _nameText.Text = data.Master.CharacterName;
        _setUnitNumberParent.IsOn = data.IsSetUnit;
        _setUnitNumber.Text = data.SetUnitNumber;
        _levelView.IsOn = data.SetType != SetType.Home;
        ShowLevel(data);
        // Keeps the level current while the cell shows this King, for instance after a training on
        // another screen.
        UserKingUseCaseFactory.Create().OnUpdateAsObservable().Subscribe(_ => ShowLevel(data)).AddTo(_disposables);
        _sameCharaView.IsOn = data.SetType == SetType.SubCard && data.IsSameKing;
        _sameCharaText.Text = SelectKingStrings.SameCharaParam.Format(SelectKingStrings.SameCharaPercent);
        // The icon appears only when choosing a main card and only for a tension other than
        // Normal; while hidden it isn't updated.
        _tensionIconView.Object.IsOn = data.SetType == SetType.MainCard && data.Tension != Tension.Normal;
        if (_tensionIconView.Object.IsOn) _tensionIconView.UpdateView(data.Tension, withAnimation: false, isInit: true);
        // The reason only labels the King. His tap is wired regardless, because it picks him for
        // the card filter and doesn't put him into the unit.
        var reason = data.EditUnit?.GetDisableReason(data.Master, isMain: data.SetType == SetType.MainCard);
        _disableEditView.IsOn = reason != null;
        _disableEditText.Text = SelectKingStrings.DisableLabel(reason);

        _buttonView.OnClick(SE.Select).Subscribe(_ => Context.UpdateSelectData(data)).AddTo(_disposables);
        // The count serves as a signal and its value is ignored. Each toggle moves it by one, for
        // example from 1 to 2 when a second King is picked, so it changes with each tap.
        Context.SelectedDataCount.Subscribe(_ =>
        {
            // Compares by reference, so Context has to hold the same entry objects that the grid
            // was given.
            var isSelected = Context.SelectedData.Contains(data);
            _backgroundImage.Sprite = isSelected ? _onSprite : _offSprite;
            _nameText.Color = isSelected ? _onColor : Color.White;
            _selectImageObj.IsOn = isSelected;
        }).AddTo(_disposables);
    }

    /// <summary>
    /// UserKingData looks the King up at each read, so the same entry yields his new level.
    /// </summary>
    void ShowLevel(SelectCharacterListCharacterViewModel data) => _levelText.Text =
        (data.IsLevelMax ? SelectKingStrings.LevelMaxValue : SelectKingStrings.LevelValue).Format(data.UserKingData.LevelAndExp.Level);

    protected override void OnDestroyed()
    {
        _disposables.Dispose();
        base.OnDestroyed();
    }
}
