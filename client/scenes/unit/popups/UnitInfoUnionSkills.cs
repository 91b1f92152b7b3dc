/*
 * Lists union skills, each with the Kings who take part. The view model takes its skills either
 * from a match against several Kings or from the whole table for a single King. The cells then
 * draw one face for each member and reuse the faces when they are bound to another skill.
 */
using Kelm.Core.Utility;
using Kelm.MasterData.Extensions;
using Kelm.UIParts.King;
using Kelm.UIParts.Scroll;
using Vintrel.List;

namespace Kelm.Popup.UnitInfo;

public sealed class UnionSkillListViewModel
{
    /// <summary>What these Kings can do together.</summary>
    public UnionSkillListViewModel(UserKing[] kings) => DataList = [.. UnionSkillMasterHelper.GetMatchList(kings.Select(static king => king.KingMasterId))];

    /// <summary>Whatever this King takes part in.</summary>
    public UnionSkillListViewModel(KingMaster king) =>
        DataList = [.. UnionSkillMaster.Table.All.Where(skill => skill.Kings.Any(member => member.KingId == king.Id))];

    public UnionSkillMaster[] DataList { get; }
}

public sealed class UnionSkillListView : VerticalGridListManager<UnionSkillListItemView, UnionSkillMaster, UnionSkillListViewModel>
{
    public Task InitializeAsync(UnionSkillListViewModel viewModel)
    {
        Initialize(viewModel);
        SetList(viewModel.DataList);
        return Task.CompletedTask;
    }
}

/// <summary>A skill below the faces of all who take part.</summary>
public sealed class UnionSkillListItemView : ListItemViewAnimation<UnionSkillMaster, UnionSkillListViewModel>
{
    readonly RichLabel _nameText = null!, _descriptionText = null!;
    readonly KingImageView _kingImageView = null!;
    readonly UiRect _kingImageViewListContent = null!;
    /// <summary>
    /// The faces of the skill shown now. It is null until the first UpdateData, where ReturnClones
    /// receives it by reference and has to leave a pool in it for the loop that follows.
    /// </summary>
    OrderedComponentPool<KingImageView>? _members;

    public override void UpdateData(UnionSkillMaster data)
    {
        _nameText.Text = UnitInfoPopupStrings.LabelSkillName.Format(data.SkillName);
        _descriptionText.Text = UnitInfoPopupStrings.DescriptionText.Format(data.Description);
        // The former faces go back before new ones are taken. Otherwise a cell that changes from a
        // skill of three Kings to one of two would show five.
        _kingImageView.ReturnClones(ref _members, _kingImageViewListContent);
        foreach (var member in data.Kings) _members.Get().UpdateView(KingMaster.Get(member.KingId));
    }
}
