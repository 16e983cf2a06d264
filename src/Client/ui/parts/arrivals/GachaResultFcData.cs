using Orvane.VO;
using Scenes.Shared;

namespace Scenes.GachaResult;

/// <summary>The special skill of a fighter who has come, and how it rises.</summary>
public sealed class GachaResultFcData : Component
{
    /// <summary>Whether the special skill has risen since it was last shown.</summary>
    public bool isLevelUp { get; private set; }

    /// <param name="unitId">Whose it is; his record knows which level was shown last.</param>
    /// <param name="lookBackOrSkip">Show at once what it has become.</param>
    public void Initialize(ActiveAbilityMasterVO skill, int unitId, bool lookBackOrSkip)
    {
        activeAbilityMasterVO = skill;
        _skillIconCreator.SetBy(skill);
        _levelUpGO.Active = _enhanceGO.Active = false;
        _nameText.Write(skill.name);
        int before = UnitVO.FindBy(unitId)?._beforeSpecialLevel ?? 1;
        isLevelUp = before < skill.level;
        var shown =
            isLevelUp && !lookBackOrSkip
                ? MasterVO.Instance.active_ability_masters.Find(row => row.group_code == skill.group_code && row.level == before)
                : null;
        Write(shown ?? skill);
    }

    public IEnumerator<Wait> LevelUp(UnitVO unit)
    {
        _enhanceGO.Active = true;
        yield return Wait.Seconds(untilMark);
        _levelUpGO.Active = true;
        Write(activeAbilityMasterVO);
        unit._beforeSpecialLevel = activeAbilityMasterVO.level;
        yield return Wait.Seconds(_levelUpGO.Get<Animator>()!.Length);
        _levelUpGO.Active = false;
    }

    private const float untilMark = 0.25f;

    [Bound]
    private SkillIconCreator _skillIconCreator = null!;

    [Bound(Optional = true)]
    private Label? _nameText;

    [Bound]
    private Label _lvText = null!,
        _ctText = null!;

    [Bound]
    private Node _rest = null!,
        _levelUpGO = null!,
        _enhanceGO = null!;

    private ActiveAbilityMasterVO activeAbilityMasterVO = null!;

    private void Write(ActiveAbilityMasterVO row)
    {
        _lvText.Write(row.level);
        _ctText.Write(row.recast_sec);
        _rest.Active = row.recast_sec > 0;
    }
}
