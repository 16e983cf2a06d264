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
    /// As the other, but the newest word on statuses counts although the unit's other records have gone on while it was held back; and a status
    /// that is over is over, however late that is heard.
    /// </summary>
    public bool ValiantSyncUnitForBuff(double unixTime, long serial, Buff buffInfo)
    {
        var stamp = (unixTime, serial);
        bool isNewest = !IsOlder(stamp, latestNotice);
        if (isNewest)
            latestNotice = stamp;
        if (!IsOlder(stamp, latestSync))
        {
            Note(stamp, isBuffOnly: false);
            return false;
        }
        if (isNewest)
            TakeStatuses(buffInfo);
        else if (!buffInfo.start && !CheckBuffExist(buffInfo, _lastestBuffList))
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
            TakeStatuses(buffInfo);
        unitVOBase.alive = unitVOBase.battle_real_hp > 0;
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
    private (double Time, long Serial) latestNotice;

    private void TakeStatuses(Buff notice)
    {
        _lastestBuffList = [.. notice.CurrentBuffList];
        if (!CheckBuffExist(notice, _lastestBuffList))
            _lastestBuffList.Add(notice);
        foreach (var buff in notice.CurrentBuffList)
            BuffNotify(buff);
        BuffNotify(notice);
    }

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
