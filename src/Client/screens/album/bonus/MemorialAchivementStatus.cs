using System.Globalization;
using Orvane.Core;
using Orvane.Proxy;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.MemorialCard;

/// <summary>By how much the collection raises each number of all fighters. A child of the status's name shows each of them.</summary>
public sealed class MemorialAchivementStatus : Component
{
    public bool UpdateComplete { get; private set; }

    /// <summary>Shows the sums as the server has them.</summary>
    public void UpdateStatus()
    {
        UpdateComplete = false;
        // They would be added to what is shown already.
        callentStatus.Clear();
        App.proxy.memorialCardProxy.UpdateStatus(UpdateText, () => UpdateComplete = true);
    }

    /// <summary>Shows what a reward adds, then the new sums.</summary>
    public void UpdateStatus(AchievementProxy.AchievementReward reward)
    {
        UpdateComplete = false;
        foreach (var item in reward.reward_items)
            if (item.item_master is { } master)
                Gain(MemorialCollectBonusData.GetUpStatus(master.kind_code, item.item.num));
        if (Node.ActiveInTree)
            StartRoutine(UpdateStatusAnim());
        else
            AddGains();
    }

    /// <summary>The fighters have what was gained, also when nobody waits to see it.</summary>
    protected override void OnDisabled() => AddGains();

    private const float secondsToRead = 2;

    private static readonly SEData statusUpSE = new();

    /// <summary>The sums that are shown, in percent.</summary>
    private readonly Dictionary<string, decimal> callentStatus = [];

    /// <summary>What is shown beside them and still to be added.</summary>
    private readonly Dictionary<string, decimal> gains = [];

    private void Gain((string Status, decimal Value) gain) => gains[gain.Status] = gains.GetValueOrDefault(gain.Status) + gain.Value;

    private IEnumerator<Wait> UpdateStatusAnim()
    {
        Animator? first = null;
        foreach (var (status, value) in gains)
        {
            var row = Node.Find(status);
            if (row == null)
                continue;
            var sign = row.Find("UpValue")!;
            sign.Find("Text")!.Get<Label>()!.Text = string.Create(CultureInfo.InvariantCulture, $"{value:0.00}");
            sign.Active = true;
            if (first == null)
                first = sign.Get<Animator>();
            SoundManager.Instance.PlaySE(statusUpSE);
        }
        yield return Wait.Frame;
        yield return Wait.Seconds((first == null ? 0 : first.Length) + secondsToRead);
        AddGains();
    }

    private void AddGains()
    {
        foreach (var (status, value) in gains)
            UpdateText(status, value);
        gains.Clear();
        UpdateComplete = true;
    }

    /// <summary>Adds to a sum, for the fighters as well. What no row shows is left out.</summary>
    private void UpdateText(string status, decimal value)
    {
        var row = status.Length == 0 ? null : Node.Find(status);
        if (row == null)
            return;
        decimal sum = callentStatus[status] = callentStatus.GetValueOrDefault(status) + value;
        App.core.playerVO.memorial_collect_bonus.UpdateCollectBonus(status, sum);
        row.Find("PlusPowerValue")!.Get<Label>()!.Text = MemorialCollectBonusData.Percent(sum);
        row.Find("UpValue")!.Active = false;
    }
}
