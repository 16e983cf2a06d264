using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using R3;
using Scenes.Shared.Icon;

namespace Scenes.PvP;

/// <summary>Who has come to the player's gate while he was away, the latest first.</summary>
public sealed class DefenseHistoryBase : DialogBase
{
    /// <param name="code">The season.</param>
    public void Initialize(string code)
    {
        var proxy = App.proxy.pvpProxy;
        proxy.GetDefenseHistoryList(code);
        proxy.OpponentInfo.Subscribe(DefenseHistoryItem).AddTo(this);
    }

    public void DefenseHistoryItem(List<PvPOpponentInfo> attacks) => _historyItemCreator.CreateHistoryItem(attacks);

    [Bound]
    private PvPCreateDefenseHistoryItem _historyItemCreator = null!;
}

public sealed class PvPCreateDefenseHistoryItem : Component
{
    /// <param name="attacks">The latest last.</param>
    public void CreateHistoryItem(List<PvPOpponentInfo> attacks)
    {
        ResetItemList();
        _nothing.Active = attacks.Count == 0;
        foreach (var attack in attacks.AsEnumerable().Reverse())
        {
            var item = _row.Node.Copy(Node).Get<PvPOpponent>()!;
            item.Node.Active = true;
            item.Initialize(attack);
            historyItemList.Add(item);
        }
    }

    public void ResetItemList()
    {
        historyItemList.ForEach(static item => item.Node.Destroy());
        historyItemList.Clear();
    }

    /// <summary>Hidden; each attack gets a copy.</summary>
    [Bound]
    private PvPOpponent _row = null!;

    [Bound]
    private Node _nothing = null!;

    private readonly List<PvPOpponent> historyItemList = [];
}

/// <summary>Somebody who has come, and how it went.</summary>
public sealed class PvPOpponent : Component
{
    public void Initialize(PvPOpponentInfo attack)
    {
        SetResult(attack.isWon);
        SetResult(attack.isWon ? "守りきった" : "破られた");
        SetTime(TimeOf(attack.created_at));
        if (MasterVO.Instance.UnitMasterDic.ContainsKey(attack.favorite_unit_code))
            _profileFaceIcon.Set(attack.favorite_unit_code);
        _playerName.Text = attack.name;
        _rankText.Text = $"ランク {attack.rank}";
        _partyStrength.Text = $"{attack.power}";
        Show(_mainParty, attack.mainUnitCodeList);
        Show(_subFirstParty, attack.subFirstUnitCodeList);
        Show(_subSecondParty, attack.subSecondUnitCodeList);
    }

    /// <param name="isWon">The guards have held the gate.</param>
    public void SetResult(bool isWon) => _resultImage.Picture = isWon ? _winTex : _loseTex;

    public void SetResult(string text) => _resultText.Text = text;

    public void SetTime(string text) => _timeText.Text = text;

    /// <summary>
    /// The attacker as he would stand at the gate. Nothing opens that card; players see all three parties in the row itself.
    /// </summary>
    public void SetOpponentSymbol(PvPOpponentInfo attack)
    {
        Initialize();
        SetPlayerIcon(attack.favorite_unit_code, attack.rank);
        SetPlayerName(attack.name);
        SetPartyStrength(attack.power);
        CreateUnitIcon(attack.mainUnitCodeList);
    }

    /// <summary>What is over can't be fought again.</summary>
    public void Initialize() => OpponentSymbol.Lock();

    public void SetPlayerIcon(string favoriteUnitCode, int rank) => OpponentSymbol.SetPlayerIcon(favoriteUnitCode, rank);

    public void SetPlayerName(string name) => OpponentSymbol.SetPlayerName(name);

    public void SetPartyStrength(int power) => OpponentSymbol.SetPartyStrength(power);

    public void CreateUnitIcon(IEnumerable<string> unitCodes) => OpponentSymbol.CreateUnitIcon(unitCodes);

    /// <summary>"59分前"; from an hour on the day and the time.</summary>
    public static string TimeOf(DateTime at)
    {
        var elapsed = App.Now - at;
        return elapsed.TotalMinutes < 60 ? $"{elapsed.Minutes}分前" : $"{at:MM/dd HH:mm}";
    }

    [Bound]
    private Image _resultImage = null!;

    [Bound]
    private Picture _winTex = null!,
        _loseTex = null!;

    [Bound]
    private Label _resultText = null!,
        _timeText = null!,
        _playerName = null!,
        _rankText = null!,
        _partyStrength = null!;

    [Bound]
    private SimpleUnitIcon _profileFaceIcon = null!;

    [Bound]
    private PartyUnitIcon _mainParty = null!,
        _subFirstParty = null!,
        _subSecondParty = null!;

    /// <summary>Made when it is first asked for.</summary>
    private PvPEventOpponentSymbol OpponentSymbol =>
        opponentSymbol == null ? opponentSymbol = Dialogs.New<PvPEventOpponentSymbol>(Node) : opponentSymbol;

    private PvPEventOpponentSymbol? opponentSymbol;

    /// <summary>A party that did not come has no name either.</summary>
    private static void Show(PartyUnitIcon party, List<string> unitCodes)
    {
        party.Initialize(unitCodes);
        party.Node.Parent!.Active = party.Count > 0;
    }
}
