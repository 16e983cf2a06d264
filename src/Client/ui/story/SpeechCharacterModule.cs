using System.Numerics;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.SceneController;

/// <summary>The speaker himself: a portrait that moves, or a picture.</summary>
public sealed class SpeechCharacterModule : Component
{
    /// <summary>The portrait moves and has feelings.</summary>
    public bool isModelFace { get; private set; }

    /// <summary>The portrait that is shown; null for none.</summary>
    public Node? GetStoryFaceGO => storyFaceGO == null ? null : storyFaceGO;

    /// <summary>Plays what he does besides speaking, by the names of <see cref="CharcterAnimation"/>.</summary>
    public Animator animator => _animator;

    /// <summary>Who listens stands in the half dark.</summary>
    public bool IsListening
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            float from = shade;
            Tween.Number(0, 1, shadeSeconds, share => Shade(from + ((value ? 1 : 0) - from) * share)).Start();
        }
    }

    /// <param name="face">A portrait or a picture; null leaves the place empty.</param>
    /// <param name="code">Whose it is: his rows place it.</param>
    public void SetStoryFace(object? face, string code, int emotion, int position_kind)
    {
        TakeAway();
        if (face is null)
            return;
        Node.Active = true;
        _animator.Play(CharcterAnimation.GetAnimationName((int)CharcterAnimation.eSCENARIO_CHARA_ANIM.DISPLAY)!);
        storyFaceGO = Make(face, _characterStoryFaceParent);
        isModelFace = face is FigureSheet;
        if (isModelFace && _isBoss)
            Act(position_kind == SceneVO.POSITION_KIND_CENTER ? FaceSceneAnimator.cACTION_WAIT : FaceSceneAnimator.cACTION_HOMEWAIT);
        else if (isModelFace)
            SetModelFace(emotion);
        Place(_offset, code, position_kind == SceneVO.POSITION_KIND_CENTER);
        Shade(shade);
        _offset.Opacity = 0;
        Tween.Opacity(_offset, 1, comeSeconds).Start();
    }

    /// <summary>Another feeling of who is there. A picture has one only.</summary>
    public void changeStoryFace(int emotion)
    {
        if (isModelFace && storyFaceGO != null)
            SetModelFace(emotion);
    }

    /// <summary>Whether that portrait is shown already.</summary>
    public bool CheckNowFace(string name) => storyFaceGO != null && storyFaceGO.Name == name;

    public void SetModelFace(int emotion) =>
        Act(
            emotion switch
            {
                2 => FaceSceneAnimator.cACTION_STORY02,
                3 => FaceSceneAnimator.cACTION_STORY03,
                4 => FaceSceneAnimator.cACTION_STORY04,
                5 => FaceSceneAnimator.cACTION_STORY05,
                6 => FaceSceneAnimator.cACTION_STORY06,
                _ => FaceSceneAnimator.cACTION_STORY01,
            }
        );

    /// <summary>Turns him round, or back. Any other value leaves him as he stands.</summary>
    public void SetStoryFaceInverse(int code)
    {
        if (storyFaceGO == null)
            Utils.Log("Storyface not found");
        else if (code is SceneVO.INVERSE_KIND_ON or SceneVO.INVERSE_KIND_OFF)
            _characterStoryFaceParent.Scale = new(code == SceneVO.INVERSE_KIND_ON ? -1 : 1, 1);
    }

    public void Reset()
    {
        _characterStoryFaceParent.Scale = Vector2.One;
        TakeAway();
        Node.Active = false;
    }

    /// <summary>Puts a portrait below an object, calm at first.</summary>
    internal static Node Make(object face, Node parent)
    {
        var node = new Node(NameOf(face), parent);
        if (face is FigureSheet sheet)
        {
            node.Add<Figure>().Sheet = sheet;
            // Without any feeling all of his faces would lie one over the other.
            node.Add<FaceSceneAnimator>().ActionAnimation(FaceSceneAnimator.cACTION_STORY01);
        }
        else if (face is Picture picture)
        {
            node.Extent = picture.Size;
            var image = node.Add<Image>();
            image.Picture = picture;
            image.Tappable = false;
        }
        return node;
    }

    /// <summary>Multiplies the colours of a portrait or a picture.</summary>
    internal static void Tint(Node face, Colour colour)
    {
        if (face.Has<Figure>(out var figure))
            figure.Colour = colour;
        else if (face.Has<Image>(out var image))
            image.Colour = colour;
    }

    internal static string NameOf(object face) =>
        face switch
        {
            FigureSheet sheet => sheet.Name,
            Picture picture => picture.Name,
            _ => "",
        };

    /// <summary>Where the rows of a fighter or of somebody else want him to stand.</summary>
    internal static void Place(Node offset, string code, bool isCentre)
    {
        var (place, scale) = (Vector3.Zero, Vector3.One);
        if (MasterVO.Instance.UnitMasterDic.TryGetValue(code, out var unit))
        {
            var kind = isCentre ? UnitMasterVO.offseKind.STORY_CENTER : UnitMasterVO.offseKind.STORY;
            (place, scale) = (unit.GetPosOffset(kind, false, 0), unit.GetScaleOffset(kind, false, 0));
        }
        else if (MasterVO.Instance.npc_masters.Find(npc => npc.graphic == code) is { } npc)
        {
            (place, scale) = (npc.GetPosOffset, npc.GetScaleOffset);
        }
        offset.Position = new(place.X, place.Y);
        offset.Scale = new(scale.X, scale.Y);
    }

    private const float comeSeconds = 0.4f;
    private const float shadeSeconds = 0.16f;

    /// <summary>What a listener's colours are multiplied with: he stands out of the lamp's light, and his skin stays warm.</summary>
    private static readonly Colour dusk = new(0.84f, 0.73f, 0.68f);

    [Bound]
    private Animator _animator = null!;

    [Bound]
    private Node _offset = null!;

    /// <summary>Turns the portrait round.</summary>
    [Bound]
    private Node _characterStoryFaceParent = null!;

    /// <summary>The large place in the middle shows no feelings.</summary>
    [Bound]
    private bool _isBoss;

    private Node? storyFaceGO;
    private float shade;

    private void Act(string trigger) => storyFaceGO!.Get<FaceSceneAnimator>()!.ActionAnimation(trigger);

    private void TakeAway()
    {
        isModelFace = false;
        if (storyFaceGO != null)
            storyFaceGO.DestroyNow();
        storyFaceGO = null;
    }

    private void Shade(float share)
    {
        shade = share;
        if (storyFaceGO == null)
            return;
        Tint(storyFaceGO, new Colour(1 + (dusk.R - 1) * share, 1 + (dusk.G - 1) * share, 1 + (dusk.B - 1) * share));
    }
}
