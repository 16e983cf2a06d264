using Orvane.Core;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>Where a player joins one of the alliances of an event.</summary>
public static class InfluenceSelectedTeamSceneController
{
    /// <param name="callback">Runs when the player has chosen.</param>
    public static void Load(EventMasterVO vo, Action? callback)
    {
        // Where a war has times to choose in, the player decides himself.
        if (ClanBattleMasterVO.GetShowClanMaster is { isRandomClanBattle: false } war && war.code == vo.code)
        {
            ClanSelectScreen.Open(war, callback);
            return;
        }
        NotYet.Tell($"{vo.name}の同盟えらび");
        callback?.Invoke();
    }
}
