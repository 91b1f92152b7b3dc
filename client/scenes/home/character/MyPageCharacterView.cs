/*
 * Puts a character's sprites on the screen. UpdateViewAsync waits while another update is counted
 * as running, then UpdateImageAsync loads the sprites and chooses the transition. The same
 * character name gets a cross-fade, another name a fade out and in.
 */
using Kelm.ADV;
using Kelm.Core.Utils;
using Kelm.UIParts.Popup;
using Vintrel.Input;

namespace Kelm.Scene.MyPage;

/// <summary>The King's picture. Another face fades in over the last one; another King takes his place.</summary>
public sealed class MyPageCharacterView : Component
{
    const float FadeDuration = 0.2f;

    readonly ADVCharacterViewImage _viewImage = null!;

    /// <summary>Where the face is, from this object's own point.</summary>
    readonly Vector2 _imageOffset;

    readonly UsingCounter _isUpdating = new();
    string? _currentCharacter;

    public async Task UpdateViewAsync(ADVCharacterParam param)
    {
        // Input is blocked only during this wait and is free again before the update itself
        // begins.
        if (_isUpdating.Count > 0)
            using (InputBlockController.BlockWithUsing())
                await Wait.While(() => _isUpdating.Count > 0, DestroyToken);
        using var _ = _isUpdating.Increment();
        await UpdateImageAsync(param);
    }

    async Task UpdateImageAsync(ADVCharacterParam param)
    {
        var sprites = new ADVCharacterSpriteLoader(param);
        // After a load error the old picture and _currentCharacter stay as they were.
        if (await sprites.InitializeAsync() is { } error)
        {
            CommonPopup.ShowDebugError(error);
            return;
        }
        // The image may be gone when an await returns, so it is checked after the load and again
        // after the fade-out.
        if (!_viewImage) return;
        if (param.CharacterName == _currentCharacter)
        {
            _viewImage.SetSprites(sprites, withRenderEffect: true);
            await _viewImage.CrossFadeAsync(FadeDuration);
            return;
        }
        // It starts as null, so the first picture also takes this way.
        _currentCharacter = param.CharacterName;
        await _viewImage.FadeTo(0, FadeDuration);
        if (!_viewImage) return;
        _viewImage.SetSprites(sprites, withRenderEffect: true);
        _viewImage.SetCharaOffsetPosition(_imageOffset);
        await _viewImage.FadeTo(1, FadeDuration);
    }
}
