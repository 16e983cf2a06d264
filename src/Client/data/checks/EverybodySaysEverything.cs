using static Orvane.VO.VoiceMasterVO;

namespace Orvane.VO.Checks;

/// <summary>Whoever has a voice has a line for every moment at which somebody speaks: one who stays silent when he is tapped seems broken.</summary>
public sealed class EverybodySaysEverything : IMasterCheck
{
    public IEnumerable<MasterProblem> Run(MasterContent content) =>
        from voices in content.Store.voice_masters.GroupBy(static voice => voice.unit_code)
        from kind in Enum.GetValues<KIND_ENUM>().Except(voices.Select(static voice => (KIND_ENUM)voice.kind))
        where kind != KIND_ENUM.MEDIOCRITY
        select new MasterProblem("voice_masters", 0, $"'{voices.Key}' has no line of the kind {kind} ({kind:D})");
}
