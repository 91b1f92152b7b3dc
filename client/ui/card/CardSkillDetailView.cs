/*
 * Fills one skill row, or empties it when there is no skill. Each update first drops the icon load
 * and long hold of the previous skill, so that they don't pile up on a row that is used again.
 */
using Kelm.Core.AssetLoader;
using Kelm.Presentation.UIParts.Button;
using Kelm.UIParts.Button;

namespace Kelm.UIParts.Card;

/// <summary>A skill in a row. A long hold tells more of it.</summary>
public sealed class CardSkillDetailView : Component
{
    readonly ButtonView? _buttonView;
    readonly RichLabel? _nameText, _descriptionText, _levelText;
    readonly SceneObject? _levelView, _empty;
    readonly Image _skillIcon = null!;
    readonly string _levelFormat = "Lv.{0}";
    readonly CompositeDisposable _disposables = [];

    public void UpdateView(ISkillMaster? skill, uint level)
    {
        // Clear, unlike Dispose, leaves the collection fit for the additions below.
        _disposables.Clear();
        _skillIcon.Object.IsOn = skill != null;
        _empty?.IsOn = skill == null;
        _levelView?.IsOn = skill != null;
        _nameText?.Text = skill?.SkillName ?? "";
        _descriptionText?.Text = skill?.Description ?? "";
        // Level 0 leaves the text empty; level 3 gives "Lv.3" with the default format.
        _levelText?.Text = skill != null && level > 0 ? string.Format(_levelFormat, level) : "";
        if (skill == null) return;
        _skillIcon.AssetLoadAndSetSprite(new(skill.GetSkillIconPath())).AddTo(_disposables);
        if (_buttonView) LongHoldInfoSetter.SetLongHoldSkillInfo(_buttonView, skill, level).AddTo(_disposables);
    }
}
