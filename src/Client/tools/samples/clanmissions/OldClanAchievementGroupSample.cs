/*
 * Puts the panel of alliance missions under the behind-header parent, with one mission already
 * achieved. The war and the mission are set before the panel is created and shown.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.Achievement;

namespace Orvane.Tools;

/// <summary>The alliance's missions as a panel for other screens.</summary>
public sealed class OldClanAchievementGroupSample : ISample
{
    public void Show(Stage stage)
    {
        SampleGame.OpenHeader();
        SampleWar.Join();
        SampleWar.Reach("2_01_1", AchievementVO.STATUS.ACHIEVED);
        var panel = Dialogs.New<OldClanAchievementGroup>(ScreenManager.instance.behindHeaderParent);
        // The raid is opened by the enemy's name_group, which is looked up from its code.
        panel.Init(
            static enemy => MissionTargets.OpenRaid(MasterVO.Instance.EnemyUnitMasterDic[enemy].name_group),
            MissionTargets.OpenSkill,
            null
        );
        panel.Show();
    }
}
