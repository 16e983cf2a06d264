/*
 * Fills three mission rows from the quest's master data, then stamps those that are newly
 * fulfilled one after another. Initialize compares the player's stored quest with the one in the
 * result and keeps the difference in isNew, which AchieveAnimOperation reads; so it has to run
 * first, and before the stored quest is brought up to date. Bound arrays, codes and flags all
 * share one index per mission.
 */
using Orvane.Core;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Orvane.Battle;

/// <summary>The quest's three missions; those that this battle fulfilled are stamped before the player's eyes.</summary>
public sealed class MissionResult : Component
{
    public void Show() => Node.Active = true;

    public void Initialize(QuestResultVO result)
    {
        var (rows, quest) = (MasterVO.Instance.MissionMasterDic, result.questMaster);
        // The player's own record is still as it was before the battle.
        var before = App.core.playerVO.quests.Find(known => known.quest_code == result.quest.quest_code);
        string[] codes = [quest.first_mission_code, quest.second_mission_code, quest.third_mission_code];
        // A quest that the player has no record of counts as having no mission fulfilled, so all
        // that the result reports are new.
        var (was, now) = (Finished(before), Finished(result.quest));
        for (int i = 0; i < _conditions.Length; i++)
        {
            // A null code would make the lookup throw. A code without a row leaves the text blank
            // and hides the reward.
            var mission = rows.GetValueOrDefault(codes[i] ?? "");
            _conditions[i].Text = mission?.missionTexts ?? "";
            // Its emblem says which force is meant: elsewhere it goes by another name.
            int force = mission?.Force ?? 0;
            _forces[i].Node.Active = force > 0;
            _forces[i].SetIcon(force);
            _rewards[i].Node.Active = mission is not null;
            if (mission is not null)
                _rewards[i].Initialize(mission.reward_code, rewardSize, was[i], mission.reward_amount);
            _stamps[i].Active = was[i];
            // With first and second fulfilled now and only the first before, the first stamp is
            // there from the start and only the second is animated.
            isNew[i] = now[i] && !was[i];
        }
    }

    public IEnumerator<Wait> AchieveAnimOperation()
    {
        yield return Wait.Seconds(openSeconds);
        for (int i = 0; i < _stamps.Length; i++)
        {
            if (!isNew[i])
                continue;
            _stamps[i].Active = true;
            yield return Wait.Seconds(apart);
        }
        // Two new stamps take 0.3 + 2 × 0.2 + 1.4 = 2.1 seconds in all; with none it is 0.3 + 0.2
        // = 0.5.
        yield return Wait.Seconds(isNew.Contains(true) ? stampSeconds : apart);
    }

    [Bound]
    private Label[] _conditions = null!;

    [Bound]
    private ForceIcon[] _forces = null!;

    [Bound]
    private Node[] _stamps = null!;

    [Bound]
    private RewardItemIcon[] _rewards = null!;

    private const float rewardSize = 94;

    private const double openSeconds = 0.3;
    private const double apart = 0.2;
    private const double stampSeconds = 1.4;

    private readonly bool[] isNew = new bool[3];

    private static bool[] Finished(QuestVO? quest) =>
        quest is null
            ? [false, false, false]
            : [quest.is_finished_first_mission, quest.is_finished_second_mission, quest.is_finished_third_mission];
}
