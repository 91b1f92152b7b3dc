using Kelm.Core.Utils;
using Kelm.UIParts.Popup;
using Vintrel.ADV;

namespace Kelm.ADV;

/// <summary>A figure on the stage: how near it stands, whether the light is on it, and who carries it.</summary>
public abstract class ADVCharacterViewBase : ADVViewObjectBase
{
    const float Dimmed = 0.5f;
    const float LightDuration = 0.2f;

    readonly List<Graphic> _partsList = [];

    public string? CharacterName { get; set; }
    public string? BodyGroup { get; protected set; }
    public int BodyId { get; protected set; }
    public string? FaceName { get; protected set; }

    /// <summary>A factor on the time of what happens here. 0, also at first: at once.</summary>
    public float ViewSpeed { get; set; }

    /// <summary>Who carries it.</summary>
    public ADVCharacterViewBase? Parent { get; private set; }

    public abstract Task InitializeAsync(ADVCharacterParam characterParam);

    /// <param name="viewRect">The layer; its upper edge is where heights are counted from.</param>
    public Task NearAsync(UiRect viewRect, ADVNearParameterTable.NearViewData near, float duration, CancellationToken cancellationToken)
    {
        var height = viewRect.Size.Y - BodyTransform.Size.Y * near.Scale - near.HeightOffset + near.Scale * near.ImageOffset.Y;
        if (duration <= 0)
        {
            Position = Position with { Y = height };
            RectTransform.LocalScale = new(near.Scale);
            BodyTransform.AnchoredPosition = BodyTransform.AnchoredPosition with { X = near.ImageOffset.X };
            return Task.CompletedTask;
        }
        return new Sequence()
            .Append(RectTransform.MoveYTo(height, duration).With(Ease.InQuad))
            .Join(RectTransform.ScaleTo(new(near.Scale), duration).With(Ease.InQuad))
            .Join(BodyTransform.MoveXTo(near.ImageOffset.X, duration).With(Ease.InQuad))
            .CompleteWithCancel(cancellationToken);
    }

    /// <summary>Who speaks is lit and in front, all others are dimmed. Nobody in particular: all are lit.</summary>
    public void SetSpeakerBrightness(IReadOnlyCollection<string>? characterNames)
    {
        var isLit = characterNames is null or { Count: 0 } || characterNames.Contains(CharacterName);
        if (isLit && !Parent) RectTransform.SiblingIndex = int.MaxValue;
        var light = isLit ? 1 : Dimmed;
        var color = new Color(light, light, light);
        foreach (var part in _partsList) part.ColorTo(color, ViewSpeed * LightDuration);
    }

    /// <summary>From now on it goes where the other one goes.</summary>
    public void SetParentView(ADVCharacterViewBase parent, float offsetX, float offsetY)
    {
        Parent = parent;
        RectTransform.SetParent(parent.RectTransform, keepWorld: false);
        Position = new(offsetX, offsetY);
        RectTransform.LocalScale = Vector3.One;
        RectTransform.SiblingIndex = 0;
    }
}

/// <summary>A figure that is put together from layers.</summary>
public sealed class ADVCharacterView : ADVCharacterViewBase
{
    public const string DefaultBodyName = ADVCharacterSpriteLoader.Usual;
    public const string DefaultPoseName = ADVCharacterSpriteLoader.Usual;
    public const string DefaultFaceName = ADVCharacterSpriteLoader.Usual;
    const float FadeDuration = 0.3f;

    readonly ADVCharacterViewImage _viewImage = null!;
    readonly UsingCounter _isUpdating = new();

    public ADVCharacterViewImage ViewImage => _viewImage;
    public ADVCharacterSpriteLoader? CurrentSprites => _viewImage.CurrentSprites;

    /// <summary>Fades over to another look. One after another.</summary>
    public override async Task InitializeAsync(ADVCharacterParam characterParam)
    {
        await Wait.While(() => _isUpdating.Count > 0);
        using (_isUpdating.Increment()) await UpdateViewAsync(characterParam);
    }

    /// <summary>False when there is no such picture: the one before stays.</summary>
    async Task<bool> UpdateViewAsync(ADVCharacterParam param)
    {
        CharacterName = param.CharacterName;
        var sprites = new ADVCharacterSpriteLoader(param);
        if (await sprites.InitializeAsync() is { } error)
        {
            ADVDebugLog.LogError(error);
            CommonPopup.ShowDebugError(error);
            return false;
        }
        if (this == null) return false;
        _viewImage.SetSprites(sprites, true);
        BodyTransform.Size = _viewImage.Rect.Size;
        await _viewImage.CrossFadeAsync(ViewSpeed * FadeDuration);
        (BodyId, BodyGroup, FaceName) = (sprites.BodyId, sprites.BodyGroup, param.FaceName);
        return true;
    }
}
