using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Book;

/// <summary>Skills with the weapons that they ask for. Nothing opens it yet; players see a fighter's skills on his own page.</summary>
public sealed class NormalSkillListDialog : DialogBase
{
    /// <summary>Shows whatever skills it is given.</summary>
    [Bound]
    public NormalSkillScrollView _scrollView { get; private set; } = null!;
}

public sealed record NormalSkillItemData(ActiveAbilityMasterVO _skillVO);

public sealed class NormalSkillScrollView : TableViewController<NormalSkillItemData>;

public sealed class NormalSkillItem : TableViewCell<NormalSkillItemData>
{
    public override void UpdateContent(NormalSkillItemData itemData)
    {
        _skillIcon.Set(itemData._skillVO);
        _weaponKindIconParent.ClearChildren();
        var kinds = itemData._skillVO.equipment_type ?? [];
        _weaponKindText.Active = !kinds.Contains(ActiveAbilityMasterVO.EQUIPMENT_TYPE_CANNOT_USE_SKILL_BOOK);
        foreach (string kind in kinds)
            if (kind != ActiveAbilityMasterVO.EQUIPMENT_TYPE_CANNOT_USE_SKILL_BOOK)
                Dialogs.New<UnitKindIcon>(_weaponKindIconParent).Set(kind);
    }

    [Bound]
    private SkillInfo _skillIcon = null!;

    [Bound]
    private Node _weaponKindIconParent = null!,
        _weaponKindText = null!;
}
