namespace BattleServer;

/// <summary>The engine's arithmetic. Everything else that turns a float into an integer cuts towards zero.</summary>
public static class Mathf
{
    /// <summary>The nearest integer; halves go to the even neighbour.</summary>
    public static int RoundToInt(float a) => (int)Math.Round((double)a, MidpointRounding.ToEven);

    public static int FloorToInt(float a) => (int)Math.Floor((double)a);

    public static int Ceil(float a) => (int)Math.Ceiling((double)a);

    /// <summary>The sum, or the nearest number that an integer can hold: the strongest hits must not turn into healing.</summary>
    public static int Add(int a, int b) => (int)Math.Clamp((long)a + b, -int.MaxValue, int.MaxValue);

    /// <summary>The sum of a list of hits, kept within the same limits.</summary>
    public static int Sum(int[] values)
    {
        var sum = 0L;
        foreach (var value in values)
            sum += value;
        return (int)Math.Clamp(sum, -int.MaxValue, int.MaxValue);
    }

    public static int Max(int a, int b) => a < b ? b : a;

    public static float Max(float a, float b) => a < b ? b : a;

    public static int Min(int a, int b) => a > b ? b : a;

    public static float Min(float a, float b) => a > b ? b : a;

    public static int Abs(int a) => Math.Abs(a);

    public static float Abs(float a) => Math.Abs(a);
}
