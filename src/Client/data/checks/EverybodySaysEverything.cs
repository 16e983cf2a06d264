using static Orvane.VO.VoiceMasterVO;

namespace Orvane.VO.Checks;

/// <summary>Every fighter has a line for every moment at which somebody speaks: one who stays silent when he is tapped seems broken.</summary>
public sealed class EverybodySaysEverything : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content)
    {
        var said = content.Store.voice_masters.ToLookup(static voice => voice.unit_code, static voice => (KIND_ENUM)voice.kind);
        return said.Count == 0
            ? []
            : from unit in content.Store.unit_masters
            from kind in Enum.GetValues<KIND_ENUM>().Except(said[unit.code])
            // Feast days have greetings among all others.
            where kind is not (KIND_ENUM.MEDIOCRITY or KIND_ENUM.SPECIAL_LOGIN)
            select new MasterProblem("voice_masters", 0, $"'{unit.code}' has no line of the kind {kind} ({kind:D})");
    }
}
