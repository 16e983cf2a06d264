using Orvane.VO;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle.BattleInfo;

/// <summary>A status that starts or ends, or one of those that a unit has.</summary>
public sealed class Buff
{
    public int kind;
    public bool start;
    public bool buff;
    public int attr;
    public int level;
    public int value;
    public string ability_code;
    public string buff_code;
    public int stack;
    public bool is_show_popup;
    public bool is_begin;
    public Unit actor;

    /// <summary>All that the unit has at that moment, in the engine's order.</summary>
    public List<Buff> CurrentBuffList { get; set; } = [];

    /// <summary>Null as long as the master data has no row for it.</summary>
    public BuffMasterVO? buffMaster => field ??= MasterVO.Instance.buff_masters.Find(Fits);

    /// <summary>Some kinds raise or lower and have a row for each; stacks have one for each code.</summary>
    private bool Fits(BuffMasterVO row) =>
        kind == (int)BuffKinds.StackBuff
            ? row.code == buff_code
            : row.kind == kind
                && (
                    row.buff == buff
                    || (BuffKinds)kind
                        is not (
                            BuffKinds.Resist
                            or BuffKinds.Speed
                            or BuffKinds.Offense
                            or BuffKinds.CriticalUp
                            or BuffKinds.MaxHp
                            or BuffKinds.Mind
                            or BuffKinds.Double
                            or BuffKinds.AttackDamageBuff
                            or BuffKinds.DefenseDamageBuff
                        )
                );
}
