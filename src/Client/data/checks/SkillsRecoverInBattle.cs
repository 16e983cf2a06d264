namespace Orvane.VO.Checks;

/// <summary>In every battle the rules let each skill recover. One that is shown to recover only at rest would seem stuck.</summary>
public sealed class SkillsRecoverInBattle : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var skills = content.Store.active_ability_masters;
        for (var index = 0; index < skills.Count; index++)
            if (skills[index].charge_type == (int)ActiveAbilityMasterVO.ChargeTypes.Waiting)
                yield return new MasterProblem("active_ability_masters", index + 1, "would never be shown to recover in a battle");
    }
}
