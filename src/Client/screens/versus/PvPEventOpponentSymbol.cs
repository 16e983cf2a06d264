using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.PvP;

/// <summary>A rival at the gate: whom he brings, how strong he is, and the way into the duel.</summary>
public sealed class PvPEventOpponentSymbol : Component
{
    /// <summary>How the three compare with the player, the strongest first. Nothing opens it; players see the amber button of an even match.</summary>
    public static readonly Dictionary<int, string> rivalStrengthDic = new()
    {
        [0] = "格上",
        [evenMatch] = "同格",
        [2] = "格下",
    };

    /// <param name="choose">Names him as the one who is challenged.</param>
    public void Initialize(PvPRivalListVO rival, Action choose, PvpMasterVO season)
    {
        (myVO, this.choose, master) = (rival, choose, season);
        SetPlayerIcon(rival.favorite_unit_code, rival.rank);
        SetPlayerName(rival.name);
        SetPartyStrength(rival.power);
        // His first three are not yet chosen by how well he duels.
        _even.Active = rival.rival_rank == evenMatch && TutorialDatas.HasHad(TutorialDatas.KIND.PVP);
        ShowClan(rival.clan_code);
        CreateUnitIcon(rival.UnitCodesOf(party: 0));
        // Against nobody there is nothing to fight.
        _battleButton.Interactable = _unitIconList.Count > 0;
    }

    /// <summary>Nobody can be challenged here.</summary>
    public void Lock() => _battleButton.Interactable = _faceButton.Interactable = false;

    public void SetPlayerIcon(string? favoriteUnitCode, int rank)
    {
        _rankText.Text = $"ランク {rank}";
        if (MasterVO.Instance.UnitMasterDic.Find(favoriteUnitCode ?? "") is { } unit)
            _portrait.WhenLoaded<FigureSheet>(unit.face_scene_image_path_none_torn, sheet =>
            {
                _portrait.Sheet = sheet;
                _portrait.Play(FaceSceneAnimator.cACTION_STORY01, loop: true);
            });
    }

    public void SetPlayerName(string name)
    {
        if (string.IsNullOrEmpty(name))
            Utils.Log("名前が設定されていません");
        _playerName.Text = name;
    }

    public void SetPartyStrength(int power) => _partyStrength.Text = $"{power}";

    /// <param name="unitCodes">Those of the main party; "0" for an empty place.</param>
    public void CreateUnitIcon(IEnumerable<string> unitCodes)
    {
        List<string> codes = [.. unitCodes];
        foreach (string code in codes)
            if (code != "0" && !MasterVO.Instance.UnitMasterDic.ContainsKey(code))
                Utils.LogWarning("取得できなかったKey : " + code);
        _unitIconList.Initialize(codes);
    }

    public void SetInflueceIcon(Picture emblem)
    {
        _clanIcon.Picture = emblem;
        _clanIcon.Node.Active = true;
    }

    /// <summary>Nobody goes without what a duel costs.</summary>
    public void OnClickPvPBattleConfirmation()
    {
        var player = App.core.playerVO;
        bool isOfEvent = !string.IsNullOrEmpty(master.event_section_code);
        if (isOfEvent && player.ebpr.Value < 1)
            ShortMessage.Show("マグロ寿司は3時間ごとに1回復します。");
        else if (!isOfEvent && player.bpr.Value < 1)
            BpRecoveryButton.Offer();
        else
            ChooseParty(isOfEvent ? PartyVO.KINDS.PVP_EVENT : PartyVO.KINDS.PVP);
    }

    public Button BattleButton => _battleButton;

    [Bound]
    private Figure _portrait = null!;

    [Bound]
    private Image _clanIcon = null!;

    [Bound]
    private Label _playerName = null!,
        _rankText = null!,
        _partyStrength = null!;

    [Bound]
    private Node _even = null!;

    [Bound]
    private PartyUnitIcon _unitIconList = null!;

    [Bound]
    private Button _battleButton = null!,
        _faceButton = null!;

    /// <summary>The second of three is as strong as the player.</summary>
    private const int evenMatch = 1;

    private PvPRivalListVO myVO = null!;
    private PvpMasterVO master = null!;
    private Action choose = null!;

    private void OnClickFace()
    {
        var dialog = Dialogs.New<PvPEventDetailDialog>();
        dialog.Initialize(myVO, OnClickPvPBattleConfirmation);
        DialogManager.Open(dialog);
    }

    private void ChooseParty(PartyVO.KINDS kind)
    {
        choose();
        var screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(
            myVO.display_id,
            (int)kind,
            partyNum: 1,
            (units, _) => SoloBattleScene.Load(myVO.display_id, (int)kind, units, [], master.code),
            pvp_code: master.code
        );
        screen.Present();
    }

    private void ShowClan(string code)
    {
        var clan = MasterVO.Instance.ClanMasterDic.Find(code);
        _clanIcon.Node.Active = clan is not null && master.event_master is { isOpen: true };
        if (_clanIcon.Node.Active)
            _clanIcon.ShowWhenLoaded(clan!.icon_path);
    }
}
