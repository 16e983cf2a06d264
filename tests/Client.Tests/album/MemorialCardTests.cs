/*
 * Walks through the album as a player would: one pack is opened beforehand, then the list is
 * filtered by ownership, a card is marked as favourite and found again by that mark, and the back
 * key leads home. On the way BuyWhatIsMissing visits the packs offered for a missing card. Most
 * steps wait until the game is free, because the next tap needs the list or picture that the last
 * one has asked for.
 */
using Client.Tests.ways;
using Engine;
using LocalServer;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Client.Tests.album;

/// <summary>The album, opened from home.</summary>
public class MemorialCardTests() : WayTest(ReadyPlayer.Advanced)
{
    /// <summary>The shop's second.</summary>
    private const string special = "特製・思い出の包み";

    [Fact]
    public void A_card_is_shown_marked_and_found_again_after_the_filter_was_left()
    {
        // Of a pack that is gone: there is no switch for it any more.
        FilterStatus.Instance.packs.Add("code_of_last_year");
        Enter(Place.Home);
        App.proxy.inventoryProxy.AddItemVO("code_item_1140_0003", 1);
        bool isOpen = false;
        App.proxy.memorialCardProxy.PackOpen(MasterVO.Instance.ItemMasterDic["code_item_1142_0001"], 1, _ => isOpen = true);
        PlayUntil(() => isOpen);
        SceneLoader.Instance.HideHTTPConnectionModal();
        Play(0.5);

        Tap("MemorialSceneButton");
        PlayUntil(() => SceneLoader.Instance.currentSceneName == SceneName.MemorialCard && IsFree, "the album");
        PlayUntil(() => Stage.Root.GetBelow<TutorialDialog>() != null, "its help");
        Play(1);
        DialogManager.CloseAll();
        Play(1);
        int all = MasterVO.Instance.memory_masters.Count(static card => card.isOpen);
        // The filter still holds the code of the pack that is gone. If it counted, the list would
        // be shorter than the number of open cards.
        Assert.Equal(all, Rows.Count);
        BuyWhatIsMissing();
        int owned = App.core.playerVO.memorial_cards.Count;
        Assert.InRange(owned, 1, 3);

        PlayUntil(() => IsFree, "the album again");
        Tap("HavingToggle");
        Assert.Equal(owned, Rows.Count);
        Rows[^1].Select(Rows[^1]);
        PlayUntil(() => IsFree, "the card's picture");
        Tap("FavoriteBatch");
        // Every row here must have a card, which holds because the list was narrowed to owned ones
        // above.
        PlayUntil(() => Rows.Exists(static row => row.memorialCardVO!.favorited));
        PlayUntil(() => IsFree, "the album again");
        Play(0.5);
        Tap("FavoriteToggle");
        // Just one card was marked, so one row is left, and the page beside the list must show
        // that same card.
        Assert.Single(Rows);
        Assert.Equal(Rows[0].memoryMasterVO.name, Find("SelectCardWindow").Find("NameText")!.Get<Label>()!.Text);
        Stage.PressBack();
        AwaitScene(SceneName.Home);
    }

    /// <summary>Whoever opens packs that he has found on a missing card's page sees in the album what came out of them.</summary>
    private void BuyWhatIsMissing()
    {
        // The search also acts: it selects one missing card after another until the page of one
        // offers the special pack. First throws if none does.
        var missing = Rows.First(row =>
        {
            if (row.memorialCardVO is null)
                row.Select(row);
            return Special() != null;
        });
        Special()!.OnClickBuyButton();
        PlayUntil(() => Stage.Root.GetBelow<CardPacksDialog>() != null && IsFree, "the packs");
        var offers = Stage.Root.GetBelow<CardPackListScrollView>()!.tableData;
        Assert.Equal(offers[0], offers.Find(static offer => offer.isSelected(offer)));

        string code = missing.memoryMasterVO.code;
        // The card is given to the client's player alone, as if it had come out of a pack. The
        // call below plays the return from opening packs, after which the album's row must know
        // the card.
        App.core.playerVO.memorial_cards.Add(new MemorialCardVO { memorial_card_code = code });
        Stage.Root.GetBelow<CardPacksDialog>()!.Initialize([], pushBuyButton: false, isPackOpenComeback: true, updateCardListAction: null);
        Assert.NotNull(Rows.Find(row => row.memoryMasterVO.code == code)!.memorialCardVO);

        // Taken back, so that the caller counts only the cards that the opened pack has really
        // brought.
        App.core.playerVO.memorial_cards.RemoveAll(card => card.memorial_card_code == code);
        Play(1);
        DialogManager.CloseAll();
        Play(1);

        // Looks at the page anew with each call, as every selection may change the offers; null
        // means that the special pack is not among them.
        SelectScreenPackListItem? Special() =>
            Stage
                .Root.GetAllBelow<SelectScreenPackListItem>()
                .FirstOrDefault(static row => row.Node.Find("NameText")!.Get<Label>()!.Text == special);
    }

    /// <summary>
    /// Read from the scroll view each time, so that a changed filter shows at once. It needs the
    /// album to be open.
    /// </summary>
    private List<MemorialCardListItemData> Rows => Stage.Root.GetBelow<MemorialCardScrollView>()!.tableData;
}
