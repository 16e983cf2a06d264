using Orvane.Core;
using Orvane.SceneController;
using Orvane.Sound;
using Orvane.VO;

namespace Scenes.Clan;

/// <summary>What a battle has completed for the alliance, mission by mission, and what it all comes to.</summary>
public sealed class ClanPtGotDialog : DialogBase
{
    /// <param name="achievements">At least one.</param>
    public void Initialize(List<ClanAchievement> achievements)
    {
        this.achievements = achievements;
        _clanPtGotTotal.Node.Active = false;
        SetPaddingTop(achievements.Count);
    }

    /// <summary>The first tap goes on to the sum, the next one leaves.</summary>
    public override Action onClickModal => OnClickFrontModal;

    protected override void OnShown() => StartRoutine(ShowMissions());

    private void OnClickFrontModal()
    {
        if (!_clanPtGotTotal.Node.Active)
            ShowTotal();
        else if (!_clanPtGotTotal.IsCounting)
            Close();
    }

    private const float listItemMoveSec = 0.1f;
    private const float stepSeconds = 0.15f;

    [Bound]
    private ScrollView _clanPtGotList = null!;

    /// <summary>Hidden; each mission gets a copy.</summary>
    [Bound]
    private ClanPtGotListItem _clanPtGotListItem = null!;

    [Bound]
    private ClanPtGotTotal _clanPtGotTotal = null!;

    private readonly SEData listInSE = new();
    private List<ClanAchievement> achievements = [];

    /// <summary>One after the other; the list follows the newest.</summary>
    private IEnumerator<Wait> ShowMissions()
    {
        foreach (var achievement in achievements)
        {
            // Under the veil nobody would see it.
            yield return Wait.Until(static () => !SceneLoader.Instance.httpConnectionModalIsActive);
            yield return Wait.Seconds(stepSeconds);
            if (_clanPtGotTotal.Node.Active)
                yield break;
            var row = _clanPtGotListItem.Node.Copy(_clanPtGotListItem.Node.Parent);
            row.Active = true;
            row.Get<ClanPtGotListItem>()!.SlideIn(achievement, listItemMoveSec);
            SoundManager.Instance.PlaySE(listInSE);
            yield return Wait.Frame;
            _clanPtGotList.NormalizedPosition = new(0, 0);
        }
    }

    /// <summary>A few missions stand in the middle of the page, which is kept free for them from the start.</summary>
    private void SetPaddingTop(int missions)
    {
        var (row, column) = (_clanPtGotListItem.Node, _clanPtGotListItem.Node.Parent!.Get<Column>()!);
        float free = _clanPtGotList.Node.Height - missions * (row.Height + column.Spacing) + column.Spacing;
        column.Padding = column.Padding with { Z = Math.Max(column.Padding.Z, free / 2) };
    }

    private void ShowTotal()
    {
        _clanPtGotList.Node.Active = false;
        _clanPtGotTotal.Node.Active = true;
        _clanPtGotTotal.Initialize(
            Sum(ItemMasterVO.ITEM_KIND.CLAN_REWARD_POINT),
            Sum(ItemMasterVO.ITEM_KIND.CLAN_POINT),
            achievements[0].clan_buff_ratio
        );
    }

    private int Sum(ItemMasterVO.ITEM_KIND kind) =>
        achievements
            .SelectMany(static mission => mission.reward_items)
            .Where(reward => reward.item_master?.kind == (int)kind)
            .Sum(static reward => reward.num);
}
