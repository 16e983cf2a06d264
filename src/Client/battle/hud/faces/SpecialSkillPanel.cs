using System.Numerics;
using Orvane.Battle.Unit;
using Orvane.VO;

namespace Orvane.Battle.UI;

/// <summary>The special skills of a unit, up to three in a fan over its face. They open while the face is held.</summary>
public sealed class SpecialSkillPanel : Component
{
    /// <summary>One of the fan, and where a drag may end to choose it.</summary>
    public sealed record SpecialSkillData(SpecialSkillIcon SpecialSkillIcon, Node SpecialSkillAreaObject);

    public int SpecialSkillNum { get; private set; }

    public IEnumerable<SpecialSkillIcon> SpecialSkillIcons => _icons.Take(SpecialSkillNum);

    public List<SpecialSkillData> SpecialSkillDataList =>
        [.. SpecialSkillIcons.Select(static icon => new SpecialSkillData(icon, icon.Area))];

    /// <summary>The one that the player points at and could use; −1 for none.</summary>
    public int ChosenIndex { get; private set; } = none;

    /// <param name="onChosen">Asks for a special skill; hands on what runs when it is accepted.</param>
    public void Initialize(Action<ActiveAbilityMasterVO, Action?> onChosen, PlayerBattleUnitInfo unit, DragBattleUnitIcon handle)
    {
        this.unit = unit;
        var skills = unit.unit_vo.specialActiveAbilityMasterVOs;
        SpecialSkillNum = Math.Min(skills.Count, _icons.Length);
        _fcArrows.Initialize(SpecialSkillNum);
        Node.Shift = new(Math.Max(0, -PlaceOf(0, SpecialSkillNum).X - _roomOnTheLeft), 0);
        for (int i = 0; i < SpecialSkillNum; i++)
        {
            int place = i;
            _icons[i].Node.Position = PlaceOf(i, SpecialSkillNum);
            _icons[i].AreaWidth = SpecialSkillNum == 1 ? cardWidth : apart;
            _icons[i].Initialize(unit, handle, skills[i], onChosen, () => _fcArrows.Choose(place, SpecialSkillNum));
        }
    }

    public void OpenSelectCursor() => Show(true);

    public void CloseSelectCursor() => Show(false);

    /// <summary>The player's finger is there.</summary>
    public void PointAt(Vector2 stagePoint)
    {
        ChosenIndex = none;
        for (int i = 0; i < SpecialSkillNum; i++)
        {
            _icons[i].PointAt(stagePoint);
            if (_icons[i].isEnter && _icons[i].ableToUse)
                ChosenIndex = i;
        }
    }

    /// <summary>The finger leaves the face: the skill that it points at is asked for.</summary>
    public void OnPointerUp()
    {
        for (int i = 0; i < SpecialSkillNum; i++)
            _icons[i].OnPointerUp();
    }

    /// <summary>The special skills recover, also while the panel is closed.</summary>
    public void UpdateSpecialSkill()
    {
        foreach (var skill in unit?.unit_vo.specialAbilitieVOs ?? [])
            skill.UpdateLeftMSec();
    }

    protected override void OnUpdate() => UpdateSpecialSkill();

    [Bound]
    private SpecialSkillIcon[] _icons = null!;

    [Bound]
    private FCArrows _fcArrows = null!;

    /// <summary>How far from the face the outermost may be before the picture ends.</summary>
    [Bound]
    private float _roomOnTheLeft = 200;

    private const int none = -1;
    private const float apart = 66;

    /// <summary>A card can be pulled up anywhere: a single skill is meant wherever the finger goes over it.</summary>
    private const float cardWidth = 320;
    private const float middleRises = 14;

    private PlayerBattleUnitInfo? unit;

    /// <summary>One stands over the face, two beside it, and of three the middle one is higher.</summary>
    private static Vector2 PlaceOf(int index, int count)
    {
        float fromMiddle = index - (count - 1) / 2f;
        return new(fromMiddle * apart, count == 3 && index == 1 ? middleRises : 0);
    }

    private void Show(bool shown)
    {
        ChosenIndex = none;
        for (int i = 0; i < _icons.Length; i++)
            _icons[i].Node.Active = shown && i < SpecialSkillNum;
    }
}
