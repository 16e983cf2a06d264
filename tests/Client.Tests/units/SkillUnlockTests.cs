/*
 * Plays the opening of an active skill with an item against the local server: the item goes into
 * the server's records, a second login brings it to the client, and the unit scene spends it. A
 * last login then compares what the client knew with what the server kept.
 */
using Client.Tests.ways;
using LocalServer;
using LocalServer.Items;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit;

namespace Client.Tests.units;

public class SkillUnlockTests() : WayTest(ReadyPlayer.Advanced)
{
    [Fact]
    public void A_knife_opens_a_skill_that_affection_has_not_opened()
    {
        LogInAndWait();
        var shy = App.core.unitVOs.First(static unit =>
            unit.unlocked_active_ability_positions.Count < unit.unitMaster.max_active_ability_count
        );
        int player = App.core.playerVO.id;
        // The code ends in the unit's rarity: rarity 3 asks for code_item_1120_0003.
        OnServer(records => Inventory.Put(records, player, $"code_item_1120_000{shy.unitMaster.rarity}", 1, App.Now));
        LogInAndWait();
        UnitSceneController.Load(shy.unit_code);
        AwaitScene(SceneName.Unit);
        Tap("Btn_Skill");
        Play(1);
        Tap("UnlockButton");
        PlayUntil(() => Stage.Root.GetBelow<AbilityUnlockTicketListDialog>() != null && IsFree, "the knives");
        Play(0.5);
        Tap("DecideButton");
        PlayUntil(() => Stage.Root.GetBelow<AbilityUnlockTicketListDialog>() == null && IsFree, "the skill");

        // The unit is looked up anew and compared with the count of the one found before the item
        // came.
        var grown = UnitVO.FindByCode(shy.unit_code)!;
        Assert.Equal(shy.unlocked_active_ability_positions.Count + 1, grown.unlocked_active_ability_positions.Count);
        string known = Known();
        LogInAndWait();
        Assert.Equal(Known(), known);
    }
}
