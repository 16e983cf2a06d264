using Orvane.Battle.Unit;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.Battle.UI;

/// <summary>The bar under an enemy.</summary>
public class UpperEnemyUnitInfo : UpperUnitInfo
{
    public EnemyBattleUnit enemyBattleUnit { get; private set; } = null!;

    public virtual void Init(EnemyBattleUnit view)
    {
        enemyBattleUnit = view;
        InitBuffFrame();
        view.info.OnBuffNotify += _buffFrame.BuffNotify;
        var enemy = view.enemyUnitVO;
        _attrIcon.Set(enemy.master.attribute_kind);
        _nameText.Text = MasterVO.Instance.EnemyUnitMasterDic[enemy.code].name;
        _hpGauge.Begin(ShareOf(enemy.real_hp, enemy.max_hp));
    }

    protected override System.Numerics.Vector2 PlaceAt(BattleUnitBase view) => view.Chip.Above(0, -distance);

    protected override void OnUpdate()
    {
        if (enemyBattleUnit != null)
            UpdateInfo(enemyBattleUnit.enemyUnitVO);
    }

    protected virtual void UpdateInfo(EnemyUnitVO enemy) => _hpGauge.Share = ShareOf(enemyBattleUnit.SeenHp, enemy.max_hp);

    [Bound(Below = true)]
    protected Label _nameText = null!;

    [Bound(Below = true)]
    private AttrIcon _attrIcon = null!;

    private const float distance = 34;
}
