/*
 * Fills one King's card in the list and reports a tap on it to the Subject handed in by the cell.
 * UpdateContent can run many times on the same view, so it overwrites what is shown and replaces
 * the click subscription.
 */
using Kelm.Sound;
using Kelm.UIParts.Button;
using Kelm.UIParts.King;

namespace Kelm.Scene.CharaList;

/// <summary>A King at the mirror, with his card on the table before him.</summary>
public sealed class CharaListCharaView : Component
{
    readonly KingImageView _kingImageView = null!;
    readonly ButtonView _buttonView = null!;
    readonly RichLabel _nameText = null!, _levelText = null!, _maxLevelText = null!, _gradeText = null!, _closenessText = null!;
    readonly Image _gradeImage = null!;
    readonly SceneObject _badge = null!;
    readonly CompositeDisposable _disposables = [];

    public void UpdateContent(CharaListCharaViewModel viewModel, Subject<CharaListCharaViewModel> onSelect)
    {
        // Without this, a tap would also report the Kings this card showed earlier.
        _disposables.Clear();
        var (king, level) = (viewModel.UserKingData, viewModel.UserKingData.LevelDataModel);
        _kingImageView.UpdateView(viewModel.Master);
        _nameText.Text = viewModel.Master.CharacterName;
        // At the maximum level an opening colour tag goes before the number; below it the prefix
        // is empty.
        _levelText.Text = (level.IsLevelMax ? CharaListStrings.LevelMaxColor : "") + CharaListStrings.LevelValueText.Format(level.Level);
        _maxLevelText.Text = CharaListStrings.LevelMaxText.Format(level.MaxLevel);
        _gradeText.Text = CharaListStrings.GradeText.Format(king.Grade);
        _gradeImage.Sprite = viewModel.GradeSprite;
        _closenessText.Text = CharaListStrings.ClosenessLevel.Format(king.ClosenessLevelAndExp.Level);
        // Worked out once per call, so the badge changes only when the card is filled again.
        _badge.IsOn = viewModel.CanLevelOrGradeUp() || viewModel.CanReceiveClosenessReward();
        _buttonView.OnClick(SE.Select).Subscribe(_ => onSelect.OnNext(viewModel)).AddTo(_disposables);
    }

    protected override void OnDestroyed() => _disposables.Dispose();
}
