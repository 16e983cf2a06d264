/*
 * Fills a fixed row of icons from the first on and switches off those left over.
 */
using Scenes.ExpeditionMenu.Battle;
using Scenes.Shared.Icon;

namespace Orvane.Battle.UI;

/// <summary>The attributes of a skill beside its name.</summary>
public sealed class BattleSkillAttr : Component
{
    /// <summary>Blows of all kinds count as one.</summary>
    public void Show(IReadOnlyList<int> attributes)
    {
        bool hasPhysical = false;
        int shown = 0;
        foreach (int attribute in attributes)
        {
            bool isPhysical = BuffIconAsset.IsPhysicalAttr(attribute);
            // Attributes beyond the last icon are dropped. With three icons, two physical
            // attributes and another one take icons 0 and 1; shown ends at 2, so the loop below
            // hides icon 2.
            if ((isPhysical && hasPhysical) || shown == _attrIcons.Length)
                continue;
            hasPhysical |= isPhysical;
            _attrIcons[shown].Node.Active = true;
            _attrIcons[shown++].Set(attribute);
        }
        for (; shown < _attrIcons.Length; shown++)
            _attrIcons[shown].Node.Active = false;
    }

    [Bound]
    private AttrIcon[] _attrIcons = null!;
}
