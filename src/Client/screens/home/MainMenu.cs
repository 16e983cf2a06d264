using Orvane.Core;
using Orvane.VO;
using Scenes.Home;

namespace Scenes.Shared;

/// <summary>The ways out of home: the books at its foot, the map, and the round buttons beside it. The menu of short ways shows it too.</summary>
public sealed partial class MainMenu : Component
{
    /// <summary>The chapter that the story's button leads to; none when there is no story at all.</summary>
    public ChapterMasterVO? chapterMasterVO { get; private set; }

    /// <summary>
    /// Where the main story goes on: with what all share, then in the line of the force that the player read last, in that of Quillon, or in any other
    /// that has something left. Once all is read, the last of them stays.
    /// </summary>
    public static ChapterMasterVO? CurrentChapter()
    {
        var lines = new[] { StoryBannerStatus.Instance.currentBanner, quillon }
            .Concat(Enum.GetValues<ChapterMasterVO.EPISODE_KIND>().Select(static line => (int)line))
            .Where(static line => line is > common and <= quillon)
            .ToList();
        return First([common, .. lines], withoutLastChapter: true) ?? First([.. lines, common], withoutLastChapter: false);

        static ChapterMasterVO? First(IEnumerable<int> lines, bool withoutLastChapter) =>
            lines
                .Select(line => ChapterMasterVO.GetCurrentChapter(line, withoutLastChapter, "", -1))
                .FirstOrDefault(static chapter => chapter is not null);
    }

    /// <param name="onClick">Runs after most buttons: the menu of short ways closes itself that way.</param>
    public void Initialize(Action? onClick)
    {
        this.onClick = onClick;
        ShowRoom();
        if (Node.GetAbove<HomeManager>() != null)
            return;
        _beginnerMissionGuide.Node.Active = false;
        _exchangeBtn.Active = false;
        // There the menu's window begins earlier.
        _doors.Spacing = doorSpacingBesideWindow;
        _doorShelf.Width = doorShelfBesideWindow;
    }

    /// <param name="isStart">Ask the server how far the player is; otherwise what is known counts, if it has changed.</param>
    public void UpdateBattlePassIcon(bool isStart)
    {
        _limitedBattlePass.Node.Active = BattlePassMasterVO.CurrentBattlePassMaster((int)BattlePassMasterVO.Kinds.Limited) is not null;
        if (!isStart && !App.core.playerVO.UpdateBattlePassBadgeFlag)
            return;
        Update(BattlePassMasterVO.Kinds.Normal, _battlePassIcon);
        Update(BattlePassMasterVO.Kinds.Limited, _limitedBattlePass);
        App.core.playerVO.UpdateBattlePassBadgeFlag = false;

        void Update(BattlePassMasterVO.Kinds kind, BattlePassIconManager icon)
        {
            var season = BattlePassMasterVO.CurrentBattlePassMaster((int)kind);
            if (season is not null && isStart && App.loader.IsLoggedIn)
                App.proxy.battlePassProxy.GetBattlePass(season.code, pass =>
                {
                    if (this != null)
                        icon.UpdateBadge(pass);
                });
            else
                icon.UpdateBadge(season is null ? null : App.core.playerVO.CurrentBattlePass((int)kind));
        }
    }

    /// <summary>The beginners' slip shows what is next now.</summary>
    public void UpdateBeginnerMission() => _beginnerMissionGuide.Refresh();

    /// <summary>Folds the beginners' slip. False when it was folded.</summary>
    public bool FoldUp() => _beginnerMissionGuide.FoldUp();

    protected override void OnEnabled() => ShowAppeals();

    protected override void OnStarted()
    {
        chapterMasterVO = CurrentChapter();
        _storyBanner.Initialize();
        if (_beginnerMissionGuide.Node.Active)
        {
            _beginnerMissionGuide.Initialize();
            // The marks for missions follow, also when beginners have none left.
            if (App.loader.IsLoggedIn)
                _beginnerMissionGuide.Ask();
        }
        UpdateBattlePassIcon(isStart: true);
    }

    [Bound]
    private StoryBanner _storyBanner = null!;

    [Bound]
    private Node _exchangeBtn = null!;

    [Bound]
    private Row _doors = null!;

    [Bound]
    private Node _doorShelf = null!;

    [Bound]
    private BattlePassIconManager _battlePassIcon = null!;

    [Bound]
    private BattlePassIconManager _limitedBattlePass = null!;

    [Bound]
    private BeginnerMissionGuideModule _beginnerMissionGuide = null!;

    private Action? onClick;

    private const float doorSpacingBesideWindow = 7;
    private const float doorShelfBesideWindow = 264;

    private const int common = (int)ChapterMasterVO.EPISODE_KIND.COMMON;
    private const int quillon = (int)ChapterMasterVO.EPISODE_KIND.QUILLON;
}
