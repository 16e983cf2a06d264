using Orvane.Core.Tutorial;
using Orvane.VO;
using Rules.Lessons;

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
        var first = quests[LessonBattle.First];
        var player = core.playerVO;
        if (createPlayer || !first.isCleared)
            PlayFirstQuest(first);
        else if (!TutorialDatas.HasHad(TutorialDatas.KIND.NAME))
            Ways.Open(Place.PlayerName, login ? Ways.login : "");
        else if (!quests[LessonBattle.Second].isCleared)
        {
            if (sceneLoader.currentSceneName != SceneName.WorldStory)
                Ways.Open(Place.Story);
        }
        else if (!quests[LessonBattle.Third].isCleared && TutorialDatas.HasHad(TutorialDatas.KIND.GACHA))
            Ways.Open(Place.Story);
        else if (sceneLoader.currentSceneName != SceneName.Home)
            Ways.Open(Place.Home, login ? Ways.login : "");
    }

    private static void PlayFirstQuest(QuestMasterVO quest)
    {
        if (quest.tutorial_party_id == 0)
            Play(quest, [core.partyVOs[0]]);
        else
            proxy.partyProxy.TutorialParty(quest.tutorial_party_id, lent =>
            {
                TutorialPlayer.instance.SetParties([.. core.partyVOs]);
                foreach (var party in lent)
                {
                    core.partyVOs.RemoveAll(own => own.kind == party.kind && own.index == party.index);
                    core.partyVOs.Insert(Math.Min(party.index, core.partyVOs.Count), party);
                }
                Play(quest, lent);
            });
    }

    private static void Play(QuestMasterVO quest, List<PartyVO> parties)
    {
        core.selectedPartyKind = (int)PartyVO.KINDS.MAIN;
        core.selectedPartyVOs = parties;
        QuestPlayer.Instance.FirstPlayQuest(quest, [.. parties.SelectMany(party => party.unitIdsFillZero)], [], null, false, "");
    }
}
