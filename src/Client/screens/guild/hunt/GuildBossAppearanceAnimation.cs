using System.Numerics;
using Scenes.Shared;

namespace Scenes.Guild;

/// <summary>Night falls, a line of light opens, and when it is dark the beast has come.</summary>
public sealed class GuildBossAppearanceAnimation : Component
{
    /// <param name="blackOutCallback">Runs in the dark.</param>
    public void StartEffect(Action blackOutCallback)
    {
        this.blackOutCallback = blackOutCallback;
        CanvasModal.Instance.Hide();
        StartAnimation();
    }

    public void StartAnimation()
    {
        chain?.Stop();
        Node.Active = true;
        _blackOut.Opacity = 0;
        _purpleLine.Width = 0;
        chain = Tween
            .Chain(
                Tween.Opacity(_blackOut, 0.5f, 1),
                Tween.Size(_purpleLine, new Vector2(682, _purpleLine.Height), 0.5f),
                Tween.Number(0, 1, 2, static _ => { }),
                Tween.Opacity(_blackOut, 1, 0.7f).Then(() => blackOutCallback?.Invoke()),
                Tween.Number(0, 1, 0.3f, static _ => { })
            )
            // It may come again while the screen is open.
            .Then(() => Node.Active = false)
            .Start();
    }

    protected override void OnDestroyed() => chain?.Stop();

    [Bound]
    private Node _blackOut = null!;

    [Bound]
    private Node _purpleLine = null!;

    private Action? blackOutCallback;
    private Tween? chain;
}
