using System.Numerics;
using Orvane.Core;

namespace Orvane.Battle.Unit;

/// <summary>Something that an enemy drops: it leaps up, turns over and falls to the ground. Nothing opens it; players see the chests after the battle.</summary>
public sealed class EnemyDropItem : Component
{
    public void Create()
    {
        Node.Active = true;
        float side = ((float)App.Chance.NextDouble() * 2 - 1) * unit;
        float turn = ((float)App.Chance.NextDouble() * 2 - 1) * mostTurned;
        Tween
            .Chain(
                Tween.Place(Node, new Vector2(side, 0), 1).Ease(Easing.CircOut),
                Tween.Place(Node, new Vector2(side, -1.5f * unit), 0.5f).Ease(Easing.BounceOut)
            )
            .Start();
        Tween.Turn(Node, turn, 1).Start();
        Tween.Turn(Node, 0, 0.5f).Ease(Easing.BounceOut).After(1.25f).Start();
    }

    /// <summary>Units of the stage for one of a formation.</summary>
    private const float unit = 50;

    /// <summary>Degrees.</summary>
    private const float mostTurned = 45;
}
