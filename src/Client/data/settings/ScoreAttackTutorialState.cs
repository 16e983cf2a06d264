namespace Orvane.Core;

/// <summary>The score attack has been explained.</summary>
public partial class ScoreAttackTutorialState : SavableSingleton<ScoreAttackTutorialState>, IPlayersOwn
{
    public bool tutorial_view_flg;
}
