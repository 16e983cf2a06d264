/*
 * Checks the camera's size and its limits on the battlefield.
 */
using System.Numerics;
using Engine;

namespace Client.Tests.battle;

public class CameraTests : BattleTest
{
    [Fact]
    public void A_higher_stage_shows_more_of_the_field()
    {
        Begin();
        var camera = Hud.cameraController;
        Hud.battleEffectManager.InitCameraScale(1.25f);
        Assert.Equal(1.25f, camera.Size);
        camera.UpdateCameraTransform(Vector2.Zero, 0.8f);
        // The factor applies to the size set for the stage: 1.25 times 0.8 is 1.
        Assert.Equal(1, camera.Size);
        camera.ReturnToDefault();
        PlayBattle(1);
        Assert.Equal(1.25f, camera.Size, 0.001f);
    }

    [Theory]
    [InlineData(-550, -200)]
    [InlineData(550, 300)]
    public void Close_to_somebody_at_the_edge_nothing_beyond_the_field_is_seen(float x, float y)
    {
        Begin();
        var corner = Stage.DesignSize / 2;

        Hud.cameraController.UpdateCameraTransform(new Vector2(x, y), 0.8f);

        var view = Hud.cameraController.Node;
        // Two opposite corners of the view are carried over to the stage. They must lie on or
        // outside the stage's own corners, give or take 0.01, or a strip beyond the field would
        // show.
        var (lower, upper) = (view.ToStage(-corner), view.ToStage(corner));
        Assert.True(lower.X <= 0.01f - corner.X && lower.Y <= 0.01f - corner.Y, $"{lower}");
        Assert.True(upper.X >= corner.X - 0.01f && upper.Y >= corner.Y - 0.01f, $"{upper}");
    }
}
