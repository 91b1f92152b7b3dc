/*
 * Leads through two steps that take turns on one canvas: gender, then name and birthday.
 * WaitForResult repeats the pair until a name comes back and keeps the gender for the next round.
 * OnLoadAsync has to have filled the gender view first.
 */
using Kelm.Core.Utility;
using Kelm.Popup.BirthSelect;
using Kelm.Presentation;

namespace Kelm.Scene.TutorialInput;

/// <summary>Asks a new player who he is, in the middle of his first story: first by the look, then by name and birthday.</summary>
public sealed class TutorialInputPresenter : PopupModulePresenterBase<TutorialInputPresenter, EmptyPresenterLoadModel, Unit>
{
    const int FirstMonth = 2, FirstDay = 5;

    readonly ManagedCanvasHolder _canvasHolder = null!;
    readonly TutorialInputSelectGenderView _selectGenderView = null!;
    readonly TutorialInputNameAndBirthView _inputNameAndBirthView = null!;

    protected override bool WithUnload => true;

    public override async Task OnLoadAsync()
    {
        _canvasHolder.UpdateOrder(CanvasSortOrder.TutorialInput);
        await base.OnLoadAsync();
        await _selectGenderView.InitializeAsync();
    }

    protected override Task ReadyAsync(EmptyPresenterLoadModel input)
    {
        Show(isNameStep: false);
        return Task.CompletedTask;
    }

    protected override async Task<Unit> WaitForResult(CancellationToken ct)
    {
        var (name, gender, isReported) = ((string?)null, Gender.None, false);
        // Null from the cancel button, or a blank name, leads back to the mirrors.
        while (string.IsNullOrWhiteSpace(name))
        {
            Show(isNameStep: false);
            gender = await _selectGenderView.ShowAsync(gender);
            // Going back and choosing again sends no second event, though the gender may differ by
            // then.
            if (gender != Gender.None && !isReported)
            {
                AttributionEventSenderHolder.SendEvent(AttributionEventType.PlayerGenderSelect, "");
                isReported = true;
            }
            Show(isNameStep: true);
            // The logic is new in each round, so a birthday picked before going back starts at
            // month 2, day 5 again.
            name = await _inputNameAndBirthView.ShowAsync(gender, new(FirstMonth, FirstDay));
        }
        AttributionEventSenderHolder.SendEvent(AttributionEventType.PlayerInformationInput, "");
        return Unit.Default;
    }

    void Show(bool isNameStep)
    {
        _selectGenderView.Object.IsOn = !isNameStep;
        _inputNameAndBirthView.Object.IsOn = isNameStep;
    }
}
