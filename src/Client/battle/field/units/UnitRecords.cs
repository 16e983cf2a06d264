using Orvane.VO;

namespace Orvane.Battle.Unit;

internal static class UnitRecords
{
    /// <summary>Takes over what the engine tells of a fighter.</summary>
    /// <param name="isAwaitingBlow">Something is on its way to him: what it takes and gives shows when it is there.</param>
    public static void Take(UnitVO unit, BattleInfo.Unit told, bool isAwaitingBlow)
    {
        unit.battle_real_hp = told.real_hp;
        if (!isAwaitingBlow)
            unit.real_hp = Math.Max(unit.real_hp, told.real_hp);
        unit.max_hp = told.max_hp;
        unit.real_mp = told.real_mp;
        unit.max_mp = told.max_mp;
        unit.unit_special_point = told.unit_special_point;
        unit.unixTime = told.unixTime;
        unit.unixTimeSerial = told.unixTimeSerial;
        unit.until_next_turn = told.until_next_turn;
        unit.atb_total_msec = told.atb_total_msec;
    }
}
