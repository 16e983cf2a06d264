using Orvane.Core;
using Orvane.Util;
using Orvane.VO;
using R3;
using Scenes.World;

namespace Scenes.WorldBoss;

/// <summary>The place of a beast that all strike together. Whoever looks at the map sees it take every blow.</summary>
public sealed class WorldBossAreaSymbol : WorldAreaSymbol
{
    public override void Initialize(AreaVO areaVO, Action onClick, Action<string> onClickWhenReward)
    {
        worldBossMaster = MasterVO.Instance.world_boss_masters.Find(row => row.area_code == areaVO.area_code);
        base.Initialize(areaVO, onClick, onClickWhenReward);
        SetSubscribe();
    }

    /// <summary>The beast alone, for a page that tells the rest.</summary>
    public void ShowBeastOnly()
    {
        _plate.Active = false;
        SetDispIcons(false);
        _light.Active = false;
    }

    /// <summary>Follows the enemy that is fought now.</summary>
    public void SetSubscribe()
    {
        if (iDisposable is not null)
            return;
        iDisposable = worldBossMaster
            ?.GetCurrentBossEnemyMaster?.worldBossEnemy?.hpProperty.Pairwise()
            .Where(static hp => hp.Previous > hp.Current)
            .Subscribe(hp => UpdateDamegeInfo(hp.Previous, hp.Current));
    }

    public void Dispose()
    {
        iDisposable?.Dispose();
        iDisposable = null;
    }

    public void UpdateDamegeInfo(int previous, int current)
    {
        SetDamegePop(previous - current);
        if (previous <= 0 || current >= 1)
            return;
        Dispose();
        SetSubscribe();
        if (Node.ActiveInTree)
            StartRoutine(ShowNext());
    }

    /// <summary>Blows for which there is no room any more are not shown.</summary>
    public void SetDamegePop(int damage)
    {
        if (!Node.ActiveInTree || _damageEffectList.FindAll(static effect => !effect.IsPlaying) is not { Count: > 0 } idle)
            return;
        _symbolAttackAnimator.Play("hit");
        idle[App.Chance.Next(idle.Count)].Play(damage);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // What flew while the map was hidden has been missed, and so has who fell.
        _damageEffectList.ForEach(static effect => effect.Refresh());
        if (worldBossMaster is not null && worldBossMaster.GetCurrentBossEnemyMaster != shown)
            ShowPicture(areaMasterVO);
    }

    protected override void OnDestroyed()
    {
        Dispose();
        base.OnDestroyed();
    }

    protected override void ShowPicture(AreaMasterVO area)
    {
        DisposeLoadSubscription();
        if ((shown = worldBossMaster?.GetCurrentBossEnemyMaster) is not { } enemy)
            return;
        _loadSub = SceneLoader.Instance.LoadAssetBundleAsync<FigureSheet>(enemy.enemyUnitMaster.chip_path, beast =>
        {
            _symbolSDBase.ClearChildren();
            ChipController.Create(beast, _symbolSDBase, Math.Min(chipScale, room / beast.Height));
        });
    }

    /// <summary>The tallest would hide their neighbours.</summary>
    private const float room = 110;

    [Bound]
    private Animator _symbolAttackAnimator = null!;

    [Bound]
    private List<WorldBossAreaDamageEffect> _damageEffectList = [];

    [Bound]
    private Node _plate = null!,
        _light = null!;

    private IDisposable? iDisposable;
    private WorldBossMasterVO? worldBossMaster;
    private WorldBossEnemyMasterVO? shown;

    /// <summary>The blow that felled the last one is seen first.</summary>
    private IEnumerator<Wait> ShowNext()
    {
        var flying = _damageEffectList.FindAll(static effect => effect.IsPlaying);
        yield return Wait.Until(() => !flying.Exists(static effect => effect.IsPlaying));
        ShowPicture(areaMasterVO);
    }
}
