using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>A rule that the player may take upon himself, and what it multiplies the score by.</summary>
public sealed class BattleOptionCellBase : Component
{
    /// <param name="updateOption">He does: gets the rule's group and its code.</param>
    /// <param name="removeOption">He doesn't any more: gets its code.</param>
    public void Initialize(string label, ScoreOptionMasterVO option, Action<string, string> updateOption, Action<string> removeOption)
    {
        this.option = option;
        this.updateOption = updateOption;
        this.removeOption = removeOption;
        var toggle = Node.Get<Toggle>()!;
        toggle.Word!.Text = $"{label}　{SpecialScoreAttack.RateText(option.score_rate)}";
        toggle.IsOn = SpecialScoreAttack.Member?.option_codes.Contains(option.code) == true;
        toggle.Change.Add(OnClickToggle);
    }

    public void OnClickToggle(bool isOn)
    {
        if (SpecialScoreAttack.EndIfOver())
            return;
        if (isOn)
            updateOption(option.kind_group_code, option.code);
        else
            removeOption(option.code);
    }

    private ScoreOptionMasterVO option = null!;
    private Action<string, string> updateOption = null!;
    private Action<string> removeOption = null!;
}
