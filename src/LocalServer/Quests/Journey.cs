using LocalServer.Masters;
using LocalServer.Players;
using LocalServer.Requests;
using LocalServer.Storage;
using Rules.Formulas;

namespace LocalServer.Quests;

/// <summary>How far a player has come: the quests that he has cleared, and the areas that they opened.</summary>
public sealed class Journey
{
    private readonly Records records;
    private readonly MasterRows masters;
    private readonly int playerId;
    private readonly DateTime now;

    public Journey(Records records, MasterRows masters, int playerId, DateTime now) =>
        (this.records, this.masters, this.playerId, this.now) = (records, masters, playerId, now);

    public Journey(Call call)
        : this(call.Records, call.Masters, call.Player.Id, call.Now) { }

    public List<Quest> Quests => records.Of<Quest>(playerId);

    public List<Area> Areas => records.Of<Area>(playerId);

    /// <summary>Before the quests are told: clients count on from there, and yesterday's victories are none of today's.</summary>
    public void ForgetYesterday() => Quests.ForEach(quest => quest.DailyCount = ClearedToday(quest));

    public bool HasCleared(string questCode) => Find(questCode) is { RewardReceivedAt: not null };

    public Quest? Find(string questCode) => records.Find<Quest>(playerId, questCode);

    /// <summary>The quest's record, made when the player first comes there.</summary>
    public Quest Enter(string questCode) => Find(questCode) ?? records.Add(new Quest { PlayerId = playerId, QuestCode = questCode });

    /// <summary>Counts a success, and opens what it leads to.</summary>
    /// <param name="begunAt">When he set out, if that was earlier: one of yesterday's tries is none of today's.</param>
    /// <returns>The area that it opened, if any.</returns>
    public (Quest Quest, Area? Opened) Clear(string questCode, DateTime? begunAt = null)
    {
        var quest = CountTry(questCode, begunAt);
        quest.RewardReceivedAt ??= begunAt ?? now;
        var released = masters.Get("quest_masters", questCode).Text("release_area_code");
        var opened = released.Length > 0 ? Open(released) : null;
        // Places without a road of their own open with a quest of the story.
        foreach (var area in masters.All("area_masters").Where(area => area.Text("opening_quest_code") == questCode))
            opened = Open(area.Text("code")) ?? opened;
        return (quest, opened);
    }

    /// <summary>Counts one of the day's tries, without a success.</summary>
    /// <inheritdoc cref="Clear"/>
    /// <returns>The quest's record.</returns>
    public Quest CountTry(string questCode, DateTime? begunAt = null)
    {
        var quest = Enter(questCode);
        quest.DailyCount = ClearedToday(quest) + (begunAt < masters.LastReset(now) ? 0 : 1);
        quest.LastClearedAt = now;
        return quest;
    }

    /// <summary>Clears a quest with all that lead to it, as for a player who has come this far.</summary>
    public void ClearUpTo(string questCode)
    {
        if (HasCleared(questCode))
            return;
        foreach (var required in masters.Get("quest_masters", questCode).Texts("required_quest_codes"))
            ClearUpTo(required);
        Clear(questCode);
    }

    public int ClearedToday(Quest quest) => quest.LastClearedAt >= masters.LastReset(now) ? quest.DailyCount : 0;

    /// <returns>The area when it was not open yet.</returns>
    public Area? Open(string areaCode) =>
        records.Find<Area>(playerId, areaCode) is null ? records.Add(new Area { PlayerId = playerId, AreaCode = areaCode }) : null;

    /// <summary>Opens the areas of events that have begun, and those whose quest was cleared before they were there.</summary>
    public void OpenEventAreas()
    {
        foreach (var area in masters.All("area_masters"))
            if (area.Text("event_code").Length > 0 && area.Text("opening_quest_code").Length == 0 && area.IsOpen(now))
                Open(area.Text("code"));
    }

    /// <summary>Whoever comes while a beast is about that all strike together finds the way to it.</summary>
    public void OpenLairs()
    {
        foreach (var area in masters.All("area_masters"))
            if ((AreaKind)area.Number("kind") == AreaKind.WorldBoss && area.IsOpen(now))
                Open(area.Text("code"));
    }

    /// <summary>An event that has come back is played from its first quest on again, with all that this brings.</summary>
    public void BeginEventsAnew()
    {
        foreach (var area in masters.All("area_masters"))
        {
            if (RoundOf(area)?.Time("beginning_at") > now)
                continue;
            var code = area.Text("code");
            var old = OfEarlierRound(area).ToList();
            old.ForEach(records.Remove);
            if (old.Count > 0 && Areas.Find(known => known.AreaCode == code) is { } known)
                known.RewardReceivedCount = 0;
        }
    }

    /// <summary>Whether an area belongs to an event whose round has ended in which the player was there last.</summary>
    public bool IsOver(Row area) => RoundOf(area) is { } its && (its.Time("end_at") < now || OfEarlierRound(area).Any());

    /// <summary>The event to whose rounds an area belongs; none for what can be visited at any time.</summary>
    private Row? RoundOf(Row area) =>
        area.Time("beginning_at") is not null
        && masters.Find("event_masters", area.Text("event_code")) is { } its
        && its.Has("beginning_at")
            ? its
            : null;

    private IEnumerable<Quest> OfEarlierRound(Row area) =>
        RoundOf(area)?.Time("beginning_at") is { } beginning
            ? masters
                .With("quest_masters", "area_code", area.Text("code"))
                .Select(quest => Find(quest.Text("code")))
                .OfType<Quest>()
                .Where(quest => quest.RewardReceivedAt < beginning)
            : [];

    /// <summary>How many rewards the quests that are cleared in an area have earned; those of certain weekdays do not count.</summary>
    public int RewardsEarned(Row area) =>
        (AreaKind)area.Number("kind") == AreaKind.Quest
            ? 0
            : AreaReward.Earned(
                masters
                    .With("quest_masters", "area_code", area.Text("code"))
                    .Count(quest =>
                        (QuestKind)quest.Number("kind") is QuestKind.Free or QuestKind.Event or QuestKind.Challenge
                        && !quest.Numbers("required_wdays").Any()
                        && HasCleared(quest.Text("code"))
                    ),
                masters.Settings.Number("receive_area_reward_per_quests")
            );

    /// <summary>Ends the request unless the player may enter the quest now.</summary>
    public void Admit(Row quest)
    {
        if (Obstacle(quest) is { } obstacle)
            throw new Refusal(obstacle);
    }

    /// <summary>What keeps the player out of the quest now; null when he may enter.</summary>
    public string? Obstacle(Row quest)
    {
        var code = quest.Text("code");
        if (masters.Find("area_masters", quest.Text("area_code")) is not { } area || !area.IsOpen(now) || !quest.IsOpen(now))
            return "このクエストは、今は開いていません。";
        if (quest.Texts("required_quest_codes").Any(required => !HasCleared(required)))
            return "このクエストには、まだ入れません。";
        var reset = masters.ResetTime;
        if (quest.Numbers("required_wdays").ToList() is { Count: > 0 } days && !QuestDays.IsOpen(days, now, reset))
            return "このクエストは、今日は開いていません。";
        if (Find(code) is not { } progress)
            return null;
        if (quest.Flag("only_once") && progress.RewardReceivedAt is not null)
            return "このクエストは、一度だけです。";
        return quest.Number("daily_count_limit") is > 0 and var limit && ClearedToday(progress) >= limit
            ? "このクエストは、今日はもう行けません。"
            : null;
    }

    /// <summary>Where the story of the house and those of the four forces go on.</summary>
    public object CurrentChapters() =>
        new
        {
            CurrentCommonChapterCode = CurrentChapter(0),
            CurrentCorvinChapterCode = CurrentChapter(1),
            CurrentTalvorChapterCode = CurrentChapter(2),
            CurrentMirethChapterCode = CurrentChapter(3),
            CurrentQuillanChapterCode = CurrentChapter(4),
        };

    /// <summary>The first chapter with something left to do; when all is done, the last.</summary>
    private string CurrentChapter(int episode)
    {
        var chapters = masters.With("chapter_masters", "episode", episode).ToList();
        var open = chapters.Find(chapter =>
            masters.With("quest_masters", "chapter_code", chapter.Text("code")).Any(quest => !HasCleared(quest.Text("code")))
        );
        return (open ?? chapters.LastOrDefault())?.Text("code") ?? "";
    }
}
