namespace Orvane.VO.Checks;

/// <summary>A unit or a weapon that grows to a level without a row has no status: whatever shows it fails.</summary>
public sealed class GrowthIsComplete : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var store = content.Store;
        return
        [
            .. Missing("unit_level_attribute_masters", store.UnitLevelAttributeMasterDic, store.UnitLevelMasterDic.Keys),
            .. Missing("enhancement_attribute_masters", store.EnhancementAttributeMasterDic, store.EnhancementGradeMasterDic.Keys),
            .. store.weapon_masters.SelectMany(weapon =>
                Missing(
                    "weapon_attribute_masters",
                    store.WeaponAttributeMasterDic.Where(group => group.Key == weapon.weapon_attribute_group_code),
                    store.WeaponLevelMasterDic.GetValueOrDefault(weapon.rarity)?.Keys ?? Enumerable.Empty<int>()
                )
            ),
        ];
    }

    private static IEnumerable<MasterProblem> Missing<TRow>(
        string list,
        IEnumerable<KeyValuePair<string, Dictionary<int, TRow>>> groups,
        IEnumerable<int> levels
    ) =>
        from grown in groups
        from level in levels
        where !grown.Value.ContainsKey(level)
        select new MasterProblem(list, 0, $"'{grown.Key}' has no row for level {level}");
}
