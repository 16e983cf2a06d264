namespace Orvane.VO.Checks;

/// <summary>
/// Whoever grows to a level without a row has no status: whatever shows him fails, and so does the login of his owner. Where nothing tells what a level
/// costs, growth ends.
/// </summary>
public sealed class GrowthIsComplete : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content) => [.. Status(content.Store), .. Costs(content.Store)];

    private static IEnumerable<MasterProblem> Status(MasterVO store) =>
        [
            .. store.UnitLevelAttributeMasterDic.SelectMany(group =>
                Gaps("unit_level_attribute_masters", group.Key, group.Value.Keys, store.UnitLevelMasterDic.Keys)
            ),
            .. store.EnhancementAttributeMasterDic.SelectMany(group =>
                Gaps("enhancement_attribute_masters", group.Key, group.Value.Keys, store.EnhancementGradeMasterDic.Keys)
            ),
            .. store.UnitGradeAttributeMasterDic.SelectMany(static group =>
                Gaps("unit_grade_attribute_masters", group.Key, group.Value.Keys, Enumerable.Range(1, group.Value.Keys.Max()))
            ),
            .. store.weapon_masters.SelectMany(weapon =>
                // What is only material never grows.
                store.WeaponAttributeMasterDic.TryGetValue(weapon.weapon_attribute_group_code ?? "", out var known)
                && store.WeaponLevelMasterDic.TryGetValue(weapon.rarity, out var needed)
                    ? Gaps("weapon_attribute_masters", weapon.weapon_attribute_group_code!, known.Keys, needed.Keys)
                    : []
            ),
        ];

    /// <summary>Everybody begins with the first rank and grade, which cost nothing.</summary>
    private static IEnumerable<MasterProblem> Costs(MasterVO store)
    {
        var ranks = store.enhancement_masters.ToLookup(static row => row.unit_code, static row => row.level);
        var gifts = store.unit_grade_present_masters.ToLookup(static row => row.unit_code, static row => row.level);
        return store.unit_masters.SelectMany(unit =>
            Gaps("enhancement_masters", unit.code, ranks[unit.code], store.EnhancementGradeMasterDic.Keys.Where(static rank => rank > 0))
                .Concat(Gaps("unit_grade_present_masters", unit.code, gifts[unit.code], GradesOf(unit).Where(static grade => grade > 1)))
        );

        IEnumerable<int> GradesOf(UnitMasterVO unit) =>
            store.UnitGradeAttributeMasterDic.TryGetValue(unit.unit_grade_attribute_group_code ?? "", out var grades) ? grades.Keys : [];
    }

    private static IEnumerable<MasterProblem> Gaps(string list, string whose, IEnumerable<int> known, IEnumerable<int> needed) =>
        needed.Except(known).Select(level => new MasterProblem(list, 0, $"'{whose}' has no row for level {level}"));
}
