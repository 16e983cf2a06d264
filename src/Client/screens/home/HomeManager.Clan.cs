using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Home.ClanAchievement;

namespace Scenes.Home;

// For those who belong to an alliance: the way to it, and what it does together while it is at war.
public sealed partial class HomeManager
{
    public void OnClickClanAchievementButton()
    {
        if (ClanMasterVO.Own is not { } clan || !MasterVO.Instance.EventMasterDic.ContainsKey(clan.event_code))
            return;
        var screen = Dialogs.New<ClanAchievementScreen>();
        screen.Initialize(clan.event_code);
        ScreenManager.Open(screen, behindHeader: false, backModal: true);
    }

    /// <summary>Each period of a war presents its missions once; the next war has periods of the same codes.</summary>
    public void AutoOpenClanAchievement()
    {
        if (!EventMasterVO.IsOpenAnyEvent() || Period is not { } period)
            return;
        string presented = period.NameInRound(period.code);
        if (ShownData.Instance.period_codes.Contains(presented))
            return;
        OnClickClanAchievementButton();
        ShownData.Instance.period_codes.Add(presented);
        ShownData.Instance.Save();
    }

    [Bound]
    private Node _clanInfoButtonGO = null!;

    [Bound]
    private Node _clanAchievementButtonGO = null!;

    /// <summary>Whether the alliance's missions are still to be presented: stories and events come first.</summary>
    private bool greetsClan;

    private static ClanPeriodMasterVO? Period => MasterVO.Instance.clan_period_masters.Find(static row => row.IsAvailable());

    /// <summary>Shows the ways to the player's alliance, if he has one.</summary>
    /// <param name="isLogin">He has just come, or just joined it: its missions greet him.</param>
    public void ShowClan(bool isLogin)
    {
        _clanInfoButtonGO.Active = App.core.playerVO.belongToClan;
        _clanAchievementButtonGO.Active = App.core.playerVO.belongToClan && Period is not null;
        greetsClan = _clanAchievementButtonGO.Active && isLogin;
    }
}
