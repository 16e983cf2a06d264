using System.Numerics;
using Orvane.VO;
using Scenes.Common;
using Scenes.Shared;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Clan;

/// <summary>A mission that a battle has completed, and what it brought.</summary>
public sealed class ClanPtGotListItem : Component
{
    public void SlideIn(ClanAchievement completed, float seconds)
    {
        var mission = MasterVO.Instance.AchievementMasterDic.Find(completed.achievement?.achievement_code);
        _titleText.Text = mission?.name ?? "";
        ShowPicture(mission);
        _rewards.Fill(
            completed
                .reward_items.Where(static reward => reward.item_code.Length > 0)
                // What did not fit into the bag, and weapons, have no item of their own here.
                .OrderBy(static reward => MasterVO.Instance.ItemMasterDic.Find(reward.item_code)?.kind)
                .GroupBy(static reward => reward.item_code)
                .Select(static same => (same.Key, same.Sum(static reward => reward.num)))
        );
        _main.Position = new(-2 * _main.Width, 0);
        Tween.Place(_main, Vector2.Zero, seconds).Ease(Easing.ExpoOut).Start();
    }

    [Bound]
    private Node _main = null!;

    [Bound]
    private Label _titleText = null!;

    [Bound]
    private RewardStrip _rewards = null!;

    [Bound]
    private EnemyIcon _enemyIcon = null!;

    [Bound]
    private SkillIconCreator _skillIcon = null!;

    [Bound]
    private Node _lbIconGO = null!,
        _kindRaidGO = null!;

    private void ShowPicture(AchievementMasterVO? mission)
    {
        var enemy = mission?.kind is KIND_CLAN_RAID_ENEMY or KIND_CLAN_RAID_ENEMY_COUNT
            ? MasterVO.Instance.enemy_unit_masters.Find(row => row.name_group == mission.kind_code)
            : null;
        var skill = mission?.kind == KIND_CLAN_SHOW_LIMITBREAK ? MasterVO.Instance.ActiveAbilityMasterDic.Find(mission.kind_code) : null;
        _enemyIcon.Node.Active = enemy is not null;
        _skillIcon.Node.Active = skill is not null;
        _lbIconGO.Active = mission?.kind == KIND_CLAN_LIMIT_BREAK_COUNT;
        _kindRaidGO.Active = mission?.kind == KIND_CLAN_RAID_KIND;
        if (enemy is not null)
            _enemyIcon.Set(enemy);
        if (skill is not null)
            _skillIcon.SetBy(skill);
    }
}
