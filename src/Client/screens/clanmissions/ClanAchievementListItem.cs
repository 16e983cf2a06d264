/*
 * Draws one alliance mission as a row and answers taps on it, together with the table that holds
 * such rows. UpdateContent lets the base class fill the common parts, then switches icons, texts
 * and covers by the mission's kind, status and dates. OnClick keeps no state of its own: it reads
 * the covers that UpdateContent set, so a row must be filled before it is tapped.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Scenes.Home.Achievement;
using Scenes.Shared;
using static Orvane.VO.AchievementMasterVO;

namespace Scenes.Home.ClanAchievement;

/// <summary>A mission of the alliance, with the picture of what it is after.</summary>
public sealed class ClanAchievementListItem : MainAchievementItem
{
    public override void UpdateContent(AchievementListItemData itemData)
    {
        base.UpdateContent(itemData);
        var mission = itemData.achievementVO;
        bool hasEnemy = mission.kind is KIND_CLAN_RAID_ENEMY or KIND_CLAN_RAID_ENEMY_COUNT;
        _enemyIcon.Node.Active = hasEnemy;
        // Several enemies can share a name_group; the first stands for them. First throws when
        // none matches, so the mission's kind_code must exist in the masters.
        if (hasEnemy)
            _enemyIcon.Set(MasterVO.Instance.enemy_unit_masters.First(row => row.name_group == mission.kind_code));
        _skillIcon.Node.Active = mission.kind == KIND_CLAN_SHOW_LIMITBREAK;
        if (_skillIcon.Node.Active)
            _skillIcon.SetBy(MasterVO.Instance.active_ability_masters.First(row => row.code == mission.kind_code));
        _infiniteLBIconGO.Active = mission.kind == KIND_CLAN_LIMIT_BREAK_COUNT;
        _raidKindIconGO.Active = mission.kind == KIND_CLAN_RAID_KIND;
        _infiniteText.Text = mission.kind switch
        {
            KIND_CLAN_LIMIT_BREAK_COUNT => "FCを1回見るごとに達成",
            KIND_CLAN_RAID_ENEMY_COUNT => "1回倒すごとに達成",
            _ => "",
        };
        _completedGO.Active = mission.status == (int)AchievementVO.STATUS.COMPLETED;
        // The cover lies over a mission that is completed or outside its period. OnClick and the
        // target button both rely on this.
        _blackGO.Active = _completedGO.Active || !mission.IsAvailable();
        // The skill word is also set for kinds with neither enemy nor skill, but there the next
        // line hides the button.
        _targetWord.Text = hasEnemy ? "レイドへ" : "スキル";
        _targetButton.Active = !_blackGO.Active && (hasEnemy || _skillIcon.Node.Active);
    }

    public void OnClick()
    {
        // The order matters: a completed mission is covered too, so it must be asked for first. An
        // uncovered one goes on to the complete button's action. What remains is covered for its
        // dates alone, and the beginning tells "not yet" from "over".
        if (_completedGO.Active)
            ShortMessage.Show("このミッションはすでにクリア済みです");
        else if (!_blackGO.Active)
            OnClickCompleteButton();
        else if (App.Now <= achievementMasterVO.beginningAt)
            ShortMessage.Show("このミッションはまだ挑戦することができません");
        else
            ShortMessage.Show("このミッションの挑戦期間は過ぎています");
    }

    [Bound]
    private EnemyIcon _enemyIcon = null!;

    [Bound]
    private SkillIconCreator _skillIcon = null!;

    /// <summary>The sign of a goal that counts again and again.</summary>
    [Bound]
    private Node _infiniteLBIconGO = null!;

    [Bound]
    private Label _infiniteText = null!;

    /// <summary>Where a tap leads.</summary>
    [Bound]
    private Node _targetButton = null!;

    [Bound]
    private Label _targetWord = null!;

    /// <summary>Any raid of the alliance counts.</summary>
    [Bound]
    private Node _raidKindIconGO = null!;

    /// <summary>Over what can't be done now, or no more.</summary>
    [Bound]
    private Node _blackGO = null!;

    [Bound]
    private Node _completedGO = null!;
}

public sealed class ClanAchievementScrollView : TableViewController<AchievementListItemData>
{
    public void Init(List<AchievementListItemData> rows) => Initialize(rows, fixedPosition: false);
}
