using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.UI;

// Special skills: their points, their announcement, and the faces that asked for them.
public sealed partial class BattleUIManager
{
    /// <summary>The player's points, 100 for each use.</summary>
    public void UpdateSpecialPoint(float point)
    {
        bool changesForms = specialGauge.targetPoint >= UnitVO.FullGauge != point >= UnitVO.FullGauge;
        // First the units: what their skills are now depends on it.
        foreach (var view in unitManager!.ownBattleUnitList)
        {
            view.unitVO.player_special_point = point;
            // Such a form has a recast of its own, which only the engine knows.
            if (changesForms && view.unitVO.HasOtherForms)
                App.proxy.realtimeBattleProxy.BattleSyncUnitCmd(BattleVO.UNIT_TYPE_PLAYER, view.unitVO.battle_index);
        }
        specialGauge.UpdatePoint(point);
        if (changesForms && point < UnitVO.FullGauge)
            OnUseSpecialSkill();
    }

    public void UpdatePvPSpecialPoint(float point)
    {
        // First the units: a full gauge looks at once for one who can use it.
        foreach (var rival in unitManager!.pvpEnemyBattleUnitList)
            rival.unitVO.player_special_point = point;
        pvpSpecialGauge.UpdatePoint(point);
    }

    public void OnMaxSpecialPoint()
    {
        faceManager.OnMaxSpecialPoint();
        panelManager.ChangeToSpecialSkill();
        lessons.GaugeFilled();
    }

    /// <summary>What is left of the points is not enough for another one.</summary>
    public void OnUseSpecialSkill()
    {
        faceManager.OnUseSpecialSkill();
        panelManager.ReturnToNormalSkill();
    }

    /// <inheritdoc cref="FaceManager.PvpSkillEnd"/>
    public void SetPvPSkillExec(bool isPlayer) => faceManager.PvpSkillEnd(isPlayer);

    public void OnPvPenemyMaxSpecialPoint() => faceManager.OnPvPEnemyMaxSpecialPoint();

    /// <summary>Fighters can have a gauge of their own, which only some battle servers fill. Nothing opens it.</summary>
    public void OnMaxUnitSpecialPoint()
    {
        faceManager.OnMaxUnitSpecialPoint();
        panelManager.ChangeToUnitSpecialSkill();
    }

    /// <summary>A unit's special skill has been shown.</summary>
    public void OnUseUnitSpecialSkill()
    {
        faceManager.OnUseUnitSpecialSkill();
        panelManager.ReturnToUnitNormalSkill();
        lessons.SpecialSkillUsed();
    }

    public void ReloadSpecialSkill()
    {
        faceManager.ReloadSpecialSkill();
        panelManager.ReloadSkills();
    }

    /// <param name="add">One more is asked for; otherwise one has been shown or was not granted.</param>
    public void UpdateReservedFCCount(bool add) => reservedFCCount = Math.Max(0, reservedFCCount + (add ? 1 : -1));

    public void SetReservedFCCount(int n) => reservedFCCount = n;

    public void ForceChangeAllFcState() => faceManager.ForceChangeAllFcState();

    public void SetXbActtionTrigger(bool on) => _battleFCGaugeController.IsXbAttentionPlay = on;

    public void ForcedXbAttentionNonPlay() => _battleFCGaugeController.ForcedXbAttentionNonPlay();

    /// <param name="onFace">The face comes forward.</param>
    /// <param name="onFade">The display and those whom the skill does not concern fade.</param>
    /// <param name="onEnd">The skill itself.</param>
    public void PlayLimitBreakCutIn(
        PlayerBattleUnit unit,
        ActiveAbilityMasterVO skill,
        Action onFace,
        Action onFade,
        Action onEnd,
        CrossBurst? crossBurst = null
    ) => chainCutinManager.Play(unit, skill, onFace, onFade, onEnd, crossBurst);

    public void PlayLimitBreakCutIn(PvPEnemyBattleUnit unit, ActiveAbilityMasterVO skill, Action onFade, Action onEnd) =>
        chainCutinManager.Play(unit, skill, onFade, onEnd);

    /// <summary>The skill itself is ready: its announcement goes.</summary>
    public void HideLimitBreakName() => chainCutinManager.DisposeAnimations();

    public void ActivateFace(UnitVO unit)
    {
        var face = faceManager.FindFace(unit);
        if (face != null)
            face.ActivateFace();
    }

    /// <summary>The special skill is over: the face may ask for another one.</summary>
    public void ReturnFace(UnitVO? unit)
    {
        if (unit is null)
        {
            Utils.LogError("[ErrorCheckFC] BattleUIManager.ReturnFace, unit == null");
            var waiting = faceManager.FindWaitingFace();
            if (waiting != null)
                Utils.LogError("[ErrorCheckFC] BattleUIManager.ReturnFace, face.isFCPlay == true, " + waiting.unitInfo!.unit_vo.name);
            return;
        }
        var face = faceManager.FindFace(unit);
        if (face != null)
            face.ReturnFace();
        buffEffectManager.Node.Active = true;
    }
}
