using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Book;

/// <summary>Skills with the weapons that they ask for. Nothing opens it; players see a fighter's skills on his own page.</summary>
public sealed class NormalSkillListDialog : DialogBase
{
    /// <summary>The list is filled by whoever opens it.</summary>
    public void Initialize(ActiveAbilityMasterVO skill) { }

    /// <summary>Shows whatever skills it is given.</summary>
    [Bound]
    public NormalSkillScrollView _scrollView { get; private set; } = null!;
}

public sealed record NormalSkillItemData(ActiveAbilityMasterVO _skillVO);

public sealed class NormalSkillScrollView : TableViewController<NormalSkillItemData>
{
    /// <param name="fixPos">Begin at the first.</param>
    public void Init(List<NormalSkillItemData> list, bool fixPos) => Initialize(list, fixPos);
}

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
