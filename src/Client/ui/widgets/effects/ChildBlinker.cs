/*
 * Sets the opacity of the children that were active when CreateBlinkSubscription ran, until
 * Dispose empties the list.
 */
namespace Orvane.UI;

/// <summary>Lets the objects below its own light up in turn.</summary>
public sealed class ChildBlinker : Component
{
    public void CreateBlinkSubscription()
    {
        lights.Clear();
        foreach (var child in Node.Children)
            if (child.Active)
                lights.Add(child);
        time = 0;
    }

    public void Dispose() => lights.Clear();

    protected override void OnUpdate()
    {
        if (lights.Count < 2)
            return;
        time += Stage.Clock.Step;
        // Spreads the phases evenly round a cosine: of 4 children at time 0, the first gets 8,
        // clamped to 1, and the third -8, clamped to 0.
        for (int i = 0; i < lights.Count; i++)
            if (lights[i] != null)
                lights[i].Opacity = Math.Clamp(MathF.Cos(MathF.Tau * i / lights.Count + time) * 2 * lights.Count, 0, 1);
    }

    private readonly List<Node> lights = [];
    private float time;
}
