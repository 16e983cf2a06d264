using Orvane.Core;
using Orvane.Core.Tutorial;
using Rules.Lessons;

namespace Orvane.VO;

public partial class PlayerVO
{
    /// <summary>At the title, before the rows are there, nobody has.</summary>
    public bool clearTutorialStory => MasterVO.Instance.QuestMasterDic.GetValueOrDefault(LessonBattle.Third) is { isCleared: true };

    public bool unlockRaid => Ways.IsUnlocked(Place.RaidRooms);

    /// <summary>Until then nothing calls him to make his fighters stronger.</summary>
    public bool unlockGrowth => Ways.IsUnlocked(Place.Units, nameof(TutorialDatas.KIND.UNIT));

    public bool unlockPartyEdit => IsUnlockTutorial((int)TutorialDatas.KIND.EDIT_PARTY);

    /// <summary>Whoever has only heard how raids go, and left, is still led to his first.</summary>
    public bool hasFoughtFirstRaid => IsUnlockTutorial((int)TutorialDatas.KIND.RAID4);

    public List<GardenMasterVO> ableToUseGardenList => MasterVO.Instance.garden_masters.FindAll(row => row.area_code <= current_area_code);

    /// <summary>Only remembers it here: the tutorial's own request tells the server.</summary>
    public void UnlockTutorial(int kind)
    {
        if (!unlocked_tutorials.Contains(kind))
            unlocked_tutorials.Add(kind);
    }

    public bool IsUnlockTutorial(int kind) => unlocked_tutorials.Contains(kind);

    public bool HasAnyShownTutorial(string sceneName) =>
        TutorialDatas.sceneNameToTutorialKind.TryGetValue(sceneName, out var kinds) && kinds.Exists(kind => IsUnlockTutorial((int)kind));

    /// <summary>How far the player has come in the event; "-1" before he has begun it.</summary>
    public string current_event_area_code(string eventCode) =>
        App.core.playerVO.events.Find(progress => progress.event_code == eventCode)?.current_area_code ?? "-1";

    /// <summary>What he has contributed to that special score attack.</summary>
    public SpScoreAttackContributionVO ContributionTo(string contest)
    {
        if (sp_score_attack_contributions.Find(row => row.score_attack_code == contest) is not { } own)
            sp_score_attack_contributions.Add(own = new SpScoreAttackContributionVO(id, contest));
        return own;
    }

    /// <summary>The missions' mark counts those whose price waits.</summary>
    public void TakeBounties(List<BountyVO> bounties)
    {
        displayable_bounties = bounties.FindAll(static bounty => MasterVO.Instance.BountyMasterDic.Knows(bounty.bounty_code));
        App.core.badgeVO?.Update(BadgeVO.Kinds.Achievement_And_Bounty);
    }

    /// <summary>One of the ordered bounties of this category is on the enemy's head.</summary>
    public bool IsBountyTargetEnemy(EnemyUnitMasterVO enemy, int category) =>
        displayable_bounties.Exists(bounty =>
            bounty.status == (int)BountyVO.STATUS.ORDERED
            && bounty.master.category == category
            && bounty.master.bountyKindDatas.Exists(target => target.code == enemy.name_group)
        );
}
