/*
 * Writes a set of values into the panel's labels, each with a bonus in brackets beside it. SetData
 * sends every value through SetWhole or SetRatio, which take out of the total the parts that the
 * caller's flags leave out, write the number and remember a starting point in a shared dictionary.
 * AddStatus counts on from that starting point, so SetData should come first. Colours and the
 * visibility of the bonuses can be changed separately afterwards.
 */
using System.Globalization;
using Orvane.VO;
using KIND = Orvane.VO.StatusVO.KIND;

namespace Scenes.Shared;

/// <summary>The twelve values of a fighter or a weapon, and beside each what equipment and bonuses add to it.</summary>
public sealed partial class StatusDisplay : Component
{
    /// <param name="statusVO">The values.</param>
    /// <param name="isWeapon">The large number includes what equipment and passives add.</param>
    /// <param name="isMemorialBonus">... what the album adds.</param>
    /// <param name="isBeginnerBonus">... what beginners get.</param>
    public void SetData(StatusVO statusVO, bool isWeapon, bool isMemorialBonus, bool isBeginnerBonus)
    {
        var shown = (isWeapon, isMemorialBonus, isBeginnerBonus);
        var s = statusVO;
        SetWhole(KIND.HP, s.hp, s.hp_w, s.hp_p, s.hp_m, s.hp_b, shown);
        SetWhole(KIND.MP, s.mp, s.mp_w, s.mp_p, s.mp_m, s.mp_b, shown);
        SetWhole(KIND.OFFENCE, s.offense, s.offense_w, s.offense_p, s.offense_m, s.offense_b, shown);
        // Defence passes 0 as its beginner part, and agility 0 for both album and beginner, so
        // these flags change nothing there.
        SetWhole(KIND.DEFENCE, s.defense, s.defense_w, s.defense_p, s.defense_m, 0, shown);
        SetWhole(KIND.MIND, s.mind, s.mind_w, s.mind_p, s.mind_m, s.mind_b, shown);
        SetWhole(KIND.AGI, s.agility, s.agility_w, s.agility_p, 0, 0, shown);
        SetRatio(KIND.DOUBLE_RATIO, s.double_ratio, s.double_ratio_w, s.double_ratio_p, s.double_ratio_m, shown);
        SetRatio(KIND.CRT, s.critical_ratio, s.critical_ratio_w, s.critical_ratio_p, s.critical_ratio_m, shown);
        SetRatio(KIND.COUNTER_RATIO, s.counter_ratio, s.counter_ratio_w, s.counter_ratio_p, s.counter_ratio_m, shown);
        SetRatio(
            KIND.POISON_REGIST,
            s.poison_resistance_ratio,
            s.poison_resistance_ratio_w,
            s.poison_resistance_ratio_p,
            s.poison_resistance_ratio_m,
            shown
        );
        SetRatio(
            KIND.STUN_REGIST,
            s.stun_resistance_ratio,
            s.stun_resistance_ratio_w,
            s.stun_resistance_ratio_p,
            s.stun_resistance_ratio_m,
            shown
        );
        SetRatio(
            KIND.SILENCE_RESISTANCE_RATIO,
            s.silence_resistance_ratio,
            s.silence_resistance_ratio_w,
            s.silence_resistance_ratio_p,
            s.silence_resistance_ratio_m,
            shown
        );
    }

    /// <summary>Lets one value grow, as a step of an animation.</summary>
    public void AddStatus(KIND kind, int diffStatus)
    {
        var text = TextOf(kind);
        if (text == null)
            return;
        // The new sum is stored again, so repeated steps add up: 100 with steps of 5 and 5 ends at
        // 110. A kind that SetData has not filled starts from 0.
        int grown = kept[kind] = kept.GetValueOrDefault(kind) + diffStatus;
        if (StatusTexts.IsRatio(kind))
            SetTextValue(text, StatusTexts.Plain(grown / 10f) + percent);
        else
            SetImageNumValue(text, grown);
    }

    /// <summary>
    /// The physical kinds have no label of their own in the panel, so they colour those of OFFENCE
    /// and DEFENCE.
    /// </summary>
    public void SetColor(KIND kind, Colour newColor) =>
        TextOf(
                kind switch
                {
                    KIND.PHYSICAL_OFFENCE => KIND.OFFENCE,
                    KIND.PHYSICAL_DEFENCE => KIND.DEFENCE,
                    _ => kind,
                }
            )
            .Tint(newColor);

    public void ResetAllColor()
    {
        foreach (var kind in StatusTexts.ShownKinds)
            TextOf(kind).Tint(_colour);
    }

    /// <summary>Shows or hides what equipment and bonuses add.</summary>
    public void changeWeaponsVisible(bool visible)
    {
        // SetData decides the visibility of each bonus anew, so a call that hides them has to come
        // after it.
        foreach (var kind in StatusTexts.ShownKinds)
            BonusTextOf(kind).Show(visible);
    }

    /// <summary>A layout may have left the text out.</summary>
    public static void SetImageNumValue(Label? targetImageNum, int status) => targetImageNum.Write(status);

    /// <inheritdoc cref="SetImageNumValue"/>
    public static void SetTextValue(Label? targetText, string label) => targetText.Write(label);

    /// <summary>A negative number brings its own sign.</summary>
    public static string SetSignText<T>(T n, bool isPlus)
        where T : IFormattable => (isPlus ? "+" : "") + n.ToString(n is float ? "0.0" : null, CultureInfo.InvariantCulture);

    private const string percent = "<size=18>%</size>";

    /// <summary>What <see cref="AddStatus"/> goes on from: the whole numbers as they are shown, the ratios with all their parts.</summary>
    private readonly Dictionary<KIND, int> kept = [];

    private void SetWhole(
        KIND kind,
        int total,
        int weapon,
        double passive,
        double memorial,
        int beginner,
        (bool Weapon, bool Memorial, bool Beginner) shown
    )
    {
        // Halves round to the even number, so a passive part of 2.5 counts as 2. The rounded parts
        // serve both the large number and the bonus, which keeps the two in step.
        int equipment = weapon + StatusTexts.Round(passive);
        int album = StatusTexts.Round(memorial);
        int number = total;
        if (!shown.Weapon)
            number -= equipment;
        if (!shown.Memorial)
            number -= album;
        if (!shown.Beginner)
            number -= beginner;
        kept[kind] = number;
        SetImageNumValue(TextOf(kind), number);
        // The bonus counts all parts whatever the flags say. With a total of 120, equipment 12,
        // album 3 and beginner 5, and only the weapon flag set, the number is 112 and the bonus
        // (+20).
        int bonus = equipment + album + beginner;
        ShowBonus(kind, bonus, $"({SetSignText(bonus, bonus > 0)})");
    }

    private void SetRatio(
        KIND kind,
        int total,
        int weapon,
        double passive,
        double memorial,
        (bool Weapon, bool Memorial, bool Beginner) shown
    )
    {
        // All amounts are in tenths of a percent. The hidden parts are summed first and then cut
        // to a whole number, not rounded: with a total of 125, weapon 10 and passive 5.8 hidden,
        // 15 is taken off and the label reads 11.0%.
        double hidden = (shown.Weapon ? 0 : passive + weapon) + (shown.Memorial ? 0 : memorial);
        // The full total is kept, not the reduced one on the label: from 125, a step of 5 in
        // AddStatus writes 13%.
        kept[kind] = total;
        SetTextValue(TextOf(kind), ((total - (int)hidden) * 0.1f).ToString("0.0", CultureInfo.InvariantCulture) + percent);
        float bonus = (float)((passive + weapon + memorial) / 10);
        ShowBonus(kind, bonus, $"({SetSignText(bonus, bonus > 0)}%)");
    }

    private void ShowBonus(KIND kind, float bonus, string text)
    {
        var label = BonusTextOf(kind);
        // A bonus of zero hides its label and leaves the old text in it.
        label.Show(bonus != 0);
        if (bonus != 0)
            SetTextValue(label, text);
    }
}
