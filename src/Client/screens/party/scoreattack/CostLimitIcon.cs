namespace Scenes.Shared.UnitList;

/// <summary>A cost limit that can be chosen.</summary>
public sealed class CostLimitIcon : Component
{
    /// <param name="callBack">Gets the cost whenever the player chooses it.</param>
    public void Initialize(int cost, Action<int> callBack)
    {
        var toggle = Node.Get<Toggle>()!;
        toggle.Word!.Text = cost.ToString();
        toggle.IsOn = cost == SpecialScoreAttack.CostLimit;
        (this.cost, this.callBack) = (cost, callBack);
        toggle.Change.Add(OnValueChange);
    }

    public void OnValueChange(bool isOn)
    {
        if (isOn)
            callBack?.Invoke(cost);
    }

    private int cost;
    private Action<int>? callBack;
}
