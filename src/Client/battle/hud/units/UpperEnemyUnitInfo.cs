using Orvane.Battle.Unit;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.Battle.UI;

/// <summary>The bar under an enemy; over one who stands behind others.</summary>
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
        _hpGauge.Initialize(enemy.real_hp, enemy.max_hp);
    }

    protected override System.Numerics.Vector2 PlaceAt(BattleUnitBase view) =>
        enemyBattleUnit.IsInRear ? view.Chip.Above(1, overHead) : view.Chip.Above(0, -distance);

    protected override void PlaceName()
    {
        // Whoever runs up to somebody would have his name over another's; that of his skill is there to be read.
        _nameText.Enabled = enemyBattleUnit.Body.Position == default;
        bool isBarAbove = enemyBattleUnit.IsInRear;
        SkillWord.Node.Position = new(0, isBarAbove ? overBar : overBody);
        // Over its own body: elsewhere they would cover the name of whoever stands behind it, or its own.
        _buffPopUps.Node.Position = new(0, isBarAbove ? -overBar : onBody);
    }

    protected override void OnUpdate()
    {
        if (enemyBattleUnit != null)
            UpdateInfo(enemyBattleUnit.enemyUnitVO);
    }

    protected virtual void UpdateInfo(EnemyUnitVO enemy) => _hpGauge.ChangeGauge(enemyBattleUnit.SeenHp, enemy.max_hp);

    [Bound]
    protected Label _nameText = null!;

    [Bound]
    private AttrIcon _attrIcon = null!;

    private const float distance = 34;
    private const float overHead = 22;
    private const float overBar = 46;
    private const float overBody = 150;
    private const float onBody = 88;
}
