using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.UnitList;

namespace Scenes.PvP;

/// <summary>
/// Three parties against three, for a duel that is fought as a quest. Nothing opens it; players put their party together as soon as they have
/// chosen a rival.
/// </summary>
public sealed class PvPBattleConfirmation : Component
{
    /// <summary>The places of the player's fighters; none before he has put his parties together.</summary>
    public List<int> OwnPlaces { get; private set; } = [];

    public void Initialzie()
    {
        OwnPlaces = [];
        SetButtons(hasParty: false);
        foreach (var row in _rivalRows.Concat(_ownRows))
            for (int place = 0; place < PartyVO.MAX_PARTY_UNIT_NUM; place++)
                _CharaBase.Copy(row).Active = true;
        _CharaBase.Active = false;
    }

    /// <summary>The battle begins from there.</summary>
    public void OnPartySetting()
    {
        if (MasterVO.Instance.QuestMasterDic.Find(questCode) is not { } quest)
            return;
        bool isContestOpen = MasterVO.Instance.event_masters.Exists(static row => row is { isOpen: true, isIncludePvpEvent: true });
        int kind = (int)(isContestOpen ? PartyVO.KINDS.PVP : PartyVO.KINDS.PVP_EVENT);
        var screen = Dialogs.New<PartyEditScreen>();
        screen.Initialize(
            questCode,
            kind,
            quest.party_count_limit,
            (units, supporters) => QuestPlayer.Instance.PlayQuest(quest, units, supporters, null, isRetry: false, "", kind),
            onCloseCallback: () =>
            {
                if (this == null)
                    return;
                OwnPlaces.AddRange(Enumerable.Range(0, PartyVO.MAX_PARTY_NUM * PartyVO.MAX_PARTY_UNIT_NUM));
                SetButtons(hasParty: true);
            }
        );
        screen.Present();
    }

    private const string questCode = "11011";

    /// <summary>Hidden; each fighter gets a copy.</summary>
    [Bound]
    private Node _CharaBase = null!;

    [Bound]
    private Node[] _rivalRows = null!,
        _ownRows = null!;

    /// <summary>Lies over the player's parties once he has them: a tap changes them.</summary>
    [Bound]
    private Node _ownParty = null!,
        _partyEditTouchArea = null!;

    [Bound]
    private Button _partyEditButton = null!,
        _startButton = null!;

    private void SetButtons(bool hasParty)
    {
        _ownParty.Active = _startButton.Interactable = hasParty;
        _partyEditButton.Node.Active = !hasParty;
        _partyEditTouchArea.Active = hasParty;
    }
}
