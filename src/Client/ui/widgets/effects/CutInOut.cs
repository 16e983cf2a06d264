/*
 * Moves its object to a place while fading it, with one tween held in moving, so that a new move
 * or an instant placement stops the running one first. StartFadeIn can also run a routine that
 * leaves fading copies of the object along the way. Those copies live beside it, under the same
 * parent, and remove themselves.
 */
using System.Numerics;

namespace Orvane.UI;

/// <summary>Slides in with after-images, and out again.</summary>
public sealed class CutInOut : Component
{
    public void StartFadeIn(float duration, Vector2 to, bool createAfterImage = false)
    {
        Move(duration, to, opacity: 1);
        StopRoutine(trail);
        // A duration of 0.4 seconds gives a copy each 0.1 seconds, the last at about the end of
        // the slide.
        trail = createAfterImage ? StartRoutine(LeaveAfterImages(duration / afterImages)) : null;
    }

    public void StartFadeOut(float duration, Vector2 to) => Move(duration, to, opacity: 0);

    public void FadeInNoTime(Vector2 position) => Put(position, opacity: 1);

    public void FadeOutNoTime(Vector2 position) => Put(position, opacity: 0);

    public void ClearChild() => Node.ClearChildren();

    protected override void OnDestroyed() => moving?.Stop();

    private const int afterImages = 4;
    private const float afterImageTime = 0.5f;

    private Tween? moving;
    private Routine? trail;

    private void Move(float duration, Vector2 to, float opacity)
    {
        moving?.Stop();
        moving = Tween.Together(Tween.Place(Node, to, duration).Ease(Easing.CubicOut), Tween.Opacity(Node, opacity, duration)).Start();
    }

    private void Put(Vector2 position, float opacity)
    {
        moving?.Stop();
        Node.Position = position;
        Node.Opacity = opacity;
    }

    private IEnumerator<Wait> LeaveAfterImages(float interval)
    {
        for (int i = 0; i < afterImages; i++)
        {
            yield return Wait.Seconds(interval);
            var image = Node.Copy(Node.Parent);
            // Without a CutInOut of its own the copy just stays and fades.
            image.Get<CutInOut>()!.Destroy();
            image.Index = 0;
            image.Opacity = 0.5f;
            image.CatchesTaps = false;
            Tween.Opacity(image, 0, afterImageTime).Then(image.Destroy).Start();
        }
    }
}
