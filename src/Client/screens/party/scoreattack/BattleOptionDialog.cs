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
    private Toggle _cell = null!;

    private List<string> chosen = [];
    private Action? onDecide;

    private void AddCell(ScoreOptionMasterVO option, ToggleGroup group)
    {
        var copy = _cell.Node.Copy(_list.Content);
        copy.Active = true;
        var toggle = copy.Get<Toggle>()!;
        toggle.Word!.Text = $"{option.GetLabel}　{SpecialScoreAttack.RateText(option.score_rate)}";
        toggle.Group = group;
        toggle.IsOn = chosen.Contains(option.code);
        toggle.Change.Add(on =>
        {
            if (SpecialScoreAttack.EndIfOver())
                return;
            chosen.Remove(option.code);
            if (on)
                chosen.Add(option.code);
        });
    }
}
