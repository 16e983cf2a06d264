namespace Orvane.Util;

public static partial class Utils
{
    public static string ZeroPadding(int number, int size) => ZeroPadding(number.ToString(), size);

    public static string ZeroPadding(string str, int size) => str.PadLeft(size, '0');

    public static string ConvertIntegerToCommaString(int number) => number.ToString("#,0");

    /// <summary>Written from top to bottom; dashes stand upright.</summary>
    public static string ConvertVerticalText(string label) =>
        string.Join('\n', label.Select(sign => sign is 'ー' or '-' or '_' or '＿' ? '|' : sign));

    /// <param name="color32">0xRRGGBBAA.</param>
    public static Colour ConvertHexToColor(uint color32) =>
        new((color32 >> 24) / 255f, (color32 >> 16 & 0xFF) / 255f, (color32 >> 8 & 0xFF) / 255f, (color32 & 0xFF) / 255f);

    /// <summary>The nearest multiple; from the middle to the even one.</summary>
    public static float RoundToMultiNumber(float source, int n) => MathF.Round(source / n) * n;
}
