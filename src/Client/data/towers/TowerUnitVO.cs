using Orvane.Core;

namespace Orvane.VO;

/// <summary>What a fighter has left in a run up a tower.</summary>
public class TowerUnitVO
{
    public int id;
    public int unit_id;

    /// <summary>Measured against the fighter without equipment.</summary>
    public int hp;

    /// <inheritdoc cref="hp"/>
    public int mp;

    /// <summary>Measured against the fighter with all he wears. Event towers count with it.</summary>
    public int real_hp;

    /// <inheritdoc cref="real_hp"/>
    public int real_mp;

    /// <summary>All that he had when <see cref="real_hp"/> was told; 0 where nobody says.</summary>
    public int full_hp;

    /// <inheritdoc cref="full_hp"/>
    public int full_mp;

    public UnitVO? unitVO => field ??= App.core.unitVOs.Find(unit => unit.id == unit_id);

    /// <summary>Of what he has with all that he wears now: another weapon leaves him the same share.</summary>
    public (int Hp, int Mp) LeftNow =>
        unitVO?.statusVO is { } now ? (ShareOf(real_hp, full_hp, now.hp), ShareOf(real_mp, full_mp, now.mp)) : (real_hp, real_mp);

    public bool IsDead => (App.core.IsEventTowerBattle ? real_hp : hp) < 1;

    public bool CanRevive => unitVO?.noEquipstatusVO is { } full && (hp < full.hp || mp < full.mp);

    public static TowerUnitVO ConvertFromUnitVO(UnitVO vo)
    {
        var full = vo.noEquipstatusVO;
        return new TowerUnitVO
        {
            unit_id = vo.id,
            hp = full.hp,
            mp = full.mp,
        };
    }

    public void Revive()
    {
        if (unitVO is not { } unit)
            return;
        (hp, mp) = (unit.noEquipstatusVO.hp, unit.noEquipstatusVO.mp);
        Rest(unit.statusVO);
    }

    /// <summary>He has all again.</summary>
    public void Rest(StatusVO full)
    {
        real_hp = full_hp = full.hp;
        real_mp = full_mp = full.mp;
    }

    /// <summary>Rounded as the server does; whoever still stands has something left.</summary>
    private static int ShareOf(int left, int full, int now) =>
        full == 0 || full == now || left == 0 ? left : (int)Math.Clamp(((long)left * now + full / 2) / full, 1, Math.Max(1, now));
}
