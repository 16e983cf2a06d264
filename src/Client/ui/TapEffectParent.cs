using System.Numerics;

namespace Orvane.SceneController;

/// <summary>Lets something light up wherever the player touches the stage.</summary>
public sealed class TapEffectParent : Component
{
    public bool enableEffect { get; set; } = true;

    /// <summary>The next touch shows nothing: for what answers in its own way.</summary>
    public void TapCulling() => isCulling = true;

    protected override void OnUpdate()
    {
        if (!enableEffect || Stage.Pointer.Phase != TouchPhase.Began)
            return;
        if (!isCulling)
            LightUp(Stage.Pointer.Position);
        isCulling = false;
    }

    [Bound]
    private Template _canvasEffectPrefab = null!;

    private const float lifetime = 1;

    private Spares<Animator>? effects;
    private bool isCulling;

    private void LightUp(Vector2 place)
    {
        effects ??= new(_canvasEffectPrefab, Node);
        var effect = effects.Take();
        effect.Node.StagePosition = place;
        Stage.Timers.Delay(lifetime, () => Hide(effect), realTime: true);
    }

    private static void Hide(Animator effect)
    {
        if (effect != null)
            effect.Node.Active = false;
    }
}
