namespace Orvane.Sound;

/// <summary>A loaded sound and how it is played.</summary>
public class SoundData;

public class SEData : SoundData;

public sealed class VoiceData : SoundData;
