/*
 * Covers the widgets that hide or move pictures and the scalers that fit the canvas to a screen
 * with a notch. Fade moves the Range of a FadeImage, or of a Mask by way of FadeUI: FadeOut runs
 * it from 1 to 0, FadeIn from 0 to 1, and a callback follows at the end. The scaler tests set
 * Stage.Screen to a size and a safe area, let the scalers work, and compare scale, position and
 * camera size with values worked out from 640 units of height.
 */
using Engine;
using Orvane.UI;

namespace Client.Tests.ui.widgets;

/// <summary>What covers and uncovers, and what moves within its picture.</summary>
public class FadeTests : GameTest
{
    private readonly Node node;
    private readonly List<string> ended = [];

    public FadeTests() => node = new("Cover") { Extent = new(100) };

    [Fact]
    public void A_new_fade_replaces_the_running_one_whose_end_never_runs()
    {
        var cover = node.Add<FadeImage>();
        var fade = node.Add<Fade>();
        Frame();
        // At Range 0 there is nothing to draw, and the cover is switched off.
        Assert.Equal((0f, false), (cover.Range, cover.Enabled));
        fade.FadeOut(0.5f, () => ended.Add("out"));
        Play(0.2);
        // 0.2 of 0.5 seconds have passed: 1 - 0.4 = 0.6.
        Assert.InRange(cover.Range, 0.5f, 0.7f);
        Assert.True(cover.Enabled);

        fade.FadeIn(0.5f, () => ended.Add("in"));
        // The new fade starts at its own beginning and doesn't go on from the 0.6 that the old one
        // had reached.
        Assert.Equal(0, cover.Range);
        Play(0.6);
        // The first fade would have ended by now too; that "out" is missing shows that its
        // callback was dropped.
        Assert.Equal((1f, "in"), (cover.Range, string.Concat(ended)));
        fade.FadeOut(0.1f, () => ended.Add("again"));
        Play(0.2);
        Assert.Equal((0f, false, "inagain"), (cover.Range, cover.Enabled, string.Concat(ended)));
    }

    [Fact]
    public void What_is_masked_comes_along_the_masks_picture()
    {
        var mask = node.Add<Mask>();
        node.Add<FadeUI>();
        node.Add<Fade>().FadeIn(0.2f);
        Assert.Equal(0, mask.Range);
        Play(0.3);
        Assert.Equal(1, mask.Range);
    }

    [Fact]
    public void A_picture_runs_through_its_rectangle_until_it_is_told_to_end()
    {
        var move = Stage.Assets.Template("templates/samples/widgets/Looks").Create().GetBelow<UVLinearMove>()!;
        var image = move.Get<Image>()!;
        move.StartMove();
        // A tenth of the picture a second: after twelve seconds it has gone round once.
        Play(12);
        Assert.Equal(0.2f, image.Part.Left, 0.01f);
        move.EndMove();
        Play(0.2);
        // Ending the move also puts the whole picture back, wherever the run had got to.
        Assert.Equal(new Area(0, 0, 1, 1), image.Part);
    }

    /// <summary>
    /// An inset at the bottom is what shrinks the canvas; space lost at the top (second row) or at
    /// the sides (fourth) leaves the rate at 1. In the third row the rate is 1125 / 1042 ≈ 1.08,
    /// with 1042 being 20 less than the safe height. The shift is half the inset of 63 in canvas
    /// units: 31.5 * 640 / 1042 ≈ 19.3.
    /// </summary>
    [Theory]
    [InlineData(1136, 640, 0, 0, 1136, 640, 1, 0)]
    [InlineData(2436, 1125, 0, 0, 2436, 1062, 1, 0)]
    [InlineData(2436, 1125, 132, 63, 2172, 1062, 1125f / 1042, 63 * 0.5f * 640 / 1042)]
    [InlineData(2436, 1125, 132, 0, 2172, 1125, 1, 0)]
    public void A_notch_makes_everything_smaller_and_moves_it_up(
        float width,
        float height,
        float left,
        float bottom,
        float safeWidth,
        float safeHeight,
        float rate,
        float up
    )
    {
        var scaler = Stage.Root.GetBelow<MyCanvasScaler>()!;
        Stage.Screen = new(width, height, new(left, bottom, safeWidth, safeHeight));
        scaler.ReCanvasScaler();
        Play(0.05);
        Assert.Equal(rate, scaler.rate, 0.0001f);
        Assert.Equal(1 / rate, scaler.Node.Scale.X, 0.0001f);
        // The shift shrinks with the canvas, so the node ends about 17.9 up and not 19.3.
        Assert.Equal(up / rate, scaler.Node.Position.Y, 0.001f);
    }

    /// <summary>The layers of a battle beside the canvas follow it, and so do the cameras over dialogs.</summary>
    [Fact]
    public void What_stands_beside_the_canvas_becomes_smaller_with_it()
    {
        Stage.Screen = new(2436, 1125, new(132, 63, 2172, 1062));
        var scalers = Stage.Assets.Template("templates/samples/widgets/Scalers").Create();
        Play(0.05);
        var battle = scalers.GetBelow<MyBattleCanvasScaler>()!;
        // This rate is the inverse of the canvas scaler's: 1042 / 1125 ≈ 0.926, used directly as
        // the scale of the fighters.
        Assert.Equal(1042f / 1125, battle.scaleRate, 0.0001f);
        Assert.Equal(battle.scaleRate, scalers.Find("Fighters")!.Scale.X);
        // A quarter of the inset here, where the canvas moves by half of it: 15.75 * 640 / 1042 ≈
        // 9.7.
        Assert.Equal(63 * 0.25f * 640 / 1042, battle.panelDifPos.Y, 0.001f);

        var effects = scalers.Find("Effects")!.Get<Camera>()!;
        Assert.Equal(Camera.NaturalSize / 2, effects.Size, 0.001f);
        Assert.Equal(scalers.Find("Panel")!.StagePosition, effects.Node.StagePosition);

        var portraits = scalers.Find("Portraits")!;
        // The canvas is scaled first, and the camera over dialogs initialised after it is expected
        // to be smaller by the same 1042 / 1125.
        Stage.Root.GetBelow<MyCanvasScaler>()!.SettingCanvasScaler();
        portraits.Get<Scenes.Shared.OnModalCameraResize>()!.Initialize();
        Assert.Equal(Camera.NaturalSize * 1042 / 1125, portraits.Get<Camera>()!.Size, 0.001f);
    }
}
