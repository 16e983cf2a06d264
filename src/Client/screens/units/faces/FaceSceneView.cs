using System.Numerics;
using Orvane.UI;
using Orvane.Util;
using Scenes.Shared;

namespace Scenes.Unit;

/// <summary>
/// A portrait on the whole screen, to be enlarged, moved about and turned on its side. It shows a copy: what it was given stays as it is.
/// </summary>
public sealed partial class FaceSceneView : Component
{
    /// <summary>The portrait on show, for whoever moves it; null for a mere picture.</summary>
    public Node? GetClonedFaceSceneGO => clonedUnitPrefab;

    public void Initialize(Action onClose)
    {
        this.onClose = onClose;
        _actionButton.Node.Active = false;
    }

    /// <summary>Shows what stands in that object: a portrait that moves, or a picture. Whoever shows another closes this one first.</summary>
    /// <param name="ground">What lies behind it; without one it is night there.</param>
    public void Show(Node faceScene, Picture? ground = null)
    {
        _ground.Picture = ground;
        clonedFaceSceneGO = faceScene.Copy(_faceSceneParent);
        _viewButtonGroup.Active = true;
        beforeButtonPosition = _viewButtonGroup.Position;
        KeepOnePortrait(clonedFaceSceneGO);
        clonedButton = _actionButton.Node.Copy(clonedFaceSceneGO);
        clonedButton.Active = true;

        Act(FaceSceneAnimator.cACTION_WAIT);

        float scale = clonedFaceSceneGO.Scale.X;
        clonedFaceSceneGO.Size = new(pictureSize / scale);
        Content.LocalPosition = Vector2.Zero;
        Content.Scale = Vector2.One;
        var target = clonedUnitPrefab == null ? LayOutPicture(clonedFaceSceneGO, scale) : LayOutPortrait(clonedUnitPrefab, scale);
        Content.LocalPosition = Vector2.Zero;
        // Turning the view doesn't stop these: the portrait would stay off the middle.
        Tween.Place(clonedFaceSceneGO, Vector2.Zero, moveTime).Ease(Easing.CubicOut).Start();
        if (target != null)
            Tween.Place(target, Vector2.Zero, moveTime).Ease(Easing.CubicOut).Start();
    }

    public void OnClickRotateButton()
    {
        StopMoving();
        rotated = !rotated;
        _pointerEvent.Node.Position += new Vector2(0, rotated ? -roomForButtons : roomForButtons);
        Start(Tween.Turn(Node, rotated ? 90 : 0, moveTime).Ease(Easing.CubicOut));
        Start(Tween.Scale(_changeScaleObject, rotated ? turnedScale : 1, moveTime).Ease(Easing.CubicOut));
        Start(Tween.Place(_viewButtonGroup, rotated ? _afterButtonPositon : beforeButtonPosition, moveTime));
    }

    /// <summary>Lets the portrait answer a tap.</summary>
    public void OnClickActionButton() => Act(FaceSceneAnimator.cACTION_TAP);

    public void OnClickCloseButton()
    {
        StopMoving();
        StandUpright();
        if (clonedFaceSceneGO != null)
            clonedFaceSceneGO.Destroy();
        clonedFaceSceneGO = clonedUnitPrefab = clonedButton = null;
        Node.Active = false;
        onClose();
    }

    private const float pictureSize = 1024;
    private const float moveTime = 0.25f;
    private const float roomForButtons = 85;
    private const float turnedScale = 1.4f;

    [Bound]
    private Image _ground = null!;

    [Bound]
    private PinchEventHandler _pointerEvent = null!;

    [Bound]
    private Node _faceSceneParent = null!,
        _changeScaleObject = null!,
        _viewButtonGroup = null!;

    /// <summary>Lies on the portrait; hidden, each portrait gets a copy.</summary>
    [Bound]
    private MyButton _actionButton = null!;

    /// <summary>Where the buttons stand while the view lies on its side.</summary>
    [Bound]
    private Vector2 _afterButtonPositon;

    /// <summary>How far portraits can be enlarged.</summary>
    [Bound]
    private float _cCONTROL_VALUE = 10;

    private readonly List<Tween> tweens = [];
    private Action onClose = static () => { };
    private Node? clonedFaceSceneGO;
    private Node? clonedUnitPrefab;
    private Node? clonedButton;
    private Vector2 beforeButtonPosition;
    private bool rotated;

    private Node Content => _pointerEvent.Content;

    private void Act(string action)
    {
        if (clonedUnitPrefab != null && clonedUnitPrefab.Get<FaceSceneAnimator>() is var portrait && portrait != null)
            portrait.ActionAnimation(action);
    }

    /// <summary>Of several portraits only the one that was seen comes along.</summary>
    private void KeepOnePortrait(Node clone)
    {
        clonedUnitPrefab = null;
        foreach (var child in clone.Children.ToArray())
            if (child.Get<Figure>() is var portrait && portrait != null)
                if (portrait.Enabled)
                    clonedUnitPrefab = child;
                else
                    child.DestroyNow();
    }

    private Node? LayOutPortrait(Node portrait, float scale)
    {
        Hang(Content, new(0.5f));
        portrait.LocalPosition = Vector2.Zero;
        _pointerEvent.maxScale = 3 * scale * 3 * _cCONTROL_VALUE;
        _pointerEvent.minScale = 2 * _cCONTROL_VALUE * scale;
        _pointerEvent.multiPinchRate = scale * _cCONTROL_VALUE;
        Content.Size = clonedFaceSceneGO!.Size / (5 * _cCONTROL_VALUE);
        return null;
    }

    private Node? LayOutPicture(Node clone, float scale)
    {
        HangAll(Content, new(0.5f, 0));
        _pointerEvent.maxScale = 5 * scale;
        _pointerEvent.minScale = scale;
        _pointerEvent.multiPinchRate = scale * _cCONTROL_VALUE * 0.5f;
        Content.Size = new(pictureSize);
        return clone.Find("Image");
    }

    private static void HangAll(Node node, Vector2 point)
    {
        Hang(node, point);
        foreach (var child in node.Children)
            HangAll(child, point);
    }

    private static void Hang(Node node, Vector2 point)
    {
        var size = node.Size;
        node.Anchors = (point, point);
        node.Pivot = point;
        node.Size = size;
    }

    /// <summary>It may still be on its way back from its side.</summary>
    private void StandUpright()
    {
        if (rotated)
            _pointerEvent.Node.Position += new Vector2(0, roomForButtons);
        rotated = false;
        Node.Turn = 0;
        _changeScaleObject.Scale = Vector2.One;
        _viewButtonGroup.Position = beforeButtonPosition;
    }

    private void Start(Tween tween) => tweens.Add(tween.Start());

    private void StopMoving()
    {
        tweens.ForEach(static tween => tween.Stop());
        tweens.Clear();
    }
}
