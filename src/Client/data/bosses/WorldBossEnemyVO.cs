using Orvane.Core;
using R3;

namespace Orvane.VO;

/// <summary>The hit points that all players have left an enemy of the world boss.</summary>
public class WorldBossEnemyVO
{
    public string world_boss_enemy_code;
    public int hp;

    /// <summary>Rises with each blow, so that an answer that was long on its way undoes no later news.</summary>
    public long struck_at;

    private ReactiveProperty<int>? x_hpProperty;

    public ReactiveProperty<int> hpProperty =>
        x_hpProperty ??= new ReactiveProperty<int>(hp = MasterVO.Instance.WorldBossEnemyMasterDic[world_boss_enemy_code].Standing(hp));

    /// <summary>The server has told of it. Whoever watches it already hears of that too.</summary>
    public void TakeOver()
    {
        if (MasterVO.Instance.WorldBossEnemyMasterDic.Find(world_boss_enemy_code) is { worldBossEnemy: not null } known)
            known.UpdateHp(hp, struck_at);
        else
            App.core.worldBossEnemyVOs.Add(this);
    }
}
