/*
 * Adds up the clock's first three number labels as minutes, seconds and hundredths: 1, 5 and 50
 * give 65.5 seconds.
 */
using Engine;
using Orvane.Battle.UI;

namespace Client.Tests.battle;

/// <summary>What the clock over a battle says.</summary>
internal static class ShownClock
{
    public static double SecondsLeft(Stage stage)
    {
        var shown = stage.Root.GetBelow<CandleClock>()!.Node.GetAllBelow<NumberLabel>().ConvertAll(static number => int.Parse(number.Text));
        return shown[0] * 60 + shown[1] + shown[2] / 100.0;
    }
}
