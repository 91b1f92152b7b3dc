/*
 * Places a panel at its view model's LocalPosition and names its scene object after id and grid
 * place, as in "Panel-007 (2,1)". LocalPosition must be set before Initialize, which reads it
 * once.
 */
using Kelm.UIParts.Button;

namespace Kelm.AbilityBoard;

/// <summary>A panel that lies on the board.</summary>
public abstract class AbilityBoardPanelViewBase : Component
{
    readonly UiRect _rectTransform = null!;
    readonly ButtonView _buttonView = null!;

    public Observable<Unit> OnClick => _buttonView.OnClick();
    public AbilityBoardPanelViewModel ViewModel { get; private set; } = null!;

    public virtual void Initialize(AbilityBoardPanelViewModel viewModel)
    {
        ViewModel = viewModel;
        _rectTransform.AnchoredPosition3D = viewModel.LocalPosition;
        Object.Name = $"Panel-{viewModel.PanelId:000} ({viewModel.PositionX},{viewModel.PositionY})";
    }

    public abstract void SetProgress();
}
