/*
 * Checks that a party put together in the editor outlasts the client's own memory, both as the
 * main party and as a preset, and that an arena defence comes back from the server. The tests act
 * through the screen and the proxies, play frames until a callback has answered, and then compare.
 * Where the server's memory is to be shown, the parties in App.core are taken away first, so that
 * what is found afterwards must have been fetched.
 */
using Client.Tests.net;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Client.Tests.party;

public class PartySavingTests : OnlineTest
{
    private const string quest = "code_quest_main_0102_20";

    [Fact]
    public void The_servers_party_goes_is_kept_and_can_be_put_aside()
    {
        LogInAndWait();
        Assert.All(App.core.unitVOs, unit =>
            Assert.Equal((unit.unitMaster.rarity, unit.unitMaster.attribute_kind), (unit.rarity, unit.attribute_kind))
        );
        List<int>? gone = null;
        var screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(quest, (int)PartyVO.KINDS.MAIN, 1, (units, _) => gone = units);
        ScreenManager.Open(screen, behindHeader: false);
        Play(0.1);
        screen.ReBuildPartyUnits([]);

        screen.AutoDeploy(11, [10, 12], -1, true, MasterVO.Instance.QuestMasterDic[quest]);
        PlayUntil(() => Main.party_units.Count == 4);
        // A fighter's place must be among the roles that he can take, not merely be filled.
        Assert.All(Main.party_units, slot => Assert.Contains(Position(slot), slot.unitVO!.unitMaster.additional_roles));

        PartyPresetVO? kept = null;
        // The dictionary names 2 as leader of party 0, and the preset must give back the same
        // leader_index below.
        var current = new CurrentPartyPresetData(Main.unitIdsFillZero, Main.UnitCodesFillEmpty(), new() { [0] = 2 });
        App.proxy.partyPresetProxy.RegisterParty(current, PresetKindType.Exhibition, 0, saved => kept = saved);
        PlayUntil(() => kept is not null);
        List<PartyPresetVO>? presets = null;
        App.proxy.partyPresetProxy.GetAllPresetPartyInfo(PresetKindType.Exhibition, all => presets = all);
        PlayUntil(() => presets is not null);
        var party = Assert.Single(Assert.Single(presets!).ToPartyList());
        Assert.Equal(2, party.leader_index);
        Assert.Equal(Main.unitIdsFillZero, party.unitIdsFillZero);

        // No number comes again while they are looked through.
        var dialog = Dialogs.New<PartyPresetDialog>();
        // The dialog gets the very list that the test goes on reading, so the waits for 0 and then
        // 1 entries end only if it changes that list in place.
        dialog.Initialize(presets!, PresetKindType.Exhibition, current, static _ => { });
        DialogManager.Open(dialog);
        Agree("Delete");
        PlayUntil(() => presets!.Count == 0);
        Agree("RegisterButton");
        PlayUntil(() => presets!.Count == 1);
        Assert.Equal(2, presets![0].party_preset_id);
        dialog.Close();
        PlayUntil(static () => !DialogManager.isOpenAnyDialog);

        Assert.True(screen.Decide((units, _) => gone = units, confirmLimitBreakUnit: false));
        // Works as a signal because gone has stayed null until here: nothing before has decided on
        // a party.
        PlayUntil(() => gone is not null);
        Assert.Equal(Main.unitIdsFillZero, gone);

        // With no party left on the client, the last comparison can succeed only with what the new
        // login brings.
        App.core.partyVOs = [];
        LogInAndWait();
        Assert.Equal(gone, Main.unitIdsFillZero);
    }

    [Fact]
    public void Who_defends_in_the_arena_stands_there_however_quick_the_server_is()
    {
        LogInAndWait();
        var defenders = new PartyVO { party_units = [Main.party_units[0]] };
        int saved = 0;
        App.proxy.partyProxy.ReflectParty((int)PartyVO.KINDS.PVP_DEFENSE, [defenders], _ => saved++);
        // The event's defence gets the whole main party, so taking one kind for the other would
        // put the wrong fighters on the screen.
        App.proxy.partyProxy.ReflectParty((int)PartyVO.KINDS.PVP_EVENT_DEFENSE, [Main], _ => saved++);
        PlayUntil(() => saved == 2);
        // Drops the two defences just saved from the client, so that the screen has to ask the
        // server for them.
        App.core.partyVOs.RemoveAll(static party => party.kind != 0);

        var screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize("000000000", (int)PartyVO.KINDS.PVP_DEFENSE, 3, (_, _) => { });
        // The screen sleeps until the requests are through. The answer is thus there before it is
        // first shown, which is the case that the test is named for.
        screen.Node.Active = false;
        PlayUntil(() => !ServerRequest.IsAnyUnderway);
        ScreenManager.Open(screen, behindHeader: false);
        Play(0.5);

        // Empty places have the unit id 0 and are left out. Exactly one defender was saved, so
        // exactly one place may remain.
        var standing = screen.Node.GetAllBelow<PartyEditUnitInfo>().Where(static place => place.unitId != 0);
        Assert.Equal(defenders.party_units[0].unit_id, Assert.Single(standing).unitId);
    }

    private void Agree(string button)
    {
        // The question before has gone by then.
        Play(0.5);
        Find(button).Get<Button>()!.Press();
        Play(0.5);
        Tap("YesButton");
    }

    /// <summary>
    /// Looks the party up anew on each call, since a login may put other objects in the list.
    /// Without a match it gives an empty party, so a wait on its count sees 0 instead of failing on
    /// null.
    /// </summary>
    private static PartyVO Main => App.core.partyVOs.Find(party => party is { kind: 0, index: 0 }) ?? new PartyVO();

    private static int Position(PartyUnitVO slot) => (int)PartyEditUnitInfo.PositionOf(slot.unit_index);
}
