using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Clan;

/// <summary>What a battle has completed for the alliance, mission by mission, and what it all comes to.</summary>
public sealed class ClanPtGotDialog : DialogBase
{
    /// <param name="achievements">At least one.</param>
    public void Initialize(List<ClanAchievement> achievements)
    {
        _clanPtGotList.Node.Active = true;
        _clanPtGotTotal.Node.Active = false;
        _clanPtGotList.Iniailize(achievements, () => ShowTotal(achievements));
    }

    /// <summary>The first tap goes on to the sum, the next one leaves.</summary>
    public override Action onClickModal => OnClickFrontModal;

    protected override void OnShown()
    {
        if (_clanPtGotList.Node.Active)
            _clanPtGotList.PlayMove();
    }

    protected override void OnUpdate() => _tapText.Active = _clanPtGotList.Node.Active ? _clanPtGotList.IsSeen : _clanPtGotTotal.IsSeen;

    private void OnClickFrontModal()
    {
        if (_clanPtGotList.Node.Active)
            _clanPtGotList.OnClickFrontModal();
        else
            _clanPtGotTotal.OnClickFrontModal();
    }

    [Bound]
    private ClanPtGotList _clanPtGotList = null!;

    [Bound]
    private ClanPtGotTotal _clanPtGotTotal = null!;

    /// <summary>Tells that a tap leads on.</summary>
    [Bound]
    private Node _tapText = null!;

    private void ShowTotal(List<ClanAchievement> achievements)
    {
        _clanPtGotList.Node.Active = false;
        _clanPtGotTotal.Node.Active = true;
        _clanPtGotTotal.Initialize(
            Sum(achievements, ItemMasterVO.ITEM_KIND.CLAN_REWARD_POINT),
            Sum(achievements, ItemMasterVO.ITEM_KIND.CLAN_POINT),
            achievements[0].clan_buff_ratio,
            Close
        );
    }

    private static int Sum(List<ClanAchievement> achievements, ItemMasterVO.ITEM_KIND kind) =>
        achievements
            .SelectMany(static mission => mission.reward_items)
            .Where(reward => reward.item_master?.kind == (int)kind)
            .Sum(static reward => reward.num);
}
