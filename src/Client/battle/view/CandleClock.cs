namespace Orvane.Battle.UI;

/// <summary>The time that is left, also as the length of a candle. In the last seconds the plate turns to wax.</summary>
public sealed class CandleClock : Component
{
    public void Show(double secondsLeft, double secondsInAll)
    {
        double left = Math.Max(0, secondsLeft);
        long hundredths = (long)(left * 100 + 1e-6);
        _minutes.Value = hundredths / 6000;
        _seconds.Value = hundredths / 100 % 60;
        _hundredths.Value = hundredths % 100;
        _candle.Shift = new(0, -burnDepth * (float)(1 - left / Math.Max(left, secondsInAll)));
        Get<Image>()!.Picture = left < lastSeconds ? _lastPlate : _usualPlate;
    }

    [Bound]
    private NumberLabel _minutes = null!;

    [Bound]
    private NumberLabel _seconds = null!;

    [Bound]
    private NumberLabel _hundredths = null!;

    [Bound]
    private Node _candle = null!;

    [Bound]
    private Picture _usualPlate = null!;

    [Bound]
    private Picture _lastPlate = null!;

    private const float burnDepth = 13;
    private const double lastSeconds = 10;
}
