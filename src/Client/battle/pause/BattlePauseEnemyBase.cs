using Orvane.Battle.Unit;
using Scenes.Gacha;

namespace Orvane.SceneController;

/// <summary>An enemy in the pause screen; it leaves when it falls.</summary>
public sealed class BattlePauseEnemyBase : BattlePauseLine
{
    public void InitializeEnemy(EnemyBattleUnit enemy)
    {
        _enemyIcon.Picture = Stage.Assets.Picture(enemy.enemyUnitVO.master.icon_path);
        Initialize(enemy, enemy.enemyUnitVO.name);
    }

    /// <summary>Nothing calls it; players see a rival's fighters by <see cref="BattlePauseUnitBase"/>.</summary>
    public void InitializePVP(PvPEnemyBattleUnit rival)
    {
        _enemyIcon.Node.Active = false;
        _pvpUnitIcon.Node.Active = true;
        _pvpUnitIcon.SetUnit(rival.unitVO.unitMaster);
        _pvpUnitIcon.HideIcons();
        Initialize(rival, rival.unitVO.unitMaster.name);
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

    [Bound]
    private GachaSelectIcon _pvpUnitIcon = null!;
}
