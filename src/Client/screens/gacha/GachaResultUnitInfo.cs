/*
 * Fills the panel for one drawn fighter. Both public setters lead to Show, which writes the texts
 * and marks at once and leaves the portrait to ShowPortrait, when its sheet has loaded.
 */
using Orvane.Core;
using Orvane.VO;

namespace Scenes.Gacha;

/// <summary>A fighter who has just come: new, or once more, which makes a soul of him.</summary>
public sealed class GachaResultUnitInfo : Component
{
    /// <summary>The portrait that the panel shows.</summary>
    public Node GetUnitObject => _portrait.Node;

    public void SetAsNewUnit(UnitVO unit, int count) => Show(unit, count, isNew: true);

    public void SetAsSoul(UnitVO unit, int count) => Show(unit, count, isNew: false);

    [Bound(Below = true)]
    private Figure _portrait = null!;

    [Bound(Below = true)]
    private Shared.UnitInfo _unitInfo = null!;

    [Bound(Below = true)]
    private Node _newMark = null!,
        _soulMark = null!;

    [Bound(Below = true)]
    private Label _soulText = null!;

    private void Show(UnitVO unit, int count, bool isNew)
    {
        _unitInfo.Set(unit);
        _newMark.Active = isNew;
        _soulMark.Active = !isNew;
        // The count is written for a new fighter too; only the marks tell the two cases apart.
        _soulText.Text = $"魂 ×{count}";
        // Hidden until the new sheet is there, so that a reused panel does not show the previous
        // fighter meanwhile.
        _portrait.Node.Active = false;
        _portrait.WhenLoaded<FigureSheet>(unit.face_scene_image_path_none_torn, ShowPortrait);
    }

    private void ShowPortrait(FigureSheet sheet)
    {
        _portrait.Sheet = sheet;
        _portrait.Node.Active = true;
        _portrait.Play("story_02", loop: true);
    }
}
