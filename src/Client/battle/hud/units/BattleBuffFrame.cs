using Orvane.Battle.BattleInfo;
using Orvane.Battle.UI;
using Scenes.ExpeditionMenu.Battle;
using static Orvane.VO.ActiveAbilityEffectMasterVO;

namespace Orvane.Battle;

/// <summary>The statuses of one unit in a row of signs. Those that players can't tell apart share one.</summary>
/// <param name="row">Shows the signs, page by page.</param>
/// <param name="popUps">Where a new status also rises with its name; none for rows that stay quiet.</param>
public sealed class BattleBuffFrame(StatusRow row, BuffPopUps? popUps = null)
{
    /// <remarks>Each record of the unit tells all its statuses again: the row goes on turning as long as its signs stay the same.</remarks>
    public void BuffNotify(Buff buff)
    {
        if (buff.start)
            BuffStart(buff);
        else
            BuffEnd(buff);
    }

    public void BuffStart(Buff buff)
    {
        if (AddBuffIcon(buff))
            Restart();
    }

    public void BuffEnd(Buff buff)
    {
        if (RemoveBuffIcon(buff))
            Restart();
    }

    /// <summary>Turns back to the first page, for a whole second.</summary>
    public void Restart() => row.Show(signs);

    public void Clear()
    {
        buffs.Clear();
        signs.Clear();
        Restart();
    }

    public void Dispose() => Clear();

    private readonly List<Buff> buffs = [];
    private readonly List<StatusSign> signs = [];

    /// <returns>Whether it changes the signs.</returns>
    private bool AddBuffIcon(Buff buff)
    {
        int known = FindSameIcon(buff);
        if (known < 0)
        {
            buffs.Add(buff);
            signs.Add(SignOf(buff));
            AddBuffPopUpIcon(buff);
            return true;
        }
        if (buff.buffMaster is not { IsStack: true })
            return false;
        if (buffs[known].stack < buff.stack)
            AddBuffPopUpIcon(buff);
        buffs[known] = buff;
        var before = signs[known];
        signs[known] = SignOf(buff);
        return signs[known] != before;
    }

    private bool RemoveBuffIcon(Buff buff)
    {
        int known = FindSameIcon(buff);
        if (known < 0)
            return false;
        buffs.RemoveAt(known);
        signs.RemoveAt(known);
        return true;
    }

    private void AddBuffPopUpIcon(Buff buff)
    {
        if (popUps != null)
            popUps!.Show(buff);
    }

    public static StatusSign SignOf(Buff buff) => new(BuffIconAsset.GetIcon(buff), buff.buffMaster is { IsStack: true } ? buff.stack : 0);

    private int FindSameIcon(Buff buff) =>
        buffs.FindIndex(known => known.kind == buff.kind && known.buff == buff.buff && IsSame(known, buff));

    private static bool IsSame(Buff known, Buff buff) =>
        (BuffKinds)buff.kind switch
        {
            BuffKinds.StackBuff => known.attr == buff.attr && Holds(known.buff_code, buff.buff_code),
            BuffKinds.Resist or BuffKinds.Offense when BuffIconAsset.IsPhysicalAttr(buff.attr) => BuffIconAsset.IsPhysicalAttr(known.attr),
            _ => known.attr == buff.attr && Holds(known.ability_code, buff.ability_code),
        };

    private static bool Holds(string? known, string? code) => string.IsNullOrEmpty(code) || (known ?? "").Contains(code);
}
