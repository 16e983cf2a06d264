using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Where a player joins one of the alliances of an event.</summary>
public static class InfluenceSelectedTeamSceneController
{
    /// <param name="callback">Runs when the player has chosen.</param>
    public static void Load(EventMasterVO vo, Action? callback)
    {
        NotYet.Tell($"{vo.name}の同盟えらび");
        callback?.Invoke();
    }
}
