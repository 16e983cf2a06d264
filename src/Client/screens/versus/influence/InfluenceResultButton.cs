using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.InfluenceBattle;

/// <summary>From the result to the page of the event that has ended.</summary>
public sealed class InfluenceResultButton : Component
{
    private void OnClick()
    {
        if (ClanMasterVO.Own is null || (InfluenceEvent.Closing ?? InfluenceEvent.Open) is not { } war)
            return;
        EventPageSceneController.Load(war.code, EVENT_ENTER_STATE.Top, null);
        _influenceResultDialog.Close();
    }

    [Bound]
    private InfluenceResult _influenceResultDialog = null!;
}
