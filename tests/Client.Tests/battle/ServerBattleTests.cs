using Orvane.Battle;
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.battle;

/// <summary>A server may run the battles of quests itself. Some it leaves to the client all the same: both must mean the same ones.</summary>
public class ServerBattleTests() : net.OnlineTest(battlesOnServer: true)
{
    [Theory]
    [InlineData("code_quest_main_0102_10", true)]
    [InlineData("code_quest_main_0101_30", false)]
    [InlineData("code_quest_free_0101_01", true)]
    [InlineData("code_quest_event_0001_01", false)]
    [InlineData("code_quest_challenge_0101_01", false)]
    public void Every_quest_leads_into_its_battle(string code, bool isOnServer)
    {
        LogInAndWait();
        var party = App.core.partyVOs.First(static party => party is { kind: (int)PartyVO.KINDS.MAIN, index: 0 });
        App.core.selectedPartyVOs = [party];

        QuestPlayer.Instance.PlayQuest(
            MasterVO.Instance.QuestMasterDic[code],
            party.unitIdsFillZero,
            [],
            null,
            isRetry: true,
            "",
            (int)PartyVO.KINDS.MAIN
        );

        PlayUntil(static () => App.core.currentBattle is { _mode: BattleMode.BATTLE_LOOP }, seconds: 60);
        Assert.Equal(isOnServer, App.core.currentRaidBattle is not null);
    }
}
