/*
 * Picks the next scene from the player's progress: the first unmet step wins, and home comes last.
 * Choosing a name leads back into the same check, so the chain goes on from there. The first quest
 * may need lent parties, which are put among the player's own before the battle starts.
 */
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Core;

// Where a player belongs who has just logged in or come out of a battle.
public sealed partial class App
{
    /// <summary>Opens the scene that the player belongs in: his first battle, the choice of his name, the story or home.</summary>
    /// <param name="login">He has just logged in.</param>
    /// <param name="createPlayer">He has just been made.</param>
    public static void LoadDefaultScene(bool login, bool createPlayer)
    {
        var quests = MasterVO.Instance.QuestMasterDic;
        var first = quests["code_quest_main_0101_10"];
        var player = core.playerVO;
        if (createPlayer || !first.isCleared)
            PlayFirstQuest(first);
        else if (!player.IsUnlockTutorial((int)TutorialDatas.KIND.NAME))
            PlayerSetNameSceneController.Load(() => LoadDefaultScene(login, createPlayer: false));
        else if (!quests["code_quest_main_0101_20"].isCleared)
            OpenStory(unlessShown: true);
        else if (!quests["code_quest_main_0101_30"].isCleared && player.IsUnlockTutorial((int)TutorialDatas.KIND.GACHA))
            OpenStory(unlessShown: false);
        else if (sceneLoader.currentSceneName != SceneName.Home)
            HomeSceneController.Load(login, () => sceneLoader.globalMenu.SetOnClickReturnButton(null));
    }

    private static void OpenStory(bool unlessShown)
    {
        // Keeps a story scene that is already open from being loaded again; the later step passes
        // false and reloads it.
        if (unlessShown && sceneLoader.currentSceneName == SceneName.WorldStory)
            return;
        var chapter = ChapterMasterVO.GetCurrentChapter((int)ChapterMasterVO.EPISODE_KIND.COMMON, false, "", -1);
        WorldStorySceneController.Load(chapter?.episode ?? 0, null, 0, -1);
    }

    private static void PlayFirstQuest(QuestMasterVO quest)
    {
        // Zero means that no party is lent: the player's first one fights, so there must be one.
        if (quest.tutorial_party_id == 0)
            Play(quest, [core.partyVOs[0]]);
        else
            proxy.partyProxy.TutorialParty(quest.tutorial_party_id, lent =>
            {
                // A copy, taken before the loop below changes the list in place.
                TutorialPlayer.instance.SetParties([.. core.partyVOs]);
                foreach (var party in lent)
                {
                    core.partyVOs.RemoveAll(own => own.kind == party.kind && own.index == party.index);
                    // A lent party takes the place of the own one with its kind and index. The
                    // bound keeps the insert valid: with two parties left, index 5 goes in at 2,
                    // the end.
                    core.partyVOs.Insert(Math.Min(party.index, core.partyVOs.Count), party);
                }
                Play(quest, lent);
            });
    }

    private static void Play(QuestMasterVO quest, List<PartyVO> parties)
    {
        // The selection is set before the quest starts, which gets the unit ids of all these
        // parties as one row, in party order.
        core.selectedPartyKind = (int)PartyVO.KINDS.MAIN;
        core.selectedPartyVOs = parties;
        QuestPlayer.Instance.FirstPlayQuest(quest, [.. parties.SelectMany(party => party.unitIdsFillZero)], [], null, false, "");
    }
}
