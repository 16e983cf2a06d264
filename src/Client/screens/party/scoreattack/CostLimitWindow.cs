using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>The cost limits of the special score attack, one to be chosen. Each has its own party.</summary>
public sealed class CostLimitWindow : Component
{
    /// <summary>The limits to choose from.</summary>
    public IEnumerable<Toggle> Limits => _cellParent.GetAllBelow<Toggle>();

    /// <param name="onChange">Another limit counts: its party is to be shown.</param>
    /// <param name="onBeforeChange">Brings the present party's record up to date and returns it.</param>
    public void Initialize(Func<PartyVO> onBeforeChange, Action onChange)
    {
        this.onBeforeChange = onBeforeChange;
        this.onChange = onChange;
        CreateMember();
        List<int> costs = [.. SpecialScoreAttack.Term?.MaxCosts ?? []];
        MakeRoom(costs.Count);
        foreach (int cost in costs)
        {
            var copy = _costLimitBase.Node.Copy(_cellParent);
            copy.Active = true;
            copy.Get<Toggle>()!.Group = _cellParent.Get<ToggleGroup>();
            copy.Get<CostLimitIcon>()!.Initialize(cost, OnClickChangeCostButton);
        }
    }

    public void OnClickChangeCostButton(int cost)
    {
        if (SpecialScoreAttack.EndIfOver())
            return;
        SaveParty();
        SpecialScoreAttackStatus.Instance.limit_cost = cost;
        SpecialScoreAttackStatus.Instance.Save();
        CreateMember();
        onChange?.Invoke();
    }

    /// <summary>Copied for each limit.</summary>
    [Bound]
    private CostLimitIcon _costLimitBase = null!;

    [Bound]
    private Node _cellParent = null!;

    private Func<PartyVO>? onBeforeChange;
    private Action? onChange;

    /// <summary>All of them stand in one row: there are buttons below.</summary>
    private void MakeRoom(int count)
    {
        var row = _cellParent.Get<Grid>()!;
        if (count <= row.Columns)
            return;
        row.Columns = count;
        row.Cell = row.Cell with { X = (_cellParent.Width + row.Spacing) / count - row.Spacing };
    }

    /// <summary>The player takes part under that limit from now on.</summary>
    private static void CreateMember()
    {
        if (SpecialScoreAttack.Member is not null || SpecialScoreAttack.Term is not { } term)
            return;
        int cost = SpecialScoreAttack.CostLimit;
        var limit = SpecialScoreAttack.Options.Find(option =>
            option.kind == (int)ScoreOptionMasterVO.KINDS.max_cost && option.kind_num == cost
        );
        App.core.playerVO.current_sp_score_attack_members.Add(
            new SpScoreAttackMemberVO
            {
                player_id = App.core.playerVO.id,
                score_attack_code = term.score_attack_code,
                cost = cost,
                option_codes = limit is null ? [.. term.GetDefaultOptionCodes] : [limit.code, .. term.GetDefaultOptionCodes],
            }
        );
    }

    /// <summary>The party of the limit that is left, if there is anybody in it.</summary>
    private void SaveParty()
    {
        var party = onBeforeChange!();
        if (party.GetSpScoreAttackUnitVOs().Exists(static unit => unit is not null))
            App.proxy.partyProxy.ReflectSpScoreAttackParty(
                SpecialScoreAttack.PartyKind,
                party,
                null,
                SpecialScoreAttack.Member?.option_codes
            );
    }
}
