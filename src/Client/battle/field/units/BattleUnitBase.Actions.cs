using Orvane.Battle.BattleInfo;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Battle.Unit;

// What the unit does to others: an order comes in, its motion runs, and in the moment of the blow everything lands at once.
public abstract partial class BattleUnitBase
{
    /// <summary>Applies the action that runs, once, when its blow lands.</summary>
    public Action? actionEffect { get; set; }

    public List<ActionResultVO>? GetActionResults => _actionResults.Count > 0 ? _actionResults : null;

    public virtual void Action(ActionInfo a_info, Action a_actionEffect)
    {
        if (Units.IsDecided)
        {
            // What it did shows, but not how.
            a_actionEffect();
            return;
        }
        var action = a_info.action;
        _motionName = action.motion_name;
        ForceInvolkeActionEffect();
        CollectResults(a_info, isShowEffect: !string.IsNullOrEmpty(action.name));
        EndStance(action.stance);
        actionEffect = a_actionEffect;
        _abilityName = action.name;
        isEcho = action.is_echo;
        isCounter = a_info.IsCounter;
        abilityAttrList = AttributesOf(action.code);
        targets = a_info.targets;
        isLastBlow = a_info.final_attack && this is PlayerBattleUnit;
        intended = action.action switch
        {
            "attack" => MODE.ATTACK,
            "ability" => action.magic_flg ? MODE.MAGIC : MODE.ABILITY,
            _ => MODE.NONE,
        };
        // An answer comes at once, and so does what the player has ordered or a boss has long drawn breath for. Whoever is not home yet goes on
        // from there.
        cue = Stage.Clock.Game;
        isOrdered = IsOrdered;
        if (intended != MODE.NONE && !isCounter && !isOrdered && !action.stance && Body.Position == default)
            cue += Units.TakeCue();
    }

    /// <summary>The effect of a special skill fills the field: whoever calls it up stays where he is.</summary>
    protected void PrepareSpecialAction(ActionInfo a_info)
    {
        _motionName = a_info.action.motion_name;
        targets = [];
    }

    /// <summary>The presentation of a special skill is over: its numbers come now.</summary>
    public void ShowSpecialSkillEffects(ActionInfo a_info)
    {
        ForceInvolkeActionEffect();
        CollectResults(a_info, isShowEffect: true);
        EndStance(a_info.action.stance);
        Units.ShowSkillEffects(_actionResults, isSpecial: true);
    }

    /// <summary>Something else waits for it: what it is about to do, it does now.</summary>
    public void Hurry() => cue = Stage.Clock.Game;

    /// <summary>Whatever the running action still has to show is shown now.</summary>
    public void ForceInvolkeActionEffect()
    {
        intended = MODE.NONE;
        ShowResults();
        InvokeActionEffect();
    }

    /// <summary>Tells the pending results in words.</summary>
    public void ActionDebugPrint(ActionInfo a_info)
    {
        foreach (var result in _actionResults)
        {
            var target = Units.GetBattleUnit(result.unit_type, result.battle_index);
            if (target == null)
                return;
            string what = a_info.action.action switch
            {
                "attack" => string.Concat(result.hp_value.Select(static value => value + " ")) + "ダメージ",
                "item" => a_info.action.name + "使用",
                "ability" => a_info.action.name + "発動",
                _ => "",
            };
            Utils.Log(
                $"{unitName}(battle_index:{unitVOBase.NumberInBattle})が{target.unitName}(battle_index:{result.battle_index})に{what}"
            );
        }
    }

    public virtual void PrepareStance(StancePrepareInfo a_info)
    {
        ShowStanceEffect();
        Hud.upperUnitInfoManager.ShowSkillWord(a_info.name, null, true, false, this);
        Utils.Log($"[BattleUnitChar.PrepareStance] name={a_info.name} by {Node.Name}");
    }

    public virtual void PreventStance(StancePreventInfo? a_info)
    {
        DeleteStanceEffect(a_info?.break_flg ?? false);
        Hud.upperUnitInfoManager.HideStance(this);
        Utils.Log($"[BattleUnitChar.PreventStance] by {Node.Name}");
    }

    public virtual void ShowStanceEffect() { }

    public virtual void DeleteStanceEffect(bool isBreak) { }

    /// <summary>The player has told it himself what to do.</summary>
    protected virtual bool IsOrdered => false;

    protected string _motionName = "";
    protected string _abilityName = "";
    protected readonly List<ActionResultVO> _actionResults = [];

    /// <summary>What it is about to do, and when.</summary>
    private MODE intended;
    private double cue;
    private bool isOrdered;

    /// <summary>Whether the blow ends the battle.</summary>
    private bool isLastBlow;

    private bool isEcho;
    private bool isCounter;
    private List<int> abilityAttrList = [];
    private List<BattleInfo.Unit> targets = [];

    private void CollectResults(ActionInfo info, bool isShowEffect)
    {
        foreach (var target in info.targets)
        {
            int before = _actionResults.Count;
            _actionResults.AddRange(ActionResultVO.BuildFor(target, info.action.code, isShowEffect, info.actor, info.action.is_echo));
            // Of some skills the engine tells only the status that they bring: they are seen all the same.
            if (_actionResults.Count == before && isShowEffect)
                _actionResults.Add(new(target, new Effect(), info.action.code, isShowEffect, info.actor, info.action.is_echo));
        }
    }

    private void EndStance(bool ends)
    {
        if (ends)
            DeleteStanceEffect(false);
    }

    private void ShowSkillWord()
    {
        if (_abilityName.Length > 0)
            Hud.upperUnitInfoManager.ShowSkillWord(_abilityName, abilityAttrList, false, isEcho, this);
    }

    /// <summary>The blow lands: the targets take it over, then the numbers and effects appear.</summary>
    private void Land()
    {
        InvokeActionEffect();
        ShowResults();
    }

    private void ShowResults()
    {
        if (_actionResults.Count > 0)
            Units.ShowSkillEffects(_actionResults, isSpecial: false);
    }

    private void InvokeActionEffect()
    {
        var effect = actionEffect;
        actionEffect = null;
        effect?.Invoke();
    }

    /// <summary>The signs beside a skill's name: its main attribute and two more.</summary>
    protected static List<int> AttributesOf(string code) =>
        MasterVO.Instance.ActiveAbilityMasterDic.TryGetValue(code ?? "", out var ability) && ability.effects is [var first, ..]
            ? [.. first.main_bonus_attrs.Take(1).Concat(first.sub_bonus_attrs.Take(2))]
            : [];
}
