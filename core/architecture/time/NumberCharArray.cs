namespace Kelm.Core.Utils;

/// <summary>Writes a number into one buffer again and again, for counters that change every frame. Digits that don't fit are left out.</summary>
public sealed class NumberCharArray(int arrayLength, NumberCharArray.Option option)
{
    public enum Option { None, ZeroFill, WithComma }

    /// <summary>The text is the <see cref="Length"/> characters from <see cref="Start"/>.</summary>
    public char[] Array { get; } = new char[arrayLength];
    public int Start { get; private set; }
    public int Length { get; private set; }

    public void SetValue(int value)
    {
        var rest = Math.Abs((long)value);
        var start = Array.Length;
        for (var digits = 0; start > 0 && (digits == 0 || rest > 0); digits++, rest /= 10)
        {
            if (option == Option.WithComma && digits > 0 && digits % 3 == 0 && start > 1)
                Array[--start] = ',';
            Array[--start] = (char)('0' + rest % 10);
        }
        if (value < 0 && start > 0)
            Array[--start] = '-';
        if (option == Option.ZeroFill)
            while (start > 0)
                Array[--start] = '0';

        Start = start;
        Length = Array.Length - start;
    }
}
