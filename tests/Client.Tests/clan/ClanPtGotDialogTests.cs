/*
 * Plays the dialog that tells what was earned for an alliance, opened from a sample, and checks
 * that being hidden and shown again stops it neither before its rows have come nor after its total
 * has.
 */
using Orvane.Tools;
using Scenes.Clan;

namespace Client.Tests.clan;

public class ClanPtGotDialogTests : GameTest
{
    [Fact]
    public void What_was_done_for_an_alliance_goes_on_after_another_window()
    {
        new ClanPtGotDialogSample().Show(Stage);
        var dialog = Stage.Root.GetBelow<ClanPtGotDialog>()!;
        Play(0.5);
        // Whoever clicks on from the window before has seen no row yet.
        dialog.onClickModal();
        Assert.False(IsShown("ClanPtGotTotal"));
        Assert.False(IsShown("TapText"));
        // Held back before a row has come, it still has to bring all three to rest at X 0.
        HoldBack();
        Play(1);
        Assert.Equal(3, Stage.Root.GetAllBelow<ClanPtGotListItem>().Count);
        Assert.All(Stage.Root.GetAllBelow<ClanPtGotListItem>(), static row =>
            Assert.Equal(0, row.Node.Find("Main")!.Position.X, tolerance: 0.01f)
        );

        // Two clicks with a frame between them bring the total without more time being played; the
        // click after the second pause closes the dialog.
        dialog.onClickModal();
        Frame();
        dialog.onClickModal();
        Assert.True(IsShown("ClanPtGotTotal"));
        HoldBack();
        Play(0.5);
        dialog.onClickModal();
        Play(1);
        Assert.False(IsShown("ClanPtGotDialog(Clone)"));

        void HoldBack()
        {
            dialog.ActiveHide();
            Frame();
            dialog.ActiveShow();
        }
    }
}
