using Orvane.Battle.BattleInfo;
using Orvane.Battle.Unit;
using Orvane.Core;
using Orvane.VO;
using Scenes.ExpeditionMenu.Battle;

namespace Orvane.Battle.UI;

/// <summary>Announces special skills, and calls the battle back at the moments at which it goes on. A new one cuts off the one before.</summary>
public sealed class ChainCutinManager : Component
{
    /// <param name="onFace">The face comes forward.</param>
    /// <param name="onFade">The display and whoever has no part in it fade.</param>
    /// <param name="onEnd">The skill itself; not called when another one cuts this one off.</param>
    public void Play(
        PlayerBattleUnit unit,
        ActiveAbilityMasterVO skill,
        Action onFace,
        Action onFade,
        Action onEnd,
        CrossBurst? crossBurst = null
    ) => Begin(unit.unitVO, skill, onFace, onFade, onEnd, crossBurst);

    public void Play(PvPEnemyBattleUnit unit, ActiveAbilityMasterVO skill, Action onFade, Action onEnd) =>
        Begin(unit.unitVO, skill, null, onFade, onEnd, null);

    public void Play(UnitVO unit, ActiveAbilityMasterVO skill, Action? onFace, Action? onFade, Action onEnd) =>
        Begin(unit, skill, onFace, onFade, onEnd, null);

    public void DisposeAnimations()
    {
        StopRoutine(current);
        current = null;
        _battleCutIn.Stop();
        _crossBurstCutIn.Stop();
    }

    [Bound]
    private BattleCatIn _battleCutIn = null!;

    [Bound]
    private CrossBurstCutIn _crossBurstCutIn = null!;

    private const double faceSeconds = 0.4;
    private const double fadeSeconds = 0.3;

    /// <summary>Less than any cut-in takes.</summary>
    private const double longestOrder = 0.8;

    private Routine? current;

    /// <summary>The player has hold of the next face already: it stays until he lets go.</summary>
    private static bool IsGivingOrder() =>
        App.core.currentBattle is { } battle && battle.uiManager is var hud && hud != null && hud.faceManager.selectFC;

    private void Begin(UnitVO unit, ActiveAbilityMasterVO skill, Action? onFace, Action? onFade, Action onEnd, CrossBurst? crossBurst)
    {
        DisposeAnimations();
        SoundManager.Instance.PlaySE(BattleSEAsset.Instance.limitBreakCutin);
        current = StartRoutine(Operation(unit, skill, onFace, onFade, onEnd, crossBurst));
    }

    private IEnumerator<Wait> Operation(
        UnitVO unit,
        ActiveAbilityMasterVO skill,
        Action? onFace,
        Action? onFade,
        Action onEnd,
        CrossBurst? crossBurst
    )
    {
        if (onFace is not null)
        {
            onFace();
            yield return Wait.Seconds(faceSeconds);
        }
        var battle = App.core.currentBattle?.record;
        bool isJoined = battle?.battleType == BattleVO.BattleType.RAID && crossBurst is { play_cb: true };
        if (isJoined)
            _crossBurstCutIn.XBurstStage = crossBurst!.stage;
        BaseCutIn cutIn = isJoined ? _crossBurstCutIn : _battleCutIn;
        cutIn.Play(unit, skill);
        float length = cutIn.animationDuration;
        if (onFade is not null)
        {
            yield return Wait.Seconds(fadeSeconds);
            double due = Stage.Clock.Game;
            yield return Wait.Until(new Patience(longestOrder, Stage.Clock).Until(static () => !IsGivingOrder()));
            length -= (float)(Stage.Clock.Game - due);
            onFade();
            yield return Wait.Frame;
        }
        if (crossBurst is not null && battle is { IsRaidBattle: true })
            _crossBurstCutIn.Remember(unit, isNewChain: crossBurst is { play_cb: false, stage: 0 });
        yield return Wait.Seconds(length);
        onEnd();
        DisposeAnimations();
    }
}
