/*
 * Shows one buff with its text and icon, passes on clicks, and keeps two marks apart: whether the
 * buff is active, set with the data, and whether the row is selected, set alone.
 */
using Kelm.Core.AssetLoader;
using Kelm.DataModel.Dungeon;
using Kelm.Sound;
using Kelm.UIParts.Button;

namespace Kelm.Scene.DungeonEvent;

/// <summary>A row with a buff of the party.</summary>
public sealed class DungeonEventBuffView : Component
{
    readonly ButtonView _buttonView = null!;
    readonly RichLabel _descriptionText = null!;
    readonly Image _skillIcon = null!;
    readonly SceneObject _selectedFrame = null!;
    /// <summary>
    /// A row may lack either of these; UpdateView then passes it over.
    /// </summary>
    readonly SceneObject? _selectedEffect, _activeView;

    public Observable<Unit> OnClick => _buttonView.OnClick(SE.Select);

    /// <param name="isActive">The buff works for the present unit.</param>
    public void UpdateView(DungeonBuffDataModel buff, bool isActive)
    {
        _descriptionText.Text = buff.Description;
        _skillIcon.AssetLoadAndSetSprite(buff.Master.GetSkillIconPath());
        _activeView.OrNull()?.IsOn = isActive;
        _selectedEffect.OrNull()?.IsOn = isActive;
    }

    /// <summary>
    /// Changes the frame only, so a selection can move without the row being filled again.
    /// </summary>
    public void SetSelected(bool isSelected) => _selectedFrame.IsOn = isSelected;
}
