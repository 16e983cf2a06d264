using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.MemorialCard;

namespace Orvane.Tools;

/// <summary>A pack that is still shut, its cards, one that becomes complete, and all that came at once.</summary>
public sealed class PackOpenScreenSample : ISample
{
    public IReadOnlyList<string> States => ["torn", "cards", "turned", "complete", "overview"];

    public void Show(Stage stage)
    {
        SampleGame.Begin();
        App.core.playerVO.memorial_cards = [];
        MemorialCardVO.OfPlayer("code_memory_0053").count = 4;
        MemorialCardVO.OfPlayer("code_memory_0003").count = 5;
        var packs = new Dictionary<string, List<string>>
        {
            ["0"] = ["code_item_1140_0003", "code_item_1140_0053", "code_item_1140_0002"],
            ["1"] = ["code_item_1140_0005", "code_item_1140_0006", "code_item_1140_0002"],
        };
        screen = Dialogs.New<PackOpenScreen>(ScreenManager.instance.infrontHeaderParent);
        screen.Initialize("code_item_1142_0001", packs, PackOpenCardData.Take(packs), null);
    }

    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "torn":
                screen.Node.GetBelow<PackOpenScreenFlickWindow>()!.FlickAction();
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
        }
    }

    private PackOpenScreen screen = null!;

    private void ShowCards()
    {
        if (screen.Node.GetBelow<PackOpenScreenFlickWindow>() is var pack && pack != null)
            pack.ChangeWindow();
    }
}
