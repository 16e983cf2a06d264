using Orvane.Core;

namespace Scenes.GachaResult;

/// <summary>Somebody or something comes in one of the ways that its animator knows, by lot: nobody comes as the one before him did.</summary>
public sealed class Entrance : Component
{
    /// <param name="isOver">He is there already.</param>
    public void Begin(bool isOver)
    {
        if (isOver)
        {
            animator.Play(animator.Clips[0].Name, normalizedTime: 1);
            return;
        }
        var ways = animator.Clips.FindAll(static way => way.Name != last);
        last = ways[App.Chance.Next(ways.Count)].Name;
        animator.Play(last);
    }

    private Animator animator => Node.Get<Animator>()!;

    private static string last = "";
}
