/*
 * Plays tweens side by side, so that a round lasts as long as its longest part.
 */
namespace Engine;

internal sealed class TweenGroup(Tween[] parts) : Tween
{
    private protected override bool PlayRound(ref double time)
    {
        double least = time;
        bool isOver = true;
        foreach (var part in parts)
        {
            if (part.IsDone)
                continue;
            // Each part spends its own copy: of 0.5 s, parts that need 0.2 and 0.3 leave 0.3 and
            // 0.2, and the least, 0.2, is handed on.
            double own = time;
            // A part that was stopped counts as over, or it would hold up the group.
            isOver &= part.Advance(ref own) || part.IsDone;
            least = Math.Min(least, own);
            if (IsDone)
                return false;
        }
        if (Array.TrueForAll(parts, static part => part.IsLost))
        {
            Lose();
            return false;
        }
        time = isOver ? least : 0;
        return isOver;
    }

    private protected override double Length => parts.Max(static part => part.Duration);

    private protected override void ShowAt(double time)
    {
        foreach (var part in parts)
            part.Seek(time);
    }

    private protected override void Rewind()
    {
        foreach (var part in parts)
            part.Reset();
    }

    private protected override void Complete()
    {
        foreach (var part in parts)
            part.Finish();
    }
}
