/*
 * Checks the order of the fields in the commands that RealtimeBattleProxy publishes. The proxy is
 * given a callback that collects the messages, and the test compares the names of their properties
 * as one text.
 */
using Newtonsoft.Json.Linq;
using Orvane.Proxy;
using Orvane.Tools;
using Orvane.VO;

namespace Client.Tests.battle;

public class BattleCommandTests : GameTest
{
    [Fact]
    public void A_command_names_its_sender_before_what_he_wants_but_for_one()
    {
        SampleGame.LogIn();
        List<JObject> sent = [];
        // The third callback is handed each message that is to be published; here it only keeps
        // it.
        var proxy = new RealtimeBattleProxy(static (_, _) => { }, static () => { }, (_, message) => sent.Add(message));
        proxy.OpenBattleCh(new BattleVO { id = 7, battleType = BattleVO.BattleType.RAID });

        proxy.BattlePauseCmd(true);
        proxy.BattleSyncUnitCmd(2, 5);

        // In the pause command player_id and client_id come before its own field, while the unit's
        // sync puts unit_type and battle_index before them. The last three fields are the same for
        // both.
        Assert.Equal(
            [
                "command_type player_id client_id pause publish_unixtime publish_timer battle_message_id",
                "command_type unit_type battle_index player_id client_id publish_unixtime publish_timer battle_message_id",
            ],
            sent.Select(static message => string.Join(' ', message.Properties().Select(static property => property.Name)))
        );
    }
}
