using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.WorldBoss;

/// <summary>All enemies of a boss: those that have fallen, the one that is fought, and those behind it.</summary>
public sealed class WorldBossEnemyListDialog : DialogBase
{
    public void Initialize(WorldBossMasterVO worldBossMaster)
    {
        foreach (var enemy in MasterVO.Instance.world_boss_enemy_masters.Where(row => row.world_boss_code == worldBossMaster.code))
            Dialogs.New<WorldBossEnemyListItem>(_worldBossEnemyListItemParent).Initialize(enemy, null);
    }

    [Bound]
    private Node _worldBossEnemyListItemParent = null!;
}
