/*
 * Fills one row of a bounty with name, picture and progress, and passes a tap on with the index it
 * was set to. Set looks the target up among skills or enemies by the bounty's category; OnClick
 * then runs the closure that Set has stored.
 */
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Home.Achievement;

/// <summary>One target of a bounty.</summary>
public sealed class BountyListItem : LoadingIcon
{
    /// <param name="index">Which of the bounty's three targets; a bounty may have less.</param>
    public void Set(int index, BountyVO bounty, Action<int, BountyVO> onClick)
    {
        var target = bounty.master.bountyKindDatas[index];
        // An unused target still has its entry, but with an empty code. The row is hidden and left
        // before the lookups below, which would throw on such a code.
        Node.Active = !string.IsNullOrEmpty(target.code);
        if (!Node.Active)
            return;
        // Index and bounty are bound anew at each Set, so a tap reports what the row shows now.
        this.onClick = () => onClick(index, bounty);
        int count = bounty.counts[index];
        if (bounty.master.category == (int)BountyMasterVO.CATEGORY.SHOW_SKILL)
        {
            var skill = MasterVO.Instance.active_ability_masters.First(row => row.group_code == target.code);
            Show(skill.name, $"{count}/{target.count}回", skill.icon_image_path);
        }
        else
        {
            var enemy = MasterVO.Instance.enemy_unit_masters.First(row => row.name_group == target.code);
            Show(enemy.name, $"{count}/{target.count}体", enemy.icon_path);
        }
        // Reaching the number is enough: 3/3 is marked, 2/3 is not.
        _achievedGO.Active = count >= target.count;
    }

    /// <summary>
    /// Does nothing until Set has met a target with a code.
    /// </summary>
    public void OnClick() => onClick?.Invoke();

    [Bound]
    private Label _kindText = null!,
        _valueText = null!;

    [Bound]
    private Image _kindImage = null!;

    [Bound]
    private Node _achievedGO = null!;

    private Action? onClick;

    private void Show(string name, string value, string picture)
    {
        _kindText.Text = name;
        _valueText.Text = value;
        Load(_kindImage, picture);
    }
}
