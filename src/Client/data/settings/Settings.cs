/*
 * Keeps the volumes, the mute switches, the frame rate choice and a chat switch, and puts the
 * frame rate into effect. Save stores first and then calls UpdateFPS, which sets the stage to 60
 * or 30 by highFpsRate. UpdateAutoBattleFPS lowers the stage alone.
 */
namespace Orvane.Core;

/// <summary>Sound, frame rate and what the chat shows.</summary>
public partial class Settings : SavableSingleton<Settings>
{
    public const int HIGH_FPS_RATE = 60;
    public const int LOW_FPS_RATE = 30;

    public bool showChatBalloon;
    public bool highFpsRate = true;
    public bool changeFpsInBattleFlg;

    /// <summary>
    /// Never reads as null: the getter makes default volumes on the first read, or after null was
    /// set, and keeps them.
    /// </summary>
    public Volumes? volumes
    {
        get => field ??= new Volumes();
        set;
    }

    public override void Save()
    {
        base.Save();
        UpdateFPS();
    }

    public void UpdateFPS() => Stage.Current.FrameRate = highFpsRate ? HIGH_FPS_RATE : LOW_FPS_RATE;

    /// <summary>
    /// Leaves highFpsRate as it is, so the next UpdateFPS or Save brings the chosen rate back.
    /// </summary>
    public void UpdateAutoBattleFPS() => Stage.Current.FrameRate = LOW_FPS_RATE;

    /// <summary>
    /// Changes the field only; storing it takes a separate Save.
    /// </summary>
    public void UpdateChangeFpsInBattleFlg(bool flag) => changeFpsInBattleFlg = flag;

    public class Volumes
    {
        public float bgm = 0.7f;
        public float voice = 0.7f;
        public float se = 0.3f;
        public bool isMuteBGM;
        public bool isMuteVoice;
        public bool isMuteSE;

        public override string ToString() =>
            $"Volumes bgm: {bgm}, voice: {voice}, se: {se}, isMuteBGM: {isMuteBGM}, isMuteVoice: {isMuteVoice}, isMuteSE: {isMuteSE}";
    }
}

/// <summary>The upper ends of the volume sliders.</summary>
public static class SettingConstDatas
{
    public const float BGM_VOLUME_MAX = 1;
    public const float SE_VOLUME_MAX = 1;
    public const float VOICE_VOLUME_MAX = 1;
}
