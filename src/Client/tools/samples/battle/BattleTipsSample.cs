/*
 * Shows the loading tips for three enemies: after the login, Show hands their masters to the tips
 * control and requests their figure sheets. Enter then reports the load as complete.
 */
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Tools;

/// <summary>Pages about the enemies before their battle.</summary>
public sealed class BattleTipsSample : ISample
{
    public IReadOnlyList<string> States => ["ready"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var enemies = MasterVO.Instance.EnemyUnitMasterDic;
        SceneLoader.Instance.battleloadtipscontrol.Initialize([.. pages.Select(code => enemies[code])]);
        foreach (string code in pages)
            SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(enemies[code].chip_path, static _ => { });
    }

    public void Enter(Stage stage, string state)
    {
        var tips = SceneLoader.Instance.battleloadtipscontrol;
        // The callback is replaced by an empty one before completion is reported, so nothing
        // follows the tips.
        tips.SetCallBack(static () => { });
        tips.SendLoadComplete();
    }

    private static readonly string[] pages = ["code_enemy_0001", "code_enemy_0004", "code_enemy_0016"];
}
