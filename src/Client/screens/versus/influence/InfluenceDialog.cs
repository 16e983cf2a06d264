using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.InfluenceBattle;

/// <summary>Whoever has fought is told once how he and his alliance have done.</summary>
public static class InfluenceDialog
{
    /// <param name="action">Runs when he has seen it.</param>
    /// <returns>False when there is nothing to tell, or he knows: then nothing runs.</returns>
    public static bool CheckInfluence(Action action)
    {
        if (InfluenceEvent.Closing is not { } war || !App.core.playerVO.belongToClan)
            return false;
        var seen = EventStatus.Instance.GetEventState(war.code);
        if (seen.clan_result_view_flg_num >= 0)
            return false;
        var result = Dialogs.New<InfluenceResult>();
        result.Initialize(action);
        DialogManager.Open(result);
        seen.clan_result_view_flg_num = shown;
        EventStatus.Instance.Save();
        return true;
    }

    private const int shown = 999;
}
