using Orvane.Core;
using Orvane.Core.Tutorial;

namespace Orvane.Battle.UI;

// The first battles teach how to fight.
public sealed partial class BattleUIManager
{
    /// <summary>A second after a special skill.</summary>
    public void CheckTutorial() { }

    private bool _tutorialIsSpecialMax;

    private static void MarkTutorialBattle() =>
        TutorialPlayer.instance.playingTutorialBattle = AutomaticPlayOfLesson(App.core.currentBattleVO!.quest_code) is not null;

    private void CheckAndPlayTutorial() { }

    private void EndSpecialLesson() => _tutorialIsSpecialMax &= false;
}
