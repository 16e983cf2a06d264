using System.Numerics;

namespace Engine;

/// <summary>An object's place on the stage, kept while it moves to another parent.</summary>
internal readonly record struct Placement(Vector2 Position, float Turn, Vector2 Scale)
{
    public static Placement Of(Node node) => new(node.StagePosition, node.StageTurn, node.StageScale);

    public void ApplyTo(Node node)
    {
        var parent = node.Parent;
        node.StagePosition = Position;
        if (parent is null)
            return;
        var outer = parent.StageScale;
        node.Turn = Turn - parent.StageTurn;
        node.Scale = new(outer.X == 0 ? 1 : Scale.X / outer.X, outer.Y == 0 ? 1 : Scale.Y / outer.Y);
    }
}
