using Orvane.Core;
using Orvane.Sound;
using Orvane.VO;

namespace Orvane.Battle;

/// <summary>The parties after the battle, a row for each: what is left of their strength, and what they learned.</summary>
public class UnitExpResult : Component
{
    public void Initialize(ResultRewards rewards)
    {
        this.rewards = rewards;
        _heading.Text = rewards.Exp > 0 ? "経験" : "パーティ";
        foreach (var group in Groups)
        {
            group.Active = false;
            group.Find("FaceLayout")!.ClearChildren();
        }
        int parties = rewards.Parties.Count(static party => party.Count > 0);
        bool isOneParty = _onlyPartyGO != null && parties == 1;
        var kind = parties == 2 && _twoPartiesPrefab != null ? _twoPartiesPrefab : _unitExpResultPrefab;
        cards =
        [
            .. rewards.Parties.SelectMany(
                (party, index) =>
                    party.Select(unit =>
                        isOneParty ? AddCard(unit, _onlyPartyGO!, _onlyPartyPrefab!) : AddCard(unit, _partyGroupGOs[GroupOf(index)], kind)
                    )
            ),
        ];
        if (_twoPartiesPrefab != null)
            foreach (var row in _partyGroupGOs)
                row.Height = roomForName + kind.Original.Height;
    }

    public void InitializeForTrainingCamp(ResultRewards rewards) => Initialize(rewards with { IsTrainingCamp = true });

    /// <summary>The parties appear one after another.</summary>
    public virtual IEnumerator<Wait> ShowOperation()
    {
        Node.Active = true;
        foreach (var group in Groups)
        {
            if (group.Find("FaceLayout")!.ChildCount == 0)
                continue;
            group.Active = true;
            yield return Wait.Seconds(apart);
        }
    }

    /// <summary>How long the slowest gauge runs, in seconds.</summary>
    public float PlayExpTween()
    {
        float longest = 0;
        foreach (var card in cards)
            longest = Math.Max(longest, card.PlayExpTween());
        if (longest > 0)
            StartRoutine(Tick(Stage.Clock.Game + longest));
        return longest;
    }

    /// <summary>What still runs goes to its end.</summary>
    public void FinishExp()
    {
        StopRoutines();
        foreach (var card in cards)
            card.FinishExp();
    }

    /// <summary>The player's own fighters have learned it, whatever is seen of it.</summary>
    public void UpdateGlobalUnitLevelAndExp()
    {
        if (rewards.IsTrainingCamp)
            return;
        foreach (var card in cards)
            card.UpdateGrobalUnitLevelAndExp();
    }

    protected ResultRewards rewards { get; private set; } = null!;

    protected Node[] partyGroupGOs => _partyGroupGOs;

    [Bound]
    private Node[] _partyGroupGOs = null!;

    [Bound]
    private Label _heading = null!;

    [Bound]
    private Template _unitExpResultPrefab = null!;

    /// <summary>Two parties share the page.</summary>
    [Bound(Optional = true)]
    private Template? _twoPartiesPrefab;

    /// <summary>A single party has the whole page.</summary>
    [Bound(Optional = true)]
    private Node? _onlyPartyGO;

    [Bound(Optional = true)]
    private Template? _onlyPartyPrefab;

    /// <summary>Of a party, over its cards.</summary>
    private const float roomForName = 24;

    private const double apart = 0.2;
    private const double tickSeconds = 0.05;

    private static readonly SEData countUpSE = new();

    private List<UnitExpResultListItem> cards = [];

    private IEnumerable<Node> Groups => _onlyPartyGO == null ? _partyGroupGOs : _partyGroupGOs.Append(_onlyPartyGO);

    /// <summary>When the player's second party stayed empty, the second in the battle was his third.</summary>
    private int GroupOf(int index) =>
        !rewards.IsTrainingCamp && index == 1 && App.core.selectedPartyVOs is [_, { unitVOs.Count: 0 }, { unitVOs.Count: > 0 }, ..]
            ? 2
            : index;

    private UnitExpResultListItem AddCard(UnitVO unit, Node group, Template kind)
    {
        var card = kind.Create<UnitExpResultListItem>(group.Find("FaceLayout"));
        if (rewards.IsTrainingCamp)
            card.InitializeForTrainingCamp(unit);
        else
            card.Initialize(unit, rewards.Exp);
        return card;
    }

    private static IEnumerator<Wait> Tick(double end)
    {
        for (; Engine.Stage.Current.Clock.Game < end; )
        {
            SoundManager.Instance.PlaySE(countUpSE);
            yield return Wait.Seconds(tickSeconds);
        }
    }
}
