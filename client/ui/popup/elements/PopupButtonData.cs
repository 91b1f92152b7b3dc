/*
 * Pairs a button's caption with its type and click sound; the constructor is private, so every
 * instance comes from Decision or Normal, which the ready-made fields use as well.
 */
using Kelm.Sound;

namespace Kelm.UIParts.Popup;

public enum PopupButtonType
{
    Normal,
    Decision,
}

/// <summary>What a button of a popup looks like, says and sounds like.</summary>
public sealed class PopupButtonData
{
    public static readonly PopupButtonData Yes = Decision(CommonStrings.PopupButtonOK);
    public static readonly PopupButtonData Next = Decision(CommonStrings.PopupButtonNext);
    public static readonly PopupButtonData Execute = Decision(CommonStrings.PopupButtonExecute);
    public static readonly PopupButtonData Close = Normal(CommonStrings.PopupButtonClose, SE.CloseWindow);
    public static readonly PopupButtonData Cancel = Normal(CommonStrings.PopupButtonCancel, SE.Cancel);
    public static readonly PopupButtonData Reset = Normal(CommonStrings.PopupButtonReset);

    readonly MasterString _text;

    PopupButtonData(MasterString text, PopupButtonType type, SE se) => (_text, Type, SE) = (text, type, se);

    public PopupButtonType Type { get; }
    public SE SE { get; }
    /// <summary>
    /// Converted from the MasterString at each read, not once at construction.
    /// </summary>
    public string Text => _text;

    /// <summary>
    /// Without a sound passed in it takes SE.OK, as Yes, Next and Execute do.
    /// </summary>
    public static PopupButtonData Decision(MasterString text, SE? se = null) => new(text, PopupButtonType.Decision, se ?? SE.OK);
    /// <summary>
    /// Falls back to SE.Default, as for Reset; Close and Cancel pass their own.
    /// </summary>
    public static PopupButtonData Normal(MasterString text, SE? se = null) => new(text, PopupButtonType.Normal, se ?? SE.Default);
}
