using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Unit.List.MaterialWeapon;

/// <summary>The weapons that can be melted into another, to be picked one by one.</summary>
public sealed class MaterialWeaponListGroup : MultiSelectWeaponListGroup<MultiSelectWeaponListItemData>
{
    /// <param name="onSelectedWeapon">Gets the weapon that grows, and what is picked for it: now, and whenever the list changes.</param>
    public void Initialize(Action<WeaponVO, List<WeaponVO>> onSelectedWeapon) => this.onSelectedWeapon = onSelectedWeapon;

    /// <summary>Begins anew for that weapon.</summary>
    public void InitListData(WeaponVO baseWeapon)
    {
        baseWeaponVO = baseWeapon;
        isWeaponLevelMax = false;
        InitListData(App.core.playerVO.weapons.FindAll(weapon => weapon.IsMaterial(baseWeapon)));
    }

    /// <param name="isLevelMax">With what is picked the weapon is at its top: nothing more can be picked.</param>
    public void UpdateWeaponLevelStatus(bool isLevelMax) => isWeaponLevelMax = isLevelMax;

    public override void UpdateScrollView(List<MultiSelectWeaponListItemData> listItemDatas)
    {
        base.UpdateScrollView(listItemDatas);
        var picked = SelectedWeaponCodes();
        _picked.Text = picked.Count > 0 ? $"{picked.Count}本を選択中" : "同じ武器か、強化用の素材を使えます";
        _scrollView.Init(listItemDatas, fixPos: false);
        onSelectedWeapon(baseWeaponVO, picked);
    }

    public override void OnClickWeaponListItem(WeaponVO weapon)
    {
        if (weapon.favorited)
        {
            ShortMessage.Show("お気に入りの装備品は素材に出来ません");
            return;
        }
        if (weapon.HasLockedPassive)
        {
            ShortMessage.Show("ロックされた特殊効果がある武器は素材に出来ません");
            return;
        }
        base.OnClickWeaponListItem(weapon);
    }

    /// <summary>Those that are picked and in view go up in sparks, one after the other.</summary>
    public IEnumerator<Wait> ShowProduceEffects(Action onEnd)
    {
        SoundManager.Instance.PlaySE(powerUpSE);
        _picked.Text = "";
        foreach (var cell in _scrollView.Cells.OfType<MaterialWeaponListItem>())
        {
            if (!cell.Node.Active || cell.data is not { selectedIndex: > 0 })
                continue;
            cell.ShowProduceEffect();
            yield return Wait.Seconds(betweenSparks);
        }
        yield return Wait.Seconds(sparkTime);
        onEnd();
    }

    private const float betweenSparks = 0.1f;
    private const float sparkTime = 2.4f;

    private static readonly SEData powerUpSE = new("levelup", null);

    [Bound]
    private MultiSelectWeaponScrollView _scrollView = null!;

    [Bound]
    private Label _picked = null!;

    private Action<WeaponVO, List<WeaponVO>> onSelectedWeapon = null!;
    private WeaponVO baseWeaponVO = null!;
}

/// <summary>A row of it.</summary>
public sealed class MaterialWeaponListItem : MultiSelectWeaponCell
{
    public override void UpdateContent(MultiSelectWeaponListItemData itemData)
    {
        base.UpdateContent(itemData);
        _anim.Play("Default");
    }

    public void ShowProduceEffect() => _anim.Play("enhance_vanish");

    [Bound]
    private Animator _anim = null!;
}
