using System.Numerics;

namespace Scenes.Shared;

/// <summary>Draws a title's ground, which is a tiny picture, as large as it is to be. No screen uses it.</summary>
public sealed class TitleBgResize : Component
{
    protected override void OnCreated() => Node.Scale = new Vector2(56);
}
