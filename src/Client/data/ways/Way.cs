using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Orvane.Core;

/// <summary>
/// The way into one place of the game, and when it opens. Every class that derives from this one is found by itself: a feature has its own in
/// its folder, and whoever leads there knows only the place.
/// </summary>
public abstract class Way(Place place)
{
    public Place Place => place;

    /// <summary>Shows the place to the player. Until then nothing else sends him there, though he may find it by himself.</summary>
    public virtual TutorialDatas.KIND Lesson => TutorialDatas.KIND.NONE;

    /// <summary>What a player hears who has not come far enough in the game; null when he has.</summary>
    public virtual string? WhyLocked(string code) => null;

    /// <summary>What he hears while nothing goes on there; null when something does.</summary>
    public virtual string? WhyClosed(string code) => null;

    /// <param name="code">What there is meant, where the place knows several things; empty for none.</param>
    public abstract void Enter(string code);

    /// <param name="words">{0} stands for the quest's name.</param>
    /// <returns>These words, until the player has won that quest.</returns>
    protected static string? UntilWon(string quest, string words) =>
        MasterVO.Instance.QuestMasterDic.GetValueOrDefault(quest) is var row && row is { isCleared: true }
            ? null
            : words.Replace("{0}", row?.name ?? "", StringComparison.Ordinal);
}
