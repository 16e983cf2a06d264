using Orvane.Core;
using Orvane.Util;
using Orvane.VO;

namespace Orvane.Sound;

/// <summary>Chooses what a fighter says in a situation, by hour and season, and remembers what he has said.</summary>
public static class VoiceManager
{
    public const string LOGIN_YEAR_KEY = "LOGIN_YEAR";
    public const string LOGIN_MONTH_KEY = "LOGIN_MONTH";
    public const string LOGIN_DAY_KEY = "LOGIN_DAY";
    public const int COMEBACK_DAYS = 3;
    public const int DAY_HOURS = 24;

    /// <param name="kind">The situation.</param>
    /// <param name="unitCode">Who speaks.</param>
    /// <param name="kinds">Lines of these situations, in place of the one.</param>
    /// <param name="isSwitchBurstBreakVoice">He has transformed.</param>
    /// <returns>Null when he has nothing to say.</returns>
    public static VoiceMasterVO? PickVoice(int kind, string unitCode, List<int>? kinds = null, bool isSwitchBurstBreakVoice = false)
    {
        int grade = App.core.unitVOs.Find(unit => unit.isOwn && unit.unit_code == unitCode)?.grade ?? 0;
        var lines = App.core.voiceMasters.FindAll(voice =>
            voice.unit_code == unitCode && (kinds?.Contains(voice.kind) ?? voice.kind == kind) && voice.required_grade <= grade
        );
        if (lines.Count == 0)
            return null;
        if (lines.Exists(voice => voice.is_transform))
            lines.RemoveAll(voice => voice.is_transform != isSwitchBurstBreakVoice);
        if (kind == (int)VoiceMasterVO.KIND_ENUM.HOME_GAME_START && IsBackAfterDays())
            return PickVoice((int)VoiceMasterVO.KIND_ENUM.COME_BACK, unitCode);
        var now = WithinPickVoice(lines);
        // What is said once is said once each time that its day comes.
        foreach (var voice in lines.Except(now))
            if (voice.is_once_play && SettingsStore.GetInt(OnceKey(voice), 0) != 0)
                SettingsStore.SetInt(OnceKey(voice), 0);
        now.ForEach(voice => Utils.Log(voice.message));
        return PickUnitVoice(now);
    }

    public static VoiceMasterVO? SelectVoice(int kind, string unitCode, string number) =>
        App.core.voiceMasters.Find(voice => voice.kind == kind && voice.unit_code == unitCode && voice.number == number);

    public static List<VoiceMasterVO> GetVoices(int kind, string unit_code) =>
        App.core.voiceMasters.FindAll(voice => voice.kind == kind && voice.unit_code == unit_code);

    /// <summary>Those that may be said at this hour of this day.</summary>
    public static List<VoiceMasterVO> WithinPickVoice(List<VoiceMasterVO> voices)
    {
        var now = App.Now;
        now = now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond));
        return voices.FindAll(voice => IsTimeFor(voice, now));
    }

    /// <summary>A line that is said only once goes first; then any.</summary>
    public static VoiceMasterVO? PickUnitVoice(List<VoiceMasterVO> voices)
    {
        var today = App.Now;
        foreach (var voice in voices.Where(voice => voice.is_once_play))
        {
            string key = OnceKey(voice);
            if (SettingsStore.GetInt(key, 0) == 0)
            {
                SettingsStore.SetInt(key, 1);
                return voice;
            }
            if (IsPast(voice, today))
                SettingsStore.SetInt(key, 0);
        }
        return voices.Count == 0 ? null : voices[App.Chance.Next(voices.Count)];
    }

    /// <summary>The moment that a row's numbers name. The hour 24 and more lies in the next day.</summary>
    public static DateTime DateRoundUp(int year, int month, int day, int hour)
    {
        if (hour >= DAY_HOURS)
            day++;
        if (day > DateTime.DaysInMonth(commonYear, month))
        {
            day = 1;
            month++;
        }
        if (month > 12)
        {
            month = 1;
            year++;
        }
        return new DateTime(year, month, day, hour % DAY_HOURS, 0, 0);
    }

    private const int commonYear = 2023;

    private static string OnceKey(VoiceMasterVO voice) => SettingsStore.OwnKey(voice.kind + voice.number);

    private static bool IsTimeFor(VoiceMasterVO voice, DateTime now)
    {
        if (voice is { start_month: 0, end_month: 0, start_day: 0, end_day: 0 })
            return voice is { start_time: 0, end_time: 0 } || IsHourFor(voice, now.Hour);
        // A day without its month names no date.
        if (voice.start_month is < 1 or > 12 || voice.end_month is < 1 or > 12 || voice.start_day < 1 || voice.end_day < 1)
            return false;
        var start = DateRoundUp(now.Year, voice.start_month, voice.start_day, voice.start_time);
        var end = DateRoundUp(now.Year, voice.end_month, voice.end_day, voice.end_time);
        // The last moment of December 31 belongs to this year's window, not to last January.
        return voice.start_month <= voice.end_month ? start <= now && now <= end : now >= start || now <= end;
    }

    private static bool IsHourFor(VoiceMasterVO voice, int hour) =>
        voice.end_time <= DAY_HOURS
            ? voice.start_time <= hour && hour < voice.end_time
            : hour >= voice.start_time || hour < voice.end_time - DAY_HOURS;

    private static bool IsPast(VoiceMasterVO voice, DateTime today) =>
        voice.start_month == voice.end_month ? voice.end_day < today.Day
        : voice.start_month < voice.end_month ? voice.end_month < today.Month && voice.end_day < today.Day
        : today.Month < voice.end_month && today.Day < voice.end_day;

    private static bool IsBackAfterDays()
    {
        var today = App.Now.Date;
        int year = Exchange(LOGIN_YEAR_KEY, today.Year);
        int month = Exchange(LOGIN_MONTH_KEY, today.Month);
        int day = Exchange(LOGIN_DAY_KEY, today.Day);
        return (today - new DateTime(year, month, Math.Clamp(day, 1, DateTime.DaysInMonth(year, month)))).Days > COMEBACK_DAYS;
    }

    /// <returns>What was there; the new number when there was none.</returns>
    private static int Exchange(string key, int number)
    {
        string own = SettingsStore.OwnKey(key);
        int before = SettingsStore.GetInt(own, number);
        SettingsStore.SetInt(own, number);
        return before;
    }
}
