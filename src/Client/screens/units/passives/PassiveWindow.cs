using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Shared.Icon;

namespace Scenes.Unit.Passive;

/// <summary>
/// The special effects of a weapon: on the left its slots, on the right what can be pressed into the chosen one, and with which chances. Whoever
/// holds the window hides it again.
/// </summary>
public sealed class PassiveWindow : Component
{
    /// <summary>Tells the player that a draw was never decided.</summary>
    /// <param name="onAnswer">Leads back to it.</param>
    public static void Remind(Action onAnswer) =>
        DialogManager.Open(
            ConfirmDialog.Build("特殊効果追加/変更", "特殊効果を追加/変更中の装備があります", onAnswer, "決定"),
            createFirstModal: true
        );

    /// <summary>A slot is to be chosen.</summary>
    public void Initialize()
    {
        position = none;
        foreach (var slot in weaponPassiveAbilityLists)
            slot.UnSelect();
        Guide(isSlotChosen: false, "追加/変更したいスロットを選択してください");
        _passiveWindowRightArea.Initialize(_guide);
    }

    /// <summary>Shows the weapon. A draw that was never decided goes on where it stopped.</summary>
    public void SetDatas(WeaponVO weapon)
    {
        Initialize();
        weaponVO = weapon;
        ShowWeapon();
        ShowSlots();
        if (weapon.weapon_passive_abilities.Find(static slot => slot.IsWaiting) is not { } waiting)
            return;
        weaponPassiveAbilityLists[waiting.position].OnClick();
        _passiveWindowRightArea.SelectRequireItem(waiting.used_item_code);
        OnClickDecisionButton();
    }

    public void OnClickDecisionButton()
    {
        var item = _passiveWindowRightArea.GetCurrentSelectItem();
        if (item.master!.kind == (int)ItemMasterVO.ITEM_KIND.PASSIVE_SEAL)
        {
            var dialog = Dialogs.New<PassiveSelectDialog>();
            dialog.Initialize(weaponVO, position, item, PassiveDataUpdate);
            DialogManager.Open(dialog, createFirstModal: true);
        }
        else
        {
            var dialog = Dialogs.New<PassiveSpecificChooseDialog>();
            dialog.Initialize(weaponVO, position, _passiveWindowRightArea.WeaponPassiveSlotMasterVO!, item, PassiveDataUpdate);
            DialogManager.Open(dialog, createFirstModal: true);
        }
    }

    public void OnClickNonInteractableDecisionButton() =>
        ShortMessage.Show(
            position == none ? "追加/変更したいスロットを選択してください"
            : !_passiveWindowRightArea.IsItemChosen ? "使用する刻印を選択してください"
            : "使用するアイテムが不足しています"
        );

    public void PassiveSelectAction(int position)
    {
        this.position = position;
        foreach (var slot in weaponPassiveAbilityLists)
            if (slot.Position != position)
                slot.UnSelect();
        Guide(isSlotChosen: true, "使用する刻印を選択してください");
        _passiveWindowRightArea.SetDatas(weaponVO.master!.weapon_passive_slot_codes[position]);
    }

    /// <summary>What is locked stays as it is: another slot is to be chosen.</summary>
    public void PassiveLockAction(int position)
    {
        if (position == this.position)
            Initialize();
    }

    /// <summary>A weapon that has grown elsewhere is another record. The slot and the item stay chosen.</summary>
    public void Refresh(WeaponVO weapon)
    {
        weaponVO = weapon;
        PassiveDataUpdate();
    }

    /// <summary>An effect has changed. The slot and the item stay chosen.</summary>
    public void PassiveDataUpdate()
    {
        if (this == null)
            return;
        ShowSlots();
        ShowWeapon();
    }

    private const int none = -1;

    [Bound]
    private WeaponData _weaponData = null!;

    /// <summary>Who carries the weapon.</summary>
    [Bound]
    private SimpleUnitIcon _carrier = null!;

    [Bound]
    private StatusListItemCreater _statusListItemCreater = null!;

    [Bound]
    private PassiveWindowRightArea _passiveWindowRightArea = null!;

    /// <summary>Lies over the right page until a slot is chosen.</summary>
    [Bound]
    private Node _raightModal = null!;

    [Bound]
    private Node _passiveSelectListFrame = null!;

    /// <summary>Says what to choose next; an arrow points there.</summary>
    [Bound]
    private Node _guide = null!;

    [Bound]
    private Label _nextText = null!;

    [Bound]
    private Animator _arrowAnimator = null!;

    private List<WeaponPassiveAbilityList> weaponPassiveAbilityLists = [];
    private WeaponVO weaponVO = null!;
    private int position = none;

    private void Guide(bool isSlotChosen, string text)
    {
        _raightModal.Active = _passiveSelectListFrame.Active = !isSlotChosen;
        _guide.Active = true;
        _nextText.Text = text;
        _arrowAnimator.Play(isSlotChosen ? "PassiveWindow_arrowUp" : "PassiveWindow_arrowDown");
    }

    private void ShowWeapon()
    {
        _weaponData.SetWeaponData(weaponVO);
        var carrier = UnitVO.FindBy(weaponVO.unit_id);
        _carrier.Node.Active = carrier is not null;
        if (carrier is not null)
            _carrier.Set(carrier.unit_code);
    }

    private void ShowSlots()
    {
        _statusListItemCreater.CreatePassiveAbility(weaponVO.master!, weaponVO, static () => { }, fromBlackSmithScreen: false);
        weaponPassiveAbilityLists = _statusListItemCreater.Node.GetAllBelow<WeaponPassiveAbilityList>();
        foreach (var slot in weaponPassiveAbilityLists)
            slot.SetAction(PassiveSelectAction, PassiveLockAction);
        if (position != none)
            weaponPassiveAbilityLists[position].OnClick();
    }
}
