/*
 * Writes the text line below the face, choosing value and colour by the sort key. Initialize
 * stores unitVO, hp and mp before it calls SetStatusText, which reads them, so a later call alone
 * rewrites the line for the same fighter. HP and MP come from those stored numbers, while the
 * other values are read from the fighter at each call.
 */
using Orvane.VO;
using TYPE = Scenes.Shared.UnitSortBalloon.TYPE;

namespace Scenes.Shared.Icon;

// The line below the face: the value that the list is sorted by.
public partial class UnitIcon
{
    /// <summary>Writes it anew for the fighter that is shown.</summary>
    public void SetStatusText(int sortType, bool noEquip, bool isBeginnerBonus)
    {
        if (statusText == null)
            return;
        // A template with this label needs a fighter from Initialize first; without the label the
        // method has already returned.
        var unit = unitVO!;
        var status = isBeginnerBonus ? unit.beginnerBuffStatusVO : unit.GetStatusVO(noEquip);
        // An icon may be filled again, so the hiding and the tint left by an earlier sort key are
        // undone first.
        statusText.Node.Active = true;
        statusText.Colour = Colour.White;
        switch ((TYPE)sortType)
        {
            case TYPE.RARITY:
                statusText.Node.Active = false;
                break;
            case TYPE.LEVEL or TYPE.COST:
                Write($"Lv.{unit.job_level}", unit.job_level == unit.max_level ? fullLevel : Colour.White);
                break;
            case TYPE.SKILL:
                // Shows 0 when the list is null or empty, or when its first skill has no master.
                statusText.Write(unit.settedActiveAbilityVOs is [var first, ..] ? first.master?.level ?? 0 : 0);
                break;
            case TYPE.POWER:
                statusText.Write(isBeginnerBonus ? unit.buffPower : unit.GetPower(noEquip));
                break;
            case TYPE.SOUL:
                // The enum counts from one below the shown number: a value of 0 is written as 1.
                statusText.Write((int)unit.soulGradeColor + 1);
                break;
            case TYPE.HP:
                statusText.Write(hp);
                break;
            case TYPE.MP:
                statusText.Write(mp);
                break;
            case TYPE.ATK:
                statusText.Write(status.offense);
                break;
            case TYPE.DEF:
                statusText.Write(status.defense);
                break;
            case TYPE.MIND:
                statusText.Write(status.mind);
                break;
            case TYPE.AGI:
                statusText.Write(status.agility);
                break;
            case TYPE.POISON:
                // The ratios are in tenths of a percent, so 250 is written as 25%.
                statusText.Write($"{status.poison_resistance_ratio / 10}%");
                break;
            case TYPE.STUN:
                statusText.Write($"{status.stun_resistance_ratio / 10}%");
                break;
            case TYPE.SILENCE:
                statusText.Write($"{status.silence_resistance_ratio / 10}%");
                break;
            case TYPE.FC:
                WriteSpecialLevel(unit.specialActiveAbilityMasterVOs.FirstOrDefault());
                break;
            // LOVE has no case and ends here; Initialize shows the love sign for it instead.
            default:
                statusText.Text = "";
                statusText.Node.Active = false;
                break;
        }
    }

    private static readonly Colour fullLevel = new(252 / 255f, 225 / 255f, 78 / 255f);
    private static readonly Colour fullSpecialLevel = new(1, 235 / 255f, 4 / 255f);

    private void WriteSpecialLevel(ActiveAbilityMasterVO? special)
    {
        if (special is null)
            Write("-", Colour.White);
        else
            Write(special.level.ToString(), special.level == HighestSpecialLevel(special.group_code) ? fullSpecialLevel : Colour.White);
    }

    private void Write(string text, Colour colour)
    {
        statusText.Write(text);
        statusText.Tint(colour);
    }

    /// <summary>
    /// Goes through all skill masters at each call and counts only special ones of the group:
    /// levels 1, 3 and 5 give 5, so only level 5 gets the full colour.
    /// </summary>
    private static int HighestSpecialLevel(string group)
    {
        int highest = 0;
        foreach (var skill in MasterVO.Instance.active_ability_masters)
            if (skill.special && skill.group_code == group)
                highest = Math.Max(highest, skill.level);
        return highest;
    }
}
