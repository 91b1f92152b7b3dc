/*
 * Drives the card viewer, which holds the picture twice, once for each framing. _captureDirection
 * and _showImageType are the state, and the subscriptions made in InitializeAsync turn their
 * changes into visible views. Buttons and background don't hang on these subscriptions: whoever
 * changes the direction calls their update methods. SetupValidImageList settles the forms,
 * FocusAsync loads one of them into both framings, and the change button steps through the list.
 * While the view fades out no new picture is taken.
 */
using Kelm.Common.Animation;
using Kelm.Rule;
using Kelm.UIParts.Button;
using Kelm.UIParts.CameraScreenCapture;
using Kelm.UseCase.Card;

namespace Kelm.Scene.CardFocus;

/// <summary>What the viewer shows of a card's King.</summary>
public enum ShowImageType
{
    Card = 0,

    /// <summary>As the stories draw him.</summary>
    ADV = 1,
}

public sealed class CardFocusSceneView : FocusSceneViewBase
{
    readonly CameraScreenCapture _cameraScreenCapture = null!;
    readonly ScrollView _scrollRect = null!;

    /// <summary>The picture across the screen, and for a device that is held upright.</summary>
    readonly CardFocusImageView _horizontalImageView = null!, _verticalImageView = null!;

    /// <summary>What can be moved about: as large as the picture.</summary>
    readonly AspectKeeper _pictureFrame = null!;

    readonly SceneObject _horizontalScreenView = null!, _verticalScreenView = null!;

    /// <summary>Where the buttons are in each framing.</summary>
    readonly Transform _horizontalButtonsTransform = null!, _horizontalCloseButtonTransform = null!, _horizontalCaptureButtonTransform = null!;

    readonly Transform _horizontalChangeButtonTransform = null!, _verticalButtonsTransform = null!, _verticalCloseButtonTransform = null!;
    readonly Transform _verticalCaptureButtonTransform = null!, _verticalChangeButtonTransform = null!;
    readonly ButtonView _rotateButton = null!, _changeButton = null!, _captureButton = null!;
    readonly Image _changeButtonImage = null!, _changeButtonImageTrail = null!;
    readonly AnimationClipPlayer _changeButtonAnimator = null!;

    /// <summary>One for each form.</summary>
    readonly Sprite[] _changeButtonImageModes = null!;

    readonly GradientImage _backgroundGradient = null!;
    readonly Color _topColorVelorin, _bottomColorVelorin, _topColorTyrant, _bottomColorTyrant;
    readonly ReactiveValue<CaptureDirection> _captureDirection = new(CaptureDirection.Horizontal);
    readonly ReactiveValue<ShowImageType> _showImageType = new(ShowImageType.Card);
    /// <summary>
    /// Holds the forms in the order Default, Sacred, Tyrant, whichever was asked for.
    /// _currentImageModeIndex points into it.
    /// </summary>
    readonly List<CardImageMode> _validCardImageModes = [];
    int _currentImageModeIndex;
    CardMaster _currentCardMaster = null!;
    CardImageMode _currentImageMode;

    bool IsUpright => _captureDirection.Value == CaptureDirection.Vertical;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        // Has to come before the subscriptions: Initialize stores the rects that
        // ResetRectTransform uses, and the direction's handler would meet null without them.
        _horizontalImageView.Initialize();
        _verticalImageView.Initialize();
        _cameraScreenCapture.Initialize();
        _rotateButton.OnClick().Subscribe(_ => ChangeCaptureDirection());
        _changeButton.OnClick().Subscribe(_ => OnPressedChangeButton());
        _captureButton.OnClick().Subscribe(_ => _cameraScreenCapture.PrintScreenAsync(_captureDirection.Value));
        _captureDirection.Subscribe(_ =>
        {
            ShowControls(true);
            // Upright takes the inverse of the screen's ratio: 1.6 across would become 0.625.
            _pictureFrame.Ratio = IsUpright ? 1 / DesignRules.DefaultWindowAspectRatio : DesignRules.DefaultWindowAspectRatio;
            _horizontalImageView.Object.IsOn = !IsUpright;
            _verticalImageView.Object.IsOn = IsUpright;
            _horizontalImageView.ResetRectTransform();
            _verticalImageView.ResetRectTransform();
        });
        // SetActive does more than switch: for ADV it also starts loading the King's story
        // picture, here in both framings.
        _showImageType.Subscribe(type =>
        {
            _horizontalImageView.SetActive(type);
            _verticalImageView.SetActive(type);
        });
        // A capture hides the controls in the same way as the UI button and brings them back when
        // it ends.
        _cameraScreenCapture.OnCaptureStart.Subscribe(_ => DisabledScreenView());
        _cameraScreenCapture.OnCaptureEnd.Subscribe(_ => EnabledScreenView());
    }

    /// <summary>The forms between which the player may switch: those he has learned, and the one that was asked for.</summary>
    public void SetupValidImageList(CardMaster card, CardImageMode mode)
    {
        var learned = card.GetEnableUltimateSkills(UserCardUseCaseFactory.Create().GetOrDefault(card.Id));
        _validCardImageModes.Clear();
        AddIf(CardImageMode.Default, learned.Velorin != null);
        AddIf(CardImageMode.Sacred, learned.Sacred != null);
        AddIf(CardImageMode.Tyrant, learned.Tyrant != null);
        // For any of the three forms this finds an entry, since AddIf lets in the one asked for
        // even if it isn't learned. With only Velorin learned and Sacred asked for, the list is
        // Default, Sacred and the index 1.
        _currentImageModeIndex = _validCardImageModes.IndexOf(mode);
        _changeButton.Object.IsOn = _validCardImageModes.Count > 1;

        void AddIf(CardImageMode form, bool isLearned)
        {
            if (isLearned || form == mode) _validCardImageModes.Add(form);
        }
    }

    public async Task FocusAsync(CardMaster card, CardImageMode mode)
    {
        if (IsChangingView()) return;
        // Each call waits only if the King's story picture is shown and must load. Card and form
        // are noted after both, so a load that throws leaves the former ones in place.
        await _horizontalImageView.SetImageAsync(card, mode);
        await _verticalImageView.SetImageAsync(card, mode);
        EnabledScreenView(); // whoever hid the controls while the last picture faded out gets them back
        (_currentCardMaster, _currentImageMode) = (card, mode);
        // The form's number is the index, so the sprites must lie in the order of CardImageMode.
        _changeButtonImage.Sprite = _changeButtonImageTrail.Sprite = _changeButtonImageModes[(int)mode];
        _changeButtonAnimator.Play();
        // Reads _currentImageMode, so it has to follow the assignment above.
        UpdateBackground();
    }

    public void OnPressedChangeButton()
    {
        // Checked here as well as in FocusAsync: otherwise a tap during the fade would move the
        // index on while the picture stayed.
        if (IsChangingView()) return;
        // Wraps around: with three forms, index 2 gives 3 % 3 = 0. An empty list would divide by
        // zero, but the button is hidden below two forms.
        _currentImageModeIndex = (_currentImageModeIndex + 1) % _validCardImageModes.Count;
        FocusAsync(_currentCardMaster, _validCardImageModes[_currentImageModeIndex]).Forget();
    }

    public void ChangeCaptureDirection()
    {
        // Comes first because both calls below read IsUpright, which is derived from this value.
        _captureDirection.Set(IsUpright ? CaptureDirection.Horizontal : CaptureDirection.Vertical);
        UpdateButtonsOrientation();
        UpdateBackground();
    }

    /// <summary>The buttons go along with the framing, and the picture lies as it did in the beginning.</summary>
    public void UpdateButtonsOrientation()
    {
        Move(CloseButton, IsUpright ? _verticalCloseButtonTransform : _horizontalCloseButtonTransform);
        Move(_rotateButton.Transform, IsUpright ? _verticalButtonsTransform : _horizontalButtonsTransform);
        Move(UiButton, IsUpright ? _verticalButtonsTransform : _horizontalButtonsTransform);
        Move(_changeButton.Transform, IsUpright ? _verticalChangeButtonTransform : _horizontalChangeButtonTransform);
        Move(_captureButton.Transform, IsUpright ? _verticalCaptureButtonTransform : _horizontalCaptureButtonTransform);
        var content = _scrollRect.Content!;
        // Dragging and zooming are undone, since they were made for the other framing.
        content.AnchoredPosition = Vector2.Zero;
        content.LocalScale = Vector3.One;

        static void Move(Transform button, Transform place)
        {
            // With keepWorld false the button keeps its offset from the parent and so lands at the
            // new place. With true it would stay where it was on the screen. Zeroing the angles
            // lets it take on the rotation of that place.
            button.SetParent(place, keepWorld: false);
            button.LocalAngles = Vector3.Zero;
        }
    }

    /// <summary>The light behind the picture, where the picture doesn't fill the screen.</summary>
    public void UpdateBackground()
    {
        // Tyrant has colours of its own, and the other forms share Velorin's.
        var (top, bottom) = _currentImageMode == CardImageMode.Tyrant ? (_topColorTyrant, _bottomColorTyrant) : (_topColorVelorin, _bottomColorVelorin);
        (_backgroundGradient.Color1, _backgroundGradient.Color2) = (top, bottom);
        // Across the screen null takes back what the upright framing has set here, which leaves
        // the gradient its first two colours.
        _backgroundGradient.Color3 = _backgroundGradient.Color4 = IsUpright ? bottom : null;
        _backgroundGradient.Direction = IsUpright ? GradientDirection.Horizontal : GradientDirection.Vertical;
    }

    /// <summary>As it is when it opens.</summary>
    public void TransformReset()
    {
        // The direction is set before the buttons are moved, as they go by it. The background is
        // left alone and follows with the next FocusAsync.
        _captureDirection.Set(CaptureDirection.Horizontal);
        _showImageType.Set(ShowImageType.Card);
        UpdateButtonsOrientation();
    }

    protected override void EnabledScreenView()
    {
        base.EnabledScreenView();
        ShowControls(true);
    }

    protected override void DisabledScreenView()
    {
        base.DisabledScreenView();
        ShowControls(false);
    }

    /// <summary>
    /// At most one set of controls is on, the one of the present framing. The choice is made at the
    /// time of the call, so a change of direction has to call this again, as its subscription does.
    /// </summary>
    void ShowControls(bool isOn)
    {
        _horizontalScreenView.IsOn = isOn && !IsUpright;
        _verticalScreenView.IsOn = isOn && IsUpright;
    }
}
