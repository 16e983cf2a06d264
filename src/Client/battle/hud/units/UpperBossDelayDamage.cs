using Orvane.Battle.BattleInfo;
using Orvane.SceneController;
using Orvane.VO;
using R3;
using Scenes.ExpeditionMenu.Battle;

namespace Orvane.Battle.UI;

/// <summary>The damage that is stored up for a boss, and how soon it lands: the sign fills as the time passes.</summary>
public sealed class UpperBossDelayDamage : Component
{
    public void initialize(Observable<long> stored)
    {
        watched?.Dispose();
        watched = stored.Subscribe(Count);
    }

    /// <summary>Begins the countdown of a delayed blow, with the sign still empty.</summary>
    public void SetBuff(Buff buff)
    {
        _sign.Picture = BuffIconAsset.GetIcon(buff);
        _passedSign.Picture = _sign.Picture;
        duration = MasterVO.Instance.ActiveAbilityMasterDic.Find(buff.ability_code)?.duration_sec ?? 0;
        ResetDamage();
        Node.Active = true;
    }

    /// <summary>Nothing is stored, and all of the time is left.</summary>
    public void ResetDamage()
    {
        passed = 0;
        _stored.Begin(0);
    }

    public void SyncDelayDamageTime(int msec) => passed = msec / 1000f;

    protected override void OnUpdate()
    {
        passed += Stage.Clock.Step;
        _passedSign.Fill = duration <= 0 ? 1 : Math.Min(1, passed / duration);
    }

    protected override void OnDestroyed() => watched?.Dispose();

    [Bound]
    private Image _sign = null!;

    [Bound]
    private Image _passedSign = null!;

    [Bound]
    private CountingNumber _stored = null!;

    private IDisposable? watched;
    private float duration;
    private float passed;

    /// <summary>
    /// What is no longer stored has landed: the next begins at nothing. What could not be counted up before it lands is told at once.
    /// </summary>
    private void Count(long stored)
    {
        if (stored <= _stored.Value)
            _stored.Begin(0);
        if (duration - passed > _stored.Seconds)
            _stored.Value = Math.Max(0, stored);
        else
            _stored.Begin(Math.Max(0, stored));
    }
}
