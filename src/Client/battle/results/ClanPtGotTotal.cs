using System.Globalization;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;

namespace Scenes.Clan;

/// <summary>The player's points and what he has done for his alliance, counted up by what a battle brought.</summary>
public sealed class ClanPtGotTotal : Component
{
    /// <param name="rate">What contributions counted in the battle, in percent.</param>
    /// <param name="onCloseCallback">The player has seen it.</param>
    public void Initialize(int rewardPoints, int clanPoints, int rate, Action onCloseCallback)
    {
        this.onCloseCallback = onCloseCallback;
        var player = App.core.playerVO;
        Begin(_rewardPoint, _getRewardPointNumText, player.clan_point, rewardPoints);
        Begin(_clanPoint, _getClanPointNumText, player.clan_contribution_point, clanPoints);
        _clanPointBonusDescText.Node.Active = rate > 100;
        _clanPointBonusDescText.Text = "獲得貢献ポイントボーナス ×" + MultiplierText(rate);
        SoundManager.Instance.PlaySE(dispTotalSE);
        if (rewardPoints > 0 || clanPoints > 0)
            StartRoutine(CountUp());
    }

    /// <summary>Nobody leaves while the numbers run.</summary>
    public bool IsSeen => !isCounting;

    public void OnClickFrontModal()
    {
        if (IsSeen)
            onCloseCallback();
    }

    /// <summary>With one decimal, halves to the even one.</summary>
    public static string MultiplierText(int rate) => (MathF.Round(rate / 10f) / 10).ToString(CultureInfo.InvariantCulture);

    /// <summary>Held back for another window it stands where it would have come to.</summary>
    protected override void OnDisabled()
    {
        if (isCounting)
            ShowAll();
        isCounting = false;
    }

    private const float delay = 0.35f;
    private const float countSeconds = 0.6f;

    [Bound]
    private CountingNumber _rewardPoint = null!,
        _clanPoint = null!;

    [Bound]
    private Label _getRewardPointNumText = null!,
        _getClanPointNumText = null!,
        _clanPointBonusDescText = null!;

    private readonly SEData dispTotalSE = new();
    private Action onCloseCallback = null!;
    private bool isCounting;

    private static void Begin(CountingNumber number, Label gained, int now, int gain)
    {
        number.Begin(now - gain);
        gained.Node.Active = gain > 0;
        gained.Text = $"+{gain:N0}";
    }

    private IEnumerator<Wait> CountUp()
    {
        isCounting = true;
        yield return Wait.Seconds(delay);
        ShowAll();
        yield return Wait.Seconds(countSeconds);
        isCounting = false;
    }

    private void ShowAll()
    {
        _rewardPoint.Value = App.core.playerVO.clan_point;
        _clanPoint.Value = App.core.playerVO.clan_contribution_point;
    }
}
