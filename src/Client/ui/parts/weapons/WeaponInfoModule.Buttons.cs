/*
 * Handles the panel's clicks, mostly by passing the shown weapon to the callbacks that Initialize
 * stored; a callback left null does nothing. Favourites go through the weapon proxy instead, and
 * OnFavoriteChanged redraws once it answers. The handlers that read _newWeaponVO need Set or
 * SetAsProduce to have run before.
 */
using Orvane.Core;
using Orvane.SceneController;

namespace Scenes.Shared;

// What the buttons do. One that can't be used says why.
public partial class WeaponInfoModule
{
    [Bound]
    private Button _toProduceButton = null!,
        _toPassiveChangeButton = null!,
        _produceButton = null!,
        _autoSelectButtton = null!;

    private void OnClickSwitchMode()
    {
        // Only the two plain faces swap; WEAPON_POWER_UP stays as it is. Reset then passes the
        // same weapon through Set again, where derived panels draw the face for the new mode.
        mode = mode switch
        {
            MODE.WEAPON => MODE.UNIT,
            MODE.UNIT => MODE.WEAPON,
            _ => mode,
        };
        Reset();
    }

    private void OnClickBoolkMarkIcon()
    {
        var weapon = _newWeaponVO!;
        if (weapon.IsRetal)
            ShortMessage.Show("レンタル装備はお気に入り設定できません");
        else if (weapon.favorited)
            App.proxy.weaponProxy.UnFavorite(weapon, () => OnFavoriteChanged("お気に入り解除しました"));
        else
            App.proxy.weaponProxy.Favorite(weapon, () => OnFavoriteChanged("お気に入り設定しました"));
    }

    private void OnFavoriteChanged(string message)
    {
        // The panel may have closed while the server answered.
        if (this == null)
            return;
        // Reads the weapon shown now, which may differ from the clicked one if Set ran in the
        // meantime.
        UpdateFavoriteIcon();
        // While materials are picked, the list doesn't lie beside the panel.
        if (!_produceButton.Node.Active)
            onUpdate?.Invoke();
        ShortMessage.Show(message);
    }

    private void OnClickToProduceButton() => onClickToProduceButton?.Invoke(_newWeaponVO!);

    private void OnClickAutoSelectButton() => onClickAutoSelectButton?.Invoke(_newWeaponVO!);

    private void OnClickPassiveChangeButton() => onClickToPassiveChangeButton?.Invoke(_newWeaponVO!);

    private void OnClickProduceButton()
    {
        // Kept in a local so that the confirmation acts on the weapon shown at the click, even if
        // the panel has since taken another.
        var weapon = _newWeaponVO!;
        DialogManager.Open(
            YesNoDialog.Build(
                "装備強化",
                "装備を強化してよろしいですか？\n※素材にしたアイテムは無くなります。",
                () => onClickProduceButton?.Invoke(weapon),
                null,
                "決定",
                "戻る"
            )
        );
    }

    private void OnClickDisableToProduceButton()
    {
        // Mirrors the conditions in Set that turn the button off. A reason from Ways comes first;
        // if that is null, the whole sum after ?? is used, the name with the ending for a material
        // or for a weapon at its highest level.
        var master = _newWeaponVO!.master!;
        ShortMessage.Show(
            Ways.WhyNot(Place.Weapons) ?? master.name + (master.isOnlyProduceItem ? "は強化できません" : "はこれ以上強化できません")
        );
    }

    /// <summary>
    /// SetAsProduce turns the button off while the added experience is 0.
    /// </summary>
    private void OnClickDisableProduceButton() => ShortMessage.Show("強化素材を選択してください");

    /// <summary>
    /// Here the weapon is at its highest level before any material is added.
    /// </summary>
    private void OnClickDisableAutoSelectButton() => ShortMessage.Show("これ以上強化できません");

    private void OnClickDisablePassiveChangeButton() => ShortMessage.Show("特殊効果を追加/変更できるスロットがありません");
}
