using Orvane.Battle.Unit;
using Orvane.SceneController;
using Scenes.Shared.Icon;

namespace Orvane.Battle.UI;

/// <summary>
/// The bar over a fighter of a player or a rival. Those of the first party have their faces below, so theirs shows itself only for a
/// moment, when they are hurt.
/// </summary>
public sealed class UpperPlayerUnitInfo : UpperUnitInfo
{
    public PlayerBattleUnitInfo unitInfo { get; private set; } = null!;

    public void Init(PlayerBattleUnitInfo info)
    {
        unitInfo = info;
        InitBuffFrame();
        _buffPopUps.SkillWord = SkillWord.Node;
        info.OnBuffNotify += _buffFrame.BuffNotify;
        isOfFirstParty = info.isPlayer && info.unit_vo.in_first_order_party;
        _notShowInFirstPartyGO.Active = !isOfFirstParty;
        // All but the HP is told by the face alone.
        _mpGauge.Node.Active = _attrIcon.Node.Active = !isOfFirstParty;
        if (info.isPlayer && !isOfFirstParty)
        {
            Node.Scale = new(rearSize);
            _notShowInFirstPartyGO.Scale = new(rearBar);
        }
        _attrIcon.Set(info.unit_vo.unitMaster.attribute_kind);
        _hpGauge.Initialize(info.real_hp, info.max_hp);
        _mpGauge.Initialize(info.real_mp, info.max_mp);
        prevHp = info.battle_real_hp;
    }

    /// <summary>Waves come and go: the bars of the other parties fade with them.</summary>
    public void ShowNotShowInFirstPartyGO() => FadeTo(1);

    public void HideNotShowInFirstPartyGO() => FadeTo(0);

    public override void Dispose()
    {
        unitInfo.OnBuffNotify = null;
        base.Dispose();
    }

    protected override System.Numerics.Vector2 PlaceAt(BattleUnitBase view) => view.Chip.Above(1, distance);

    /// <summary>Over the bar. Whoever has leapt to the back row stands high up: the name is read below the buttons.</summary>
    protected override void PlaceName()
    {
        var place = Node.ToStage(overBar);
        float highest = BattleHeader.LowerEdge - SkillWord.Node.Height / 2 * Node.StageScale.Y;
        SkillWord.Node.Position = Node.FromStage(place with { Y = Math.Min(place.Y, highest) });
    }

    protected override void OnUpdate()
    {
        if (unitInfo is null || isWaiting)
            return;
        if (isOfFirstParty)
            ShowForAMoment();
        _hpGauge.ChangeGauge(unitInfo.real_hp, unitInfo.max_hp);
        _mpGauge.ChangeGauge(unitInfo.real_mp, unitInfo.max_mp);
    }

    [Bound]
    private UnitGaugeManager _mpGauge = null!;

    [Bound]
    private Node _notShowInFirstPartyGO = null!;

    [Bound]
    private AttrIcon _attrIcon = null!;

    private const float distance = 22;
    private static readonly System.Numerics.Vector2 overBar = new(0, 44);

    /// <summary>Of the parties behind the first: their skills' names are still to be read, their bars are no broader than they are.</summary>
    private const float rearSize = 0.75f;
    private const float rearBar = 0.74f;

    private const float cHPGAUGETIME = 3;
    private const float fadeSeconds = 0.2f;

    private bool isOfFirstParty;
    private int prevHp;
    private float hpGaugeTime;

    private void ShowForAMoment()
    {
        int hp = unitInfo.battle_real_hp;
        if (hp < prevHp && hp > 0)
            hpGaugeTime = cHPGAUGETIME;
        prevHp = hp;
        hpGaugeTime -= Stage.Clock.Step;
        _notShowInFirstPartyGO.Active = hpGaugeTime > 0;
    }

    private void FadeTo(float opacity)
    {
        if (!isOfFirstParty && Node.ActiveInTree)
            Tween.Opacity(_notShowInFirstPartyGO, opacity, fadeSeconds).Start();
    }
}
