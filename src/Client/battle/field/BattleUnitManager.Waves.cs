using System.Numerics;
using Orvane.Battle.BattleInfo;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Battle.Unit;

// From one wave to the next: the party runs on, the place moves by, and the next enemies come to meet it.
public sealed partial class BattleUnitManager
{
    /// <summary>An enemy of the next wave announces itself. Weak waves may fall before they are seen: each is met all the same.</summary>
    public void AddEnemy(BattleInfo.Unit unitinfo)
    {
        if (unitinfo.pos == firstPlace || comingWaves.Count == 0)
            comingWaves.Add(new([], []));
        comingWaves[^1].Enemies.Add(unitinfo);
    }

    /// <summary>What somebody does meanwhile is shown when the new enemies stand.</summary>
    public void AddWaveKeepAction(ActionInfo actionInfo) => comingWaves[^1].Actions.Add(actionInfo);

    public void NextWave()
    {
        isWaveEvent = true;
        // At once: nobody is to be struck by enemies whom the player does not see yet.
        HoldBattle(true);
        uiManager.StartRoutine(NextWaveExec());
    }

    /// <summary>The wave is won, whatever its enemies had left.</summary>
    public void FellEnemies()
    {
        foreach (var enemy in enemyBattleUnitList)
            if (enemy.Node.ActiveInTree && enemy.enemyUnitVO.alive)
                enemy.WaveEnd();
    }

    /// <summary>All of the player's units come onto the field, each in its own way and time.</summary>
    public IEnumerator<Wait> UnitBattleStartMotionIn()
    {
        ShowLivingUnits();
        // Their bars come when they stand.
        playerBattleUnitList.ForEach(uiManager.upperUnitInfoManager.Hide);
        foreach (var view in playerBattleUnitList)
            if (view.Root.ActiveInTree)
                StartRoutine(view.Appear(UnitMotion.Draw(view.unitVO.unitMaster, isIn: true)));
        yield return Wait.Frame;
    }

    /// <summary>The parties move in as a whole while each of them runs.</summary>
    public void PartyBattleStartMotionIn() => _playerPartysAnim.Play("Battle-in_unit");

    public void UpperDataView() => playerBattleUnitList.ForEach(static view => view.UpperDataView());

    [Bound]
    private Animator _playerPartysAnim = null!;

    /// <summary>How far the parties as a whole keep ahead of each fighter's own way out, so that nobody is left behind the picture's edge.</summary>
    private const float lead = 300;
    private const float arrivalSeconds = 0.9f;

    private Tween? scrolling;

    /// <summary>A wave that the engine has brought in, and what was done since.</summary>
    private sealed record Wave(List<BattleInfo.Unit> Enemies, List<ActionInfo> Actions);

    private const int firstPlace = 1;
    private readonly List<Wave> comingWaves = [];

    /// <summary>How each kind of fighter left the field: it comes back in the way that fits.</summary>
    private readonly Dictionary<string, UnitMotion> exits = [];

    /// <summary>Belongs to the controls, like what it starts there: whoever gives up on the way meets nobody any more.</summary>
    private IEnumerator<Wait> NextWaveExec()
    {
        // The engine is ahead of the screen: the blows that ended the wave are still to be seen.
        while (App.core.currentBattle!.IsSpecialSkill)
            yield return Wait.Frame;
        yield return Wait.Until(
            new Patience(3, Stage.Clock).Until(() => !enemyBattleUnitList.Exists(static enemy => enemy.IsAwaitingBlow))
        );
        FellEnemies();
        // Nobody leaves in the middle of a blow.
        yield return Wait.Seconds(0.6);
        BattleSounds.SpeakOneOf(playerBattleUnitList, VoiceMasterVO.KIND_ENUM.WAVE_MOVE);
        yield return Wait.Seconds(1);
        uiManager.upperUnitInfoManager.PlayerUnitUpperDataView(playerBattleUnitList, false);
        playerBattleUnitList.ForEach(uiManager.upperUnitInfoManager.HideSkillWord);
        yield return Wait.Seconds(0.5);
        yield return StartRoutine(UnitBattleMotionOut());
        ScrollOn();
        yield return Wait.Seconds(0.2);
        uiManager.SetNumImage();
        var bosses = comingWaves[0]
            .Enemies.Select(unit => GetUnitEnemy(unit.battle_index))
            // Those of the first wave are among them, too.
            .Where(static enemy => enemy != null && enemy.enemyUnitVO is { IsLarge: true, alive: true })
            .ToList();
        yield return uiManager.StartRoutine(bosses.Count == 0 ? MeetEnemies() : MeetBosses(bosses!));
        yield return Wait.Seconds(1.5);
        var met = comingWaves[0];
        comingWaves.RemoveAt(0);
        isWaveEvent = comingWaves.Count > 0;
        foreach (var action in met.Actions)
            App.core.currentBattle!.Action(action);
        if (isWaveEvent)
            uiManager.StartRoutine(NextWaveExec());
        else
            HoldBattle(false);
        uiManager.isWaveStartInTutorial = true;
    }

    private IEnumerator<Wait> MeetEnemies()
    {
        BattleSounds.Play(WAVE_CHANGE_SE);
        yield return StartRoutine(uiManager.WaveFadeIn());
        uiManager.ChangeWaveNum();
        ownBattleUnitList.ForEach(static view => view.SetBasePosition());
        Arrive();
        yield return StartRoutine(UnitBattleMotionIn());
        yield return StartRoutine(uiManager.WaveFadeOut());
        StandReady();
        GushEnemies();
    }

    private IEnumerator<Wait> MeetBosses(List<EnemyBattleUnit> bosses)
    {
        BattleSounds.Play(WAVE_CHANGE_BOSS_SE);
        uiManager.SetUIActive(false, []);
        StartRoutine(uiManager.WaveBossIn(bosses));
        yield return Wait.Seconds(1);
        uiManager.ChangeWaveNum();
        ownBattleUnitList.ForEach(static view => view.SetBasePosition());
        GushEnemies();
        ownBattleUnitList.ForEach(static view => view.Node.Active = false);
        Arrive();
        yield return StartRoutine(uiManager.BossAppearance());
        uiManager.SetUIActive(true, []);
        ownBattleUnitList.ForEach(static view => view.Node.Active = true);
        yield return StartRoutine(UnitBattleMotionIn());
        yield return Wait.Seconds(1);
        StandReady();
    }

    /// <summary>The eye follows those who run on: the place goes by with whoever lies there, and they stay in the picture.</summary>
    private void ScrollOn()
    {
        uiManager.BackgroundWaveOut();
        var placeGoesBy = Tween.Place(enemyUnitsGO, new(-BackgroundField.Width, 0), BackgroundField.ScrollSeconds).Ease(Easing.SineInOut);
        scrolling = Tween.Together([placeGoesBy, .. MoveParties(lead, BackgroundField.ScrollSeconds, Easing.SineInOut)]).Start();
    }

    private void Arrive()
    {
        scrolling?.Stop();
        enemyUnitsGO.Position = Vector2.Zero;
        uiManager.BackgroundWaveIn();
        scrolling = Tween.Together([.. MoveParties(0, arrivalSeconds, Easing.QuadOut)]).Start();
    }

    private IEnumerable<Tween> MoveParties(float forwards, float seconds, Easing easing) =>
        _playerPartys.Select(party => Tween.Place(party, new(forwards, 0), seconds).Ease(easing));

    /// <summary>
    /// The battle stands still while the party is on its way. Afterwards it goes on, unless a special skill is to be seen first.
    /// </summary>
    private void HoldBattle(bool holds)
    {
        SceneLoader.Instance.SetTapEffectEnable(!holds);
        var battle = App.core.currentBattle!;
        if (holds || !battle.IsSpecialSkill)
            battle.PauseBattle(holds);
    }

    private void StandReady()
    {
        ownBattleUnitList.ForEach(static view => view.InNextWave());
        uiManager.upperUnitInfoManager.PlayerUnitUpperDataView(playerBattleUnitList, true);
    }

    private void GushEnemies()
    {
        foreach (var unit in comingWaves[0].Enemies)
            App.core.currentBattle!.GushEnemy(unit);
    }

    private IEnumerator<Wait> UnitBattleMotionOut()
    {
        foreach (var view in playerBattleUnitList)
        {
            if (!view.Root.ActiveInTree || !view.unitVO.alive)
                continue;
            var master = view.unitVO.unitMaster;
            StartRoutine(view.RunAnimation(exits[master.code] = UnitMotion.Draw(master, isIn: false)));
        }
        yield return Wait.Frame;
    }

    private IEnumerator<Wait> UnitBattleMotionIn()
    {
        ShowLivingUnits();
        Routine? last = null;
        foreach (var view in playerBattleUnitList)
            if (view.Node.ActiveInTree && exits.TryGetValue(view.unitVO.unitMaster.code, out var exit) && exit.Return() is { } entry)
                last = StartRoutine(view.RunAnimation(entry));
        yield return last is null ? Wait.Frame : last;
    }

    private void ShowLivingUnits() => playerBattleUnitList.ForEach(static view => view.SetObjectActivation());
}
