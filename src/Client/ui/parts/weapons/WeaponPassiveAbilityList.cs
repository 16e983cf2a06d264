using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Unit.Passive;

namespace Scenes.Shared;

/// <summary>A slot for a special effect of a weapon, and what it holds. Where slots can be chosen it answers taps.</summary>
public sealed class WeaponPassiveAbilityList : Component
{
    public WeaponMasterVO? weaponMasterVO { get; set; }

    /// <summary>The slot's place on the weapon, from 0.</summary>
    public int Position { get; private set; }

    /// <summary>The lines that the text takes.</summary>
    public int GetTextLineCount => _infoText.LineCount;

    /// <param name="slot">The slot's rules.</param>
    /// <param name="ability">What it holds, if anything.</param>
    /// <param name="weapon">The owned weapon; without one its level counts as 0.</param>
    /// <param name="position">The slot's place on the weapon.</param>
    /// <param name="fromBlackSmithScreen">The line belongs to the details of a weapon.</param>
    public void Initialize(
        WeaponPassiveSlotMasterVO slot,
        WeaponPassiveAbilityVO? ability,
        WeaponVO? weapon,
        int position,
        bool fromBlackSmithScreen
    )
    {
        (this.slot, this.ability, weaponVO, Position, this.fromBlackSmithScreen) = (slot, ability, weapon, position, fromBlackSmithScreen);
        _slotNum.Write(position + 1);
        var possible = weapon is null ? slot.GetPassiveGachaMasterVOs : [];
        // Where only one effect can come, it stands there itself.
        SetObjectsState(drawDetailButton: weapon is null && possible.Count != 1);
        if (possible is [var only])
            ability = new() { passive_ability_code = only.passive_ability_code, rarity = only.rarity };
        if (Level < slot.require_level)
        {
            Show($"Lv{slot.require_level}で特殊効果の追加可能", none);
            return;
        }
        configurable = true;
        if (ability is not null)
            SetData(slot, ability, nonChange: weapon is null);
        else if (slot.pre_assignment)
            Show("獲得時に特殊効果を追加", drawn);
        else
            Show("特殊効果の追加可能", none);
    }

    /// <param name="nonChange">The effect is only shown: it can't be locked.</param>
    public void SetData(WeaponPassiveSlotMasterVO slot, WeaponPassiveAbilityVO ability, bool nonChange)
    {
        Show(
            (slot.change_flg ? "" : "<color=#B83A2E>[変更不可]</color>") + ability.currentPassiveAbilityMasterVO?.description,
            ability.rarity
        );
        _lockIcon.Show(slot.change_flg && !nonChange);
        ShowLock(ability.is_lock);
    }

    public void SetObjectsState(bool drawDetailButton)
    {
        UnSelect();
        _lockIcon.Show(false);
        _detailButton.Show(drawDetailButton);
    }

    /// <summary>Lets the player choose the slot.</summary>
    /// <param name="selectAction">Gets the slot's place.</param>
    /// <param name="lockAction">The same, when it has been locked.</param>
    public void SetAction(Action<int> selectAction, Action<int> lockAction)
    {
        (this.selectAction, this.lockAction) = (selectAction, lockAction);
        ShowWhetherFree();
    }

    public void OnClick()
    {
        selectAction?.Invoke(Position);
        SetSelect();
    }

    public void SetSelect() => _selectFrame.Show(true);

    public void UnSelect() => _selectFrame.Show(false);

    public void OnClickNonInteractable() =>
        ShortMessage.Show(
            ability is { is_lock: true } ? "この特殊効果はロックされています"
            : Level < slot.require_level ? $"レベル{slot.require_level}以上で特殊効果を追加・変更できます"
            : "この特殊効果は変更できません"
        );

    public void OnClickLockButton()
    {
        var ability = this.ability!;
        App.proxy.weaponPassiveProxy.PassiveLock(ability.id, () =>
        {
            ability.is_lock = !ability.is_lock;
            if (this == null)
                return;
            ShowLock(ability.is_lock);
            ShowWhetherFree();
            if (!ability.is_lock || lockAction is null)
                return;
            UnSelect();
            lockAction(Position);
        });
    }

    /// <summary>Lists all that the slot may come to hold.</summary>
    public void OnClickDetailButton()
    {
        var dialog = Dialogs.New<PassiveSlotDetailDialog>();
        dialog.Initialize(weaponMasterVO!, Position);
        DialogManager.Open(dialog);
    }

    /// <summary>Entries of the rarity pictures.</summary>
    private const int none = 0;
    private const int drawn = 5;

    [Bound]
    private Label _infoText = null!;

    [Bound]
    private Image _rarityIcon = null!;

    [Bound(Optional = true)]
    private Node? _detailButton;

    [Bound(Optional = true)]
    private Node? _selectFrame;

    [Bound(Optional = true)]
    private Label? _slotNum;

    [Bound(Optional = true)]
    private Button? _lockIcon;

    [Bound(Optional = true)]
    private Picture? _lockIconImage,
        _unLockIconImage;

    private WeaponPassiveSlotMasterVO slot = null!;
    private WeaponPassiveAbilityVO? ability;
    private WeaponVO? weaponVO;
    private Action<int>? selectAction;
    private Action<int>? lockAction;
    private bool configurable;
    private bool fromBlackSmithScreen;

    private int Level => weaponVO?.level ?? 0;

    private void Show(string text, int rarity)
    {
        _infoText.Text = text;
        _rarityIcon.Picture = App.uiAssets.passiveRarityIcons[rarity];
    }

    private void ShowLock(bool isLocked)
    {
        if (_lockIcon != null && (isLocked ? _lockIconImage : _unLockIconImage) is { } picture)
            _lockIcon.Get<Image>()!.Picture = picture;
    }

    /// <summary>What is locked can't be chosen. In the details of a weapon nothing is chosen, and the line looks the same.</summary>
    private void ShowWhetherFree()
    {
        if (Get<Button>() is var button && button != null)
            button.Interactable = fromBlackSmithScreen || configurable && slot.change_flg && ability is not { is_lock: true };
    }
}
