using System.Numerics;
using Orvane.VO;

namespace Orvane.Util;

/// <summary>
/// The portrait of a fighter, placed as his rows say for the kind of screen. The template <c>parts/FaceScene</c> has what it needs, with the two
/// areas that answer taps: add buttons to them, or listen to their objects.
/// </summary>
public class FaceSceneController : Component
{
    public bool created => createdObject != null;

    /// <summary>The portrait's object; null while there is none.</summary>
    public Node? TargetCreatedObject => created ? createdObject : null;

    /// <summary>Moves the portrait; null while there is none.</summary>
    public FaceSceneAnimator? Animator => created ? createdObject!.Get<FaceSceneAnimator>() : null;

    public Node TapAreaFace => _tapAreaFace;

    public Node TapAreaBody => _tapAreaBody;

    /// <param name="template">His drawings; null leaves the place empty.</param>
    /// <param name="unitMasterVO">Whose rows place it; null leaves it in the middle.</param>
    /// <param name="offsetkindoption">The variant within <see cref="UnitMasterVO.offseKind.GACHA_EFFECT"/>.</param>
    public void CreateFaceScene(
        FigureSheet? template,
        UnitMasterVO? unitMasterVO,
        string? sortingLayerName = null,
        int orderInLayer = 0,
        UnitMasterVO.offseKind offsetkind = UnitMasterVO.offseKind.STATUS,
        int offsetkindoption = 0
    )
    {
        Dispose();
        if (template is null)
            return;
        createdObject = new Node("FaceScene", _offset) { Index = 0 };
        createdObject.Add<Figure>().Sheet = template;
        createdObject.Add<FaceSceneAnimator>().ActionAnimation(FaceSceneAnimator.cACTION_WAIT);
        SetSortingOrder(sortingLayerName, orderInLayer);
        if (unitMasterVO is not null)
            Place(unitMasterVO, offsetkind, template.Name.EndsWith(torn, StringComparison.Ordinal), offsetkindoption);
    }

    public void SetSortingOrder(string? sortingLayerName, int orderInLayer)
    {
        if (!created)
            return;
        createdObject!.SortsAsOne = true;
        createdObject.Layer = sortingLayerName;
        createdObject.Order = orderInLayer;
    }

    /// <summary>Takes the portrait away.</summary>
    public virtual void Dispose()
    {
        if (created)
            createdObject!.DestroyNow();
        createdObject = null;
    }

    protected override void OnDestroyed() => Dispose();

    /// <summary>Ends the names of drawings that show burst breaks.</summary>
    private const string torn = "_01";

    [Bound]
    protected Node _offset = null!;

    [Bound]
    private Node _tapAreaFace = null!;

    [Bound]
    private Node _tapAreaBody = null!;

    private Node? createdObject;

    private void Place(UnitMasterVO unit, UnitMasterVO.offseKind kind, bool isTorn, int option)
    {
        _offset.Position = Flat(unit.GetPosOffset(kind, isTorn, option));
        _offset.Scale = Flat(unit.GetScaleOffset(kind, isTorn, option));
        Place(_tapAreaFace, "face");
        Place(_tapAreaBody, "body");

        // The areas are one unit large, so that their scale is their size.
        void Place(Node area, string name)
        {
            area.Position = Flat(unit.GetPosTapAreaOffset(name, kind, isTorn, option));
            area.Scale = Flat(unit.GetScaleTapAreaOffset(name, kind, isTorn, option));
        }
    }

    private static Vector2 Flat(Vector3 value) => new(value.X, value.Y);
}
