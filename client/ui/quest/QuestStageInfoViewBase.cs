/*
 * Fills the head of a stage from its view model, with texts, icons and difficulty chosen by the
 * stage type. SetStageInfoAsync first resets the shared parts, then runs the one Show method that
 * fits the type, and at the end decides on the icon row and lays out the header. The Show methods
 * mostly switch only what differs from the reset state, so they rely on Reset having run before
 * them.
 */
using Kelm.Core.AssetLoader;
using Kelm.UIParts.Icon.CountryIcon;
using Kelm.UIParts.Icon.DungeonEventPanelIcon;
using Kelm.UIParts.Icon.ShieldIcon;
using Kelm.UIParts.King;

namespace Kelm.Presentation.UIParts.Quest;

/// <summary>The head of a stage: where it is and what it is called. Every family has its own way to say that.</summary>
public class QuestStageInfoViewBase : Component
{
    readonly UiRect _header = null!;
    readonly RichLabel _countryText = null!;
    readonly RichLabel _numberText = null!;
    readonly RichLabel _stageName = null!;
    readonly SceneObject _topUnderLine = null!;
    readonly SceneObject _iconsParent = null!;
    readonly CountryIconView _countryIconView = null!;
    readonly ShieldIconView _shieldIconView = null!;
    readonly KingImageView _kingIconView = null!;
    readonly Image _eventStageIconImage = null!;
    readonly DungeonEventPanelIconView? _dungeonEventPanelIconView;
    readonly QuestDifficultyView _questDifficultyView = null!;

    public async Task SetStageInfoAsync(QuestStageInfoViewModel viewModel)
    {
        var type = viewModel.Master.ToQuestStageType();
        Reset(type);
        // Set before the switch because ShowDungeon and ShowRuins put a floor text in its place.
        _stageName.Text = viewModel.StageName;
        switch (type)
        {
            case QuestStageType.King: ShowKing(viewModel); break;
            case QuestStageType.Event: await ShowEventAsync(viewModel); break;
            case QuestStageType.Dungeon: ShowDungeon(viewModel); break;
            case QuestStageType.Ruins: ShowRuins(viewModel); break;
            default: ShowPlace(viewModel, type); break;
        }
        // Asked only after the Show method, which decides on the icons. The event stage icon has
        // its own frame and does not count here.
        _iconsParent.IsOn = _countryIconView.Object.IsOn || _shieldIconView.Object.IsOn || _kingIconView.Object.IsOn
            || _dungeonEventPanelIconView.OrNull() is { Object.IsOn: true };
        // Comes last, so that the header is measured with its final texts and visible parts.
        Layout.Now(_header);
    }

    /// <summary>
    /// Brings a view that showed another stage back to a common start: both labels on, icons and
    /// difficulty off. The line under the top is missing for ruins alone.
    /// </summary>
    void Reset(QuestStageType type)
    {
        _numberText.Object.IsOn = _countryText.Object.IsOn = true;
        _countryIconView.Object.IsOn = _shieldIconView.Object.IsOn = _kingIconView.Object.IsOn = false;
        ShowEventIcon(false);
        _dungeonEventPanelIconView.OrNull()?.Object.IsOn = false;
        _questDifficultyView.Object.IsOn = false;
        _topUnderLine.IsOn = type != QuestStageType.Ruins;
    }

    /// <summary>
    /// The view model has a KingMaster only if its master is a KingQuestStageMaster, so this must
    /// run for no other kind.
    /// </summary>
    void ShowKing(QuestStageInfoViewModel viewModel)
    {
        _numberText.Text = QuestStagePartsStrings.StageNumber.Format(viewModel.StageNumber);
        _countryText.Text = viewModel.KingMaster!.CharacterName;
        _kingIconView.Object.IsOn = true;
        _kingIconView.UpdateView(viewModel.KingMaster);
    }

    /// <summary>
    /// The cast throws for a master of another class, so the stage type and the class must agree.
    /// </summary>
    async Task ShowEventAsync(QuestStageInfoViewModel viewModel)
    {
        var stage = (EventQuestStageMaster)viewModel.Master;
        _numberText.Object.IsOn = _countryText.Object.IsOn = false;
        _questDifficultyView.SetEventQuestStageType(stage.EventQuestGroupType);
        // With a null or empty path the icon and its frame stay off, as Reset left them.
        if (stage.GetStageIconPath() is not { Length: > 0 } icon) return;
        ShowEventIcon(true);
        await _eventStageIconImage.AssetLoadAndSetSpriteAsync(new(icon));
    }

    /// <summary>
    /// Replaces the stage name by floor and panel text: floor 5 reads "5階 バトルマス".
    /// </summary>
    void ShowDungeon(QuestStageInfoViewModel viewModel)
    {
        _numberText.Object.IsOn = false;
        _countryText.Text = viewModel.GetEventName();
        _stageName.Text = QuestStagePartsStrings.DungeonFloorNumber.Format(viewModel.FloorNumber) + QuestStagePartsStrings.DungeonEventBattleMass;
        // The panel icon is optional; without it the texts alone are shown.
        if (!_dungeonEventPanelIconView) return;
        _dungeonEventPanelIconView.Object.IsOn = true;
        _dungeonEventPanelIconView.Initialize(new(viewModel.GetDungeonEventPanelType(), isActioned: false, isHide: false));
    }

    /// <summary>
    /// The stage name moves to the number label and the floor takes the name label, so floor 2
    /// reads "地下2階" there.
    /// </summary>
    void ShowRuins(QuestStageInfoViewModel viewModel)
    {
        _countryText.Object.IsOn = false;
        _numberText.Text = QuestStagePartsStrings.MSpace + viewModel.StageName;
        _stageName.Text = QuestStagePartsStrings.FloorNumber.Format(viewModel.FloorNumber);
        // Without a target shield the icon stays off.
        if (viewModel.TargetShield is not { } shield) return;
        _shieldIconView.Object.IsOn = true;
        _shieldIconView.UpdateView(shield);
    }

    void ShowPlace(QuestStageInfoViewModel viewModel, QuestStageType type)
    {
        _numberText.Object.IsOn = viewModel.StageNumber != 0;
        // Chapter 3, stage 7 gives "03-07"; with stage number 0 the label is hidden.
        _numberText.Text = QuestStagePartsStrings.ChapterNumber00.Format(viewModel.ChapterNumber)
            + (viewModel.StageNumber != 0 ? QuestStagePartsStrings.StageNumber00.Format(viewModel.StageNumber) : "");
        _countryText.Text = viewModel.CountryMaster?.Name ?? "";
        _countryIconView.UpdateView(viewModel.CountryMaster);
        // Main and Area light a label; other types that come here by the default case hide the
        // difficulty view.
        _questDifficultyView.SetQuestStageType(type);
    }

    /// <summary>Its frame goes with it.</summary>
    void ShowEventIcon(bool isShown) => _eventStageIconImage.Object.IsOn = _eventStageIconImage.Transform.Parent!.Object.IsOn = isShown;
}

[MasterStringHolder]
public static class QuestStagePartsStrings
{
    public static readonly MasterString StageNumber = "{0}話";
    public static readonly MasterString ChapterNumber00 = "{0:00}-";
    public static readonly MasterString StageNumber00 = "{0:00}";
    /// <summary>
    /// An opening tag only, so it has to stand before the text it applies to.
    /// </summary>
    public static readonly MasterString MSpace = "<mspace=0.9em>";
    public static readonly MasterString FloorNumber = "地下{0}階";
    /// <summary>
    /// The blank at the end separates the floor from the text appended to it.
    /// </summary>
    public static readonly MasterString DungeonFloorNumber = "{0}階 ";
    public static readonly MasterString DungeonEventBattleMass = "バトルマス";
}
