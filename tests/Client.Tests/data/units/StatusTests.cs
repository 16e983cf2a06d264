/*
 * Checks the arithmetic of StatusVO: summing shares, applying bonuses, taking differences and
 * reading resistances. Sum collects the base values first, then the beginner and memorial bonuses
 * take their parts of that base, then weapons join, and AddBonusStatus at the end adds the
 * fractional shares to the whole numbers. One test goes over the fields by reflection, so a newly
 * added int field is checked without being named here.
 */
using Orvane.VO;
using static Orvane.VO.MemorialCollectBonusVO;

namespace Client.Tests.data.units;

public class StatusTests
{
    /// <summary>A fighter with a weapon, a passive, a memorial collection and the beginners' help, worked out by hand.</summary>
    [Fact]
    public void A_status_is_put_together_from_its_shares()
    {
        var status = new StatusVO();
        status.Sum(
            new StatusVO
            {
                hp = 900,
                offense = 100,
                critical_ratio = 50,
                resistance_attr20 = 100,
            }
        );
        status.Sum(
            new StatusVO
            {
                hp = 100,
                offense = 23,
                agility = 7,
                physical_offence = 5,
                resistance_attr30 = 5,
            }
        );
        // Both bonuses come before the weapon, because they are shares of the base alone. With the
        // weapon in, a fifth of 1040 would give 208 instead of 200. They do not build on each
        // other either: 0.0125 of 1200 would be 15, not 12.5.
        status.BeginnerBonusBuffSum();
        status.MemorialBonusUpSum(Memorial(hp: 0.0125m, critical: 0.6m));
        var weapon = new StatusVO
        {
            hp = 40,
            offense = 30,
            critical_ratio = 10,
        };
        status.Sum(weapon);
        // Sum puts the weapon into the totals, and WeaponSum only notes its share in the fields
        // ending in _w. Both calls are needed, and neither counts the weapon twice.
        status.WeaponSum(weapon);
        status.offense_p += 2.5;
        status.critical_ratio_p += 0.6;

        status.AddBonusStatus();

        // 1000 + 200 for a beginner + 12.5 to even from the collection + 40 from the weapon
        Assert.Equal(1252, status.hp);
        // 123 + 24.6 to the nearest for a beginner + 30 from the weapon + 2.5 to even from passives
        Assert.Equal(180, status.offense);
        // 50 + 10 from the weapon + (0.6 + 0.6) cut
        Assert.Equal(61, status.critical_ratio);
        Assert.Equal((40, 30, 10), (status.hp_w, status.offense_w, status.critical_ratio_w));
        // The beginner's help raises hp and offense but not agility, which would otherwise be 8.
        Assert.Equal((7, 100), (status.agility, status.resistance_attr20));
        // Sum passes these two by, although the second share sets both to 5.
        Assert.Equal((0, 0), (status.physical_offence, status.resistance_attr30));
    }

    /// <summary>A wrong pair in the table of summed numbers would move a value into another field.</summary>
    [Fact]
    public void Every_summed_number_lands_in_its_own_field()
    {
        // These fields are left out by Sum, WeaponSum and GetDiffStatusVO alike, so 0 is expected
        // for them. A field that starts to be summed must leave this list.
        string[] left =
        [
            "physical_offence",
            "physical_defence",
            "magical_offence",
            "magical_defence",
            "resistance_attr30",
            "resistance_attr31",
        ];
        // The int filter drops the fractional shares such as offense_p. The names ending in _w and
        // _b are taken out next, since they hold shares and not totals.
        var fields = typeof(StatusVO).GetFields().Where(field => !field.IsStatic && field.FieldType == typeof(int)).ToList();
        var plain = fields.Where(field => !field.Name.EndsWith("_w") && !field.Name.EndsWith("_b")).ToList();
        var row = new StatusVO();
        // Each field gets a different number, from 1 up, so that two swapped fields cannot cancel
        // out.
        for (var index = 0; index < plain.Count; index++)
            plain[index].SetValue(row, index + 1);

        var status = new StatusVO();
        status.Sum(row);
        status.WeaponSum(row);
        // The difference is the second status minus the first, so an empty second one turns each
        // summed value negative.
        var change = StatusVO.GetDiffStatusVO(row, new StatusVO());

        foreach (var field in plain)
        {
            var expected = left.Contains(field.Name) ? 0 : (int)field.GetValue(row)!;
            Assert.Equal((field.Name, expected), (field.Name, (int)field.GetValue(status)!));
            Assert.Equal((field.Name, -expected), (field.Name, (int)field.GetValue(change)!));
            // Not every field has a weapon share, so the check runs only where a field of that
            // name exists.
            if (typeof(StatusVO).GetField(field.Name + "_w") is { } weapon)
                Assert.Equal((weapon.Name, expected), (weapon.Name, (int)weapon.GetValue(status)!));
        }
    }

    [Fact]
    public void Attribute_kinds_read_the_resistance_to_their_attribute()
    {
        // Each value repeats the number in its field's name, so the expected list shows which
        // field was read. Kind 4, for example, gives 12 from resistance_attr12. Kinds 1 and 7 to 9
        // give 0.
        var status = new StatusVO
        {
            resistance_attr10 = 10,
            resistance_attr11 = 11,
            resistance_attr12 = 12,
            resistance_attr20 = 20,
            resistance_attr21 = 21,
        };

        Assert.Equal(
            [0, 21, 10, 12, 11, 20, 0, 0, 0],
            Enumerable.Range(1, 9).Select(kind => status.GetAttrRegistStatus((StatusVO.ATTR_REGIST_KIND)kind))
        );
    }

    private static Dictionary<STATUS, decimal> Memorial(decimal hp, decimal critical)
    {
        // Each kind gets an entry, with 0 for no bonus, so that a lookup by kind finds one. The
        // factors are fractions: 0.0125 adds 1.25 percent.
        var factors = Enum.GetValues<STATUS>().ToDictionary(kind => kind, _ => 0m);
        factors[STATUS.HP] = hp;
        factors[STATUS.CRITICAL] = critical;
        return factors;
    }
}
