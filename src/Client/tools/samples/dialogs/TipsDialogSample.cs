/*
 * Shows the descriptions of the first five quests as one tip text, joined by line breaks.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Tools;

public sealed class TipsDialogSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        TipsDialog.Show(string.Join('\n', MasterVO.Instance.quest_masters.Take(5).Select(static quest => quest.description)));
    }
}
