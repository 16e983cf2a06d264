using Orvane.VO;

namespace Orvane.Sound;

/// <summary>Chooses what a fighter says in a situation. Everybody keeps silent so far.</summary>
public static class VoiceManager
{
    public static VoiceMasterVO? PickVoice(int kind, string unitCode, List<int>? kinds = null, bool isSwitchBurstBreakVoice = false) =>
        null;

    public static VoiceMasterVO? SelectVoice(int kind, string unitCode, string number) => null;

    public static List<VoiceMasterVO> GetVoices(int kind, string unit_code) => [];
}
