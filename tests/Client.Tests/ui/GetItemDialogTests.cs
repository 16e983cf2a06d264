/*
 * Opens the dialog that shows received items and units page by page, and checks how taps and
 * waiting turn its pages. Open logs in, builds the dialog from the first items and units of the
 * sample player and lets it appear; its callback raises ended, by which the tests see whether the
 * dialog has gone on.
 */
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;

namespace Client.Tests.ui;

public class GetItemDialogTests : GameTest
{
    private int ended;

    /// <summary>
    /// A page holds eight icons, and units get pages of their own: 17 items fill three pages and 2
    /// units a fourth, so the fourth tap ends it. With nothing to show, one tap is still needed.
    /// </summary>
    [Theory]
    [InlineData(17, 2, 4)]
    [InlineData(8, 0, 1)]
    [InlineData(0, 3, 1)]
    [InlineData(0, 0, 1)]
    public void Taps_turn_the_pages_and_the_last_one_goes_on(int items, int units, int taps)
    {
        Open(items, units);
        for (int tap = 1; tap < taps; tap++)
        {
            Tap("Text");
            Play(0.6);
            Assert.Equal(0, ended);
        }
        Tap("Text");
        Play(0.6);
        Assert.Equal(1, ended);
        Assert.False(DialogManager.isOpenAnyDialog);
    }

    [Fact]
    public void A_tap_while_a_page_turns_skips_none()
    {
        Open(17, 0);
        Tap("Text");
        Tap("Text");
        Tap(new System.Numerics.Vector2(-500, 0));
        Play(0.6);
        // The third page of 17 items would hold a single icon, so eight icons mean that the quick
        // taps did not get that far.
        Assert.Equal(8, Icons);
        Assert.Single(DialogManager.dialogBaseCollection);
    }

    [Fact]
    public void By_themselves_they_turn_until_the_player_looks_at_something()
    {
        Open(24, 0, autoClose: true);
        Play(0.9);
        Find("ItemIconParent")[0].GetBelow<Button>()!.Press();
        Play(4);
        Assert.Equal(0, ended);
        Assert.True(IsShown("ItemDetailDialog(Clone)") || IsShown("WeaponDetailDialog(Clone)"));
    }

    private int Icons => Find("ItemIconParent").ChildCount;

    private void Open(int items, int units, bool autoClose = false)
    {
        SampleGame.LogIn();
        DialogManager.Open(
            GetItemDialog.Build(
                App.core.items.GetRange(0, items),
                "以下のアイテムを入手しました",
                () => ended++,
                units == 0 ? null : App.core.unitVOs.GetRange(0, units),
                autoClose
            )
        );
        Play(0.4);
    }
}
