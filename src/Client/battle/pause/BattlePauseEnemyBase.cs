using Orvane.Battle.Unit;

namespace Orvane.SceneController;

/// <summary>An enemy in the pause screen; it leaves when it falls.</summary>
public sealed class BattlePauseEnemyBase : BattlePauseLine
{
    public void Initialize(EnemyBattleUnit enemy)
    {
        _enemyIcon.Picture = Stage.Assets.Picture(enemy.enemyUnitVO.master.icon_path);
        Initialize(enemy, enemy.enemyUnitVO.name);
    }

    protected override void OnUpdate()
    {
        if (view.unitVOBase.alive)
            base.OnUpdate();
        else
            Node.Destroy();
    }

    [Bound]
    private Image _enemyIcon = null!;
}
