/*
 * Trades the player's power for a higher cap on held weapons. Offer creates the dialog, lets
 * CheckIncrease turn it away at the limit, and only then fills and opens it. The increase button
 * calls weaponProxy.Expand, whose callback reports success and runs onExpand. Price, step and
 * limit come from gameInfoVO.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Protocol;
using Scenes.Shared.Icon;

namespace Scenes.Unit.List;

/// <summary>Sells room for more weapons.</summary>
public sealed class IncreaseWeaponCountDialog : DialogBase
{
    /// <summary>Opens it, unless there can be no more room: then the player is told so.</summary>
    public static void Offer(Action onExpand)
    {
        var dialog = Dialogs.New<IncreaseWeaponCountDialog>();
        if (!dialog.CheckIncrease())
        {
            // CheckIncrease needs an instance, so the dialog already exists here and has to be
            // destroyed unopened.
            dialog.Node.Destroy();
            return;
        }
        dialog.Initialize(onExpand);
        DialogManager.Open(dialog, createFirstModal: true);
    }

    /// <param name="onExpand">There is more room.</param>
    public void Initialize(Action onExpand)
    {
        this.onExpand = onExpand;
        var player = App.core.playerVO;
        var orb = MasterVO.Instance.item_masters.Find(static item => item.kind == (int)ItemMasterVO.ITEM_KIND.POWER)!;
        _icon.SetItemIcon(orb);
        _name.Text = orb.name;
        _haveItemNum.Text = player.power.NumberWithDelimiter();
        _useItemNum.Text = Rules.point_to_expand_weapon_count.NumberWithDelimiter();
        _maxNumText.Text =
            $"{player.max_weapon_count}→<color=#d9153a>{player.max_weapon_count + Rules.weapon_count_to_be_expanded}</color>";
    }

    /// <summary>Tells the player when there can be no more.</summary>
    public bool CheckIncrease()
    {
        // Compares the cap itself, not the weapons held; a cap equal to the limit is refused.
        if (App.core.playerVO.max_weapon_count < GameLimits.MostWeapons(Rules.weapon_expand_limit_count))
            return true;
        ShortMessage.Show("これ以上、拡張できません");
        return false;
    }

    public void OnClickIncreaseButton()
    {
        if (mode != Mode.Opened)
            return;
        // The exact price is enough: at a price of 100, 100 power buys, while 99 leads to the
        // power purchase dialog.
        if (App.core.playerVO.power < Rules.point_to_expand_weapon_count)
        {
            Close();
            SceneLoader.Instance.globalMenu.ViewPowerBuyDialog();
            return;
        }
        App.proxy.weaponProxy.Expand(() =>
        {
            ShortMessage.Show("所持上限を拡張しました");
            onExpand();
            // The dialog may be gone when the answer comes; onExpand runs regardless, but only a
            // living dialog is closed.
            if (this != null)
                Close();
        });
    }

    public void OnClickCloseButton() => Close();

    [Bound]
    private ItemIconBase _icon = null!;

    [Bound]
    private Label _name = null!,
        _haveItemNum = null!,
        _useItemNum = null!,
        _maxNumText = null!;

    private Action onExpand = null!;

    private static GameInfoVO Rules => App.core.gameInfoVO;
}
