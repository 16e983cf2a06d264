/*
 * Lists the chosen weapons with the coin balance before and after the sale, and leaves the sale
 * itself to the caller's callback. Initialize must come first, since it stores the list and the
 * callback that the click handler reads later. A click goes straight to the callback when no
 * weapon raises a warning; otherwise a second dialog names the reasons, and its yes button runs
 * the same callback.
 */
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;
using Scenes.Unit.List.HaveWeapon;

namespace Scenes.Home.BlackSmith;

/// <summary>Shows once more what is to be sold. What the player may want to keep he is asked about.</summary>
public sealed class BlackSmithSellConfirmDialog : DialogBase
{
    public void Initialize(List<WeaponVO> weapons, Action onClickDecideButton)
    {
        (this.weapons, this.onClickDecideButton) = (weapons, onClickDecideButton);
        var currency = BlackSmithSellInfo.Currency;
        _coinIcon.SetItemIcon(currency);
        // Only a preview, the balance isn't changed here: with 100 coins held and weapons worth 30
        // it reads 100→130, the new amount in red.
        _coinText.Text = $"{currency.have_num}→<color=#d9153a>{currency.have_num + BlackSmithSellInfo.PriceOf(weapons)}</color>";
        _scrollView.Initialize(
            weapons.ConvertAll(static weapon => new HaveWeaponListItemData
            {
                weaponVO = weapon,
                sortType = (int)Shared.WeaponList.WeaponSortBalloon.TYPE.LEVEL,
            })
        );
    }

    public void OnClickDecideButton()
    {
        // In any other mode the click is dropped, so a press while the dialog isn't open can't
        // start a sale.
        if (mode != Mode.Opened)
            return;
        string warnings = string.Join('\n', Warnings());
        if (warnings.Length == 0)
            onClickDecideButton();
        else
            DialogManager.Open(
                YesNoDialog.Build(
                    "確認",
                    "以下のものが選択した装備の中に含まれています。\n売却してもよろしいですか？\n\n" + warnings,
                    onClickDecideButton,
                    Close,
                    "決定",
                    "戻る"
                )
            );
    }

    [Bound]
    private HaveWeaponScrollView _scrollView = null!;

    [Bound]
    private Label _coinText = null!;

    [Bound]
    private ItemIconBase _coinIcon = null!;

    private List<WeaponVO> weapons = [];
    private Action onClickDecideButton = null!;

    /// <summary>
    /// Gives one line for each reason, however many weapons match: two worn ones yield a single
    /// 装備中. The tests don't exclude each other, so one weapon can raise several.
    /// </summary>
    private IEnumerable<string> Warnings()
    {
        if (weapons.Exists(static weapon => weapon.master!.rarity > 2))
            yield return "レアリティ3以上";
        if (weapons.Exists(static weapon => weapon.level > 1))
            yield return "Lv.2以上";
        if (weapons.Exists(static weapon => weapon.unit_id > 0))
            yield return "装備中";
        if (weapons.Exists(static weapon => weapon.is_set_presets))
            yield return "装備マイセット登録中";
    }
}
