using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Scenes.PvP;

/// <summary>The rivals at the gate, a card for each.</summary>
public sealed class PvPEventOpponentManager : Component
{
    /// <param name="filled">Runs when the first have come.</param>
    public void Initialize(PvpMasterVO season, Action filled)
    {
        this.season = season;
        Load(filled);
    }

    /// <summary>Sends for others.</summary>
    public void OnClickListUpddateButton() => Load(null);

    /// <summary>Those whom the server has named, and how the player stands among them.</summary>
    public void Show(PvpMasterVO season, int winCount, int rate)
    {
        UpdateSymbolsData(season);
        _winIcon.Active = winCount > 0;
        _winIconText.Text = $"{winCount}連勝中";
        _playerRateText.Text = $"{rate}";
    }

    /// <summary>Makes the cards anew. The strongest stands first; whoever is still learning finds the weakest there.</summary>
    public void UpdateSymbolsData(PvpMasterVO season)
    {
        this.season = season;
        pvpEventOpponentSymbols.ForEach(static card => card.Node.Destroy());
        pvpEventOpponentSymbols.Clear();
        var rivals = App.proxy.pvpProxy.sortPvpRivalList();
        bool isLearning = !TutorialDatas.HasHad(TutorialDatas.KIND.PVP);
        for (int i = 0; i < rivals.Count; i++)
        {
            int place = isLearning ? rivals.Count - 1 - i : i;
            var card = _opponentSymbol.Node.Copy(Node).Get<PvPEventOpponentSymbol>()!;
            card.Node.Active = true;
            card.Initialize(rivals[place], () => PvPEventManager.ViewPvPBattleConfirmation(place), season);
            pvpEventOpponentSymbols.Add(card);
        }
    }

    public IReadOnlyList<PvPEventOpponentSymbol> Cards => pvpEventOpponentSymbols;

    /// <summary>Hidden; each rival gets a copy.</summary>
    [Bound]
    private PvPEventOpponentSymbol _opponentSymbol = null!;

    [Bound]
    private Label _playerRateText = null!,
        _winIconText = null!;

    [Bound]
    private Node _winIcon = null!;

    private readonly List<PvPEventOpponentSymbol> pvpEventOpponentSymbols = [];
    private PvpMasterVO season = null!;

    private void Load(Action? filled) =>
        App.proxy.pvpProxy.GetRivalList(
            (winCount, rate) =>
            {
                App.core.playerVO.winCount = winCount;
                PvPDisplayPointManager.CountContest();
                if (this == null)
                    return;
                Show(season, winCount, rate);
                filled?.Invoke();
            },
            season.event_master is { isIncludeClanEvent: true } ? "influence_battle_top" : "top.json",
            season.code
        );
}
