using System.Globalization;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;

namespace Scenes.Clan;

/// <summary>The player's points and what he has done for his alliance, counted up by what a battle brought.</summary>
public sealed class ClanPtGotTotal : Component
{
    /// <summary>The numbers still run.</summary>
    public bool IsCounting { get; private set; }

    /// <param name="rate">What contributions counted in the battle, in percent.</param>
    public void Initialize(int rewardPoints, int clanPoints, int rate)
    {
        var player = App.core.playerVO;
        Begin(_rewardPoint, _getRewardPointNumText, player.clan_point, rewardPoints);
        Begin(_clanPoint, _getClanPointNumText, player.clan_contribution_point, clanPoints);
        _clanPointBonusDescText.Node.Active = rate > 100;
        _clanPointBonusDescText.Text = "獲得貢献ポイントボーナス ×" + MultiplierText(rate);
        SoundManager.Instance.PlaySE(dispTotalSE);
        if (rewardPoints > 0 || clanPoints > 0)
            StartRoutine(CountUp(player.clan_point, player.clan_contribution_point));
    }

    /// <summary>With one decimal, halves to the even one.</summary>
    public static string MultiplierText(int rate) => (MathF.Round(rate / 10f) / 10).ToString(CultureInfo.InvariantCulture);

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

    private static void Begin(CountingNumber number, Label gained, int now, int gain)
    {
        number.Begin(now - gain);
        gained.Node.Active = gain > 0;
        gained.Text = $"+{gain:N0}";
    }

    private IEnumerator<Wait> CountUp(int rewardPoints, int clanPoints)
    {
        IsCounting = true;
        yield return Wait.Seconds(delay);
        _rewardPoint.Value = rewardPoints;
        _clanPoint.Value = clanPoints;
        yield return Wait.Seconds(countSeconds);
        IsCounting = false;
    }
}
