/*
 * Runs the screen for opening packs on made-up contents and takes it to each of its stages. Show
 * sets what the player already owns, then Open builds the screen and keeps it in a field. Enter
 * drives that screen by its own methods, so Show must have run first; "crowd" replaces it with a
 * new one.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Orvane.Tools;

/// <summary>A pack that is still shut, its cards, one that becomes complete, and all that came at once.</summary>
public sealed class PackOpenScreenSample : ISample
{
    public IReadOnlyList<string> States => ["torn", "cards", "turned", "complete", "overview", "crowd"];

    public void Show(Stage stage)
    {
        SampleGame.Begin();
        // The counts must stand before Open, where the card data is taken from the packs. Card
        // 0053 starts at 4, so the one in the first pack can bring it to 5; card 0003 is at 5
        // already.
        App.core.playerVO.memorial_cards = [];
        MemorialCardVO.OfPlayer("code_memory_0053").count = 4;
        MemorialCardVO.OfPlayer("code_memory_0003").count = 5;
        var packs = new Dictionary<string, List<string>>
        {
            ["0"] = ["code_item_1140_0003", "code_item_1140_0053", "code_item_1140_0002"],
            ["1"] = ["code_item_1140_0005", "code_item_1140_0006", "code_item_1140_0002"],
        };
        Open(packs);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "torn":
                var pack = screen.Node.GetBelow<PackOpenScreenFlickWindow>()!;
                pack.FlickAction();
                // The tear stands still half-way.
                stage.Timers.Delay(0.6, () => pack.Get<Animator>()!.Speed = 0);
                break;
            case "cards":
                ShowCards();
                break;
            case "turned":
                ShowCards();
                screen.Node.GetBelow<PackOpenScreenCard>()!.OnClickCard();
                break;
            case "complete":
                ShowCards();
                screen.Node.GetBelow<PackOpenScreenCardOpenWindow>()!.OnClickAllOpenButton();
                break;
            case "overview":
                screen.SkipAction();
                break;
            case "crowd":
                screen.Node.Destroy();
                // The range gives 10 to 19, so two digits always complete the code. Skipping waits
                // for the callback, because the new screen has to load before it can be skipped.
                Open(new() { ["0"] = [.. Enumerable.Range(10, 10).Select(static number => $"code_item_1140_00{number}")] }, () =>
                    screen.SkipAction()
                );
                break;
        }
    }

    private PackOpenScreen screen = null!;

    private void Open(Dictionary<string, List<string>> packs, Action? whenLoaded = null)
    {
        // The parent puts the screen in front of the header; it is not opened through
        // ScreenManager.
        screen = Dialogs.New<PackOpenScreen>(ScreenManager.instance.infrontHeaderParent);
        screen.Initialize("code_item_1142_0001", packs, PackOpenCardData.Take(packs), whenLoaded);
    }

    private void ShowCards()
    {
        // The pattern "is var" matches null as well, hence the second test. Without a pack window
        // below the screen, nothing happens.
        if (screen.Node.GetBelow<PackOpenScreenFlickWindow>() is var pack && pack != null)
            pack.ChangeWindow();
    }
}
