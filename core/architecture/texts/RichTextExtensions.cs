/*
 * Shortcuts for labels and input controls: numbers with commas, letter counts over a range of
 * lines, and taps or changes as observables.
 */
using Framework.Utility;

namespace Kelm.Extensions;

public static class RichTextExtensions
{
    public static void SetWithComma(this RichLabel text, uint value) => text.SetTextWithComma(value);

    /// <summary>How many characters these lines hold, blanks too.</summary>
    public static int GetVisibleCharacterCount(this RichLabel text, int start, int count) =>
        text.Lines.Skip(start).Take(count).Sum(static x => x.LetterCount);

    /// <summary>
    /// The notifier is added on first use and shared by later calls.
    /// </summary>
    public static Observable<TextLink> OnClickLink(this RichLabel text) => text.Object.GetOrAddComponent<TextLinkNotifier>().OnClickLink;

    /// <summary>The text there is, then every other one.</summary>
    public static Observable<string> OnValueChangedAsObservable(this InputField inputField) =>
        inputField.Changed.Prepend(inputField, static x => x.Text);

    /// <summary>
    /// Nothing is prepended here, unlike for the input field.
    /// </summary>
    public static Observable<int> OnValueChangedAsObservable(this DropDown dropdown) => dropdown.Changed;
}
