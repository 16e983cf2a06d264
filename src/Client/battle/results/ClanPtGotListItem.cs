/*
 * Fills one row of the list with a mission's name, picture and summed rewards, and lets it slide
 * in from the left. UpdateContent must come first: it stores checkState, and SetPos asks it
 * whether the row has to wait out of sight. While it waits, OnUpdate keeps asking, until the list
 * lets the row slide or, after a skip, puts it in place at once. A row that was never filled has
 * standBy off, so OnUpdate does not touch the missing checkState.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Common;
using Scenes.Shared;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Clan;

/// <summary>A mission that a battle has completed, and what it brought.</summary>
public sealed class ClanPtGotListItem : Component
{
    /// <param name="checkState">Tells when the row may come.</param>
    public void UpdateContent(ClanAchievement completed, Func<ClanPtGotList.STATE> checkState)
    {
        this.checkState = checkState;
        // A mission that is not found leaves the title empty and all pictures hidden; the rewards
        // are still shown.
        var mission = MasterVO.Instance.AchievementMasterDic.Find(completed.achievement?.achievement_code);
        _titleText.Text = mission?.name ?? "";
        ShowPicture(mission);
        // Rewards with the same code become one entry: 5 and 3 of an item show as 8. Grouping
        // keeps the order of first appearance, so the sorting by kind survives it, with rewards of
        // unknown kind in front.
        _rewards.Fill(
            completed
                .reward_items.Where(static reward => reward.item_code.Length > 0)
                // What did not fit into the bag, and weapons, have no item of their own here.
                .OrderBy(static reward => MasterVO.Instance.ItemMasterDic.Find(reward.item_code)?.kind)
                .GroupBy(static reward => reward.item_code)
                .Select(static same => (same.Key, same.Sum(static reward => reward.num)))
        );
        SetPos();
    }

    /// <summary>How much faster a row comes than the first one: each takes as long.</summary>
    public static float SpeedScaleFor(int index) => 1;

    /// <summary>
    /// Stops a slide that still runs, so that it can't move the row after SetPos has placed it.
    /// Without one it does nothing.
    /// </summary>
    public void DestroyTween()
    {
        slide?.Stop();
        slide = null;
    }

    protected override void OnUpdate()
    {
        // Past this line the row was waiting and state is GO or NONE.
        if (!standBy || checkState() is not (var state and not ClanPtGotList.STATE.STANDBY))
            return;
        // Cleared before either way in, so the sound and the slide come once.
        standBy = false;
        // The list has been skipped: the row jumps to its place without a sound.
        if (state == ClanPtGotList.STATE.NONE)
        {
            _main.Position = Vector2.Zero;
            return;
        }
        SoundManager.Instance.PlaySE(listInSE);
        slide = Tween.Place(_main, Vector2.Zero, LIST_ITEM_MOVE_SEC).Ease(Easing.ExpoOut).Start();
    }

    /// <summary>
    /// Shorter than the 0.15 seconds that the list leaves between rows, so one row is in place
    /// before the next starts.
    /// </summary>
    private const float LIST_ITEM_MOVE_SEC = 0.1f;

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

    private readonly SEData listInSE = new();
    private Func<ClanPtGotList.STATE> checkState = null!;
    private Tween? slide;

    /// <summary>The row has still to come.</summary>
    private bool standBy;

    private void SetPos()
    {
        DestroyTween();
        standBy = checkState() == ClanPtGotList.STATE.STANDBY;
        // Two widths to the left: a row 300 wide waits at -600.
        _main.Position = standBy ? new(-2 * _main.Width, 0) : Vector2.Zero;
    }

    /// <summary>
    /// Sets all four pictures on or off anew, whatever the row showed before.
    /// </summary>
    private void ShowPicture(AchievementMasterVO? mission)
    {
        // Takes the first enemy whose name group is the mission's kind_code; if there is none, the
        // icon stays hidden.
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
