using Orvane.Core;

namespace Orvane.Util;

/// <summary>
/// A battle's effect: the figure on its object "anim", with the sound that belongs to it. It plays once to its end, as it was drawn, whatever it is told.
/// </summary>
public sealed class AnimEffectController : AnimController
{
    /// <param name="effctSEPath">The sound of every play; empty for none.</param>
    public void Initialize(string effctSEPath) => effectSound = effctSEPath;

    public override void Play(string name, bool loop = false, Action? playEndCallback = null, bool inverse = false, float timeScale = 1)
    {
        base.Play(name, playEndCallback: playEndCallback);
        if (effectSound.Length > 0)
            SoundManager.Instance.LoadAndPlaySE(effectSound);
    }

    /// <summary>Only kept.</summary>
    public override Colour color { get; set; } = Colour.Black;

    public override void SetColor(float r, float g, float b, float a) { }

    /// <summary>Nothing holds an effect up, nor do <see cref="AnimController.Stop"/> and <see cref="AnimController.StopAnimation"/>.</summary>
    public override void Pause(bool flag) { }

    /// <summary>Effects are drawn for one direction and mirrored for the other.</summary>
    public void TurnRight() => Node.Scale = Node.Scale with { X = -Math.Abs(Node.Scale.X) };

    public void TurnLeft() => Node.Scale = Node.Scale with { X = Math.Abs(Node.Scale.X) };

    private string effectSound = "";
}
