/*
 * Keeps the state of one party at a camp and turns its time strings into dates at each read. The
 * camp itself is found by training_camp_code.
 */
using Orvane.Extensions;
using Rules.Protocol;

namespace Orvane.VO;

/// <summary>A party of the player's at a camp.</summary>
public class TrainingCampPartyVO
{
    public int id;
    public int player_id;
    public string training_camp_code;
    public int success_ratio;
    public int status;
    public List<int> unit_ids;
    public string beginning_at;
    public string end_at;

    /// <summary>
    /// A text that cannot be read gives the latest date, so the party does not look as if it had
    /// begun.
    /// </summary>
    public DateTime BeginningAt => beginning_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MaxValue);

    /// <summary>
    /// Here too an unreadable text lies in the far future, so the stay does not look finished.
    /// </summary>
    public DateTime EndAt => end_at.ToDateTimeOr(DateTime.MinValue, unreadable: DateTime.MaxValue);

    /// <summary>
    /// Searches the list at each read; null when no camp has the code.
    /// </summary>
    public TrainingCampMasterVO? TargetMaster => MasterVO.Instance.training_camp_masters.Find(row => row.code == training_camp_code);

    public enum STATUS
    {
        NOT_START = (int)CampStatus.NotStarted,
        RUNNING = (int)CampStatus.Running,
    }
}
