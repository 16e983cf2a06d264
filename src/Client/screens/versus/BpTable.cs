using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using R3;

namespace Scenes.PvP;

/// <summary>A picture for each duel that the player can fight.</summary>
public sealed class BpTable : Component
{
    protected override void OnStarted() => App.core.playerVO.bpr.Subscribe(Show).AddTo(this);

    /// <summary>Hidden; each point gets a copy.</summary>
    [Bound]
    private Node _icon = null!;

    private readonly List<Node> shown = [];

    private void Show(int points)
    {
        while (shown.Count < points)
            shown.Add(_icon.Copy(Node));
        for (int i = 0; i < shown.Count; i++)
            shown[i].Active = i < points;
    }
}

/// <summary>Sells further duels.</summary>
public sealed class BpRecoveryButton : Component
{
    /// <summary>Asks whether to buy; whoever has too little is led to where he gets more.</summary>
    public static void Offer() =>
        // How it goes on is decided now: the player answers what he was asked.
        Ask(
            $"龍玉{Prices.paid_bp_power}個を消費して\n焼きおにぎりを{Prices.paid_bp}回復しますか？",
            App.core.playerVO.power >= Prices.paid_bp_power
                ? static () => App.proxy.paymentShopProxy.BuyBP(static () => ShortMessage.Show("焼きおにぎりを1回復しました"))
                : static () => Ask("龍玉が足りません。購入しに行きますか？", SceneLoader.Instance.globalMenu.OnClickPaymentShopButton)
        );

    private static GameInfoVO Prices => App.core.gameInfoVO;

    private void OnClick()
    {
        if (App.core.playerVO.bpr.Value + Prices.paid_bp > Prices.max_bp)
            ShortMessage.Show($"BPの上限{Prices.max_bp}を超えてしまうため回復できません。");
        else
            Offer();
    }

    private static void Ask(string question, Action agreed) =>
        DialogManager.Open(YesNoDialog.Build("確認", question, agreed, null, "決定", "戻る"));
}
