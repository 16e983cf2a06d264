using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;

namespace Orvane.Battle.UI;

// What happens in the battle, passed on to the pieces that show it.
public sealed partial class BattleUIManager
{
    public void InitWaveNum(int n) => _battleHeader.InitWaveNum(n);

    public void InitRestEnemyNum(int n) => _battleHeader.InitRestEnemyNum(n);

    /// <summary>One enemy fewer; the time stops with the last. Nothing calls it.</summary>
    public void DecrimentEnemyNum()
    {
        if (_battleHeader.DecrimentEnemyText())
            PauseBattleTimer();
    }

    public void ChangeWaveNum() => _battleHeader.DecrimentWaveText();

    public void SetNumImage() => waveFade.SetNumImage(_battleHeader.nowWaveNum, _battleHeader.maxWaveNum);

    public void PlayBattleTimer() => _battleHeader.PlayBattleTimer();

    public void PauseBattleTimer() => _battleHeader.PauseBattleTimer();

    public bool GetPaused() => _battleHeader.GetPaused();

    public void SetBattleTimer(double startUnixTime) => _battleHeader.SetBattleTimer(startUnixTime);

    /// <param name="passed">Milliseconds.</param>
    public void SyncBattleTimer(long passed) => _battleHeader.SyncBattleTimer(passed);

    /// <param name="limit">Milliseconds from now.</param>
    public void SetCrossBurstEndTime(int limit) => _battleHeader.SetCrossBurstEndTime(limit);

    public void OnDefeat(BattleUnitBase unit)
    {
        panelManager.OnDefeat(unit);
        buffEffectManager.SetCursorActive(unit, false);
        upperUnitInfoManager.Hide(unit);
    }

    public void OnReraise(BattleUnitBase unit)
    {
        panelManager.OnReraise(unit);
        upperUnitInfoManager.Show(unit);
        buffEffectManager.SetCursorActive(unit, true);
    }

    public void OnGush(BattleUnitBase unit) => panelManager.OnGush(unit);

    public void OnUIUpdateBuff(Buff buff)
    {
        panelManager.OnUIUpdateBuff(buff);
        faceManager.OnUIUpdateBuff();
    }

    /// <summary>Pauses the recast of all skills.</summary>
    public void SetStopAbilityATB(bool stop) => panelManager.stop = stop;

    /// <summary>Opens the skills of a unit.</summary>
    /// <param name="force">Also when another unit's are open.</param>
    public void ShowActionPanel(int unitId, bool force, bool isPlayer)
    {
        if (unitId == selectedUnitID || (selectedUnitID != noUnit && !force))
            return;
        selectedUnitID = unitId;
        var infos = isPlayer
            ? unitManager!.ownBattleUnitList.Select(static view => view.info)
            : unitManager!.pvpEnemyBattleUnitList.Select(static view => view.info);
        panelManager.UpdateSelectedUnit(infos.FirstOrDefault(info => info.id == unitId));
        faceManager.UpdateSelected(unitId);
    }

    public void HideActionPanel(int unitId)
    {
        if (unitId != selectedUnitID)
            return;
        panelManager.UpdateSelectedUnit(null);
        faceManager.UpdateSelected(noUnit);
        selectedUnitID = noUnit;
    }

    /// <summary>Shows or hides the display round a special skill, with the bars of those whom it does not concern.</summary>
    public void SetUIActive(bool active, List<EnemyBattleUnit> unrelatedEnemies)
    {
        SetPiecesActive(active);
        foreach (var enemy in unrelatedEnemies)
            if (enemy.enemyUnitVO is { alive: true, pos: > 0 })
                ShowBar(enemy, active);
    }

    public void SetUIPvPActive(bool active, List<PvPEnemyBattleUnit> unrelatedRivals)
    {
        SetPiecesActive(active);
        foreach (var rival in unrelatedRivals)
            if (rival.unitVO.alive)
                ShowBar(rival, active);
    }

    public void BackgroundWaveOut() => background!.BattleWaveOut();

    public void BackgroundWaveIn() => background!.BattleWaveIn();

    /// <summary>A transformed fighter brings a place of their own.</summary>
    public void MetamorphosisBackGroud(string path)
    {
        if (BattleAssets.Instance.GetAsset<Template>(path) is not { } place || !background!.IsCheck(place))
            return;
        background.Dispose();
        background.Change(place);
    }

    private void SetPiecesActive(bool active)
    {
        faceManager.Node.Active = active;
        specialGauge.Node.Active = active;
        pvpSpecialGauge.Node.Active = active && record.IsDuel;
        _battleHeader.Node.Active = active;
        _menuGroup.Node.Active = active;
        panelManager.Node.Active = active;
        buffEffectManager.Node.Active = active;
        upperUnitInfoManager.Node.Active = active;
        // It comes back by itself when its time goes on.
        if (!active)
            _crossBurstTimer.Node.Active = false;
    }

    private void ShowBar(BattleUnitBase unit, bool shown)
    {
        if (shown)
            upperUnitInfoManager.Show(unit);
        else
            upperUnitInfoManager.Hide(unit);
    }
}
