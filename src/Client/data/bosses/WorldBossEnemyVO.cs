using R3;

namespace Orvane.VO;

/// <summary>The hit points that all players have left an enemy of the world boss.</summary>
public class WorldBossEnemyVO
{
    public string world_boss_enemy_code;
    public int hp;

    private ReactiveProperty<int>? x_hpProperty;

    public ReactiveProperty<int> hpProperty =>
        x_hpProperty ??= new ReactiveProperty<int>(hp = MasterVO.Instance.WorldBossEnemyMasterDic[world_boss_enemy_code].Standing(hp));
}
