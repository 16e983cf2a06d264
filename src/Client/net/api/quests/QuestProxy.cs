using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Quests that are no battles, deliveries and stories, and what any quest leaves with the player.</summary>
public sealed class QuestProxy : BaseProxy
{
    /// <summary>Hands over what a delivery asks for. The caller takes it from what the player has.</summary>
    public void Delivery(string questCode, Action callback) =>
        loader.PostJSON("/api/quests/deliver.json", new JObject { ["code"] = questCode }, reply =>
        {
            var result = BuildQuestResultVO(reply);
            UpdateWithQuestResultVO(result);
            callback();
            // No result window follows that would show them.
            var thanks = result.rewards?.Select(static reward => reward.GetItemVO(0)).OfType<ItemVO>().ToList();
            if (thanks is { Count: > 0 })
                ShortMessage.Show(string.Join("\n", thanks.Select(static item => $"{item.master.name}を{item.num}個入手しました。")));
        });

    /// <summary>Plays a quest that is only told.</summary>
    /// <param name="callback">Does not wait for the stories.</param>
    public void StartStroyOnlyQuest(string questCode, Action? callback) =>
        loader.PostJSON("/api/quests/story_only.json", new JObject { ["code"] = questCode }, reply =>
        {
            BuildQuestResultVO(reply);
            var before = StoryOf(Required(reply, "before_story"));
            var after = StoryOf(Required(reply, "after_story"));
            if (Given(reply["quest"]))
                Replace(App.core.playerVO.quests, BuildVO<QuestVO>(reply["quest"]), static quest => quest.quest_code);
            Play(before, after, () => ShowReward(Required(reply, "rewards")));
            callback?.Invoke();
        });

    /// <summary>Takes over how far the quest and its area have come, and adds the rewards.</summary>
    public void UpdateWithQuestResultVO(QuestResultVO questResultVO)
    {
        var player = App.core.playerVO;
        if (questResultVO.quest is { } quest)
            Replace(player.quests, quest, static quest => quest.quest_code);
        if (questResultVO.area is { } area)
        {
            Replace(player.areas, area, static area => area.area_code);
            // A new place may open a room: who goes there next asks again.
            App.core.gardenVOs = [];
        }
        foreach (var reward in questResultVO.rewards ?? [])
            reward.AddToPlayer();
        questResultVO.first_mission_reward?.AddToPlayer();
        questResultVO.second_mission_reward?.AddToPlayer();
        questResultVO.third_mission_reward?.AddToPlayer();
    }

    /// <summary>Adds the rewards and shows them.</summary>
    public void ShowReward(JToken json) =>
        GetItemDialog.Receive(DecodeAll<RewardItemVO>(json), "総投票数報酬として以下のアイテムを入手しました", itemTittle: "クリア報酬");

    private static void Replace<T>(List<T> records, T record, Func<T, string> code)
    {
        records.RemoveAll(old => code(old) == code(record));
        records.Add(record);
    }

    private static StoryVO? StoryOf(JToken json) => json is JObject ? App.proxy.storyProxy.UpdateStoryScenes(json, 0) : null;

    private static void Play(StoryVO? before, StoryVO? after, Action ended)
    {
        if (before is not null && after is not null)
            Play(before, StoryManager.AfterBgmType.NONE, isGoBattle: true, skipped: () => PlayLast(after, ended));
        else if ((before ?? after) is { } only)
            PlayLast(only, ended);
    }

    private static void PlayLast(StoryVO story, Action ended) =>
        Play(story, StoryManager.AfterBgmType.SCENE, isGoBattle: false, ended: ended);

    private static void Play(StoryVO story, StoryManager.AfterBgmType music, bool isGoBattle, Action? skipped = null, Action? ended = null)
    {
        App.core.playerVO.seen_story_codes.Add(story.code);
        StoryManager.Instance.StoryPlay(story, music, skipped, isGoBattle, callback: ended);
    }
}
