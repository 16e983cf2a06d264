using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>What each composition of a party is worth in a special score attack. What is earned now is lit.</summary>
public sealed class PartyEditBonusDialog : DialogBase
{
    public void Initialize()
    {
        for (int i = 0; i < ScoreOptionMasterVO.partyEditOptions.Length; i++)
            CreateCells(ScoreOptionMasterVO.partyEditOptions[i], _parents[i]);
        _columns.Height = _parents.Max(HeightOf);
        // As high as it needs, until it has to scroll.
        _window.Height = Math.Min(_window.Height, _window.Height - _scroll.Height + _columns.Height);
    }

    /// <summary>Nothing here can be chosen by hand.</summary>
    public void OnClickToggle() => ShortMessage.Show("編成ボーナスは編成している闘士を変更することで自動的に適用されます");

    public void OnClickBack() => Close();

    /// <summary>For attributes, weapons, special skills and lent fighters.</summary>
    [Bound]
    private Node[] _parents = null!;

    [Bound]
    private Node _window = null!,
        _scroll = null!,
        _columns = null!;

    /// <summary>Copied for each composition.</summary>
    [Bound]
    private Node _cellBase = null!;

    private float HeightOf(Node column) => column.ChildCount * (_cellBase.Height + column.Get<Column>()!.Spacing);

    private void CreateCells(int kind, Node parent)
    {
        foreach (var option in SpecialScoreAttack.Options.Where(option => option.kind == kind))
        {
            var cell = _cellBase.Copy(parent);
            cell.Active = true;
            cell.Get<BonusInfoCell>()!.Initialize(option);
        }
    }
}
