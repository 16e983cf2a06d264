/*
 * Adds description, costs, recast, target, rarity and usable weapon kinds to the one-line skill
 * view. Set lets the base class fill its own widgets first, then writes the extra ones and ends in
 * CreateKindIcons, which can also be called alone. The widgets bound here are all optional, so
 * layouts may differ in what they show.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Shared;

/// <summary>A skill with all that there is to know: what it does, to whom, and who can learn it.</summary>
public sealed class DetailSkillInfo : SkillInfo
{
    public override void Set(
        ActiveAbilityMasterVO master,
        float mpRatio = 1,
        float spRatio = 1,
        bool ignoreIcon = false,
        bool mintrySkillName = false,
        UnitVO? unit = null,
        string itemCode = ""
    )
    {
        base.Set(master, mpRatio, spRatio, ignoreIcon, mintrySkillName, unit);
        _description.Write(master.description);
        // Without a unit the ratio is 1. The cast cuts off the fraction: a ratio of 0.9 on 15
        // seconds gives 13.5, shown as 13.
        int recast = (int)((unit?.GetRecBonusRatio(master.group_code) ?? 1) * master.recast_sec);
        // The two ratios reach only the base class; the costs from here on are the master's own.
        if (_mp != null)
            _mp.CreateNum(master.mp);
        if (_tp != null)
            _tp.CreateNum(master.special_point);
        if (_ct != null)
            _ct.CreateNumWithSecond(recast, ImageNum.ALIGNMENT.LEFT);
        _mpSkillText.Write(master.mp);
        _tpSkillText.Write(master.special_point);
        _ctSkillText.Write(recast);
        _facts.Show(!master.IsNeverUsed);
        if (master.effects is [var effect, ..])
            _rangeText.Write(ActiveAbilityEffectMasterVO.TargetKindNames.GetValueOrDefault(effect.target_kind, ""));
        if (_skillRarity != null)
            _skillRarity.Set(master.rarity);
        CreateKindIcons(master);
    }

    /// <summary>Which weapons its user must carry.</summary>
    public void CreateKindIcons(ActiveAbilityMasterVO master)
    {
        if (_kinds == null)
            return;
        // Otherwise a second skill's icons would join those of the first.
        _kinds.ClearChildren();
        var kinds = master.equipment_type ?? [];
        // False only when the list is exactly one entry and that entry is one of these two
        // markers; an empty list counts as taught.
        bool isTaught =
            kinds is not [ActiveAbilityMasterVO.EQUIPMENT_TYPE_PRODUCE_ONLY or ActiveAbilityMasterVO.EQUIPMENT_TYPE_CANNOT_USE_SKILL_BOOK];
        foreach (string kind in kinds)
            Dialogs.New<UnitKindIcon>(_kinds).Set(kind);
        // Holds only if all three limits are null or empty. A skill tied to one unit code and no
        // kinds fails here, which hides the row below.
        bool isForAll =
            kinds.Count == 0 && master.equipment_name_group is not { Count: > 0 } && master.equipment_unit_code is not { Count: > 0 };
        _nonUnitKindGO.Show(isForAll);
        // Of a skill that belongs to somebody there is nothing to tell here.
        _kindRow.Show(isTaught && (kinds.Count > 0 || isForAll));
    }

    [Bound(Optional = true)]
    private ImageNum? _mp,
        _tp,
        _ct;

    [Bound(Optional = true)]
    private Label? _mpSkillText,
        _tpSkillText,
        _ctSkillText,
        _description,
        _rangeText;

    [Bound(Optional = true)]
    private SkillRarity? _skillRarity;

    [Bound(Optional = true)]
    private Node? _facts,
        _kindRow,
        _kinds,
        _nonUnitKindGO;
}
