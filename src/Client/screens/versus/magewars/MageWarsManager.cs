/*
 * Runs the main screen of the war: the player's own standing, the order of the forces, and one
 * list or panel at a time. Initialize must come first; it draws the state and opens a first list.
 * After that the toggles go through Choose to OpenList, which notes the number in prevNum, hides
 * each panel and asks the server; an answer is shown only while prevNum still holds its number.
 * UpdateInfo redraws from the player's data without asking the server, so Reload fetches first and
 * then calls it.
 */
using Orvane.Core;
using Orvane.Extensions;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;

namespace Scenes.MageWars;

/// <summary>How the four forces stand, whose crystal the player can attack, and what has become of earlier attacks.</summary>
public sealed partial class MageWarsManager : Component
{
    /// <summary>Whether the screens show the month's ranking or the week's.</summary>
    public static bool isMonthly
    {
        // Kept in a static of another class, so the choice outlives this component; Initialize
        // sets it back to the month.
        get => MageBattleRankingsResultVO.isMonthly;
        set => MageBattleRankingsResultVO.isMonthly = value;
    }

    /// <summary>What was shown last: 1 to 4 the best of a force, then the lists below; 0 for nothing.</summary>
    public int prevNum { get; private set; }

    /// <summary>
    /// UpdateInfo has to run before the first tab is picked, for it decides which of the two is
    /// active.
    /// </summary>
    public void Initialize()
    {
        isMonthly = true;
        UpdateInfo();
        // The menu leads to the alliances' war alone.
        _menuButton.Active = ClanBattleMasterVO.GetShowClanMaster is not null;
        if (!_menuButton.Active)
            _hint.SetEdges(left: menuEdge, right: hintEdge);
        // Exactly one of these tabs is active here: the random one without a running attack, the
        // other during one.
        var first = _randomTab.Node.Active ? _randomTab : _underAttackTab;
        // The template's own choice is no change.
        if (first.IsOn)
            OpenList(first == _randomTab ? randomTargets : runningAttack);
        else
            first.IsOn = true;
    }

    /// <summary>Shows what the server has told last.</summary>
    public void UpdateInfo()
    {
        var ranking = Player.mage_ranking;
        _monthlyTabText.Text = $"毎月{ranking.monthly.beggining_at_date_time.Day}日更新";
        _weeklyTabText.Text = $"毎週{ranking.weekly.beggining_at_week}曜更新";
        _myPlayerInfo.Iniaitlize(Player);
        var own = Player.mage_ranking.ranking.self_ranking;
        _myPlayerInfo.SetRanking(own.rank);
        _myPlayerInfo.SetBattleResults(own.ranker_battle_result);
        _myPlayerInfo.SetMagePoint(MageWarsPlayerInfo.PointsOf(own));
        bool attacking = Player.battling_guardian.hasBattlingPlayer;
        _randomTab.Node.Active = !attacking;
        _underAttackTab.Node.Active = attacking;
        ShowRest(!attacking);
        ShowForces();
        // The attack has ended while its tab was open. That tab is now hidden, so the choice moves
        // to the random targets.
        if (!attacking && _underAttackTab.IsOn)
            _randomTab.IsOn = true;
    }

    /// <param name="number">As in <see cref="prevNum"/>.</param>
    public void OpenList(int number)
    {
        // Set before any request goes out, because the answers are checked against it. Someone who
        // taps 1 and then 5 gets only the log, even if the ranking arrives last.
        prevNum = number;
        // Everything is hidden at once, and a panel returns only when its own data is there.
        _rankingListScrollView.Show(false);
        _attackInfo.Node.Active = false;
        _offenceListScrollView.Show(false);
        _defenceListScrollView.Show(false);
        _randomList.Node.Active = false;
        var proxy = App.proxy.mageWarsProxy;
        switch (number)
        {
            case >= 1 and <= 4:
                proxy.LoadMageWarsRanking(number, isMonthly, currentRankingMaster?.code, rankings =>
                {
                    if (!IsWaitingFor(number))
                        return;
                    _rankingListScrollView.Show(true);
                    _rankingListScrollView.Init(
                        MageWarsForceSelectScreen.unitGroupDic[number],
                        CreateRankingListItemData(rankings, number),
                        keepPosition: true
                    );
                });
                break;
            // Both logs come from one request; the flag is true for the player's own attacks and
            // false for those made on him.
            case offenceLog or defenceLog:
                proxy.History(number == offenceLog, logs =>
                {
                    if (!IsWaitingFor(number))
                        return;
                    var list = number == offenceLog ? _offenceListScrollView : _defenceListScrollView;
                    list.Show(true);
                    list.Init(logs, keepPosition: true);
                });
                break;
            case randomTargets:
                proxy.SampleTargets(targets =>
                {
                    if (!IsWaitingFor(number))
                        return;
                    _randomList.Node.Active = true;
                    _randomList.animator.Restart();
                    _randomList.Initialize(targets, OpenPartyEditScreen);
                });
                break;
            // Needs no request, since the player's data already holds the running attack. Without
            // an owner no case matches, and all panels stay hidden.
            case runningAttack when Player.battling_guardian.owner_info is { } owner:
                _attackInfo.Node.Active = true;
                _attackInfo.animator.Restart();
                _attackInfo.Initialize(owner, () => OpenBattleingPartyEditScreen(owner.display_id, owner.name), Reload);
                break;
        }
    }

    /// <summary>
    /// Calls OpenList directly, because Choose would turn away the number that is already open.
    /// </summary>
    public void ReloadList()
    {
        if (prevNum != 0)
            OpenList(prevNum);
    }

    public void SetMonthly(bool isOn) => SetPeriod(isOn, monthly: true);

    public void SetWeekly(bool isOn) => SetPeriod(isOn, monthly: false);

    public void OnClickCorvinToggle(bool isOn) => Choose(isOn, 1);

    public void OnClickTalvorToggle(bool isOn) => Choose(isOn, 2);

    public void OnClickMirethToggle(bool isOn) => Choose(isOn, 3);

    public void OnClickQuillonToggle(bool isOn) => Choose(isOn, 4);

    public void OnClickOffenceLogToggle(bool isOn) => Choose(isOn, offenceLog);

    public void OnClickDefenceLogToggle(bool isOn) => Choose(isOn, defenceLog);

    public void OnClickRandomToggle(bool isOn) => Choose(isOn, randomTargets);

    public void OnClickAttackingToggle(bool isOn) => Choose(isOn, runningAttack);

    public void OnClickMenuButton()
    {
        var menu = Dialogs.New<MageWarsMenuDialog>();
        menu.Initialize();
        DialogManager.Open(menu);
    }

    /// <summary>One row for each place, in the order received.</summary>
    public List<MageWarsRankingListItemData> CreateRankingListItemData(List<RankingVO> rankings, int force) =>
        rankings.ConvertAll(ranking => new MageWarsRankingListItemData(ranking, force, () => OpenPartyEditScreen(ranking)));

    /// <summary>
    /// These go on from the forces' 1 to 4, so that one number can name any list in OpenList and
    /// prevNum. A new list needs a number of its own and a case there.
    /// </summary>
    private const int offenceLog = 5;
    private const int defenceLog = 6;
    private const int randomTargets = 7;
    private const int runningAttack = 8;

    /// <summary>Where the row at the foot begins and ends.</summary>
    private const float menuEdge = 12;
    private const float hintEdge = 14;

    [Bound]
    private MageWarsPlayerInfo _myPlayerInfo = null!;

    [Bound]
    private MageWarsRankingListScrollView _rankingListScrollView = null!;

    [Bound]
    private MageWarsLogListScrollView _offenceListScrollView = null!,
        _defenceListScrollView = null!;

    [Bound]
    private MageWarsRandomList _randomList = null!;

    [Bound]
    private MageWarsAttackInfo _attackInfo = null!;

    [Bound]
    private MageWarsForceRankingListItem _corvinTab = null!,
        _talvorTab = null!,
        _mirethTab = null!,
        _quillonTab = null!;

    [Bound]
    private Toggle _randomTab = null!,
        _underAttackTab = null!;

    [Bound]
    private Label _monthlyTabText = null!,
        _weeklyTabText = null!;

    [Bound]
    private Node _remainingTimeParentGO = null!,
        _menuButton = null!,
        _hint = null!;

    [Bound]
    private Countdown _remainingTimeText = null!;

    private static PlayerVO Player => App.core.playerVO;

    private static RankingMasterVO? currentRankingMaster => RankingMasterVO.DefaultCategoryFor((int)RankingVO.KIND.MAGEWARS_MONTHLY, "");

    /// <summary>The player may have gone on to another list, or left, before the answer came.</summary>
    private bool IsWaitingFor(int number) => this != null && prevNum == number;

    /// <summary>
    /// A toggle reports going off as well, which is ignored. A tap on the list already open does
    /// not load it again.
    /// </summary>
    private void Choose(bool isOn, int number)
    {
        if (isOn && prevNum != number)
            OpenList(number);
    }

    private void SetPeriod(bool isOn, bool monthly)
    {
        if (!isOn || isMonthly == monthly)
            return;
        // Must change before ReloadList, which passes the period on with a ranking request.
        isMonthly = monthly;
        UpdateInfo();
        ReloadList();
    }

    /// <summary>
    /// Fetches the standings anew and then redraws. The open list is not loaded again, unless
    /// UpdateInfo moves to another tab.
    /// </summary>
    private void Reload() =>
        App.proxy.mageWarsProxy.ReloadMageRanking(() =>
        {
            if (this != null)
                UpdateInfo();
        });

    /// <summary>After an attack the player rests before the next.</summary>
    private void ShowRest(bool mayAttack)
    {
        var possibleAt = Player.guardian_battle_possible_at_as_date_time;
        // Shown only if no attack is running and the waiting time still lies ahead; the countdown
        // hides it at the end.
        _remainingTimeParentGO.Active = mayAttack && possibleAt > App.Now;
        if (_remainingTimeParentGO.Active)
            _remainingTimeText.Run(possibleAt, ClockOf, () =>
            {
                // The countdown may finish after the row has been destroyed.
                if (_remainingTimeParentGO != null)
                    _remainingTimeParentGO.Active = false;
            });
    }

    /// <summary>The best above. Equal points share a rank, and the next one skips.</summary>
    private void ShowForces()
    {
        var points = Player.mage_ranking.ranking;
        int rank = 1;
        var forces = new[]
        {
            (_corvinTab, points.corvin),
            (_talvorTab, points.talvor),
            (_mirethTab, points.mireth),
            (_quillonTab, points.quillon),
        };
        // Forces with equal points form one group, and the groups run from the highest sum down.
        // Sums of 500, 300, 300 and 100 give the ranks 1, 2, 2 and 4.
        foreach (var equal in forces.GroupBy(static force => force.Item2).OrderByDescending(static group => group.Key))
        {
            foreach (var (tab, sum) in equal)
            {
                // Each tab in turn goes to the last of the four places and pushes the earlier ones
                // up, so after four moves the best stands first. This takes it that the tabs hold
                // the first four places under their parent.
                tab.Node.Index = forces.Length - 1;
                tab.SetData(rank, sum, () => ShortMessage.Show($"{sum.NumberWithDelimiter()}魔導Pt"));
            }
            // Grows by the size of the group: two forces on rank 2 make the next rank 4.
            rank += equal.Count();
        }
    }

    /// <summary>Hours, minutes and seconds; whole days are not told.</summary>
    internal static string ClockOf(TimeSpan left) => $"{left.Hours:00}:{left.Minutes:00}:{left.Seconds:00}";
}
