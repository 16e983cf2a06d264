/*
 * Shows the window and dialogs for a weapon's passive effects. All of them take their weapon from
 * SamplePassives, which dresses one of the player's own weapons with two effects, and can add a
 * drawn effect that waits for a decision. The samples keep their window or dialog in a field, so
 * Show must come before Enter. Positions count from 0 throughout: position 1 is the second slot.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.Passive;

namespace Orvane.Tools;

/// <summary>A weapon with its special effects: a slot is to be chosen, then a seal.</summary>
public sealed class PassiveWindowSample : ISample
{
    public IReadOnlyList<string> States => ["slot", "seal", "slot_detail"];

    public void Show(Stage stage)
    {
        SampleGame.OpenHeader().SetTitleText("装備", "Weapon");
        stage.Assets.Template("templates/samples/Room").Create(SceneLoader.Instance.mainContentGO).Get<Scenery>()!.Place =
            stage.Assets.Scenery("places/vault");
        window = Dialogs.New<PassiveWindow>(SceneLoader.Instance.mainContentGO);
        window.Node.Position = new(0, -44);
        window.SetDatas(SamplePassives.Weapon());
    }

    public void Enter(Stage stage, string state)
    {
        // This dialog needs only the weapon's master row and a slot position, so the window behind
        // it is left as it is.
        if (state == "slot_detail")
        {
            var dialog = Dialogs.New<PassiveSlotDetailDialog>();
            dialog.Initialize(SamplePassives.Weapon().master!, 0);
            DialogManager.Open(dialog);
            return;
        }
        // Both remaining states need the second slot pressed first; "seal" then presses the first
        // entry of RequireItemParent.
        window.Node.Find("SlotList")![1].Get<Button>()!.Press();
        if (state == "seal")
            window.Node.Find("RequireItemParent")![0].Get<Button>()!.Press();
    }

    private PassiveWindow window = null!;
}

/// <summary>Before a draw, after it, and what stands between the choice and its end.</summary>
public sealed class PassiveSelectDialogSample : ISample
{
    public IReadOnlyList<string> States => ["drawn", "decision"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        Open(SamplePassives.Weapon());
    }

    public void Enter(Stage stage, string state)
    {
        DialogManager.CloseAll();
        var weapon = SamplePassives.Weapon();
        // The draw is written into the weapon before the dialog is initialized with it. Weapon()
        // has just made new effects, so nothing of an earlier draw is left in them.
        SamplePassives.LetWait(weapon);
        Open(weapon);
        if (state == "decision")
            dialog.OnClickSelectDecisionButton();
    }

    /// <summary>
    /// Replaced by each call of Open, so the decision button is pressed on the newest dialog.
    /// </summary>
    private PassiveSelectDialog dialog = null!;

    private void Open(WeaponVO weapon)
    {
        dialog = Dialogs.New<PassiveSelectDialog>();
        // Position 1 is the slot that LetWait fills, and the item is the same one that it enters
        // as used.
        dialog.Initialize(weapon, 1, App.core.items.Find(static item => item.item_code == "code_item_1150_0001")!, static () => { });
        DialogManager.Open(dialog);
    }
}

/// <summary>An effect of the player's own choice.</summary>
public sealed class PassiveSpecificChooseDialogSample : ISample
{
    public IReadOnlyList<string> States => ["confirmation"];

    public void Show(Stage stage)
    {
        SampleGame.LogIn();
        var slot = MasterVO.Instance.weapon_passive_slot_masters[1];
        dialog = Dialogs.New<PassiveSpecificChooseDialog>();
        dialog.Initialize(
            SamplePassives.Weapon(),
            1,
            slot,
            App.core.items.Find(static item => item.item_code == "code_item_1151_0001")!,
            static () => { }
        );
        DialogManager.Open(dialog);
    }

    public void Enter(Stage stage, string state)
    {
        // The third entry is chosen before the decision, which asks for confirmation of that
        // choice.
        dialog.Node.Find("ListItemParent")![2].Get<Button>()!.Press();
        dialog.OnClickChooseDecideButton();
    }

    private PassiveSpecificChooseDialog dialog = null!;
}

/// <summary>A weapon with two effects and a third slot that is still closed.</summary>
public static class SamplePassives
{
    /// <summary>
    /// Changes the weapon in the player's own list and returns that same object, so callers share
    /// it. The effects are made anew on each call. Login must come first, and the player must own
    /// this weapon.
    /// </summary>
    public static WeaponVO Weapon()
    {
        var weapon = App.core.playerVO.weapons.Find(static weapon => weapon.weapon_code == "code_weapon_3101_01")!;
        weapon.level = 8;
        // The first slot gets the third possible effect of rarity 3, the second slot the first one
        // of rarity 1.
        weapon.weapon_passive_abilities = [Effect(0, 2, 3), Effect(1, 0, 1)];
        weapon.weapon_passive_abilities[0].is_lock = true;
        return weapon;
    }

    /// <summary>Another effect was drawn for its second slot.</summary>
    public static void LetWait(WeaponVO weapon)
    {
        // Expects the two effects that Weapon() sets. The slot keeps its present effect; the drawn
        // one goes into the selected fields beside it.
        var slot = weapon.weapon_passive_abilities[1];
        // The last row of rarity 3, whereas the first slot holds the third; they differ as long as
        // there are more than three such rows.
        var drawn = Possible.Last(static row => row.rarity == 3);
        (slot.selected_passive_code, slot.selected_rarity, slot.used_item_code) = (
            drawn.passive_ability_code,
            drawn.rarity,
            "code_item_1150_0001"
        );
    }

    /// <summary>
    /// Effects for either slot come from the first slot's rows.
    /// </summary>
    private static List<WeaponPassiveGachaMasterVO> Possible => MasterVO.Instance.weapon_passive_slot_masters[0].GetPassiveGachaMasterVOs;

    /// <summary>
    /// "kind" counts from 0 among the rows of the given rarity, and ElementAt throws if there are
    /// too few. Ids are the position plus one, so 1 and 2 here.
    /// </summary>
    private static WeaponPassiveAbilityVO Effect(int position, int kind, int rarity) =>
        new()
        {
            id = position + 1,
            position = position,
            passive_ability_code = Possible.Where(row => row.rarity == rarity).ElementAt(kind).passive_ability_code,
            rarity = rarity,
        };
}
