using System.Numerics;

namespace Engine.Tests.Input;

/// <summary>A stage with a pointer that does one thing a frame, as a player would.</summary>
public abstract class PointerTest : StageTest
{
    protected List<string> Told { get; } = [];

    protected void Down(float x, float y = 0)
    {
        Stage.Pointer.Down(new(x, y));
        Frame();
    }

    protected void Move(float x, float y = 0)
    {
        Stage.Pointer.Move(new(x, y));
        Frame();
    }

    protected void Up(float x, float y = 0)
    {
        Stage.Pointer.Up(new(x, y));
        Frame();
    }

    protected void Tap(float x, float y = 0)
    {
        Down(x, y);
        Up(x, y);
    }

    /// <summary>Several frames: one may only be so long.</summary>
    protected void Pause(double seconds)
    {
        int frames = 2 + (int)(4 * seconds);
        for (int i = 0; i < frames; i++)
            Frame(seconds / frames);
    }

    protected static Node Surface(string name, Vector2 place, Vector2 size, Node? parent = null)
    {
        var node = new Node(name, parent) { Position = place, Extent = size };
        node.Add<TapArea>();
        return node;
    }
}
