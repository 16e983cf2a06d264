/*
 * Offers a temporary higher cost limit for parties, shows the price and the new limit, and asks
 * the server for it on consent. Initialize fills the texts; OnClickDeciceButton checks what the
 * player owns against the same Price before calling the proxy, and tells the caller only after the
 * server answers.
 */
using Orvane.Core;
using Orvane.Extensions;
using Rules.Protocol;

namespace Orvane.SceneController;

/// <summary>Raises what parties may cost for a week. The first time is free.</summary>
public sealed class PartyCostExpandDialog : DialogBase
{
    /// <summary>In the lesson there is no way back.</summary>
    public override Action onClickModal => IsFree ? ClickModalClose : static () => { };

    /// <param name="callback">The limit is higher.</param>
    public void Initialize(Action? callback)
    {
        this.callback = callback;
        var player = App.core.playerVO;
        int limit = player.max_unit_cost;
        _cancelButtonGO.Active = IsFree;
        _descriptionText.Text = player.isUsedFirstExpand
            ? "龍玉を消費してCost上限を拡張しますか？"
            : "Cost上限を拡張しますか？(初回のみ無料)";
        _termText.Text = $"（一週間後の{App.Now.AddDays(GameLimits.DaysOfHigherCost):yyyy/MM/dd HH:mm:ss}まで有効）";
        _gemHaveNumText.Text = player.power.NumberWithDelimiter();
        _gemPayNumText.Text = Price.NumberWithDelimiter();
        _costNumText.Text = $"{limit}→<color=#d9153a>{limit + App.core.gameInfoVO.expanded_cost}</color>";
    }

    public void OnClickDeciceButton()
    {
        if (mode != Mode.Opened)
            return;
        if (App.core.playerVO.power < Price)
        {
            ShortMessage.Show("龍玉が不足しています");
            return;
        }
        App.proxy.partyProxy.ExpandCost(Price, () =>
        {
            // The dialog may be gone when the answer comes; the message and the callback are due
            // all the same.
            if (this != null)
                Close();
            ShortMessage.Show("コストを拡張しました");
            callback?.Invoke();
        });
    }

    public void OnClickBack() => Close();

    [Bound]
    private Label _termText = null!,
        _gemHaveNumText = null!,
        _gemPayNumText = null!,
        _descriptionText = null!,
        _costNumText = null!;

    [Bound]
    private Node _cancelButtonGO = null!;

    private Action? callback;

    /// <summary>
    /// Decides whether the player may leave the dialog, not what he pays: it governs the cancel
    /// button and the tap on the modal, while the price hangs on isUsedFirstExpand.
    /// </summary>
    private static bool IsFree => App.core.playerVO.unlockPartyEdit;

    private static int Price => App.core.playerVO.isUsedFirstExpand ? App.core.gameInfoVO.power_to_expand_unit_cost : 0;
}
