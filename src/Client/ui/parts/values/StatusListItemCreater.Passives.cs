using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared;

// The special effects of a weapon, one line for each of its slots.
public sealed partial class StatusListItemCreater
{
    /// <param name="weaponMasterVO">The kind of weapon.</param>
    /// <param name="weaponVO">The owned one, if it is owned.</param>
    /// <param name="callBack">Runs when the lines stand.</param>
    /// <param name="fromBlackSmithScreen">The lines belong to the details of a weapon.</param>
    public void CreatePassiveAbility(WeaponMasterVO weaponMasterVO, WeaponVO? weaponVO, Action callBack, bool fromBlackSmithScreen)
    {
        _passiveListParent!.ClearChildren();
        _passiveListParent.Active = weaponMasterVO.havePassiveAbilitySlot;
        for (int i = 0; i < weaponMasterVO.weapon_passive_slot_codes.Count; i++)
        {
            var ability = weaponVO?.weapon_passive_abilities.Find(slot =>
                slot.position == i && !string.IsNullOrEmpty(slot.passive_ability_code)
            );
            var line = NewLine();
            line.Initialize(SlotMaster(weaponMasterVO, i), ability, weaponVO, i, fromBlackSmithScreen);
            line.weaponMasterVO = weaponMasterVO;
        }
        AutoScaling(_passiveListParent!, callBack);
    }

    /// <summary>What one slot may come to hold.</summary>
    public void CreateSlotPassiveAbility(WeaponMasterVO weaponMasterVO, int selectPosition, Action callBack)
    {
        var slot = SlotMaster(weaponMasterVO, selectPosition);
        foreach (var candidate in slot.GetPassiveGachaMasterVOs)
        {
            var line = NewLine();
            line.SetObjectsState(drawDetailButton: false);
            line.SetData(
                slot,
                new WeaponPassiveAbilityVO { passive_ability_code = candidate.passive_ability_code, rarity = candidate.rarity },
                nonChange: true
            );
        }
        AutoScaling(_passiveListParent!, callBack);
    }

    /// <summary>Lets lines whose text wraps find their height, and then goes on.</summary>
    public static void AutoScaling(Node target, Action callBack)
    {
        // Whoever asks for it has it laid out.
        _ = target.Height;
        callBack();
    }

    [Bound(Optional = true)]
    private Node? _passiveListParent;

    /// <summary>Where the usual line of an effect does not suit.</summary>
    [Bound(Optional = true)]
    private Template? _passiveLine;

    private WeaponPassiveAbilityList NewLine() =>
        _passiveLine is null
            ? Dialogs.New<WeaponPassiveAbilityList>(_passiveListParent!)
            : _passiveLine.Create<WeaponPassiveAbilityList>(_passiveListParent!);

    private static WeaponPassiveSlotMasterVO SlotMaster(WeaponMasterVO weapon, int position) =>
        MasterVO.Instance.weapon_passive_slot_masters.Find(slot => slot.code == weapon.weapon_passive_slot_codes[position])
        ?? throw new KeyNotFoundException($"There is no slot {weapon.weapon_passive_slot_codes[position]}");
}
