using Orvane.Battle.BattleInfo;

namespace Orvane.Battle.Unit;

// What the engine tells of the unit. Records of one unit may come late: an older one never overwrites a newer one.
public abstract partial class BattleUnitBase
{
    /// <summary>Whether the message is stale and must be dropped; otherwise it is noted as the latest.</summary>
    public bool ValiantSyncUnit(double unixTime, long serial, bool isBuffOnly = false)
    {
        var stamp = (unixTime, serial);
        if (IsOlder(stamp, isBuffOnly ? latestBuffSync : latestSync))
            return true;
        Note(stamp, isBuffOnly);
        return false;
    }

    /// <summary>
    /// As the other, but what is told of a status counts until something newer was told of that status: a blow that is seen late brings it
    /// although others have been seen since.
    /// </summary>
    public bool ValiantSyncUnitForBuff(double unixTime, long serial, Buff buffInfo)
    {
        var stamp = (unixTime, serial);
        int known = lastestBuffList.FindIndex(buff => Matches(buff, buffInfo));
        if (known >= 0 && IsOlder(stamp, (lastestBuffList[known].actor.unixTime, lastestBuffList[known].actor.unixTimeSerial)))
            return true;
        if (known >= 0)
            lastestBuffList[known] = buffInfo;
        else
            lastestBuffList.Add(buffInfo);
        if (!IsOlder(stamp, latestSync))
        {
            Note(stamp, isBuffOnly: false);
            return false;
        }
        BuffNotify(buffInfo);
        return true;
    }

    public virtual void SyncUnit(BattleInfo.Unit a_unit, Buff? buffInfo)
    {
        var stamp = (a_unit.unixTime, a_unit.unixTimeSerial);
        if (IsOlder(stamp, latestSync))
            return;
        Note(stamp, isBuffOnly: false);
        // Some may come from blows that are still on their way: those bring them along.
        if (!IsAwaitingBlow)
            foreach (var buff in a_unit.buffs ?? [])
                BuffNotify(buff);
        if (buffInfo is not null)
        {
            foreach (var buff in buffInfo.CurrentBuffList)
                BuffNotify(buff);
            BuffNotify(buffInfo);
        }
        unitVOBase.alive = unitVOBase.battle_real_hp > 0;
    }

    /// <summary>After a time of which nobody has told: what the unit's record does not name any more has ended meanwhile.</summary>
    public void EndUntoldStatuses(BattleInfo.Unit record)
    {
        if (record.buffs is not { } running || IsAwaitingBlow || latestSync != (record.unixTime, record.unixTimeSerial))
            return;
        foreach (var gone in x_buffList.FindAll(known => !CheckBuffExist(known, running)))
            BuffNotify(
                new()
                {
                    kind = gone.kind,
                    buff = gone.buff,
                    attr = gone.attr,
                    ability_code = gone.ability_code,
                    buff_code = gone.buff_code,
                    actor = gone.actor,
                }
            );
    }

    /// <summary>
    /// The engine tells what a blow brings before it tells of the blow, which then takes it along. What no blow takes shows in the next frame.
    /// </summary>
    public void Hold(Action news) => heldNews.Add(news);

    /// <summary>The same for what it may have gained by a blow of its own.</summary>
    public void HoldGain(Action news) => heldGains.Add(news);

    /// <summary>Hands over what others may have brought.</summary>
    public void TakeHeldNews(List<Action> taken) => HandOver(heldNews, taken);

    /// <returns>Whether there was any.</returns>
    public bool TakeHeldGains(List<Action> taken) => HandOver(heldGains, taken);

    /// <summary>What the unit has already heard from a later message; a status may still count.</summary>
    protected bool IsOldNews(BattleInfo.Unit told, Buff? buffInfo) =>
        buffInfo is null
            ? ValiantSyncUnit(told.unixTime, told.unixTimeSerial)
            : ValiantSyncUnitForBuff(told.unixTime, told.unixTimeSerial, buffInfo);

    private readonly List<Action> heldNews = [];
    private readonly List<Action> heldGains = [];
    private (double Time, long Serial) latestSync;
    private (double Time, long Serial) latestBuffSync;

    private void ShowHeldNews()
    {
        Show(heldNews);
        Show(heldGains);

        static void Show(List<Action> held)
        {
            for (int i = 0; i < held.Count; i++)
                held[i]();
            held.Clear();
        }
    }

    private static bool HandOver(List<Action> held, List<Action> taken)
    {
        if (held.Count == 0)
            return false;
        taken.AddRange(held);
        held.Clear();
        return true;
    }

    private static bool IsOlder((double Time, long Serial) stamp, (double Time, long Serial) known) =>
        stamp.Time < known.Time || (stamp.Time == known.Time && stamp.Serial < known.Serial);

    private void Note((double Time, long Serial) stamp, bool isBuffOnly)
    {
        if (!IsOlder(stamp, latestBuffSync))
            latestBuffSync = stamp;
        if (!isBuffOnly)
            latestSync = stamp;
    }
}
