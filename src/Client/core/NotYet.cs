using Orvane.SceneController;
using Orvane.VO;
using static Orvane.Core.Tutorial.TutorialDatas;

namespace Orvane.Core;

/// <summary>Tells the player that something is still being built. Whoever builds it removes the call; the tests list those that are left.</summary>
public static class NotYet
{
    public static void Tell(string feature) => ShortMessage.Show($"{feature}はただいま準備中です");

    /// <summary>
    /// The player has had the lesson. One that can't be given yet, since its place does not exist, keeps nothing from him: it is enough that the
    /// story has led there.
    /// </summary>
    public static bool HasLearnt(KIND lesson) =>
        App.core.playerVO.IsUnlockTutorial((int)lesson)
        || !Stage.Current.Assets.Has("scenes/Unit")
            && lesson switch
            {
                KIND.UNIT => IsCleared(TUTORIAL_UNIT_RELEASE_QUEST_CODE),
                KIND.UNIT_WEAPON => IsCleared(TUTORIAL_WEAPON_POWERUP_QUEST_CODE),
                _ => false,
            };

    private static bool IsCleared(string quest) => MasterVO.Instance.QuestMasterDic.GetValueOrDefault(quest) is { isCleared: true };

    /// <summary>What this badge counts can't be opened yet: it would call the player for nothing.</summary>
    public static bool IsBehind(BadgeVO.Kinds badge) =>
        badge
            is BadgeVO.Kinds.Unit
                or BadgeVO.Kinds.UnitTrade
                or BadgeVO.Kinds.Garden
                or BadgeVO.Kinds.MageWar
                or BadgeVO.Kinds.Event
                or BadgeVO.Kinds.MemorialAchivement
                or BadgeVO.Kinds.RankUpPack;
}
