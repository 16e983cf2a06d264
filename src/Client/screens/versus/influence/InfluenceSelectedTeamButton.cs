namespace Scenes.InfluenceBattle;

/// <summary>Stands for the choice of an alliance; a tap does nothing by itself. Nothing opens it; players see the choice when a war begins.</summary>
public sealed class InfluenceSelectedTeamButton : Component
{
    public Button myButton => Get<Button>()!;
}
