using Orvane.SceneController;
using Orvane.TapStart;
using Orvane.VO;

namespace Orvane.Core;

/// <summary>The way from a quest's screen into its battle and back: the story before it, the fight, the story after a victory.</summary>
public sealed partial class QuestPlayer : Component
{
    public static QuestPlayer Instance => Stage.Only(ref instance);

    /// <summary>The battle was won. The battle's scene sets it.</summary>
    public bool isWon;

    public string questCode => questMasterVO?.code ?? "";

    /// <param name="returnAction">Not used.</param>
    /// <param name="isRetry">The story has been told already.</param>
    public void PlayQuest(
        QuestMasterVO questMasterVO,
        List<int> unitIds,
        List<int> supportUnitIds,
        Action? returnAction,
        bool isRetry,
        string event_code,
        int partyKind
    )
    {
        this.questMasterVO = questMasterVO;
        // One of the two is played: what is left of a tower would bring its story after this quest.
        towerStepMasterVO = null;
        if (isRetry)
            Fight();
        else
            PlayStoryBeforeBattle(Fight, StoryManager.AfterBgmType.NONE);

        void Fight() => PlayBattle(unitIds, supportUnitIds, event_code, partyKind);
    }

    /// <summary>The first quest of a new player: a film leads to it.</summary>
    public void FirstPlayQuest(
        QuestMasterVO questMasterVO,
        List<int> unitIds,
        List<int> supportUnitIds,
        Action? returnAction,
        bool isRetry,
        string event_code
    )
    {
        var film = Dialogs.New<OpeningMovieScreen>();
        film.Initialize(null, Play, onSkipButton: false, onEndButton: true, isTargetTitle: false);
        ScreenManager.Open(film, behindHeader: false, backModal: true);

        void Play()
        {
            SceneLoader.Instance.GetCurrentController()!.Node.Active = false;
            PlayQuest(questMasterVO, unitIds, supportUnitIds, null, isRetry, event_code, partyKind: 0);
        }
    }

    /// <param name="times">Fights for so many steps in a row. No story holds them up: what they pass over is told when the player comes home.</param>
    /// <param name="isQuit">Close the game after the last battle.</param>
    public void PlaySpiralTower(List<int> unitIds, TowerVO towerVO, bool isRetry, int times = 0, bool isQuit = false)
    {
        questMasterVO = null;
        towerStepMasterVO = towerVO.currentTowerStepMasterVO;
        if (isRetry || times > 0)
            Fight();
        else
            PlayStoryBeforeBattle(Fight, StoryManager.AfterBgmType.NONE);

        void Fight() => Climb(towerVO, unitIds, times, isQuit);
    }

    public partial void PlayBattle(List<int> unitIds, List<int> supportUnitIds, string event_code, int partyKind);

    /// <summary>Fights for the tower's next step, or for the next of so many in a row. What follows a victory there is told after it.</summary>
    /// <param name="done">How many of them have been fought.</param>
    public partial void Climb(TowerVO tower, List<int> unitIds, int times, bool isQuit, int done = 0);

    /// <summary>Tells the story that leads to the battle, if there is one, then goes on.</summary>
    public void PlayStoryBeforeBattle(Action callback, StoryManager.AfterBgmType afterBgmType)
    {
        string? code = questMasterVO is not null ? questMasterVO.before_story_code : towerStepMasterVO?.before_story_code;
        if (string.IsNullOrEmpty(code))
        {
            callback();
            return;
        }
        App.proxy.storyProxy.StoryScenes(code, story =>
        {
            ScreenManager.CloseAllScreen();
            StoryManager.Instance.StoryPlay(story, afterBgmType, callback, isGoBattle: true);
        });
    }

    /// <summary>Tells the story that follows a victory, if there is one, then goes on.</summary>
    public void PlayStoryAfterBattle(Action onComplete)
    {
        var codes = new Queue<string>(isWon && HasLedToBattle ? StoriesAfterBattle() : []);
        leave = Finish;
        if (codes.Count > 0)
        {
            SceneLoader.Instance.blackOutInLayer.BlackIn();
            _blackOut.Active = true;
        }
        TellNext();

        void TellNext()
        {
            // A broken line may have led to the title.
            if (leave is null)
                return;
            if (!codes.TryDequeue(out string? code))
            {
                Finish();
                return;
            }
            App.proxy.storyProxy.StoryScenes(
                code,
                story =>
                {
                    if (leave is not null)
                        StoryManager.Instance.StoryPlay(story, StoryManager.AfterBgmType.NONE, TellNext, isGoBattle: codes.Count > 0);
                },
                refused: TellNext
            );
        }

        void Finish()
        {
            if (leave is null)
                return;
            leave = null;
            onComplete();
            Reset();
        }
    }

    /// <summary>The closing story will not come: the battlefield that only waits for it is left.</summary>
    /// <returns>False when no battlefield waits.</returns>
    public bool GoOnWithoutStory()
    {
        if (leave is null || StoryManager.Instance.CurrentState != StoryManager.State.None)
            return false;
        leave();
        return true;
    }

    public void Reset()
    {
        questMasterVO = null;
        towerStepMasterVO = null;
        isWon = false;
        _blackOut.Active = false;
    }

    private static QuestPlayer? instance;

    /// <summary>Hides the battlefield while the closing story is on its way.</summary>
    [Bound]
    private Node _blackOut = null!;

    private QuestMasterVO? questMasterVO;
    private TowerStepMasterVO? towerStepMasterVO;

    /// <summary>False when the server refused its battle, and the player went into another one.</summary>
    private bool HasLedToBattle => App.core.currentBattleVO?.quest_code == (questMasterVO?.code ?? towerStepMasterVO?.code);

    /// <summary>In a tower they begin with those of the steps below that the player has passed over.</summary>
    private IEnumerable<string> StoriesAfterBattle()
    {
        if (towerStepMasterVO is not { } step)
            return Named(questMasterVO?.after_story_code);
        return MasterVO
            .Instance.tower_masters.Where(tower => tower.floors.Exists(floor => floor.code == step.floor_code))
            .SelectMany(static tower => tower.floors)
            .SelectMany(static floor => floor.steps)
            .Where(below => below.position < step.position)
            .SelectMany(static below => Named(below.before_story_code, below.after_story_code))
            .Concat(Named(step.before_story_code))
            .Where(static code => !App.core.playerVO.seen_story_codes.Contains(code))
            .Concat(Named(step.after_story_code));

        static IEnumerable<string> Named(params string?[] codes) => codes.OfType<string>().Where(static code => code.Length > 0);
    }

    /// <summary>Leaves the battlefield; null when no story keeps the player there.</summary>
    private Action? leave;
}
