using Orvane.SceneController;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>Rules that make a special score attack harder and its score higher: of each group one at most.</summary>
public sealed class BattleOptionDialog : DialogBase
{
    /// <param name="onDecide">The choice counts.</param>
    public void Initialize(Action onDecide)
    {
        this.onDecide = onDecide;
        chosen = [.. SpecialScoreAttack.Member?.option_codes ?? []];
        foreach (
            var group in SpecialScoreAttack.Options.Where(static option => option.isBattleOption).GroupBy(option => option.kind_group_name)
        )
        {
            var heading = _kindName.Node.Copy(_list.Content);
            heading.Active = true;
            heading.Get<Label>()!.Text = "■" + group.Key;
            var toggles = new Node(group.Key, _list.Content).Add<ToggleGroup>();
            toggles.AllowsNone = true;
            foreach (var option in group)
                AddCell(option, toggles);
        }
    }

    /// <summary>Chooses that rule in place of the other one of its group.</summary>
    public void UpdateOption(string groupCode, string optionCode) =>
        SpecialScoreAttack.Member?.UpdateOptionCode(groupCode, optionCode, chosen);

    public void RemoveOption(string optionCode) => SpecialScoreAttack.Member?.RemoveOptionCode(optionCode, chosen);

    public void OnClickDecideButton()
    {
        if (mode != Mode.Opened || SpecialScoreAttack.EndIfOver())
            return;
        SpecialScoreAttack.Member!.option_codes = chosen;
        onDecide?.Invoke();
        Close();
    }

    public void OnClickBack() => Close();

    [Bound]
    private ScrollView _list = null!;

    /// <summary>Copied for each group.</summary>
    [Bound]
    private Label _kindName = null!;

    /// <summary>Copied for each rule.</summary>
    [Bound]
    private BattleOptionCellBase _cell = null!;

    private List<string> chosen = [];
    private Action? onDecide;

    private void AddCell(ScoreOptionMasterVO option, ToggleGroup group)
    {
        var copy = _cell.Node.Copy(_list.Content);
        copy.Active = true;
        copy.Get<Toggle>()!.Group = group;
        copy.Get<BattleOptionCellBase>()!.Initialize(option.GetLabel ?? "", option, UpdateOption, RemoveOption);
    }
}
