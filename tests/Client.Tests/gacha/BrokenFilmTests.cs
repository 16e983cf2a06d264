/*
 * Hands the result scene a finished draw of one fighter while the game runs on a content folder of
 * the test's own, and checks that shelf and fighter come all the same and that the log names the
 * film.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.gacha;

/// <summary>The films of draws can't be read.</summary>
public class BrokenFilmTests() : GameTest(Path.Combine(ContentFolders.Root, "tests", "Client.Tests", "gacha", "content"))
{
    [Fact]
    public void A_draw_goes_on_without_its_film()
    {
        SampleGame.LogIn();
        var fighter = App.core.unitVOs[0];
        GachaResultSceneController.LoadFinished(
            "code_gacha_0002_0001",
            new GachaResultVO { items = [new() { unit = fighter, quantity = 1 }] },
            null
        );
        PlayUntil(() => IsShown("ListTapScrren"), "the books on their shelf");
        Play(0.5);
        Tap("ListTapScrren");
        PlayUntil(() => IsShown("TapHint"), "the fighter");
        Expect("has no Film");
    }
}
