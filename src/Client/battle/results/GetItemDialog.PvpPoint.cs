using Scenes.PvP;

namespace Orvane.SceneController;

public sealed partial class GetItemDialog
{
    /// <summary>Adds what a duel has brought. Nothing opens it; players see it on the duel's own result.</summary>
    /// <param name="winCount">Victories in a row.</param>
    public void SetPvpPoint(bool isWin, int winCount, int itemCount)
    {
        var display = Dialogs.New<PvPGotItemDisplay>(_window);
        display.Node.SetEdges(bottom: belowWindow);
        display.Initialize(isWin, winCount, itemCount, gained: 0);
    }

    private const float belowWindow = -50;
}
