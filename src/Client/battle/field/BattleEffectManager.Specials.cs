using System.Numerics;

namespace Orvane.Battle;

// The large effects: a special skill and a change of shape. The camera follows them, and what comes after waits for them.
public sealed partial class BattleEffectManager
{
    public bool HasChainEffectController => chain != null;

    /// <summary>How long the effect that plays takes.</summary>
    public float ChainEffectSecond { get; private set; }

    /// <param name="position">The point of the stage on which it falls.</param>
    /// <param name="pvpplayer">A rival's: it comes from the other side.</param>
    /// <param name="onComplete">Runs when it is over.</param>
    public void PlaySpecialSkillEffect(
        FigureSheet sheet,
        string effectSePath,
        Vector2 position,
        bool pvpplayer = false,
        Action? onComplete = null
    )
    {
        BattleSounds.Play(effectSePath);
        PlayChain(sheet, position, specialSize, closeUp, pvpplayer, onComplete);
        StartRoutine(FillField(sheet, position, pvpplayer));
        _cameraController.Shake();
    }

    public void PlayMetamorphosisEffect(FigureSheet sheet, Vector2 unitPosition) =>
        PlayChain(sheet, unitPosition, metamorphosisSize, closeUp, isReverse: false, null);

    public void OnEndChainEffect()
    {
        _cameraController.ReturnToDefault();
        Tween.Opacity(_darkness, 0, darkens).Start();
        ClearPlayingChainEffect();
    }

    public void ClearPlayingChainEffect()
    {
        if (chain != null)
            chain.Node.Destroy();
        chain = null;
    }

    /// <summary>Before the picture closes in: afterwards the place lies elsewhere on the stage.</summary>
    /// <param name="position">The point of the stage where the blow lands.</param>
    public void AimLastBlow(Vector2 position) => _lastBlow.Find("Spot")!.Position = _lastBlow.FromStage(position);

    /// <summary>The blow that ends the battle: a cut through the picture, and pages that whirl away.</summary>
    public void ShowLastBlow() => _lastBlow.Active = true;

    [Bound]
    private Node _lastBlow = null!;

    /// <summary>Night over the place; those who fight stand out from it.</summary>
    [Bound]
    private Node _darkness = null!;

    private const float darkens = 0.2f;
    private const float specialSize = 3;
    private const float metamorphosisSize = 2.2f;
    private const float closeUp = 0.8f;

    /// <summary>Large effects take their time, whatever the drawing is made for.</summary>
    private const float slower = 0.7f;

    /// <summary>Where a special skill strikes besides its middle, one after the other, and how large.</summary>
    private static readonly (float X, float Y, float Size)[] strikes =
    [
        (-150, 40, 1.6f),
        (140, -30, 1.9f),
        (-70, -70, 2.1f),
        (90, 90, 1.5f),
        (230, 30, 1.6f),
        (-240, -40, 1.8f),
    ];
    private const double betweenStrikes = 0.07;

    private Figure? chain;

    private IEnumerator<Wait> FillField(FigureSheet sheet, Vector2 position, bool isReverse)
    {
        foreach (var (x, y, size) in strikes)
        {
            yield return Wait.Seconds(betweenStrikes);
            Burst(sheet, position + new Vector2(x, y), size, isReverse);
        }
    }

    private void PlayChain(FigureSheet sheet, Vector2 position, float size, float view, bool isReverse, Action? onComplete)
    {
        ClearPlayingChainEffect();
        _cameraController.DisposeTween();
        Tween.Opacity(_darkness, 1, darkens).Start();
        var node = new Node("chain", _effects) { Position = _effects.FromStage(position), Scale = new(isReverse ? -size : size, size) };
        var figure = chain = node.Add<Figure>();
        figure.Sheet = sheet;
        figure.Speed = slower;
        ChainEffectSecond = figure.LengthOf("anime_1") / slower;
        Tween
            .Number(0, 1, ChainEffectSecond / 3, share =>
                _cameraController.UpdateCameraTransform(position * 0.4f * share, 1 + (view - 1) * share)
            )
            .Ease(Easing.CubicOut)
            .Start();
        figure.Play("anime_1", ended: () =>
        {
            if (chain == figure)
                OnEndChainEffect();
            onComplete?.Invoke();
        });
    }
}
