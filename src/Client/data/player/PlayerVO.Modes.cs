/*
 * Gives access to what the player has in clans, teams, special score attacks, guardian battles and
 * training camps. Most members derive their answer from the player's record when read; the special
 * score attack member is kept between reads.
 */
using Orvane.Core;
using Orvane.Extensions;

namespace Orvane.VO;

public partial class PlayerVO
{
    /// <summary>
    /// The last member found, reused while its cost equals the chosen limit.
    /// </summary>
    private SpScoreAttackMemberVO? spScoreAttackMember;

    public string clan_chat_ch => ChannelOf("/chat/clan/", clan_code);

    public string clan_raid_ch => ChannelOf("/matching/list/", clan_code);

    public string team_chat_ch => ChannelOf("/chat/team/", team_code);

    /// <summary>The player's standing under the cost limit that he has chosen.</summary>
    public SpScoreAttackMemberVO? currentSpScoreAttackMember
    {
        get
        {
            // A changed limit no longer fits the kept member and starts a new search. If no member
            // has that cost, null is stored, and the next read searches again.
            var limit = SpecialScoreAttackStatus.Instance.limit_cost;
            return spScoreAttackMember?.cost == limit
                ? spScoreAttackMember
                : spScoreAttackMember = current_sp_score_attack_members.Find(member => member.cost == limit);
        }
    }

    public DateTime guardian_battle_possible_at_as_date_time
    {
        get => guardian_battle_possible_at.ToDateTimeOnce(ref guardianBattlepossibleAsDate);
        set => guardianBattlepossibleAsDate = value;
    }

    public List<TrainingCampPartyVO> training_camp_parties => progress_training_camp_parties;

    public List<int> TrainingCampPartyIds => [.. training_camp_parties.SelectMany(party => party.unit_ids)];

    /// <summary>For each training that still runs, the seconds until it ends, the next one first.</summary>
    public List<int> GetCompleteTrainingCampSeconds()
    {
        // One moment serves both the filter and the subtraction, so no result is negative.
        // Fractions are cut off: 90.7 seconds left give 90, and less than one second gives 0.
        // Trainings whose end has come are left to CheckCompletedTrainingCamps.
        var now = App.Now;
        return
        [
            .. training_camp_parties
                .Where(party => party.status == (int)TrainingCampPartyVO.STATUS.RUNNING && party.EndAt > now)
                .Select(party => party.EndAt)
                .Order()
                .Select(end => (int)(end - now).TotalSeconds),
        ];
    }

    /// <summary>
    /// Without a code the result is empty instead of a bare path, so a player outside a clan or
    /// team gets no channel name.
    /// </summary>
    private static string ChannelOf(string path, string? code) => string.IsNullOrEmpty(code) ? "" : path + code;
}
