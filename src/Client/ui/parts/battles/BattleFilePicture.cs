using Orvane.Core;
using Orvane.VO;

namespace Scenes.Shared;

/// <summary>The picture in a battle's file: its place, and the greatest enemy there.</summary>
public sealed class BattleFilePicture : Component
{
    public void Show(string? placeName, IReadOnlyList<EnemyUnitMasterVO> enemies)
    {
        if (placeName is not null)
            _place.WhenLoaded<SceneryPlan>("places/" + placeName, plan => _place.Place = plan);
        var foe = enemies.MaxBy(static enemy => enemy.max_hp);
        _foe.Node.Active = foe is not null;
        if (foe is not null)
            _foe.WhenLoaded<FigureSheet>(foe.chip_path, figure =>
            {
                _foe.Sheet = figure;
                // The greatest of them would lose their heads.
                _foe.Node.Scale = new(Math.Min(usualScale, room / figure.Height));
                _foe.Play("wait", loop: true);
                _foe.Paused = _standsStill;
            });
    }

    protected override void OnCreated() => usualScale = _foe.Node.Scale.Y;

    /// <summary>Units from the ground to the picture's upper edge: taller figures are made smaller.</summary>
    private const float room = 235;

    private float usualScale;

    [Bound]
    private Scenery _place = null!;

    [Bound]
    private Figure _foe = null!;

    [Bound]
    private bool _standsStill;
}
