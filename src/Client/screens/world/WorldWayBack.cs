using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Lessons;

namespace Scenes.World;

/// <summary>The winner comes back to the map, with the quest's list open; the loser rests at home.</summary>
public sealed class WorldWayBack() : WayBack(SceneName.World)
{
    public override void Return(BattleVO battle, bool isWin, Action arrive)
    {
        if (App.core.selectedPartyKind == (int)PartyVO.KINDS.WORLD_BOSS)
            WorldSceneController.LoadWithOpenWorldBoss(arrive, AreaOfBoss(battle));
        else if (isWin)
            WorldSceneController.LoadWithOpenQuest(arrive, QuestToShow(battle), true, false, false, false, App.core.currentWorldCode);
        else
            HomeSceneController.Load(false, arrive);
    }

    private static string AreaOfBoss(BattleVO battle) =>
        MasterVO.Instance.WorldBossEnemyMasterDic.TryGetValue(battle.enemy_boss_enemy_code, out var boss)
            ? boss.worldBossMaster.area_code
            : "";

    /// <summary>The list on the map opens at this quest; at none when another battle follows.</summary>
    private static string QuestToShow(BattleVO battle)
    {
        bool isInFirstSteps = battle.quest_code == LessonBattle.Second && !TutorialDatas.HasHad(TutorialDatas.KIND.END);
        return isInFirstSteps || battle.battleResultVO.next_matching is not null ? "" : battle.quest_code;
    }
}
