namespace Faye;

public static class Util
{
    /// <summary>Writes a number in digits and then letters: in base 36 it counts 1 ... 9, a ... z, 10.</summary>
    public static string IntToN(uint value, uint numberBase)
    {
        Span<char> digits = stackalloc char[32];
        int first = digits.Length;
        do digits[--first] = "0123456789abcdefghijklmnopqrstuvwxyz"[(int)(value % numberBase)];
        while ((value /= numberBase) > 0);
        return new string(digits[first..]);
    }
}
