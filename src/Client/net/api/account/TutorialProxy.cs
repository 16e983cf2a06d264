using Newtonsoft.Json.Linq;
using Orvane.Core;
using Orvane.VO;

namespace Orvane.Proxy;

/// <summary>Tells the server which lessons the player has had.</summary>
public sealed class TutorialProxy : BaseProxy
{
    /// <summary>Marks the lesson at once; the server hears of it.</summary>
    public void Show(int kind, Action? callBack = null)
    {
        App.core.playerVO.UnlockTutorial(kind);
        loader.GetJSON(
            PathOf(kind),
            null,
            _ =>
            {
                EndFirstMoments();
                callBack?.Invoke();
            },
            modal: AppLoader.MODAL_TYPE.NONE
        );
    }

    /// <summary>Marks several lessons once the server has heard of them.</summary>
    public void MultiShow(List<int> kinds, Action? callBack = null) =>
        loader.PostJSON("/api/tutorials/show_tutorials.json", new JObject { ["kinds"] = new JArray(kinds) }, _ =>
        {
            EndFirstMoments();
            kinds.ForEach(App.core.playerVO.UnlockTutorial);
            callBack?.Invoke();
        });

    /// <summary>Fetches a lesson's steps and takes the gifts that come with it.</summary>
    public void Show(int kind, Action<TutorialVO> callback, Action errorCallback) =>
        loader.GetJSON(
            PathOf(kind),
            null,
            reply =>
            {
                EndFirstMoments();
                App.core.playerVO.UnlockTutorial(kind);
                AddItemsForTutorial(reply);
                callback(BuildTutorialVO(Required(reply, "tutorial_masters")));
            },
            _ => errorCallback()
        );

    /// <summary>Adds a lesson's gifts to what the player has.</summary>
    public void AddItemsForTutorial(JToken json)
    {
        var player = App.core.playerVO;
        player.power += (int?)Required(json, "power") ?? 0;
        player.money += (int?)Required(json, "money") ?? 0;
        foreach (var keyRing in ElementsOf(Required(json, "key_rings")).Select(BuildKeyRingVO))
            if (!player.key_rings.Exists(owned => owned.id == keyRing.id))
                player.key_rings.Add(keyRing);
        foreach (var item in ElementsOf(Required(json, "items")).Select(BuildItemVO))
            if (App.core.items.Find(stack => stack.item_code == item.item_code) is { } stack)
                stack.num += item.num;
            else
                App.core.items.Add(item);
    }

    public TutorialVO BuildTutorialVO(JToken json) => new() { stepVOs = [.. json.Select(BuildStepVO)] };

    public StepVO BuildStepVO(JToken json)
    {
        var step = BuildVO<StepVO>(json);
        step.storyVO = BuildStoryVO(Required(json, "story_master"))!;
        return step;
    }

    /// <summary>From his first lesson on a new day begins for a new player as for all others.</summary>
    private static void EndFirstMoments() => App.core.playerVO.isFirst = false;

    private static string PathOf(int kind) => $"/api/tutorials/{kind}.json";

    private static IEnumerable<JToken> ElementsOf(JToken json) => Given(json) ? json : [];
}
