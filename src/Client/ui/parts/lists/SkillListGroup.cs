using Orvane.UI;
using Orvane.VO;

namespace Scenes.Shared.SkillList;

/// <summary>A row of a list of skills.</summary>
public class SkillListItemData
{
    public ActiveAbilityVO? activeAbilityVO;
}

/// <summary>The skills that a fighter has learned.</summary>
public abstract class SkillListGroup<T> : RecordListGroup<ActiveAbilityVO>
    where T : SkillListItemData, new()
{
    public virtual List<T> CreateAbilityListItemData() => Records.ConvertAll(static skill => new T { activeAbilityVO = skill });

    /// <param name="fixPos">Go back to the first row.</param>
    public void UpdateDatas(bool fixPos) => UpdateScrollView(CreateAbilityListItemData(), fixPos);

    public abstract void UpdateScrollView(List<T> listItemDatas, bool fixPos);
}

/// <summary>A skill with its level.</summary>
public abstract class SkillListItem<T> : TableViewCell<T>
    where T : SkillListItemData
{
    public override void UpdateContent(T itemData)
    {
        _data = itemData;
        if (itemData.activeAbilityVO is not { } skill)
            return;
        if (_skillInfo != null)
            _skillInfo.Set(skill.master!, mintrySkillName: true);
        _lvText.Write($"Lv.{skill.level}");
    }

    protected T? _data;

    [Bound(Optional = true)]
    private SkillInfo? _skillInfo;

    [Bound(Optional = true)]
    private Label? _lvText;
}
