/*
 * Shows the beast's health and barrier and decides whether the player may start a battle.
 * InitializeEnemyModule comes first and stores the hunt, which the other methods share and change
 * in place. UpdateHuntingData redraws what changes during a fight, while UpdateEnemyData draws
 * what belongs to the beast itself. News of other members' blows arrives through
 * UpdateCurrentEnemyStatus, and OnUpdate frees the rested fighters once the day turns.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.VO;
using Rules.Formulas;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.Shared.UnitList;

namespace Scenes.Guild;

/// <summary>The beast that the alliance hunts, what is left of it, and the way into a battle against it.</summary>
public sealed class GuildHuntEnemyModule : Component
{
    public void InitializeEnemyModule(HuntingVO hunt)
    {
        huntingVO = hunt;
        // The moment at which used fighters are free again, worked out from the present time;
        // OnUpdate waits for it.
        restEnds = GameDay.NextReset(App.Now, App.core.gameInfoVO.date_time_string_to_reset_day.ToDateTime(default));
        UpdateHuntingData(hunt);
        UpdateEnemyData();
    }

    public void UpdateHuntingData(HuntingVO hunt)
    {
        var boss = hunt.masterVO.enemy_unit_master;
        _remainHPGauge.Fill = Share(hunt.enemy_hp, boss.max_hp);
        _remainHPText.Text = "残りHP / " + hunt.enemy_hp.NumberWithDelimiter();
        _remainBarrierGauge.Fill = Share(hunt.enemy_barrier_hp, boss.attribute_barrier_hp);
        _remainBarrierText.Text = "残り障壁 / " + hunt.enemy_barrier_hp.NumberWithDelimiter();
        // Button and frame get the same value: the beast must still stand and at least one fighter
        // must be unused.
        _battleStartButton.Interactable = _battleStartFrame.Active = IsThere(hunt) && !AreAllResting(hunt);
    }

    public void UpdateEnemyData()
    {
        var boss = huntingVO!.masterVO.enemy_unit_master;
        _enemyNameText.Text = boss.name;
        _enemyResistance.Initialize(boss);
        var barrier = GetBarrierKindTexture(boss.attribute_barrier_kind);
        // Without a barrier both displays are hidden, and the icon keeps its former picture
        // unseen.
        _enemyBarrierInfoGO.Active = _remainBarrierInfo.Active = barrier is not null;
        if (barrier is not null)
            _barrierKindIcon.Picture = barrier;
        SetEnemyChip(boss);
    }

    /// <summary>
    /// The sheet may arrive later than this call, so the figure is enabled and set in motion once
    /// it is there.
    /// </summary>
    public void SetEnemyChip(EnemyUnitMasterVO boss) => _enemyChipParent.WhenLoaded<FigureSheet>(boss.chip_path, sheet =>
        {
            _enemyChipParent.Sheet = sheet;
            _enemyChipParent.Enabled = true;
            _enemyChipParent.Play("wait", loop: true);
        });

    /// <summary>Others have struck it.</summary>
    public void UpdateCurrentEnemyStatus(int hp, int barrierHp)
    {
        // The screen passes such news on in every phase, so it can come before a beast was ever
        // shown here.
        if (huntingVO is null)
            return;
        (huntingVO.enemy_hp, huntingVO.enemy_barrier_hp) = (hp, barrierHp);
        UpdateHuntingData(huntingVO);
    }

    /// <summary>None for a kind that is no barrier.</summary>
    public static Picture? GetBarrierKindTexture(int kind) =>
        (GameInfoVO.ATTR)kind is GameInfoVO.ATTR.STRIKE or GameInfoVO.ATTR.Mix ? null : AttrIcon.GetAttributeTexture(kind);

    /// <summary>Parties are chosen first. Whoever has fought rests until the next morning.</summary>
    public void OnClickBattleStart()
    {
        var hunt = huntingVO!;
        if (!IsThere(hunt))
            return;
        var parties = Dialogs.New<PartyEditScreen>();
        parties.IsResting = hunt.isUsedUnit;
        // A broken barrier no longer matters for the choice of parties, so 0 is passed in place of
        // its kind.
        parties.BarrierKind = hunt.enemy_barrier_hp > 0 ? hunt.masterVO.enemy_unit_master.attribute_barrier_kind : 0;
        parties.Initialize(hunt.hunting_code, (int)PartyVO.KINDS.HUNTING, hunt.masterVO.party_num, (unitIds, _) =>
            SoloBattleScene.LoadAsHunt(hunt, unitIds)
        );
        parties.Present();
        if (App.core.unitVOs.Exists(unit => hunt.isUsedUnit(unit.id)))
            ShortMessage.Show("もう戦った闘士は、\n明日の朝まで休みます。");
    }

    /// <summary>The beast leaves nothing that could be listed yet.</summary>
    public void CreateEnemyDropList() { }

    /// <summary>There is nothing to tell about it yet.</summary>
    public void OnClickTipsButton() { }

    public void OnClickDisabledBattleStart()
    {
        // Speaks up just while the beast stands, for then the button is locked because all have
        // fought. With the beast fallen that reason would be wrong.
        if (IsThere(huntingVO!))
            ShortMessage.Show("闘士はみんな、もう戦いました。\n明日の朝まで休みます。");
    }

    /// <summary>Some look on until the morning, when all are up again.</summary>
    protected override void OnUpdate()
    {
        // Emptying the list makes this test fail from the next call on, so the reset runs once and
        // not at every update.
        if (huntingVO is not { units.Count: > 0 } hunt || App.Now < restEnds)
            return;
        hunt.units.Clear();
        UpdateHuntingData(hunt);
    }

    [Bound]
    private Image _remainHPGauge = null!,
        _remainBarrierGauge = null!;

    [Bound]
    private Label _remainHPText = null!,
        _remainBarrierText = null!;

    [Bound]
    private Node _remainBarrierInfo = null!;

    [Bound]
    private Button _battleStartButton = null!;

    [Bound]
    private Node _battleStartFrame = null!;

    [Bound]
    private Figure _enemyChipParent = null!;

    [Bound]
    private Label _enemyNameText = null!;

    [Bound]
    private EnemyResistance _enemyResistance = null!;

    [Bound]
    private Node _enemyBarrierInfoGO = null!;

    [Bound]
    private Image _barrierKindIcon = null!;

    private HuntingVO? huntingVO;
    private DateTime restEnds;

    /// <summary>
    /// The health is checked besides the status, because UpdateCurrentEnemyStatus can bring it to 0
    /// while the status still says HUNTING.
    /// </summary>
    private static bool IsThere(HuntingVO hunt) => (HuntingVO.STATUS)hunt.status == HuntingVO.STATUS.HUNTING && hunt.enemy_hp > 0;

    /// <summary>
    /// Also true for a player without any fighters, who therefore can't start a battle.
    /// </summary>
    private static bool AreAllResting(HuntingVO hunt) => App.core.unitVOs.TrueForAll(unit => hunt.isUsedUnit(unit.id));

    /// <summary>
    /// The cast avoids whole-number division: 250 of 1000 gives 0.25, not 0. A maximum of 0, as for
    /// a beast without barrier points, gives an empty gauge instead of a division by zero.
    /// </summary>
    private static float Share(int left, int all) => all <= 0 ? 0 : Math.Clamp((float)left / all, 0, 1);
}
