/*
 * Shows a team's points, whether it leads and whether the player belongs to it. The base
 * Initialize has to run before UpdateTeam, which reads the _manager and _buttonVO set there.
 * EventPageTop calls UpdateTeam again when the standings change.
 */
using System.Globalization;
using Orvane.VO;

namespace Scenes.EventPage;

/// <summary>How one of the teams stands.</summary>
public sealed class EventPageTopTeamBattleResultButton : EventPageTopButtonBase
{
    public override void Initialize(EventPageManager manager, EventMasterVO vo, EventSectionButtonMasterVO buttonVO)
    {
        base.Initialize(manager, vo, buttonVO);
        UpdateTeam();
    }

    public void UpdateTeam()
    {
        var info = _manager.teamBattleInfo;
        var team = info?.teams.Find(team => team.team_code == _buttonVO.kind_code);
        int points = team?.total_point ?? 0;
        _pointNum.Text = points.ToString(CultureInfo.InvariantCulture);
        // Among several teams a tie leads for nobody: 300 beats 200, but 300 against 300 lights
        // neither sign. A team alone needs only more than 0, and without any standings points is
        // 0, so the sign stays dark.
        _advanceImage.Active = info is { teams.Count: > 1 }
            ? info.teams.TrueForAll(other => other.team_code == _buttonVO.kind_code || other.total_point < points)
            : points > 0;
        _yourTeamImage.Active = team is not null && info!.team_member?.team_id == team.id;
    }

    /// <summary>There is nothing behind it.</summary>
    public override void OnClickButton() { }

    protected override void SetButtonStatus()
    {
        _isNew = _eventStatusData.damage_ranking_new_flg;
        BreakOnce(ref _eventStatusData.damage_ranking_lock_open_anim_flg);
        base.SetButtonStatus();
    }

    /// <summary>The sign of the team that leads.</summary>
    [Bound]
    private Node _advanceImage = null!;

    [Bound]
    private Node _yourTeamImage = null!;

    [Bound]
    private Label _pointNum = null!;
}
