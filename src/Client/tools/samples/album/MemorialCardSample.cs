/*
 * Opens the card album on a partly filled collection and steps through its windows and card views.
 * Show prepares the player's cards before it loads the scene, and Enter works on the list that the
 * scene brings.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.MemorialCard;
using Scenes.Shared;

namespace Orvane.Tools;

/// <summary>The album with two thirds of its cards, each window of switches, a card that is missing, and one as large as can be.</summary>
public sealed class MemorialCardSample : ISample
{
    public IReadOnlyList<string> States => ["fighter", "sort", "filter", "missing", "large", "on its side"];

    public void Show(Stage stage)
    {
        // Begins the sample session even if a server has let a player in, since the cards below
        // are written into it.
        SampleGame.Begin();
        MemorialCardTutorialState.Instance.tutorial_view_flg = true;
        var cards = MasterVO.Instance.memory_masters;
        // Leaves out places 1, 4, 7 and so on. Counts run from 5 down to 1 and each sixth card is
        // a favorite: place 6 gets a count of 4 and is one.
        for (int place = 0; place < cards.Count; place++)
            if (place % 3 != 1)
            {
                var card = MemorialCardVO.OfPlayer(cards[place].code);
                (card.count, card.favorited) = (5 - place % 5, place % 6 == 0);
            }
        SceneLoader.Instance.LoadSceneAsync(SceneName.MemorialCard, static scene =>
            ((MemorialCardSceneController)scene).manager.Initialize()
        );
    }

    public void Enter(Stage stage, string state)
    {
        var list = stage.Root.GetBelow<MemorialCardList>()!;
        // Closes what an earlier state may have left open, so that windows don't pile up.
        list.Node.GetAllBelow<Balloon>().ForEach(static balloon => balloon.Hide());
        switch (state)
        {
            case "fighter":
                list.Node.Find("BtnUnit")!.Get<Toggle>()!.IsOn = true;
                break;
            case "sort":
                stage.Root.GetBelow<MemorialCardShapinTab>()!.Show();
                break;
            case "filter":
                stage.Root.GetBelow<MemorialCardFilterBallon>()!.Show();
                break;
            case "missing":
                Choose(stage, isOwned: false);
                break;
            // Both states choose an owned card and enlarge it; only the second then turns it,
            // which needs the close-up first.
            case "large" or "on its side":
                Choose(stage, isOwned: true);
                // The card is there with its picture.
                stage.Timers.Delay(0.5, () =>
                {
                    stage.Root.GetBelow<SelectMemorialCradManager>()!.OnClickCard();
                    if (state == "on its side")
                        stage.Root.GetBelow<MemorialCardCloseUP>()!.OnClickDisplayRotationButton();
                });
                break;
        }
    }

    private static void Choose(Stage stage, bool isOwned)
    {
        // Reads as (card is not null) == isOwned: with false it finds the first row without a
        // card, with true the first with one.
        var row = stage.Root.GetBelow<MemorialCardScrollView>()!.tableData.Find(row => row.memorialCardVO is not null == isOwned)!;
        row.Select(row);
    }
}
