using Orvane.VO;

namespace Scenes.GachaResult;

// A draw that the player may repeat: the server has given him nothing yet, so the panel works out what each fighter would have learnt.
public sealed partial class GachaResultUnitInfo
{
    /// <summary>Who was drawn, in order.</summary>
    public void SetRedoingUnitResults(List<UnitVO> units)
    {
        redoingUnitResults = units;
        currentNum = 0;
    }

    private List<UnitVO> redoingUnitResults = [];

    /// <summary>How many of them have been presented.</summary>
    private int currentNum;

    private void CountDrawn()
    {
        if (!lookBackOrSkip)
            currentNum++;
    }

    /// <summary>Those of him who came before in this draw have taught him something already; the first one is himself, if he is new.</summary>
    private UnitVO AfterThoseBefore(GachaResultRewardVO reward)
    {
        var unit = reward.unit;
        int before = redoingUnitResults.Take(currentNum - 1).Count(other => other.unit_code == unit.unit_code);
        int levels = before * reward.quantity - (UnitVO.FindByCode(unit.unit_code) is null ? 1 : 0);
        if (levels > 0)
            foreach (var skill in unit.active_abilities)
                SkillLevels.Raise(skill, levels);
        unit.ResetSettedActiveAbilityVOs();
        return unit;
    }

    /// <summary>A copy of him with all that the whole draw would teach him.</summary>
    private UnitVO? AsHeWouldBe(string unitCode)
    {
        var owned = UnitVO.FindByCode(unitCode);
        var drawn = redoingUnitResults.FindAll(unit => unit.unit_code == unitCode);
        if ((owned ?? drawn.FirstOrDefault()) is not { } source)
            return null;
        var copy = new UnitVO
        {
            unit_code = source.unit_code,
            grade = source.grade,
            rarity = source.rarity,
            active_abilities = source.active_abilities.ConvertAll(static skill => new ActiveAbilityVO
            {
                active_ability_code = skill.active_ability_code,
                exp = skill.exp,
            }),
        };
        SkillLevels.Raise(copy, drawn.Count == 0 ? 1 : drawn.Count - (owned is null ? 1 : 0));
        return copy;
    }
}
