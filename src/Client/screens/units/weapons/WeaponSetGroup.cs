using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using SOUL_GRADE_COLOR = Orvane.VO.EnhancementGradeMasterVO.SOUL_GRADE_COLOR;

namespace Scenes.Unit.WeaponSet;

/// <summary>What a fighter wears: a place for each colour of his soul.</summary>
public sealed class WeaponSetGroup : Component
{
    /// <param name="onClick">Gets what is in the tapped place, and the place, from 1.</param>
    public void Initialize(Action<WeaponVO?, int> onClick)
    {
        this.onClick = onClick;
        int places = MasterVO.Instance.enhancement_grade_masters.Max(static row => row.grade) + 1;
        for (int i = 0; i < places; i++)
        {
            int position = i + 1;
            var place = _settingWeaponItemPrefab.Copy(_settingWeaponItemPrefab.Parent!);
            place.Active = true;
            var item = place.Get<SettingWeaponItem>()!;
            item.Initialize(weapon => OnClickSettingWeaponIcon(weapon, position), (SOUL_GRADE_COLOR)i, i);
            createdSettingWeaponItem.Add(item);
        }
    }

    /// <param name="presets">A kept set in place of what he wears now.</param>
    public void SetData(UnitVO unitVO, List<WeaponPresetVO>? presets = null)
    {
        this.unitVO = unitVO;
        for (int i = 0; i < createdSettingWeaponItem.Count; i++)
        {
            int position = i + 1;
            var weapon = presets is null
                ? App.core.playerVO.weapons.Find(weapon => weapon.position == position && weapon.unit_id == unitVO.id)
                : presets.Find(preset => preset.position == position)?.GetWeaponVO;
            createdSettingWeaponItem[i].Set(weapon, unitVO.max_weapon_count >= position, isLock: false, isRentalUnit: false);
        }
        if (_passiveButtonGO != null)
            _passiveButtonGO.Interactable = unitVO.weaponVOs.Exists(static weapon => weapon.IsSetingPassive);
    }

    public void OnClickSettingWeaponIcon(WeaponVO? weapon, int position) => onClick(weapon, position);

    public void OnClickPassiveDialog()
    {
        var dialog = Dialogs.New<DetailDialog>();
        dialog.SetWeaponPassiveInfo(unitVO.weaponVOs);
        DialogManager.Open(dialog);
    }

    public void OnClickNonInteractablePassibuButton() => ShortMessage.Show("特殊効果のある装備品を装備していません。");

    public void OnClickWeaponMySet()
    {
        var dialog = Dialogs.New<WeaponMySetDialog>();
        dialog.Initialize(unitVO);
        DialogManager.Open(dialog);
    }

    /// <summary>The first place, for the lesson.</summary>
    public SettingWeaponItem? GetTutorialSettingWeaponItem() => createdSettingWeaponItem.FirstOrDefault();

    /// <summary>Hidden; each place is a copy.</summary>
    [Bound]
    private Node _settingWeaponItemPrefab = null!;

    /// <summary>Not where a kept set is put together.</summary>
    [Bound(Optional = true)]
    private Button? _passiveButtonGO;

    private readonly List<SettingWeaponItem> createdSettingWeaponItem = [];
    private Action<WeaponVO?, int> onClick = null!;
    private UnitVO unitVO = null!;
}
