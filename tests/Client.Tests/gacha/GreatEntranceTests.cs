/*
 * Plays the result scene with a finished draw handed to it, so nothing has to be drawn first. The
 * test hurries through film and pages by taps, each sent only after the thing it is meant for has
 * shown.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.gacha;

public class GreatEntranceTests : GameTest
{
    /// <summary>Of whoever hurries only the great are shown, and their pages are taken at once: the light with which they come hides them still.</summary>
    [Fact]
    public void Who_taps_into_the_white_light_sees_nevertheless_whom_it_has_brought()
    {
        SampleGame.LogIn();
        // Three of a thing and one new fighter: the fighter is the one whose page must still show
        // after the skip.
        GachaResultSceneController.LoadFinished(
            "code_gacha_0002_0001",
            new()
            {
                items =
                [
                    new() { item = new("code_item_1004_0001", 3), quantity = 3 },
                    new()
                    {
                        unit = UnitVO.FindByCode("code_unit_3332_01")!,
                        quantity = 1,
                        isNewUnit = true,
                    },
                ],
            },
            null
        );
        PlayUntil(() => IsShown("MovieSkipButton") && !SceneLoader.Instance.IsSwitching, "the film");
        Play(0.5);
        Tap("MovieSkipButton");
        Play(0.5);
        Tap(Vector2.Zero);
        PlayUntil(() => IsShown("SkipButtonGO"), "a page");
        Tap("SkipButtonGO");
        PlayUntil(() => IsShown("GachaResultUnitInfo"), "the fighter");
        // The first tap falls into the light and must not close the page; only the second, half a
        // second later, does.
        Tap(Vector2.Zero);
        Play(0.5);
        Assert.True(IsShown("GachaResultUnitInfo"));
        Tap(Vector2.Zero);
        PlayUntil(() => !IsShown("GachaResultUnitInfo"), "an end");
    }
}
