using System.Numerics;
using Engine;

namespace Client.Tests.battle;

public class CameraTests : BattleTest
{
    [Theory]
    [InlineData(-550, -200)]
    [InlineData(550, 300)]
    public void Close_to_somebody_at_the_edge_nothing_beyond_the_field_is_seen(float x, float y)
    {
        Begin();
        var corner = Stage.DesignSize / 2;

        Hud.cameraController.UpdateCameraTransform(new Vector2(x, y), 0.8f);

        var view = Hud.cameraController.Node;
        var (lower, upper) = (view.ToStage(-corner), view.ToStage(corner));
        Assert.True(lower.X <= 0.01f - corner.X && lower.Y <= 0.01f - corner.Y, $"{lower}");
        Assert.True(upper.X >= corner.X - 0.01f && upper.Y >= corner.Y - 0.01f, $"{upper}");
    }
}
