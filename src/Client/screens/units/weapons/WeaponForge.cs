using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;
using Scenes.Unit.List.MaterialWeapon;

namespace Scenes.Unit;

/// <summary>
/// Melts weapons into another: what they would bring while they are picked, never more than it can take, and the sparks when it is done. The
/// weapon's panel has the buttons.
/// </summary>
public sealed class WeaponForge : Component
{
    /// <param name="weaponInfo">Shows what the weapon would become.</param>
    /// <param name="onProduced">Gets the weapon before and after, as soon as it has grown.</param>
    public void Initialize(WeaponInfoModule weaponInfo, Action<WeaponVO, WeaponVO> onProduced)
    {
        (this.weaponInfo, this.onProduced) = (weaponInfo, onProduced);
        _materialWeaponListGroup.Initialize(OnSelectedMaterialWeaponSkillListItem);
    }

    public void Open(WeaponVO weapon)
    {
        _materialWeaponListGroup.Node.Active = true;
        _materialWeaponListGroup.InitListData(weapon);
    }

    /// <summary>Other weapons may be there than before. Those that are picked stay so, unless they may not be melted any more.</summary>
    public void Refresh(WeaponVO weapon)
    {
        var picked = _materialWeaponListGroup.SelectedWeaponCodes();
        _materialWeaponListGroup.InitListData(weapon);
        _materialWeaponListGroup.OnClickAutoSelectButton(
            picked.FindAll(static known =>
                App.core.playerVO.weapons.Exists(own => own.id == known.id && own is { favorited: false, HasLockedPassive: false })
            )
        );
    }

    public void Close() => _materialWeaponListGroup.Node.Active = false;

    /// <summary>Picks what nobody would miss, until the weapon can take no more.</summary>
    /// <param name="keepsPicked">What the player has picked stays, and counts first.</param>
    public void AutoSelect(bool keepsPicked)
    {
        if (!keepsPicked)
            _materialWeaponListGroup.OnClickAutoSelectButton([]);
        var spare = _materialWeaponListGroup.AutoSelectWeapons(MaterialWeaponListGroup.SELECT_PRODUCE_MATERIAL);
        int enough = Enumerable.Range(1, spare.Count).FirstOrDefault(count => weaponInfo.IsLevelMaxAfterProduce(Worth(spare.Take(count))));
        _materialWeaponListGroup.OnClickAutoSelectButton(enough > 0 ? spare[..enough] : spare);
        ShortMessage.Show("おまかせ選択を行いました");
    }

    public void Produce(WeaponVO weapon)
    {
        var materials = _materialWeaponListGroup.SelectedWeaponCodes();
        if (CanWeaponCompose(weapon, materials))
            App.proxy.weaponProxy.Compose(weapon, materials, grown => ShowGrowth(weapon, grown));
        else
            DialogManager.Open(
                ConfirmDialog.Build("確認", "Lv上限のためこれ以上強化することはできません", null, "決定"),
                createFirstModal: true
            );
    }

    /// <summary>Whether all of that fits below the top of its highest level.</summary>
    public static bool CanWeaponCompose(WeaponVO weapon, IEnumerable<WeaponVO> materials)
    {
        var levels = MasterVO.Instance.WeaponLevelMasterDic[weapon.master!.rarity];
        int highest = levels.Keys.Max();
        return weapon.exp + Worth(materials) <= levels.Values.Where(row => row.level < highest).Sum(static row => row.required_quantity);
    }

    [Bound]
    private MaterialWeaponListGroup _materialWeaponListGroup = null!;

    private WeaponInfoModule weaponInfo = null!;
    private Action<WeaponVO, WeaponVO> onProduced = null!;
    private Routine? produceEffectOp;

    private static int Worth(IEnumerable<WeaponVO> materials) => materials.Sum(static weapon => weapon.materialGetExp);

    private void OnSelectedMaterialWeaponSkillListItem(WeaponVO weapon, List<WeaponVO> materials)
    {
        int worth = Worth(materials);
        weaponInfo.SetAsProduce(weapon, worth);
        _materialWeaponListGroup.UpdateWeaponLevelStatus(weaponInfo.IsLevelMaxAfterProduce(worth));
    }

    private void ShowGrowth(WeaponVO before, WeaponVO grown)
    {
        // The player may have left while the server answered.
        if (this == null)
            return;
        onProduced(before, grown);
        weaponInfo.SetProduceEffectActive(true);
        produceEffectOp = StartRoutine(_materialWeaponListGroup.ShowProduceEffects(() => OnEndProdceEffect(grown)));
        CanvasModal.Instance.Show(this, () => OnEndProdceEffect(grown));
    }

    /// <summary>By a tap or when the sparks have gone.</summary>
    private void OnEndProdceEffect(WeaponVO grown)
    {
        if (produceEffectOp is null)
            return;
        StopRoutine(produceEffectOp);
        produceEffectOp = null;
        CanvasModal.Instance.Hide();
        weaponInfo.SetProduceEffectActive(false);
        _materialWeaponListGroup.InitListData(grown);
        weaponInfo.SetAsProduce(grown, 0);
        ShortMessage.Show("装備を強化しました");
    }

    /// <summary>Nothing stays blocked when the scene ends in the middle of the sparks.</summary>
    protected override void OnDisabled()
    {
        if (produceEffectOp is null)
            return;
        produceEffectOp = null;
        CanvasModal.Instance.Hide();
    }
}
