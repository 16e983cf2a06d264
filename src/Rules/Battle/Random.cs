namespace BattleServer;

/// <summary>A battle's own source of chance: the same seed gives the same battle.</summary>
public class Random(ulong seed)
{
    ulong state = seed;

    /// <summary>A number from 0 up to 0.999.</summary>
    public float value => next() * 0.999f * 4.656613e-10f;

    /// <summary>An integer from <paramref name="a"/> up to, not including, <paramref name="b"/>.</summary>
    public int Range(int a, int b)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(b, a);
        return a + Mathf.FloorToInt(value * (b - a));
    }

    public float Range(float a, float b)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(b, a);
        return (b - a) * value + a;
    }

    /// <summary>A uniform integer from 0 up to, not including, 2147483647. Tests put their own draws here.</summary>
    protected virtual int next()
    {
        int drawn;
        do
        {
            state += 0x9E3779B97F4A7C15;
            var z = (state ^ (state >> 30)) * 0xBF58476D1CE4E5B9;
            z = (z ^ (z >> 27)) * 0x94D049BB133111EB;
            drawn = (int)((z ^ (z >> 31)) >> 33);
        } while (drawn == int.MaxValue);
        return drawn;
    }
}
