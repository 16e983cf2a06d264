/*
 * Plays the way of a card pack through the real dialogs: buying, tearing open, turning the cards
 * and finding them again after a new login. Two shorter tests cover the place of a card's name and
 * a pack that is opened just as the day changes. AwaitDialog stands between the steps, because a
 * tap is of use only once a dialog has finished opening. Flick plays the gesture that tears a
 * pack, and Cards puts the player's collection into one line that can be compared.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using LocalServer.Items;
using LocalServer.Requests;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Scenes.MemorialCard;

namespace Client.Tests.packs;

/// <summary>From home to the shop's packs, and on to what is in them.</summary>
public class PackOpeningTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void Packs_are_bought_torn_open_and_turned_and_their_cards_are_there_after_the_next_login()
    {
        Enter(Place.Home);
        Tap("PackListButton");
        AwaitDialog<CardPacksDialog>();
        Tap("ChangePackDialogToggle");
        var pack = Rows[0].itemMasterVO;
        // The player may own some of these packs already, so later amounts are measured from here.
        int before = pack.have_num;
        Tap("BuyButton");
        AwaitDialog<BuyAndOpenPackDialog>();
        // Raises the amount from one to two, hence the "before + 2" below.
        Tap("PlusButton");
        // The list beneath has a BuyButton too, so the button is sought inside this dialog and
        // tapped by its position.
        Tap(Stage.Root.GetBelow<BuyAndOpenPackDialog>()!.Node.Find("BuyButton")!.StagePosition);
        AwaitDialog<BuyCompletionDialog>();
        Assert.Equal((before + 2, $"所持数 {before + 2}"), (pack.have_num, Find("HaveCount").Get<Label>()!.Text));
        Tap("ConfirmationButton");
        Play(0.6);

        Tap("ChangePackDialogToggle");
        Tap("OpenButton");
        AwaitDialog<BuyAndOpenPackDialog>();
        Tap("PlusButton");
        Tap(Stage.Root.GetBelow<BuyAndOpenPackDialog>()!.Node.Find("OpenButton")!.StagePosition);
        PlayUntil(() => IsShown("ImageTop") && IsFree, "the pack");
        // Two were bought and two are opened, which leads back to the number at the start.
        Assert.Equal(before, pack.have_num);
        Play(1);
        // Holding the touch for 1.1 seconds is too slow: the pack stays whole and "Said" is shown.
        // The quick one below tears it.
        Flick(seconds: 1.1);
        Play(1);
        Assert.True(IsShown("ImageTop") && IsShown("Said"));
        Flick();
        // Two packs with one card each: the first leads on to the next, the last leads back.
        foreach (var (count, next) in new[] { ("1/2", "次へ"), ("2/2", "戻る") })
        {
            PlayUntil(() => IsShown("AllOpenButton"), "a pack's card");
            Play(1);
            Assert.Equal((count, 1), (Find("PackOpenCountText").Get<Label>()!.Text, Stage.Root.GetAllBelow<PackOpenScreenCard>().Count));
            // Haste before a card is turned takes nothing from its moment.
            Stage.Root.GetBelow<PackOpenScreenCardOpenWindow>()!.ModalClickAction();
            Tap("AllOpenButton");
            Assert.Equal(1, Stage.Root.GetBelow<PackOpenScreenCard>()!.Get<Animator>()!.Speed);
            PlayUntil(() => IsShown("EndButton"), "its face");
            Assert.Equal(next, Find("EndWord").Get<Label>()!.Text);
            // Whoever clicked again here would have meant the card.
            Play(1.5);
            Tap("EndButton");
        }
        AwaitDialog<CardPacksDialog>();
        // Hidden nodes are searched too, so the screen has to be gone and not just out of sight.
        Assert.Null(Stage.Root.GetBelow<PackOpenScreen>(hiddenToo: true));

        string drawn = Cards();
        Assert.NotEmpty(drawn);
        // After a new login the collection comes from the server, which shows that the cards were
        // kept there and not only in the client.
        LogInAndWait();
        Assert.Equal(drawn, Cards());
    }

    /// <summary>In the middle it would seem to be the name of the card there.</summary>
    [Fact]
    public void A_cards_name_stands_below_that_card()
    {
        var sample = new PackOpenScreenSample();
        sample.Show(Stage);
        PlayUntil(() => IsShown("ImageTop"), "the pack");
        sample.Enter(Stage, "turned");
        // The name is filled in later than the pack appears, and an empty label would prove
        // nothing about its place.
        PlayUntil(() => Find("CardName").Get<Label>()!.Text.Length > 0, "a name");

        Assert.Equal(Stage.Root.GetBelow<PackOpenScreenCard>()!.Node.StagePosition.X, Find("CardName").StagePosition.X, tolerance: 1f);
    }

    /// <summary>Nothing more is asked of the server then: the next request leads to the title.</summary>
    [Fact]
    public void A_pack_that_was_torn_open_as_the_day_ended_shows_its_cards_first()
    {
        const string pack = "code_item_1142_0001";
        LogInAndWait();
        int player = App.core.playerVO.id;
        OnServer(records => Inventory.Put(records, player, pack, 1, App.Now));
        Enter(Place.Home);
        // The day changes at four in the morning. The clock is set four seconds before, and one of
        // them passes in the Play below, so about three are left at the tap.
        WaitFor(Server.World.Now.Date.AddHours(4).AddSeconds(-4));
        var dialog = Dialogs.New<BuyAndOpenPackDialog>();
        dialog.OpenInitialize(App.core.items.Find(static item => item.item_code == pack)!);
        DialogManager.Open(dialog);
        Play(1);
        // Holds back the reply to this one request, so that it arrives only after the change of
        // day, which the last assertion confirms.
        Server.Faults.Plan(new PlannedFault("gachas/open_pack", Fault.Late, Status: 5000));

        Tap(dialog.Node.Find("OpenButton")!.StagePosition);

        PlayUntil(() => IsShown("ImageTop") && IsFree, "the pack");
        Assert.True(App.loader.HasNextDayBegun);
    }

    /// <summary>
    /// Read anew at each use, since the toggle changes which packs the table holds.
    /// </summary>
    private List<CardPackListItemData> Rows => Stage.Root.GetBelow<CardPackListScrollView>()!.tableData;

    /// <summary>
    /// Sorted by code, so the order in which the server sends the cards makes no difference. Two
    /// cards a and b would give "a×1 b×2".
    /// </summary>
    private static string Cards() =>
        string.Join(
            ' ',
            App.core.playerVO.memorial_cards.OrderBy(static card => card.memorial_card_code, StringComparer.Ordinal)
                .Select(static card => $"{card.memorial_card_code}×{card.count}")
        );

    private void AwaitDialog<T>()
        where T : DialogBase
    {
        // Being there is not enough: the dialog must have ended its opening and the game must be
        // free for input. The type's name goes along to say what was waited for.
        PlayUntil(() => Stage.Root.GetBelow<T>() is var dialog && dialog != null && dialog.EndOpen && IsFree, typeof(T).Name);
        Play(0.2);
    }

    /// <summary>At once when the hand is quick: when the touch is first seen, it has already come to its end.</summary>
    private void Flick(double seconds = 0)
    {
        // The stroke runs from 150 left of the pack's middle to 150 right of it. Without seconds
        // no frame passes between Down and Up.
        var pack = Find("ImageTop").StagePosition;
        Stage.Pointer.Down(pack with { X = pack.X - 150 });
        if (seconds > 0)
            Play(seconds);
        Stage.Pointer.Move(pack with { X = pack.X + 150 });
        Stage.Pointer.Up(pack with { X = pack.X + 150 });
        Frame();
    }
}
