/*
 * Offers the choices of a story and waits for the player's answer. InitializeAsync stores the
 * provider and hides the template button; Create then clones the template for each choice, and
 * WaitSelect returns the data of the clicked one. Click and wait meet in _selectedItem, which the
 * click sets and WaitSelect polls. ADVSelectButtonView shows the text at once and adds a face when
 * its sprites have loaded.
 */
using Kelm.UIParts.Button;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>What the player can say: one button for each choice.</summary>
public sealed class ADVSelectionView : Component, IADVSelectionView, IADVObjectInitializer
{
    readonly ADVSelectButtonView _buttonViewBase = null!;

    /// <summary>Lies over the stage while the player has the choice.</summary>
    readonly SceneObject _shade = null!;
    readonly List<ADVSelectButtonView> _selectButtons = [];
    ADVProvider _provider = null!;
    object? _selectedItem;

    public void Create(string param, object data)
    {
        // The template itself stays hidden and out of the list, so ResetButtons destroys only
        // clones.
        var button = _buttonViewBase.Clone(_buttonViewBase.Transform.Parent);
        _selectButtons.Add(button);
        button.Object.IsOn = _shade.IsOn = true;
        // Data of another type, or a choice without a face, passes "" as the face name.
        button.Initialize(_provider, param, (data as ADVCommandSelectionWithFaceName)?.FaceName ?? "", () =>
        {
            ResetButtons();
            // Null means "not chosen yet" to WaitSelect, so data must not be null, and it must be
            // of the type that WaitSelect is asked for.
            _selectedItem = data;
        });
    }

    public async Task<T> WaitSelect<T>(CancellationToken token)
    {
        try
        {
            // The finally below clears the answer after a cancellation as well, so the next wait
            // cannot end on an old choice.
            await Wait.Until(() => _selectedItem != null, token);
            return (T)_selectedItem!;
        }
        finally { _selectedItem = null; }
    }

    public Task InitializeAsync(ADVProvider provider)
    {
        _provider = provider;
        _buttonViewBase.Object.IsOn = false;
        return Task.CompletedTask;
    }

    public void ResetButtons()
    {
        foreach (var button in _selectButtons) button.Object.Destroy();
        _selectButtons.Clear();
        _shade.IsOn = false;
    }

    /// <summary>Whoever hides the window wants to see the picture.</summary>
    protected override void OnDisabled() => SetShade(false);
    /// <summary>
    /// The shade comes back only if choices are still open, as they may have been reset while the
    /// window was hidden.
    /// </summary>
    protected override void OnEnabled() => SetShade(_selectButtons.Count > 0);

    void SetShade(bool isOn)
    {
        // While the scene is torn down the shade can be destroyed before this component is
        // disabled.
        if (_shade) _shade.IsOn = isOn;
    }
}

/// <summary>One choice, with the face that the player's own figure makes to it.</summary>
public sealed class ADVSelectButtonView : Component
{
    readonly RichLabel _label = null!;
    readonly ButtonView _button = null!;
    readonly ADVCharacterViewImage _iconImage = null!;
    readonly Vector2 _imageOffset;

    public void Initialize(ADVProvider provider, string text, string faceName, Action callback)
    {
        _label.Text = text;
        _button.OnClick().Subscribe(_ => callback()).RegisterTo(_button.DestroyToken);
        _iconImage.Object.IsOn = false;
        UpdateIconAsync(faceName, _button.DestroyToken).Forget();
    }

    /// <summary>A face that nobody has drawn leaves the choice without one.</summary>
    async Task UpdateIconAsync(string faceName, CancellationToken token)
    {
        var sprites = new ADVCharacterSpriteLoader(new() { CharacterName = ADVUserDataHelper.ReservedWordUserSpeakerName, FaceName = faceName });
        if (await sprites.InitializeAsync() is { } error)
        {
            ADVDebugLog.LogError(error);
            return;
        }
        // The player may have chosen while the sprites were loading; the button is then destroyed
        // and its icon must not be touched.
        token.ThrowIfCancellationRequested();
        _iconImage.SetSprites(sprites, false);
        _iconImage.Object.IsOn = true;
        _iconImage.SetCharaOffsetPosition(_imageOffset);
    }
}
