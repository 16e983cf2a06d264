/*
 * Fills three sums and hands the parties, experience and drops to a DropItemAndExpResult, which
 * plays them. Initialize has to come before Show, since Show only makes the screen visible and
 * starts that playback. Clicks are passed on as taps until the playback reports ALL_END; the next
 * one leaves through the callback.
 */
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>What battles brought that a ticket spared the player. Nothing opens it; players see the result of 読みとばし.</summary>
public sealed class SkipResultScreen : ScreenBase
{
    public void Initialize(List<PartyVO> partyVOs, BattleRewardVO reward, int useNum, Action returnCallBack)
    {
        this.returnCallBack = returnCallBack;
        _gainMoneyText.Text = $"{reward.money:#,0}";
        _gainExpText.Text = $"{reward.exp:#,0}";
        _useTicketText.Text = $"×{useNum}";
        // OfType drops empty places in a party. A party with nobody left stays as an empty list,
        // so the others keep their index.
        var parties = partyVOs.ConvertAll(static party => party.unitVOs.OfType<UnitVO>().ToList());
        // Nobody had to fight, so nobody is hurt.
        foreach (var unit in parties.SelectMany(static party => party))
            unit.ClearBuff();
        // Reward entries without an item are left out of the drops.
        _dropItemAndExpResult.Initialize(
            new ResultRewards
            {
                Parties = parties,
                Exp = reward.exp,
                Drops = reward.battleRewardItemVOs.Select(static entry => entry.item).OfType<ItemVO>().ToList(),
            }
        );
    }

    public void Show()
    {
        Node.Active = true;
        _dropItemAndExpResult.Begin();
    }

    public void OnClick()
    {
        if (_dropItemAndExpResult.state != BattleResult.ANIMATIONSTATE.ALL_END)
        {
            _dropItemAndExpResult.Tap();
            return;
        }
        // The field is emptied before the call, so a further click, even one during the callback,
        // finds null and does not leave twice.
        var leave = returnCallBack;
        returnCallBack = null;
        leave?.Invoke();
    }

    [Bound]
    private ResultSum _gainMoneyText = null!;

    [Bound]
    private ResultSum _gainExpText = null!;

    [Bound]
    private ResultSum _useTicketText = null!;

    [Bound]
    private DropItemAndExpResult _dropItemAndExpResult = null!;

    private Action? returnCallBack;
}
