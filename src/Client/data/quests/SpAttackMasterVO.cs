using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

/// <summary>A campaign in which a fighter or a weapon hits certain enemies harder, or brings home more of an item.</summary>
public class SpAttackMasterVO : TerminableVO
{
    private const string unit = "unit";
    private const string weapon = "weapon";

    public int id;
    public string code;
    public int kind;

    /// <summary>The code of the fighter or weapon that has the bonus.</summary>
    public string sp_attack_from;
    public string sp_attack_item;
    public string sp_attack_enemy;
    public int hp;
    public string message;
    public int sort_order;

    public enum KIND
    {
        ITEM_UP = 10,
        ATTACK_DAMAGE_UP = 20,
        UNIT_DAMAGE_UP = 21,
    }

    public DateTime Begging_At => beginning_at.ToDateTimeOr(DateTime.MaxValue, unreadable: DateTime.MaxValue);

    public DateTime End_At => end_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MinValue);

    public bool isActive => IsActiveAt(App.Now);

    public bool isFromUnit => IsFrom(unit);

    /// <summary>Whether a running campaign of some fighter concerns what the caller asks for.</summary>
    public static bool AnyUnit(Predicate<SpAttackMasterVO> concerns) => Any(unit, concerns);

    /// <summary>Whether a running campaign of some weapon concerns what the caller asks for.</summary>
    public static bool AnyWeapon(Predicate<SpAttackMasterVO> concerns) => Any(weapon, concerns);

    /// <summary>Neither end belongs to the campaign. One without a readable start and end never runs.</summary>
    public bool IsActiveAt(DateTime now) => Begging_At < now && now < End_At;

    private static bool Any(string from, Predicate<SpAttackMasterVO> concerns) =>
        MasterVO.Instance.sp_attack_masters.Exists(row => row.IsFrom(from) && row.isActive && concerns(row));

    private bool IsFrom(string kindOfCode) => sp_attack_from?.Contains(kindOfCode, StringComparison.Ordinal) ?? false;
}
