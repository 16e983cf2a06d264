/*
 * Drives the present box through the buttons of the home scene and checks what is left in it, on
 * its badge and in its history. Each test enters home, may put presents into the server's records
 * with Fill, and then calls OpenBox. Rows, PageText and BadgeText read the stage afresh at each
 * call, so a test can wait on them with PlayUntil. Settle goes between one answer and the next
 * tap, because dialogs still opening or closing would be in the way.
 */
using System.Numerics;
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Presents;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Client.Tests.presents;

/// <summary>The present box, opened at home with the mouse; the server holds what is in it.</summary>
public class PresentBoxTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void Everything_is_taken_but_stamina_which_waits_until_it_is_wanted()
    {
        Enter(Place.Home);
        // At least two are needed: the stamina, which stays behind, and something else to take.
        int waiting = App.core.badgeVO!.present;
        Assert.InRange(waiting, 2, 99);
        Assert.Equal($"{waiting}", BadgeText);

        OpenBox();
        Assert.Equal(waiting, Rows.Count);
        Tap("ReceiveAllButton");
        PlayUntil(() => IsShown("UsualText"), "the message");
        // With 5 waiting the message says 4, since the stamina is left. The present that the event
        // pays then makes two rows, the next round leaves the stamina alone, and the last tap
        // empties the box.
        Assert.Equal($"{waiting - 1}件のプレゼントを受け取りました", Find("UsualText").Get<Label>()!.Text);
        // Some of it counted for an event, which pays at once.
        PlayUntil(() => Rows.Count == 2, "all but two");
        Settle();
        Tap("ReceiveAllButton");
        PlayUntil(() => Rows.Count == 1, "all but one");
        // The number comes by the live connection, in its own time.
        PlayUntil(() => BadgeText == "1");

        Settle();
        Tap("ReceiveAllButton");
        PlayUntil(() => Stage.Root.GetBelow<ConfirmDialog>() != null, "the reason");
        Assert.Equal("おにぎり以外のアイテムがありません。", Message);
        Settle();
        Tap("ConfirmButton");
        Settle();

        // Both numbers are read before the tap, because it changes the one and removes the row of
        // the other.
        int stamina = App.core.playerVO.ap;
        int count = Rows[0].presentVO.attach_num;
        Tap("AcceptButton");
        PlayUntil(() => IsShown("NoPresents"), "an empty box");
        PlayUntil(() => BadgeText is null);
        Assert.Equal(stamina + count, App.core.playerVO.ap);
        Assert.False(IsShown("ReceiveAllButton"));
        Assert.False(IsShown("WithoutApToggle"));

        Settle();
        Tap("HistoryButton");
        // The history holds all that waited at first and the one that the event paid. The stamina
        // was taken last and stands on top.
        Assert.Equal(waiting + 1, Rows.Count);
        Assert.Equal(ItemMasterVO.ITEM_KIND.AP, (ItemMasterVO.ITEM_KIND)Rows[0].presentVO.itemMasterVO!.kind);
        Assert.True(IsShown("ReceivedAtText"));
        Assert.False(IsShown("AcceptButton"));
    }

    [Fact]
    public void Who_takes_the_last_present_of_a_page_sees_the_one_before()
    {
        Enter(Place.Home);
        // Brings the box to 51 whatever the player has already: with 3 waiting, 48 are added. A
        // page holds 50, so one is left for the second.
        Fill(51 - Waiting, money, 1);
        OpenBox();
        Assert.Equal("1/2", PageText);
        Tap("NextPageButton");
        PlayUntil(() => PageText == "2/2", "the second page");
        Assert.Single(Rows);
        Settle();

        // With the 51st gone the second page no longer exists, and the box has to turn back by
        // itself.
        Tap("AcceptButton");

        PlayUntil(() => PageText == "1/1", "the only page");
        Assert.Equal(50, Rows.Count);
        Assert.False(IsShown("NextPageButton"));
    }

    [Fact]
    public void A_fighter_introduces_himself_and_the_box_comes_back()
    {
        Enter(Place.Home);
        // Looks for an item that stands for a fighter whom the player does not have yet; one he
        // already had would not be new to him.
        var absent = MasterVO.Instance.item_masters.Find(static item =>
            MasterVO.Instance.UnitMasterDic.ContainsKey(item.kind_code)
            && !App.core.unitVOs.Exists(unit => unit.unit_code == item.kind_code)
        )!;
        Fill(1, absent.code, 1);
        OpenBox();

        Tap("AcceptButton");

        PlayUntil(() => Stage.Root.GetBelow<UnitGetScreen>() != null && IsFree, "the fighter");
        Assert.Contains(App.core.unitVOs, unit => unit.unit_code == absent.kind_code);
        Assert.False(IsShown("PresentBoxDialog(Clone)"));
        Assert.False(IsShown("Btn_Back"));
        // The back key must not bring the box back while the fighter introduces himself; the taps
        // below lead on to it.
        Stage.PressBack();
        Settle();
        Assert.False(DialogManager.IsAnyInSight);
        PlayUntil(() => IsShown("PresentBoxDialog(Clone)"), "the box", meanwhile: () => Tap(Vector2.Zero));
        Settle();
        Tap("HistoryButton");
        Assert.True(IsShown("BackButton"));
        Tap(Stage.Root.GetBelow<PresentBoxDialog>()!.Node.Find("CloseButton")!.StagePosition);
        PlayUntil(() => !DialogManager.isOpenAnyDialog, "home");
    }

    private const string money = "code_item_0000_0001";

    private List<PresentItemData> Rows => Stage.Root.GetBelow<PresentBoxScrollView>()!.tableData;

    private string PageText => Find("PageText").Get<Label>()!.Text;

    /// <summary>What the seal on the button says; null when there is none.</summary>
    private string? BadgeText =>
        Find("PresentBoxButton").Find("NumberImage", hiddenToo: false) is var seal && seal != null ? seal.GetBelow<Label>()!.Text : null;

    /// <summary>
    /// Counted in the server's records and not read from the badge, which may lag behind.
    /// </summary>
    private int Waiting => OnServer(records => PresentBox.Waiting(records, App.core.playerVO.id, App.Now).Count);

    private void Fill(int count, string itemCode, int amount) =>
        OnServer(records =>
        {
            for (int i = 0; i < count; i++)
                PresentBox.Put(records, App.core.playerVO.id, "夜の便", itemCode, amount, App.Now);
        });

    private void OpenBox()
    {
        Tap("PresentBoxButton");
        PlayUntil(() => Stage.Root.GetBelow<PresentBoxDialog>() != null && IsFree, "the box");
        Settle();
    }

    /// <summary>Dialogs open, toasts and veils go.</summary>
    private void Settle()
    {
        // The answer comes first, and only then the pause, since what the answer opens or closes
        // needs the time after it.
        PlayUntil(() => IsFree, "an answer");
        Play(0.6);
    }
}
