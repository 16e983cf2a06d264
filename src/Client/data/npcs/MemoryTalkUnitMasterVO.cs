namespace Orvane.VO;

/// <summary>A fighter who speaks on a memory card.</summary>
public class MemoryTalkUnitMasterVO
{
    public string memory_story_code;
    public string unit_code;
    public int voice_kind;

    /// <summary>The fighter's voices of a kind, which the card chooses, not <see cref="voice_kind"/>.</summary>
    public List<VoiceMasterVO> GetVoiceMasters(int kind) =>
        MasterVO.Instance.voice_masters.FindAll(voice => voice.unit_code == unit_code && voice.kind == kind);
}
