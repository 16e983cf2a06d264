/*
 * Drives party presets through the real screens and dialogs: storing a party, applying it again,
 * naming it, asking before deletion and applying it when a fighter is injured. Most tests tap
 * buttons through TapWhenItAnswers, and Answer adds the confirmation that follows. Standing and
 * Row read the result from the rows on the stage, while the raid and injury tests look at the
 * preset data handed to a callback. Game time moves only through the Play calls, so each step has
 * to be played out before the next one is checked.
 */
using Client.Tests.net;
using Engine;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Tools;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Client.Tests.party;

/// <summary>Parties that this device keeps.</summary>
public class KeptPartiesTests : OnlineTest
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_party_is_put_aside_and_comes_back_with_its_leader(bool hasLeader)
    {
        LogInAndWait();
        if (hasLeader)
            PartyBattlesSample.OpenScoreAttack();
        else
            PartyBattlesSample.OpenArena();
        PlayUntil(() => Stage.Root.GetBelow<PartyEditScreen>() != null);
        TapWhenItAnswers("RecommendButtonGO");
        Play(1);
        Tap(Find("AutoDeployDialog(Clone)").Find("StartButton")!.StagePosition);
        PlayUntil(() => !DialogManager.isOpenAnyDialog && IsFree);
        Play(1);
        // Ids are listed by row and place, so the later comparison also demands that each fighter
        // returns to his own place. The check for an id above zero keeps two empty parties from
        // passing as equal.
        var before = Standing();
        Assert.Contains(before, static id => id > 0);
        if (hasLeader)
            Row.SetLeaderAbility(1);
        TapWhenItAnswers("PresetButton");
        Play(0.5);
        Answer("AddButton");
        Assert.Equal("1/20", Find("PresetListDialog(Clone)").Find("CountText")!.Get<Label>()!.Text);
        DialogManager.Close();
        Play(0.5);
        // Rebuilding with no parties empties the places, so whoever stands there after Apply can
        // have come only from the preset.
        Stage.Root.GetBelow<PartyEditScreen>()!.ReBuildPartyUnits([]);
        Assert.DoesNotContain(Standing(), static id => id > 0);

        TapWhenItAnswers("PresetButton");
        Play(0.5);
        Answer("Apply");
        Assert.Equal(before, Standing());
        Assert.Equal(hasLeader ? 1 : -1, Row.GetLeaderUnitIndex);
    }

    [Fact]
    public void A_preset_called_nothing_but_blanks_has_no_name()
    {
        // Starts as null, so the expected empty string proves that the callback ran and did not
        // merely stay silent.
        string? name = null;
        var dialog = Dialogs.New<PresetNameChangeDialog>();
        dialog.Initialize(told => name = told, "  ");
        DialogManager.Open(dialog);
        Play(0.5);
        dialog.OnClickSubmitButton();
        Assert.Equal("", name);
    }

    [Fact]
    public void A_raids_party_is_put_aside_where_the_raids_room_looks_for_it()
    {
        LogInAndWait();
        PartyBattlesSample.OpenRaid();
        TapWhenItAnswers("PresetButton");
        Answer("RegisterButton");
        List<PartyPresetVO>? known = null;
        PlayUntil(() => IsFree && IsShown("PresetListItemBase(Clone)"), "the row");
        App.proxy.partyPresetProxy.GetAllPresetPartyInfo(PresetKindType.Raid, presets => known = presets);
        PlayUntil(() => known is not null);
        Assert.Single(known!);

        // It may have a name that looks like a tag, or go without one.
        var row = Stage.Root.GetBelow<PresetListItemBase>()!;
        // Each pair holds the name as entered and as the question shows it. "<b>" gets a
        // zero-width space after its bracket so that it is not read as a tag, and an empty name
        // becomes "この編成". The row's own label keeps the entered text.
        foreach (var (name, called) in new[] { ("<b>", "<\u200Bb>"), ("", "この編成") })
        {
            row.OnSubmitPresetName(name);
            PlayUntil(() => row.Node.Find("PartyNameText")!.Get<Label>()!.Text == name);
            TapWhenItAnswers("Delete");
            PlayUntil(() => IsShown("MainText"));
            Assert.Equal(called + "を削除しますか？", Message);
            // Declining keeps the row, which the second name still needs.
            TapWhenItAnswers("NoButton");
            PlayUntil(() => !IsShown("MainText"));
        }
    }

    [Fact]
    public void Whoever_is_injured_stays_behind_and_the_others_go()
    {
        LogInAndWait();
        var (injured, sound, support) = (App.core.unitVOs[0].id, App.core.unitVOs[1].id, App.core.unitVOs[2].id);
        var preset = new PartyPreset.PartyData { preset_name = "塔" };
        // Zero is an empty place. The injured fighter stands first in battle, second in support,
        // and leads, so one Apply covers his removal from both lists and the choice of a new
        // leader.
        preset.party_ids_list[0] = [injured, sound, 0, 0];
        preset.support_party_ids_list[0] = [support, injured, 0, 0];
        preset.leader_indexes[0] = 0;
        PartyPreset.Instance.preset_list = [preset];
        PartyPreset.PartyData? taken = null;
        var dialog = Dialogs.New<PresetListDialog>();
        var tower = new TowerVO { units = [new TowerUnitVO { unit_id = injured }] };
        dialog.Initialize(parties => taken = parties, [], tower);
        DialogManager.Open(dialog);
        Play(0.5);
        Answer("Apply");
        PlayUntil(() => IsShown("MainText") && Message.StartsWith("負傷", StringComparison.Ordinal));
        Assert.Equal("負傷したユニットが含まれていますがよろしいですか?", Message);
        TapWhenItAnswers("YesButton");
        PlayUntil(() => taken is not null);
        Assert.Equal([0, sound, 0, 0], taken!.party_ids_list[0]);
        Assert.Equal([support, 0, 0, 0], taken.support_party_ids_list[0]);
        // Place 0 is now empty, so the lead passes from index 0 to the sound fighter at index 1.
        Assert.Equal(1, taken.ToPartyList()[0].leader_index);
        // The removal must happen on a copy: the stored preset still names the injured fighter.
        Assert.Equal(injured, preset.party_ids_list[0][0]);
    }

    private PartyEditItem Row => Stage.Root.GetBelow<PartyEditItem>()!;

    private List<int> Standing() =>
        [.. Stage.Root.GetAllBelow<PartyEditItem>().SelectMany(static row => row.unitList).Select(static place => place.unitId)];

    /// <summary>
    /// Needs a button that leads to a confirmation; without a YesButton the second wait is not
    /// fulfilled.
    /// </summary>
    private void Answer(string button)
    {
        TapWhenItAnswers(button);
        TapWhenItAnswers("YesButton");
        Play(0.5);
    }

    /// <summary>A dialog takes no taps before it has opened, nor while the game still waits for the server.</summary>
    private void TapWhenItAnswers(string button)
    {
        // IsShown stands before Find so that the button is looked up only once it is there.
        PlayUntil(() => IsFree && IsShown(button) && Find(button).Get<Button>()!.Answers);
        Tap(button);
    }
}
