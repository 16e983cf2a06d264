using System.Numerics;
using Orvane.Util;

namespace Orvane.Battle.Unit;

/// <summary>The leap of an invisible unit out of the picture, and its way back.</summary>
internal sealed class Flight
{
    private const float crouch = 12;
    private const float height = 620;

    public void Leap(Node unit, Vector2 home, UnitChip chip)
    {
        chip.Play(ChipController.AnimMagic);
        Stop();
        way = Tween
            .Chain(
                Tween.Place(unit, home - new Vector2(0, crouch), 0.1f).Ease(Easing.CubicOut),
                Tween.Place(unit, home, 0.1f).Ease(Easing.CubicIn),
                Tween.Place(unit, home + new Vector2(0, height), 0.45f).Ease(Easing.QuadIn).After(0.25f)
            )
            .Start();
    }

    public void Land(Node unit, Vector2 home)
    {
        Stop();
        way = Tween.Place(unit, home, 0.2f).Ease(Easing.QuintOut).Start();
    }

    /// <summary>Wherever it is: something else moves it now.</summary>
    public void Stop() => way?.Stop();

    private Tween? way;
}
