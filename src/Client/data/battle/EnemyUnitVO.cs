namespace Orvane.VO;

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
    public string enemy_group_code;
    public int pos;
    public int hate_unit_id;
    public int break_hp;
    public int max_break_hp;

    private EnemyUnitMasterVO? _master;

    public EnemyUnitMasterVO master => _master ??= MasterVO.Instance.EnemyUnitMasterDic[code];
}
