/*
 * Shows a summary of one King with his picture, level, closeness and grade, and offers buttons to
 * his other screens and to his neighbours. UpdateView fills the panel from a view model and may be
 * called again for another King. The clicks are only exposed as observables; what they lead to is
 * up to the subscriber.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation;
using Kelm.UIParts.Button;
using Kelm.UIParts.King;

namespace Kelm.Scene.CharaList;

/// <summary>The panel about one King, with the ways on from him.</summary>
public sealed class CharaInfoView : Component
{
    /// <summary>
    /// The id is padded to four digits, so King 7 ends in "0007".
    /// </summary>
    const string TrainingImagePath = "Training/traning_img_traniing_{0:0000}";

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly KingImageView _kingImageView = null!;
    readonly RichLabel _nameText = null!, _levelText = null!, _closenessText = null!, _gradeText = null!;
    readonly Image _gradeImage = null!, _trainingImage = null!;
    readonly SceneObject _trainingBadge = null!, _closenessBadge = null!;
    readonly ButtonView _charaDetailButtonView = null!, _charaTrainingButtonView = null!, _charaClosenessButtonView = null!,
        _prevButtonView = null!, _nextButtonView = null!;
    /// <summary>
    /// Holds the training picture's load for the King shown, and nothing else.
    /// </summary>
    readonly CompositeDisposable _disposables = [];

    public Observable<Unit> OnClickCharaDetailButtonView => _charaDetailButtonView.OnClick();
    public Observable<Unit> OnClickCharaTrainingButtonView => _charaTrainingButtonView.OnClick();
    public Observable<Unit> OnClickCharaClosenessButtonView => _charaClosenessButtonView.OnClick();
    public Observable<Unit> OnClickPrevButtonView => _prevButtonView.OnClick();
    public Observable<Unit> OnClickNextButtonView => _nextButtonView.OnClick();

    public void UpdateView(CharaListCharaViewModel viewModel)
    {
        // Lets go of the previous King's picture load before a new one starts, so that loads don't
        // pile up while the player pages.
        _disposables.Clear();
        _canvasHolder.UpdateOrder(CanvasSortOrder.CharaInfo);
        var (king, level) = (viewModel.UserKingData, viewModel.UserKingData.LevelDataModel);
        _kingImageView.UpdateView(viewModel.Master);
        _nameText.Text = viewModel.Master.CharacterName;
        _levelText.Text = CharaListStrings.LevelCurrentAndMax.Format(level.Level, level.MaxLevel);
        _closenessText.Text = CharaListStrings.ClosenessLevelWithColor.Format(king.ClosenessLevelAndExp.Level);
        _gradeText.Text = CharaListStrings.GradeValue.Format(king.Grade);
        _gradeImage.Sprite = viewModel.GradeSprite;
        _trainingImage.AssetLoadAndSetSprite(new(string.Format(TrainingImagePath, viewModel.Master.Id))).AddTo(_disposables);
        // Both badges are worked out at this moment; after a training or a received reward they
        // change only with the next UpdateView.
        _trainingBadge.IsOn = viewModel.CanLevelOrGradeUp();
        _closenessBadge.IsOn = viewModel.CanReceiveClosenessReward();
    }

    /// <summary>
    /// Ends the last picture load, which no further UpdateView would clear.
    /// </summary>
    protected override void OnDestroyed() => _disposables.Dispose();
}
