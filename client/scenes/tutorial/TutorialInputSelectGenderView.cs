/*
 * Lets the player choose a gender by tapping one of two portraits. Taps go into one reactive
 * value; its changes set both portraits and the OK button, and the value is read when OK is
 * clicked. InitializeAsync loads the portraits and belongs before ShowAsync.
 */
using Kelm.Core.AssetLoader;
using Kelm.Rule.AssetPathDefines;
using Kelm.UIParts.Button;

namespace Kelm.Scene.TutorialInput;

/// <summary>Two mirrors, and the player looks out of one of them.</summary>
public sealed class TutorialInputSelectGenderView : Component
{
    readonly TutorialInputGenderView _manView = null!, _womanView = null!;
    readonly ButtonView _okButtonView = null!;

    public async Task InitializeAsync()
    {
        await _manView.InitializeAsync(Gender.Men);
        await _womanView.InitializeAsync(Gender.Women);
    }

    /// <summary>Gives the choice once it is confirmed.</summary>
    public async Task<Gender> ShowAsync(Gender gender)
    {
        using var selected = new ReactiveValue<Gender>(gender);
        // None, as on the first visit, keeps OK shut until a portrait is tapped; a gender brought
        // back from the last round can be confirmed at once.
        _okButtonView.Interactable = gender != Gender.None;
        using var man = _manView.OnClick.Subscribe(_ => selected.Set(Gender.Men));
        using var woman = _womanView.OnClick.Subscribe(_ => selected.Set(Gender.Women));
        using var look = selected.Changes.Subscribe(choice =>
        {
            _manView.SetSelecting(choice == Gender.Men);
            _womanView.SetSelecting(choice == Gender.Women);
            _okButtonView.Interactable = choice != Gender.None;
        });
        await _okButtonView.OnClickAsync();
        return selected.Value;
    }
}

public sealed class TutorialInputGenderView : Component
{
    const float ChosenScale = 1.06f;
    const float StepSeconds = 0.25f;

    readonly Image _image = null!;
    readonly ButtonView _buttonView = null!;

    /// <summary>Lies over the one who was not chosen.</summary>
    readonly SceneObject _nonSelectView = null!;

    public Observable<Unit> OnClick => _buttonView.OnClick();

    public Task InitializeAsync(Gender gender) => _image.AssetLoadAndSetSpriteAsync(new(AssetPathUser.GetUserImagePath(gender, UserImageType.Large)));

    public void SetSelecting(bool value)
    {
        // The chosen portrait can't be tapped again; the other one stays open for a change of
        // mind.
        _buttonView.Interactable = !value;
        _nonSelectView.IsOn = !value;
        // The chosen one grows to 1.06 and the other goes back to 1, both within 0.25 seconds.
        Transform.ScaleTo(new(value ? ChosenScale : 1), StepSeconds).With(Ease.OutBack).LinkTo(this);
    }
}
