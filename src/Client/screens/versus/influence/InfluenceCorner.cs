using Orvane.Core;
using Orvane.VO;

namespace Scenes.InfluenceBattle;

/// <summary>One of the alliances between which the lot decides, with whoever speaks for it.</summary>
public sealed class InfluenceCorner : Component
{
    public const string Motion = "story_02";

    /// <summary>Null until he has come.</summary>
    public FigureSheet? Speaker => _portrait.Sheet;

    /// <param name="clan">None leaves the corner empty.</param>
    public void Show(ClanMasterVO? clan)
    {
        _plate.Active = clan is not null;
        if (clan is null)
            return;
        _nameText.Text = clan.name;
        _serifText.Text = clan.serif;
        _portrait.WhenLoaded<FigureSheet>(MasterVO.Instance.UnitMasterDic[clan.unit_code].face_scene_image_path_none_torn, sheet =>
        {
            _portrait.Sheet = sheet;
            _portrait.Play(Motion, loop: true);
        });
    }

    [Bound]
    private Figure _portrait = null!;

    [Bound]
    private Node _plate = null!;

    [Bound]
    private Label _nameText = null!,
        _serifText = null!;
}
