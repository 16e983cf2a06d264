using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The rank that a quest recommends, on a dark plate. It glows for whoever is below it.</summary>
public static class RecommendedRank
{
    public static void Show(Label label, QuestMasterVO quest)
    {
        label.Write(quest.recommended_rank);
        label.Colour = quest.IsAboveRank ? tooHigh : reached;
    }

    private static readonly Colour reached = new(252 / 255f, 244 / 255f, 224 / 255f);
    private static readonly Colour tooHigh = new(1, 0.55f, 0.42f);
}
