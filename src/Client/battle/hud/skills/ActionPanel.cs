using Orvane.Battle.Unit;
using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>The skills of the unit whose face was tapped.</summary>
public sealed class ActionPanel : Component
{
    /// <summary>Those that the unit has places for.</summary>
    public IEnumerable<ActionButton> actionButtonList => _buttons.Take(count);

    public UnitVO? unitVO => unit?.unit_vo;

    public void Init(Action<ActionButton, PlayerBattleUnitInfo?> onClick)
    {
        foreach (var button in _buttons)
            button.Init(onClick);
    }

    public void UpdateUnitInfo(PlayerBattleUnitInfo unitInfo)
    {
        unit = unitInfo;
        count = Math.Min(unitInfo.unit_vo.SkillPlaces, _buttons.Length);
        for (int i = 0; i < _buttons.Length; i++)
        {
            _buttons[i].Node.Active = i < count;
            _buttons[i].UpdateUnitInfo(unitInfo, unitInfo.unit_vo.settedActiveAbilityVOs.Find(skill => skill.position == i + 1));
        }
    }

    /// <summary>Of all buttons, also those that the unit has no place for.</summary>
    public ActionButton GetActionButtonZero(int place) => _buttons[place];

    /// <summary>The player's gauge is full: some skills have another form.</summary>
    public void ChangeToSpecialSkill()
    {
        foreach (var button in actionButtonList)
            button.ChangeToSpecialSkill();
    }

    public void ReturnToNormalSkill()
    {
        foreach (var button in actionButtonList)
            button.ReturnToNormalSkill();
    }

    /// <summary>The unit has a full gauge of its own.</summary>
    public void ChangeToUnitSpecialSkill(int unitId)
    {
        foreach (var button in _buttons)
            button.ChangeToUnitSpecialSkill(unitId);
    }

    public void ReturnToUnitNormalSkill(int unitId)
    {
        foreach (var button in _buttons)
            button.ReturnToUnitNormalSkill(unitId);
    }

    public void RefreshActionButtons()
    {
        foreach (var button in actionButtonList)
            button.Refresh();
    }

    protected override void OnUpdate()
    {
        if (unit is null)
            return;
        var user = unit.unit_vo;
        _berserkerGO.Active = user.hasBerserker;
        _stunGO.Active = user.hasStun && !user.hasBerserker;
    }

    [Bound]
    private ActionButton[] _buttons = null!;

    /// <summary>Why nothing can be pressed: the unit is beside itself, or out cold.</summary>
    [Bound]
    private Node _berserkerGO = null!;

    [Bound]
    private Node _stunGO = null!;

    private PlayerBattleUnitInfo? unit;
    private int count;
}
