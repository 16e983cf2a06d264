using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>The faces of the player's first party, and in a duel those of the rival's.</summary>
public sealed partial class FaceManager : Component
{
    public Face[] faces => _faces;

    public Face[] pvpfaces => _pvpFaces;

    /// <summary>A face is being dragged to a special skill.</summary>
    public bool selectFC { get; private set; }

    public void Initialize(IEnumerable<OwnBattleUnit> own, IEnumerable<PvPEnemyBattleUnit>? rivals)
    {
        firedAt = 0;
        foreach (var face in _faces.Concat(_pvpFaces))
            face.Node.Active = false;
        foreach (var view in own)
            if (view.unitVO.in_first_order_party)
                Bind(_faces, view.unitVO.party_unit_index, view.info);
        foreach (var view in rivals ?? [])
            if (view.party_index == 0)
                Bind(_pvpFaces, view.party_unit_index, view.info);
    }

    public void Dispose()
    {
        foreach (var face in _faces.Concat(_pvpFaces))
            face.Dispose();
        DisposeTween();
    }

    public void DisposeTween()
    {
        foreach (var row in _rows)
            row.Stop();
    }

    public void TweenIn()
    {
        foreach (var row in _rows)
            row.Play();
    }

    /// <summary>The player's own before a rival's with the same id.</summary>
    public Face? FindFace(UnitVO unit) => Bound.FirstOrDefault(face => face.unitInfo!.id == unit.id);

    /// <summary>One that still waits for its special skill.</summary>
    public Face? FindWaitingFace() => Bound.FirstOrDefault(static face => face.IsFCAttempted);

    public void UpdateSelected(int unitId)
    {
        foreach (var face in Bound)
            face.UpdateSelected(face.unitInfo!.id == unitId);
    }

    /// <summary>The skills of a unit have changed.</summary>
    public void ReloadSpecialSkill()
    {
        foreach (var face in Bound)
        {
            face.UpdateActionIcon();
            face.UpdateSpecialSkillPanel();
        }
    }

    /// <summary>There are points for a special skill. In a duel nobody chooses one by hand.</summary>
    public void OnMaxSpecialPoint()
    {
        if (App.core.currentBattle!.record.IsDuel)
            return;
        foreach (var face in Bound)
            face.OnMaxSpecialPoint();
    }

    public void OnUseSpecialSkill()
    {
        foreach (var face in Bound)
            face.OnUseSpecialSkill();
    }

    /// <summary>Some fighters have a full gauge of their own.</summary>
    public void OnMaxUnitSpecialPoint()
    {
        foreach (var face in Bound)
            if (face.unitInfo!.unit_special_point >= UnitVO.FullGauge)
                face.RefreshActionButtons();
    }

    /// <summary>Some have spent it.</summary>
    public void OnUseUnitSpecialSkill()
    {
        foreach (var face in Bound)
            if (face.unitInfo!.unit_special_point == 0)
                face.OnUseSpecialSkill();
    }

    public void OnUIUpdateBuff()
    {
        foreach (var face in Bound)
            face.RefreshActionButtons();
    }

    public void ForceChangeAllFcState()
    {
        foreach (var face in _faces)
            face.ForceChangeFcState();
    }

    protected override void OnUpdate()
    {
        selectFC = false;
        foreach (var face in _faces)
            selectFC |= face.isDrag;
    }

    [Bound]
    private Face[] _faces = null!;

    [Bound]
    private Face[] _pvpFaces = null!;

    [Bound]
    private SlideIn[] _rows = null!;

    private IEnumerable<Face> Bound => _faces.Concat(_pvpFaces).Where(static face => face.unitInfo is not null);

    private static void Bind(Face[] faces, int place, PlayerBattleUnitInfo unit)
    {
        if (place < 0 || place >= faces.Length)
            return;
        faces[place].Node.Active = true;
        faces[place].Initialize(unit);
    }
}
