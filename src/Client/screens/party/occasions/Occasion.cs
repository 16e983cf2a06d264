using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.VO;

namespace Scenes.Shared.UnitList;

/// <summary>
/// What parties are put together for: how it is headed, who may go, what it costs, and how its parties are kept. Each kind of battle has a class of
/// its own, like the server's encounters; this one tells what holds for most.
/// </summary>
/// <param name="code">The quest, or whatever else is to be fought.</param>
/// <param name="kind">One of <see cref="PartyVO.KINDS"/>, or a number that only one kind of battle knows.</param>
internal abstract class Occasion(string code, int kind)
{
    public string Code => code;

    public int Kind => kind;

    /// <summary>Towers have steps, and some battles neither.</summary>
    public virtual QuestMasterVO? Quest { get; } = MasterVO.Instance.QuestMasterDic.GetValueOrDefault(code);

    /// <summary>The player's way up, where it is one.</summary>
    public virtual TowerVO? Tower => null;

    /// <summary>Over the parties.</summary>
    /// <param name="given">What the battle's own page is headed with.</param>
    public virtual string Title(string? given) => Quest?.name ?? given ?? "";

    /// <summary>The room in which the parties gather.</summary>
    public virtual string Room => journey;

    /// <summary>By which the battle differs from others; null where none is told.</summary>
    public virtual string? Rule => null;

    /// <summary>What parties have to keep to.</summary>
    protected virtual TowerRuleChoiceMasterVO? Choice => null;

    /// <returns>How the rule is told that these parties break; null when they may go.</returns>
    public string? BrokenRule(IEnumerable<IReadOnlyCollection<UnitVO>> parties) =>
        TowerRuleMasterVO.Of(Choice).TrueForAll(rule => parties.All(rule.Allows)) ? null : Choice!.rule_description;

    /// <summary>What the parties may cost by the rule; null when it says nothing about that.</summary>
    protected int? RuledCost => TowerRuleMasterVO.CostOf(Choice);

    /// <summary>The lesson that begins over these parties.</summary>
    public virtual TutorialDatas.KIND Lesson => TutorialDatas.KIND.NONE;

    /// <summary>Fighters who are especially good here are marked.</summary>
    public virtual bool IsSpecial => Quest is { isSpecialQuest: true };

    /// <summary>Which fighters and weapons bring more can be looked up.</summary>
    public virtual bool HasBonuses => IsSpecial;

    public virtual void Describe(SpecialInfoDialog bonuses) => bonuses.Initialize(Quest!);

    /// <summary>A player who is attacked does not tell whom he has posted.</summary>
    public virtual bool TellsEnemies => true;

    public virtual List<EnemyUnitMasterVO> Enemies => Quest?.enemyUnitMasters ?? [];

    /// <summary>What can be found here, where the battle's page has not told.</summary>
    public virtual List<DropItem>? Finds => Quest?.DropItemsWithEvent;

    public virtual int CountOf(EnemyUnitMasterVO enemy) => Quest?.GetEnemyNum(enemy.code) ?? 1;

    /// <summary>The only forces that may go; null for all.</summary>
    public virtual List<int>? Groups => Quest?.allowed_groups is { Count: > 0 } groups ? groups : null;

    public virtual bool HasLeaders => true;

    /// <summary>Whether the fighter has fallen earlier on the way, as in a tower, and can't go.</summary>
    public virtual bool IsWounded(int unitId) => false;

    public virtual int CostLimit => App.core.playerVO.max_unit_cost;

    /// <summary>Why the player can't have a higher limit; null when he can.</summary>
    public virtual string? FixedCost => null;

    /// <summary>What it costs to go; null where it costs nothing, or where that has been told.</summary>
    public virtual (ItemMasterVO Item, int Count)? Entry =>
        Quest is { required_item_num: > 0 } quest && MasterVO.Instance.ItemMasterDic.Find(quest.required_item_code) is { } item
            ? (item, quest.required_item_num)
            : null;

    /// <summary>What the player has too little of to be let in; null when nothing.</summary>
    public ItemMasterVO? MissingEntry =>
        Entry is { } entry && (entry.Item.isAP ? App.core.playerVO.ap : entry.Item.have_num) < entry.Count ? entry.Item : null;

    /// <summary>The parties stay at home and wait for challengers.</summary>
    public virtual bool IsDefence => false;

    /// <summary>Under which number the parties are stored.</summary>
    public virtual int PartyKind => kind;

    public abstract PresetKindType PresetKind { get; }

    /// <summary>Parties that the player has put aside are kept by the server; those of other battles on this device alone.</summary>
    public virtual bool HasPresetsOnServer => false;

    /// <summary>The party that the player had here last time; empty when he comes for the first.</summary>
    public virtual PartyVO PartyFor(int index) =>
        App.core.partyVOs.Find(party => party.kind == PartyKind && party.index == index) ?? new PartyVO();

    public virtual void Save(List<PartyVO> parties, Action saved) =>
        App.proxy.partyProxy.ReflectParty(PartyKind, parties, _ => saved(), tower_rule_choice_code: null);

    /// <summary>Rooms in which parties gather.</summary>
    protected const string journey = "bg_party",
        contest = "bg_party_pvp";

    /// <param name="group">Where the rows name one; its first choice counts.</param>
    protected static TowerRuleChoiceMasterVO? ChoiceOf(string? group) =>
        string.IsNullOrEmpty(group) ? null : MasterVO.Instance.tower_rule_choice_masters.Find(choice => choice.group_code == group);

    /// <param name="partyNum">How many parties go.</param>
    /// <param name="season">That of the arena.</param>
    /// <param name="term">That of a score attack.</param>
    public static Occasion Of(string code, int kind, int partyNum, string? season, string? term, bool isSpecialScoreAttack) =>
        isSpecialScoreAttack
            ? new SpecialScoreOccasion(code, kind)
            : (PartyVO.KINDS)kind switch
            {
                (PartyVO.KINDS)PartyEditScreen.PARTY_KIND_FOR_RAID => new RaidOccasion(code, kind),
                PartyVO.KINDS.SPEED_RUN => new SpeedRunOccasion(code, kind),
                PartyVO.KINDS.HUNTING => new HuntOccasion(code, kind),
                PartyVO.KINDS.WORLD_BOSS => new WorldBossOccasion(code, kind),
                PartyVO.KINDS.MAGE_WARS => new GuardianOccasion(code, kind),
                PartyVO.KINDS.PVP or PartyVO.KINDS.PVP_EVENT => new DuelOccasion(code, kind, season),
                PartyVO.KINDS.PVP_DEFENSE or PartyVO.KINDS.PVP_EVENT_DEFENSE => new DefenceOccasion(code, kind, season),
                PartyVO.KINDS.SCORE_ATTACK => new ScoreOccasion(code, kind, term),
                PartyVO.KINDS.TOTAL_DAMAGE_RANKING => new DamageOccasion(code, kind),
                _ => new QuestOccasion(code, kind, partyNum),
            };
}
