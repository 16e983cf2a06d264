using Rules.Formulas;

namespace Orvane.VO;

public partial class StatusVO
{
    /// <summary>
    /// What a fighter or a room brings into a guardian's role. Growth knows no magic of its own: it comes from the mind, which also withstands
    /// it.
    /// </summary>
    public int GetGuardianStatus(KIND kind) =>
        kind switch
        {
            KIND.PHYSICAL_OFFENCE => offense,
            KIND.PHYSICAL_DEFENCE => defense,
            KIND.MAGICAL_OFFENCE or KIND.MAGICAL_DEFENCE => mind,
            _ => GetStatus(kind),
        };

    /// <summary>What a fighter keeps off of a hit, in tenths of a percent: of elements his rows tell what gets through.</summary>
    public int GetGuardianCut(ATTR_REGIST_KIND kind) =>
        kind == ATTR_REGIST_KIND.PHYSICAL ? resistance_attr1 : GuardianRole.Cut(GetAttrRegistStatus(kind));
}
