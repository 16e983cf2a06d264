/*
 * Checks the data of fights between players: how a rival's units are laid out in parties, which
 * rewards a contest row offers, and whether the sample data names places that exist. SettingParty
 * works on the rival object alone, so the first two tests need no world. The others build a
 * TestWorld and read its Masters.
 */
using Orvane.Core;
using Orvane.VO;

namespace Client.Tests.data.contests;

public class VersusTests
{
    [Fact]
    public void A_rivals_units_stand_in_their_parties_and_slots()
    {
        var rival = RecordBinder.Read<PvPRivalListVO>(
            """{ "id": 7, "unit": [{ "unit_code": "a", "party_index": 1, "unit_index": 2 }, { "unit_code": "b" }, { "unit_code": "c" }] }"""
        );

        rival.SettingParty();

        // b and c leave out both indexes, so they share party 0, slot 0, and the later c replaces
        // b. Indexes count from zero, so a stands in the second party's third slot. Free slots
        // still exist and join as empty text.
        Assert.Equal(
            ["c,,,", ",,a,", ",,,"],
            rival.party_unit_codes.Select(party => string.Join(',', party.Select(slot => slot.unit_code)))
        );
    }

    [Fact]
    public void A_place_without_a_rival_stays_empty()
    {
        var nobody = new PvPRivalListVO();

        nobody.SettingParty();

        Assert.Empty(nobody.party_unit_codes);
    }

    [Fact]
    public void Drops_come_from_the_rewards_that_are_set()
    {
        using var world = new TestWorld(
            masters: """
            {
              "pvp_masters": [{ "code": "p", "event_section_code": "gone", "low_lose_reward_code": "l", "hight_win_reward_code": "w", "defense_reward_code": "d" }]
            }
            """
        );
        var pvp = world.Masters.pvp_masters[0];

        // The win code comes before the low-lose code, and the defense code is not listed. No
        // reward or event section rows exist here, so the lookups below end empty or null instead
        // of throwing.
        Assert.Equal(["w", "l"], pvp.dropRewardCodes);
        Assert.Empty(pvp.dropItems);
        Assert.Equal("", pvp.event_code);
        Assert.Null(PvpRewardMasterVO.GetNextRewardMaster("p", 0));
    }

    [Fact]
    public void The_samples_fight_in_places_that_exist()
    {
        using var world = TestWorld.WithSamples();
        var masters = world.Masters;
        var places = masters
            .pvp_masters.Select(row => row.image_name)
            .Concat(masters.quest_masters.SelectMany(quest => quest.image_name))
            .Concat(
                masters.tower_masters.SelectMany(tower => tower.floors).SelectMany(floor => floor.steps).SelectMany(step => step.image_name)
            );

        Assert.All(places.Distinct(), place => Assert.NotNull(ContentFolders.Assets.Find("places/" + place, ".json")));
    }
}
