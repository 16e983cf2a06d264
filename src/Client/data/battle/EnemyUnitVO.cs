using R3;

namespace Orvane.VO;

/// <summary>An enemy as the screen knows it.</summary>
public class EnemyUnitVO : UnitVOBase
{
    public string code;
    public string chip_path;
    public string thumb_small_path;
    public string thumb_large_path;
    public string graphic;
    public string size;
    public int real_hp;
    public int real_mp;
    public int max_hp;
    public int max_mp;
    public int real_barrier_hp;
    public int max_barrier_hp;
    public readonly ReactiveProperty<long> total_be_damage = new(0);
    public readonly ReactiveProperty<long> accumulation_damage = new(0);
    public string enemy_group_code;

    /// <summary>The enemy's place on the field; 0 and less while it is not there.</summary>
    public int pos = 1;

    /// <summary>Whom it hates most; 0 for nobody.</summary>
    public int hate_unit_id;

    /// <summary>Points left until the enemy's stance breaks, of <see cref="max_break_hp"/>.</summary>
    public int break_hp;
    public int max_break_hp;

    public EnemyUnitMasterVO master => field ??= MasterVO.Instance.EnemyUnitMasterDic[code];

    public bool hasBarrier => master is { attribute_barrier_hp: >= 1, attribute_barrier_kind: not 0 };

    public GameInfoVO.ATTR barrirAttr => (GameInfoVO.ATTR)master.attribute_barrier_kind;

    public bool IsLarge => size == EnemyUnitMasterVO.Large;
}
