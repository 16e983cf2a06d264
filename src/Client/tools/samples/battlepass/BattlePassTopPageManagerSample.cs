/*
 * Loads the battle pass scene and, for a named state, calls the click handler on its page.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.BattlePass;

namespace Orvane.Tools;

/// <summary>The season's pass on a server of its own, a few pages in.</summary>
public sealed class BattlePassTopPageManagerSample : ISample
{
    public string Scene => "BattlePass";

    public bool IsOnline => true;

    public IReadOnlyList<string> States => ["levels", "locked"];

    public void Show(Stage stage)
    {
        // Set before the load, so that the page finds the flag at 2 when it opens.
        foreach (var season in MasterVO.Instance.battle_pass_masters)
            EventStatus.Instance.GetEventState(season.code).tutorial_view_flg_num = 2;
        BattlePassSceneController.Load(null, BattlePassMasterVO.Kinds.Normal);
    }

    /// <summary>
    /// Needs the page that Show has loaded; any state but "levels" takes the locked button.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        var page = stage.Root.GetBelow<BattlePassTopPageManager>()!;
        if (state == "levels")
            page.OnClickActionPointConfirmButton();
        else
            page.OnClickLockedButton();
    }
}
