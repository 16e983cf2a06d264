using Orvane.Core;
using Orvane.VO;

namespace Scenes.InfluenceBattle;

/// <summary>
/// The lot that assigns an alliance: a quill turns on a dial and comes to rest over one of them. The server has drawn already; the quill only
/// shows what.
/// </summary>
public sealed class InfluenceSelectedNeedleSpin : Component
{
    /// <param name="eventMaster">Its alliances stand round the dial, in the order of their rows.</param>
    /// <param name="endCallBack">Runs when the player leaves.</param>
    public void Initialize(EventMasterVO eventMaster, Action endCallBack)
    {
        this.endCallBack = endCallBack;
        ShowAlliances(eventMaster.clanMasters);
        // The place is left by itself when the server refuses.
        App.proxy.clanProxy.Join(clan =>
        {
            if (this != null)
                Decide(clan);
        });
    }

    public void ShowAlliances(List<ClanMasterVO> clans)
    {
        clanMasters = clans;
        _influenceView.Active = false;
        foreach (var (place, corner) in _corners.Index())
            corner.Show(clans.ElementAtOrDefault(place));
        foreach (var (sign, clan) in _signs.Zip(clans))
            sign.DrawWhenLoaded(clan.icon_path);
    }

    /// <summary>Where the quill will stop: after ten turns, somewhere over the alliance that was drawn.</summary>
    public void Decide(string clanCode)
    {
        cranNum = clanMasters.FindIndex(clan => clan.code == clanCode);
        goalDeg = GoalOf(cranNum, clanMasters.Count, App.Chance.NextSingle());
    }

    /// <summary>Each alliance has an equal share of the dial. The first lies to the left of the top, the others follow clockwise.</summary>
    /// <param name="share">How far into its part, from 0 to 1.</param>
    public static float GoalOf(int clan, int clans, float share) => 360f / clans * (share - clan) - turns * 360;

    /// <summary>The first tap starts the quill; one after it has come to rest shows what it has decided.</summary>
    public void OnClick()
    {
        if (cranNum < 0)
            return;
        if (isSpin)
            Spin();
        else if (isTransition)
            ShowResult();
    }

    /// <summary>Also before the quill has turned.</summary>
    public void ShowResult()
    {
        if (_influenceView.Active)
            return;
        var clan = clanMasters[cranNum];
        if (cranNum < _corners.Count)
            _chosen.Sheet = _corners[cranNum].Speaker;
        _chosen.Play(InfluenceCorner.Motion, loop: true);
        _chosenName.Text = clan.name;
        _text.Text = $"あなたの勢力は「{clan.name}」に決まりました。\n同士と共に高みを目指し、励みましょう。";
        _influenceView.Active = true;
        _influenceViewAnim.Play(resultStates.ElementAtOrDefault(cranNum) ?? "");
    }

    public void OnClickEnd() => App.Instance!.MatchingListFayeUpdate(endCallBack);

    private const int turns = 10;
    private const float spinSeconds = 10;

    /// <summary>The parameter of the hint, and its two values.</summary>
    private const string hintState = "AnimationState";
    private const int spinning = 1;
    private const int decided = 2;

    /// <summary>The drawn one comes out of its own corner.</summary>
    private static readonly string[] resultStates =
    [
        "SelectedTeam@UpperLeft",
        "SelectedTeam@UpperRight",
        "SelectedTeam@BottomRight",
        "SelectedTeam@BottomLeft",
    ];

    [Bound]
    private List<InfluenceCorner> _corners = [];

    [Bound]
    private List<Image> _signs = [];

    [Bound]
    private Node _needle = null!,
        _influenceView = null!;

    [Bound]
    private Animator _touchScreenAnim = null!,
        _influenceViewAnim = null!;

    [Bound]
    private Figure _chosen = null!;

    [Bound]
    private Label _chosenName = null!,
        _text = null!;

    private List<ClanMasterVO> clanMasters = [];

    /// <summary>Which of them was drawn; below 0 until the server has told.</summary>
    private int cranNum = -1;
    private float goalDeg;

    /// <summary>The quill waits for its tap.</summary>
    private bool isSpin = true;

    /// <summary>Whether the needle has come to rest.</summary>
    private bool isTransition;
    private Action? endCallBack;

    private void Spin()
    {
        isSpin = false;
        SoundManager.Instance.LoadAndPlaySE("se_sy_roulette");
        _touchScreenAnim.SetNumber(hintState, spinning);
        Tween
            .Turn(_needle, goalDeg, spinSeconds)
            .Ease(Easing.QuadInOut)
            .Then(() =>
            {
                isTransition = true;
                _touchScreenAnim.SetNumber(hintState, decided);
            })
            .Start();
    }
}
