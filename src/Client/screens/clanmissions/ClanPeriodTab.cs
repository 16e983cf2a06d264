using Orvane.Core;

namespace Scenes.Home.ClanAchievement;

/// <param name="onClick">Shows the missions of the period.</param>
public sealed record ClanPeriodTabData(
    DateTime beginningDateTime,
    DateTime endDateTime,
    string image_name,
    string title,
    Action<ClanPeriodTabData> onClick
)
{
    public bool IsNow => beginningDateTime <= App.Now && App.Now <= endDateTime;

    /// <summary>Such as "5月30日〜6月3日"; the first day alone where it ends on the next.</summary>
    public string PeriodText
    {
        get
        {
            var (begin, end) = (beginningDateTime, endDateTime);
            string first = $"{begin.Month}月{begin.Day}日";
            if ((end.Date - begin.Date).Days < 2)
                return first;
            return end.Month == begin.Month ? $"{first}〜{end.Day}日" : $"{first}〜{end.Month}月{end.Day}日";
        }
    }
}

/// <summary>A period of the alliances' war.</summary>
public sealed class ClanPeriodTab : Component
{
    /// <summary>Opens at once when it is the period of now.</summary>
    public void Initialize(ClanPeriodTabData data, ToggleGroup group)
    {
        this.data = data;
        _titleText.Text = data.title;
        _periodText.Text = data.PeriodText;
        _nowIconGO.Active = data.IsNow;
        _toggle.Group = group;
        _toggle.Change.Add(OnToggleValueChanged);
        _toggle.IsOn = data.IsNow;
    }

    public void OnToggleValueChanged(bool isOn)
    {
        if (!isOn)
            return;
        data.onClick(data);
        SoundManager.Instance.PlaySharedSE(SharedSEContainer.KIND.SELECT);
    }

    [Bound]
    private Label _titleText = null!,
        _periodText = null!;

    [Bound]
    private Node _nowIconGO = null!;

    [Bound]
    private Toggle _toggle = null!;

    private ClanPeriodTabData data = null!;
}
