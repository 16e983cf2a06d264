using System.Numerics;
using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>
/// Somebody who stands in a story's picture: he fades in and out, steps back into the half dark and trembles. Only one of his movements runs at
/// a time; the next one first ends the one before. Nothing opens it; players see <see cref="SpeechCharacterModule"/>.
/// </summary>
public sealed class StandingCharacter : Component
{
    public enum Mode
    {
        None = 0,
        FadeInStart = 1,
        FadingIn = 2,
        FadeInFinish = 3,
        FadeOutStart = 4,
        FadingOut = 5,
        FadeOutFinish = 6,
        ShakeStart = 7,
        Shaking = 8,
        ShakeFinish = 9,
    }

    /// <summary>Swings from one side to the other with each reading, widest in the middle of its half turn.</summary>
    /// <param name="angle">Where it begins, in degrees.</param>
    public sealed class Shaker(float angle)
    {
        public int sign = 1;

        public float angle { get; set; } = angle;

        public float sin => (float)Math.Sin(angle * Math.PI / 180);

        public float shakedSin => sin * (sign = -sign);
    }

    public const float FADE_DURATION = 1;
    public const float SHAKE_DURATION = 0.5f;

    public Mode mode
    {
        get;
        set
        {
            if (field == value)
                return;
            Utils.Log($"{field} -> {value}");
            field = value;
        }
    }

    /// <summary>Begins unseen.</summary>
    /// <param name="faceSceneGO">His portrait, which moves, or a picture; null leaves who is there.</param>
    /// <param name="inverseKind">Which way he looks: one of the kinds of <see cref="SceneVO"/>.</param>
    /// <param name="symbolTexture">Shown over him; null for nothing.</param>
    public void Initialize(string name, object? faceSceneGO, int inverseKind, Picture? symbolTexture)
    {
        Node.Opacity = 0;
        UpdateNameAndSceneObject(name, faceSceneGO, inverseKind, symbolTexture);
    }

    public void UpdateNameAndSceneObject(string name, object? faceSceneGO, int inverseKind, Picture? symbolTexture)
    {
        if (inverseKind != SceneVO.INVERSE_KIND_NONE)
        {
            _characterImage.Scale = _characterImage.Scale with { X = inverseKind == SceneVO.INVERSE_KIND_ON ? -1 : 1 };
            _effectImage.Node.Scale = _characterImage.Scale;
            Utils.Log($"{_characterImage.Name}: {inverseKind}");
        }
        if (faceSceneGO is not null)
            Show(faceSceneGO);
        _effectImage.Picture = symbolTexture;
        _effectImage.Node.Active = symbolTexture is not null;
    }

    public void FadeIn() => Play(CreateFadeInTween());

    public void FadeOut() => Play(CreateFadeOutTween());

    public void Shake()
    {
        FinishCurrentAnimation();
        var place = Node.Position;
        Play(
            Tween
                .Number(0, 1, trembleSeconds, _ =>
                    Node.Position = place with { X = place.X + (App.Chance.NextSingle() * 2 - 1) * trembleWidth }
                )
                .First(() => trembledFrom = place)
                .Then(ReturnToPlace)
        );
    }

    public void Brighten() => Tint(Colour.White);

    public void Darken() => Tint(halfDark);

    public void FinishCurrentAnimation()
    {
        currentTween?.Finish();
        currentTween = null;
    }

    /// <summary>Nothing moves him any more: he is as he was before his last movements, and keeps his face.</summary>
    public void Dispose()
    {
        currentTween?.Stop();
        currentTween = null;
        Node.Opacity = fadedFrom ?? Node.Opacity;
        ReturnToPlace();
    }

    public Tween CreateFadeInTween() => CreateFade(0, 1, Mode.FadeInStart, Mode.FadingIn, Mode.FadeInFinish);

    public Tween CreateFadeOutTween() => CreateFade(1, 0, Mode.FadeOutStart, Mode.FadingOut, Mode.FadeOutFinish);

    /// <summary>Swings him from side to side, more and more and then less.</summary>
    public Tween CreateShakeTween(Shaker shaker) =>
        Tween
            .Number(0, 180, SHAKE_DURATION, angle =>
            {
                shaker.angle = angle;
                _characterImage.Position = _characterImage.Position with { X = shaker.shakedSin * swing };
                mode = Mode.Shaking;
            })
            .First(() => mode = Mode.ShakeStart)
            .Then(() => mode = Mode.ShakeFinish);

    private const float swing = 25;
    private const float trembleSeconds = 0.4f;
    private const float trembleWidth = 10;

    private static readonly Colour halfDark = new(0.5f, 0.5f, 0.5f);

    /// <summary>Holds his portrait.</summary>
    [Bound]
    private Node _characterImage = null!;

    [Bound]
    private Image _effectImage = null!;

    private Node? faceScene;
    private Tween? currentTween;
    private float? fadedFrom;
    private Vector2? trembledFrom;

    private Tween CreateFade(float from, float to, Mode begins, Mode runs, Mode ends) =>
        Tween
            .Number(from, to, FADE_DURATION, opacity =>
            {
                Node.Opacity = opacity;
                mode = runs;
            })
            .First(() =>
            {
                Node.Opacity = from;
                fadedFrom = from;
                mode = begins;
            })
            .Then(() => mode = ends);

    private void ReturnToPlace()
    {
        Node.Position = trembledFrom ?? Node.Position;
        trembledFrom = null;
    }

    private void Play(Tween movement)
    {
        FinishCurrentAnimation();
        currentTween = movement.Start();
    }

    /// <summary>Who is there already stays; everybody else goes.</summary>
    private void Show(object face)
    {
        string name = SpeechCharacterModule.NameOf(face);
        for (int i = _characterImage.ChildCount - 1; i >= 0; i--)
            if (_characterImage[i].Name != name)
                _characterImage[i].DestroyNow();
        if (_characterImage.Find(name) != null)
            return;
        faceScene = SpeechCharacterModule.Make(face, _characterImage);
        Brighten();
    }

    private void Tint(Colour colour)
    {
        if (faceScene != null)
            SpeechCharacterModule.Tint(faceScene, colour);
    }
}
