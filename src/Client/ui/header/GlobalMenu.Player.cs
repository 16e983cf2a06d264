using Orvane.Core;
using Orvane.Extensions;
using Orvane.VO;
using R3;
using Scenes.Shared;

namespace Orvane.SceneController;

// What the player has. The records tell nobody when they change, so the header looks at them once a frame.
public sealed partial class GlobalMenu
{
    /// <summary>Shows a player's values from now on.</summary>
    public void Initialize(PlayerVO? player = null)
    {
        StopFollowing();
        this.player = player ?? App.core.playerVO;
        ShowProfile();
        ShowForceRanking();
        ChangeHedarCanvas(true);
        openRooms = App.core.isExistenceMatchingList.Subscribe(ShowRaidHelp);
        // In battles the header is away, and stamina comes back all the same: whoever has lost may wait there until he can try again.
        recovery = Observable.Interval(TimeSpan.FromSeconds(1)).Subscribe(_ => this.player!.UpdateAp());
    }

    /// <summary>Follows nobody any more, as after the return to the title.</summary>
    public void Dispose()
    {
        StopFollowing();
        _chatWindow.Forget();
    }

    /// <summary>Shows stamina, or on the story's map the rank that the player will have.</summary>
    public void SetHeaderUI() => ShowStoryRank(SceneLoader.Instance.currentSceneName == SceneName.WorldStory);

    internal void ShowStoryRank(bool isStoryMap)
    {
        _stamina.Node.Active = !isStoryMap;
        _storyRank.Node.Active = isStoryMap;
        if (isStoryMap)
            SetExpUI();
    }

    public void SetExpUI()
    {
        var player = App.core.playerVO;
        _storyRank.Show(player.GetWillRank(), player.will_rank_exp);
    }

    public void UpdateProfileRank()
    {
        if (player is not null)
            _profile.Show(player.rank, player.current_rank_exp);
    }

    protected override void OnUpdate()
    {
        if (player is null)
            return;
        if (Changed(ref shownMoney, player.money))
            _coins.Text = player.money.NumberWithDelimiter();
        if (Changed(ref shownPower, player.power))
            _orbs.Text = player.power.NumberWithDelimiter();
        if (Changed(ref shownAp, player.ap) | Changed(ref shownMaxAp, player.max_ap))
            _stamina.Text = StaminaText(player);
        if (Changed(ref shownExp, player.rank_exp))
            UpdateProfileRank();
    }

    protected override void OnDestroyed() => Dispose();

    /// <summary>Red when more can't be gathered, paler when it no longer comes back by itself.</summary>
    internal static string StaminaText(PlayerVO player)
    {
        int ap = player.ap;
        string number =
            ap >= App.core.gameInfoVO.max_ap ? $"<color=#d9153a>{ap}</color>"
            : ap >= player.max_ap ? $"<color=#C73C37>{ap}</color>"
            : $"{ap}";
        return $"{number}/{player.max_ap}";
    }

    [Bound]
    private Purse _stamina = null!;

    [Bound]
    private Purse _coins = null!;

    [Bound]
    private Purse _orbs = null!;

    [Bound]
    private RankGauge _profile = null!;

    [Bound]
    private RankGauge _storyRank = null!;

    [Bound]
    private Label _playerName = null!;

    [Bound]
    private ProfileFaceIcon _profileFaceIcon = null!;

    /// <summary>A title has come that the player has not looked at.</summary>
    [Bound]
    private Node _titleBadge = null!;

    [Bound]
    private ForceRankingBanner _forceRankingBanner = null!;

    [Bound]
    private Animator _raidHelp = null!;

    private PlayerVO? player;
    private IDisposable? openRooms;
    private IDisposable? recovery;
    private int shownAp;
    private int shownMaxAp;
    private int shownMoney;
    private int shownPower;
    private int shownExp;

    private static bool Changed(ref int shown, int value)
    {
        if (shown == value)
            return false;
        shown = value;
        return true;
    }

    internal void ShowProfile()
    {
        if (player is null)
            return;
        _playerName.Text = player.name;
        _profileFaceIcon.Initialize(player, showRank: false);
        _titleBadge.Active = ShownData.HasNotShownTitle;
    }

    /// <summary>Beside the player's face, once he stands in the ranking.</summary>
    private void ShowForceRanking()
    {
        bool isRanked = player?.mage_ranking?.ranking is { self_ranking.rank: > 0 };
        _forceRankingBanner.Node.Active = isRanked && !isRetrunVisible;
        if (isRanked)
            _forceRankingBanner.UpdateBy(player!);
    }

    private void ShowRaidHelp(bool isOpen)
    {
        _raidHelp.Node.Active = isOpen;
        _raidHelp.Play(isOpen ? "RaidButton" : "Default");
    }

    private void StopFollowing()
    {
        player = null;
        openRooms?.Dispose();
        openRooms = null;
        recovery?.Dispose();
        recovery = null;
        (shownAp, shownMaxAp, shownMoney, shownPower, shownExp) = (-1, -1, -1, -1, -1);
    }
}
