using static Orvane.VO.ItemMasterVO;

namespace Orvane.VO.Checks;

/// <summary>
/// A fighter's own row doesn't name all that he needs: without a soul the server fails when he comes to a player twice, without a weapon when a
/// resident brings him, and without the others his special skill stays as it is, or his portrait hangs beside its frames.
/// </summary>
public sealed class FightersAreComplete : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var store = content.Store;
        var souls = store.item_masters.Where(static item => item.kind == (int)ITEM_KIND.SOUL);
        return
        [
            .. Without("item_masters", "a soul", souls.Select(static item => item.kind_code)),
            .. Without("unit_special_level_masters", "a skill to raise", store.unit_special_level_masters.Select(row => row.unit_code)),
            // It bears his number.
            .. Without("weapon_masters", "a weapon of his own", store.weapon_masters.Select(row => row.code.Replace("weapon", "unit"))),
            .. Without("unit_offset_masters", "a place in its frames", store.unit_offset_masters.Select(static row => row.unit_code)),
        ];

        IEnumerable<MasterProblem> Without(string list, string what, IEnumerable<string> fighters)
        {
            var known = fighters.ToHashSet();
            return known.Count == 0
                ? []
                : store
                    .unit_masters.Where(unit => !known.Contains(unit.code))
                    .Select(unit => new MasterProblem(list, 0, $"no row gives '{unit.code}' {what}"));
        }
    }
}
