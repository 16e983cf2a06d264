/*
 * Opens the party screen on a main quest and leads from there to its windows. Show logs in,
 * spreads the units' experience and presents the screen, which Enter then drives mostly through
 * its own click handlers. The states that return early need only that screen or a dialog of their
 * own; "list", "sorting" and "filtering" go on to the list of fighters.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.UnitList;
using Scenes.Unit.List;

namespace Orvane.Tools;

/// <summary>Three parties before a battle, the list of fighters, and its windows.</summary>
public sealed class PartyEditSample : ISample
{
    public IReadOnlyList<string> States =>
        [
            "list",
            "sorting",
            "filtering",
            "leader",
            "empty",
            "deploy",
            "weapons",
            "special",
            "forces",
            "presets",
            "rename",
            "equipment",
            "weapon",
            "room",
            "enemies",
            "cost",
        ];

    /// <summary>
    /// Experience runs in a cycle of four: where 100 are required, the units get 0, 25, 50, 75 and
    /// then 0 again. It is set before the screen is made.
    /// </summary>
    public void Show(Stage stage)
    {
        SceneLoader.Instance.globalMenu.Initialize(SampleGame.LogIn());
        // Their levels are written over how far they are on the way to the next: by nothing, a little, much.
        foreach (var (place, unit) in App.core.unitVOs.Index())
            unit.exp = MasterVO.Instance.UnitLevelMasterDic[unit.job_level].required_exp * (place % 4) / 4;
        screen = Dialogs.New<PartyEditScreen>();
        // The callback does nothing, so no battle begins from this screen.
        screen.Initialize("code_quest_main_0102_20", (int)PartyVO.KINDS.MAIN, PartyVO.MAX_PARTY_NUM, (_, _) => { });
        screen.Present();
    }

    /// <summary>
    /// Each call works on the screen as the last one left it; nothing is closed here first. A new
    /// state that doesn't use the list of fighters must return from the switch, or it opens the
    /// list as well.
    /// </summary>
    public void Enter(Stage stage, string state)
    {
        switch (state)
        {
            case "leader":
                screen.OnCulickLeaderButton();
                return;
            case "empty":
                screen.ReBuildPartyUnits([]);
                return;
            case "deploy":
                screen.OnClickRecommendButton();
                return;
            case "weapons":
                screen.OnClickRecommendWeaponButton();
                return;
            case "special":
                screen.OnClickSpecialInfoButton();
                return;
            case "forces":
                screen.OnClickGroupInfoButton();
                return;
            case "equipment":
                screen.OnClickWeaponChangeButton();
                return;
            case "weapon":
                OpenWeapons();
                return;
            case "room":
                var room = Dialogs.New<IncreaseWeaponCountDialog>();
                room.Initialize(static () => { });
                DialogManager.Open(room);
                return;
            case "enemies":
                screen.OnClickEnemyInfoButton();
                return;
            case "cost":
                screen.OnClickCostExpandButton();
                return;
            case "presets":
                OpenPresets();
                return;
            case "rename":
                // The preset item is looked up inside the delayed call, when the dialog has had
                // half a second to open and build its rows.
                OpenPresets();
                // Of two dialogs that open in one instant the second waits for the first.
                stage.Timers.Delay(0.5, () => stage.Root.GetBelow<PresetListItemBase>()!.OnPartyNameEdit());
                return;
        }
        // The click on a party unit brings up the list of fighters, so the sort balloon is looked
        // up only afterwards. "list" ends here, with neither balloon shown.
        screen.OnClickPartyUnit(0, 1);
        // The filter balloon is reached through the sort balloon, so both states need this one.
        var sorting = stage.Root.GetBelow<UnitSortBalloon>()!;
        if (state == "sorting")
            sorting.Show();
        else if (state == "filtering")
            sorting.unitFilterBalloon.Show();
    }

    private PartyEditScreen screen = null!;

    /// <summary>For somebody who carries one already.</summary>
    private static void OpenWeapons()
    {
        // Only a weapon with a unit_id above zero has a carrier, who is then found by that id.
        // First throws if no weapon is carried.
        var weapon = App.core.playerVO.weapons.First(static weapon => weapon.unit_id > 0);
        var dialog = Dialogs.New<WeaponDialog>();
        dialog.Initialize(UnitVO.FindBy(weapon.unit_id)!, weapon, weapon.position, null);
        DialogManager.Open(dialog);
    }

    private static void OpenPresets()
    {
        var dialog = Dialogs.New<PartyPresetDialog>();
        // Makes one preset out of each of the player's parties, with that party as its only entry.
        // Ids keep the index from zero while names count from one: the party with index 0 becomes
        // "編成1".
        var presets = App.core.partyVOs.ConvertAll(party => new PartyPresetVO
        {
            party_preset_id = party.index,
            partyName = $"編成{party.index + 1}",
            partyPresetList = [new PartyPresetData { party_units = party.party_units, leader_index = party.leader_index }],
        });
        // What is picked in the dialog goes to an empty callback and changes no party here.
        dialog.Initialize(presets, PresetKindType.Solo, default, static _ => { });
        DialogManager.Open(dialog);
    }
}
