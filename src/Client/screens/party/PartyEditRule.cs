namespace Scenes.Shared.UnitList;

/// <summary>The rule that a tower sets for its fighters.</summary>
public sealed class PartyEditRule : Component
{
    public void Initialize(string ruleText) => _ruleText.Text = ruleText;

    [Bound]
    private Label _ruleText = null!;
}
