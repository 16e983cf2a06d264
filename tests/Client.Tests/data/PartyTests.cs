/*
 * Checks how a PartyVO seats, removes and lists its units. The helpers build a party from place
 * numbers and turn it back into text such as 10@0, so that unit and place are compared together.
 * The last test also needs a TestWorld, because the static lookups read the parties selected in
 * Core.
 */
using Orvane.VO;

namespace Client.Tests.data;

public class PartyTests
{
    private static UnitVO Unit(int id) => new() { id = id };

    private static PartyVO Party(params int[] places) =>
        new() { party_units = [.. places.Select(place => new PartyUnitVO { unit_id = 10 + place, unit_index = place })] };

    private static string Places(PartyVO party) => string.Join(' ', party.party_units.Select(slot => $"{slot.unit_id}@{slot.unit_index}"));

    /// <summary>
    /// Unit 20 fills the gap at 1. Unit 10 already stands at 0 and its own place counts as taken,
    /// so it moves to 1 and is not doubled. With four places taken, unit 12 stays where it is.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 2 }, 20, "10@0 12@2 20@1")]
    [InlineData(new[] { 0, 2 }, 10, "10@1 12@2")]
    [InlineData(new[] { 0, 1, 2, 3 }, 12, "10@0 11@1 12@2 13@3")]
    public void A_unit_takes_the_lowest_free_place_and_never_another_units(int[] places, int unit, string after)
    {
        var party = Party(places);
        party.AddUnitVO(Unit(unit));
        Assert.Equal(after, Places(party));
    }

    [Fact]
    public void The_others_move_up_when_a_unit_leaves()
    {
        var party = Party(0, 1, 2);
        party.RemoveUnitVO(Unit(99));
        party.RemoveUnitVO(Unit(11));
        Assert.Equal("10@0 12@1", Places(party));
    }

    /// <summary>
    /// The list holds place 2 before place 0, so the results must follow unit_index and not list
    /// order. The unit code "0" comes out as an empty text.
    /// </summary>
    [Fact]
    public void Lists_by_place_fill_the_gaps()
    {
        var party = Party(2, 0);
        party.party_units[0].unit_code = "c";
        party.party_units[1].unit_code = "0";
        Assert.Equal([10, 0, 12, 0], party.unitIdsFillZero);
        Assert.Equal(["", "", "c", ""], party.UnitCodesFillEmpty());
        Assert.Equal("0-0", party.id);
    }

    /// <summary>
    /// The argument is the party's own list: clearing that list before reading the argument would
    /// lose both units. Emptying a party made from a preset must likewise leave the preset its two.
    /// </summary>
    [Fact]
    public void A_party_can_be_given_its_own_places_and_a_preset_keeps_its_own()
    {
        var party = Party(0, 1);
        party.UpdatePartyUnitVOs(party.party_units);
        Assert.Equal(2, party.party_units.Count);

        var preset = new PartyPresetVO { partyPresetList = [new PartyPresetData { party_units = Party(0, 1).party_units }] };
        preset.ToPartyList()[0].UpdatePartyUnitVOs([]);
        Assert.Equal(2, preset.AllPartyUnitList().Count);
    }

    [Fact]
    public void Places_without_a_unit_code_do_not_outlast_decoding() =>
        Assert.Equal(
            [7],
            RecordBinder
                .Read<PartyVO>("""{ "party_units": [{ "unit_id": 6, "unit_code": "" }, { "unit_id": 7, "unit_code": "u" }] }""")
                .unitIds
        );

    /// <summary>
    /// Unit 13 stands at place 3 of the party with index 2. A unit in no selected party gives -1
    /// from both lookups.
    /// </summary>
    [Fact]
    public void Only_the_chosen_parties_tell_where_a_unit_stands()
    {
        using var world = new TestWorld();
        var party = Party(0, 3);
        party.index = 2;
        world.Core.selectedPartyVOs = [party];

        Assert.Equal((2, 3), (PartyVO.GetPartyIndexFor(Unit(13)), PartyVO.GetPartyUnitIndexFor(Unit(13))));
        Assert.Equal((-1, -1), (PartyVO.GetPartyIndexFor(Unit(99)), PartyVO.GetPartyUnitIndexFor(Unit(99))));
    }
}
