/*
 * Opens the inventory dialog of a player logged in to the test server, and checks that a box can
 * be used and another item can't. The constructor logs in before each test, as xUnit makes a new
 * object for each.
 */
using Client.Tests.net;
using Engine;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home;

namespace Client.Tests.inventory;

/// <summary>The player's things, with a server that knows what lies in the boxes.</summary>
public class InventoryTests : OnlineTest
{
    public InventoryTests()
    {
        LogInAndWait();
    }

    [Fact]
    public void A_box_stands_first_and_gives_what_is_in_it()
    {
        Open();
        var box = Chosen;
        Assert.Equal((int)ItemMasterVO.ITEM_KIND.BOX, box.kind);
        // Kept as a number, since the same row object is read again after the server's answer: 3
        // boxes must then be 2.
        int boxes = box.have_num;
        Tap("UseButton");
        PlayUntil(() => IsShown("GetItemDialog(Clone)") && IsFree);
        Assert.Equal(boxes - 1, box.have_num);
    }

    [Fact]
    public void What_is_no_box_can_not_be_opened()
    {
        Open();
        var dialog = Stage.Root.GetBelow<InventoryDialog>()!;
        // Chosen by its code straight through the dialog's handler, so the test needn't know where
        // the ticket stands in the list.
        dialog.OnClickItemIcon(MasterVO.Instance.item_masters.Find(item => item.kind == (int)ItemMasterVO.ITEM_KIND.SPEED_TICKET)!.code);
        Play(0.2);
        Assert.False(Find("UseButton").Get<Button>()!.Interactable);
        // Tapping the disabled button must change nothing: the text still says that the item can't
        // be used.
        Tap("UseButton");
        Assert.Equal("このアイテムは使用出来ません", Find("UsualText").Get<Label>()!.Text);
    }

    private ItemMasterVO Chosen =>
        Stage.Root.GetBelow<InventoryListScrollView>()!.tableData.Find(static row => row.isSelected())!.itemMaster;

    private void Open()
    {
        var dialog = Dialogs.New<InventoryDialog>();
        dialog.Initialize();
        DialogManager.Open(dialog);
        Play(0.5);
    }
}
