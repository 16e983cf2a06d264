using System.Numerics;

namespace Scenes.WorldStory;

/// <summary>The quests of a chapter stand along a road that comes nearer from the upper left. The land's picture shows it.</summary>
public sealed class ChapterRoad : Component
{
    /// <param name="quests">In the order of the chapter; the last is its boss.</param>
    public void Lay(IReadOnlyList<WorldStoryLineListItem> quests)
    {
        for (int i = 0; i < quests.Count; i++)
        {
            float share = quests.Count == 1 ? onlyOne : (float)i / (quests.Count - 1);
            quests[i].Node.Position = Vector2.Lerp(Vector2.Lerp(start, bend, share), Vector2.Lerp(bend, end, share), share);
            quests[i].Grow(i == quests.Count - 1 ? boss : float.Lerp(far, near, share));
        }
    }

    private const float far = 0.8f;
    private const float near = 1.3f;
    private const float boss = 1.6f;

    /// <summary>Where a chapter's only quest stands.</summary>
    private const float onlyOne = 0.7f;

    private static readonly Vector2 start = new(-472, 2);
    private static readonly Vector2 bend = new(-168, -52);
    private static readonly Vector2 end = new(377, -228);
}
