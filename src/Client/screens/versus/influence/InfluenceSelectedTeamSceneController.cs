using Orvane.Core;
using Orvane.VO;
using Scenes.InfluenceBattle;

namespace Orvane.SceneController;

/// <summary>
/// Where a player gets his alliance in an event's war. At its beginning he may choose one, and in a war without such a time a card decides: the
/// guide leads him through both. Whoever comes too late to choose has a quill turn for him, in a scene of its own.
/// </summary>
public sealed class InfluenceSelectedTeamSceneController : SceneControllerBase
{
    /// <summary>His way to the event begins with its story, wherever he comes from.</summary>
    /// <param name="vo">The event; null for the one that is open.</param>
    /// <param name="callback">Runs when the player has an alliance; without one the event's page opens.</param>
    public static void Load(EventMasterVO? vo, Action? callback)
    {
        vo ??= InfluenceEvent.Open;
        if (vo is null)
        {
            App.LoadDefaultScene(false, false);
            return;
        }
        callback ??= () => EventPageSceneController.Load(vo.code, EVENT_ENTER_STATE.Top, null);
        if (vo.currentStoryCode is { Length: > 0 } story && !App.core.playerVO.seen_story_codes.Contains(story))
            App.proxy.storyProxy.PlayEventStartStory(
                story,
                () =>
                {
                    Choose(vo, callback);
                    SceneLoader.Instance.PlayCurrentSceneBgm();
                },
                isHomeStart: true
            );
        else
            Choose(vo, callback);
    }

    private static void Choose(EventMasterVO vo, Action callback)
    {
        if (ClanBattleMasterVO.GetShowClanMaster is { } war && war.code == vo.code && (war.isAbleSelect || war.isRandomClanBattle))
            ClanSelectScreen.Open(war, callback);
        else
            SceneLoader.Instance.LoadSceneAsync(SceneName.InfluenceSelectedTeam, scene =>
                ((InfluenceSelectedTeamSceneController)scene)._selectedNeedleSpin.Initialize(vo, callback)
            );
    }

    public override Action returnThisScene => static () => Load(null, null);

    public override string sceneName => SceneName.InfluenceSelectedTeam;

    public override string headerTitle => "勢力選択";

    public override string headerSubTitle => "Alliance Select";

    /// <summary>Nothing was drawn: here is nothing to do.</summary>
    public override void GoOnAfterFailure() => App.LoadDefaultScene(false, false);

    protected override void OnCreated()
    {
        base.OnCreated();
        onQuitComplete += static () => SceneLoader.Instance.globalMenuGO.Active = true;
    }

    protected override void OnEnabled() => SceneLoader.Instance.globalMenu.OriginalNotActive();

    [Bound]
    private InfluenceSelectedNeedleSpin _selectedNeedleSpin = null!;
}
