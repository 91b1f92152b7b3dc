namespace Kelm.AbilityBoard;

/// <summary>A panel of one pattern, as the player has it before him.</summary>
public sealed class AbilityBoardPanelViewModel(AbilityBoardCardPanelMaster cardPanel, AbilityBoardPanelMaster panel, bool isOpen)
{
    public AbilityBoardCardPanelMaster CardPanel { get; } = cardPanel;
    public AbilityBoardPanelMaster Panel { get; } = panel;
    public ReactiveValue<PanelState> State { get; } = new(isOpen ? PanelState.Open : PanelState.Lock);

    /// <summary>The player could pay for it, together with all that he has chosen already.</summary>
    public ReactiveValue<bool> IsEnough { get; } = new();

    /// <summary>Where its view lies on the board.</summary>
    public Vector3 LocalPosition { get; private set; }

    public uint PanelId => Panel.PanelId;
    public AbilityBoardPanelType PanelType => CardPanel.PanelType;
    public int PositionX => Panel.PositionX;
    public int PositionY => Panel.PositionY;
    public bool IsOpen => State.Value == PanelState.Open;
    public bool IsOpenOrSelected => State.Value is PanelState.Open or PanelState.Selected;

    public void SetLocalPosition(Vector3 position) => LocalPosition = position;
}
