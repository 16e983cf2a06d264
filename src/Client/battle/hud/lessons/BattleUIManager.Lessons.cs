using Orvane.Core.Tutorial;

namespace Orvane.Battle.UI;

// The first battles teach how to fight.
public sealed partial class BattleUIManager
{
    /// <summary>A second after a special skill.</summary>
    public void CheckTutorial() => lessons.SpecialSkillEnded();

    /// <summary>A lesson waits until the player has dragged a portrait to its special skill.</summary>
    public bool _isFCTutorial => lessons.isWaitingForPlayer;

    private BattleLessons lessons => field ??= new(this);

    private void MarkTutorialBattle() => TutorialPlayer.instance.playingTutorialBattle = record.Lesson is { CanPause: false };

    private void CheckAndPlayTutorial() => lessons.Begin();
}
