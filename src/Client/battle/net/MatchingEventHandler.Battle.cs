/*
 * Takes a player who doesn't own the battle from the matching room into the raid. StartBattle
 * gives the start data to the battle proxy with EnterBattle as a callback, which adds the quest,
 * opens the battle's channel and loads the raid's scene.
 */
using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy.Faye;

// From the room into the battle.
public sealed partial class MatchingEventHandler
{
    private static partial void StartBattle(JObject data, MatchingVO? room, Action? onBattleStart)
    {
        onBattleStart?.Invoke();
        App.proxy.battleProxy.ParseBattleStart(data["info"]!, () => EnterBattle(room), isRaid: true, isSpScoreAttack: false);
        if (room is not null)
            room.reactiveStatus.Value = MatchingVO.STATUS_IN_BATTLE;
    }

    /// <summary>The owner has begun the battle himself and is on his way there.</summary>
    private static void EnterBattle(MatchingVO? room)
    {
        // Both patterns also fail on null, so without a current battle or raid nothing below is
        // touched.
        if (App.core.currentBattleVO is not { IsOwner: false } battle || App.core.currentRaidBattle is not { } raid)
            return;
        if (room?.questMasterVO is { } quest)
        {
            battle.quest_code = quest.code;
            battle.questKind = quest.kind;
        }
        App.core.currentSoloBattle = null;
        // Opened before the scene loads: without a channel, Publish only logs an error and drops a
        // raid's command.
        App.proxy.realtimeBattleProxy.OpenBattleCh(battle);
        DialogManager.CloseAll();
        raid.TryLoadScene();
    }
}
