/*
 * Shows the ranking entry that belongs to one raid quest, or an empty time when there is none.
 * Show looks the entry up and keeps it, and both HasWinner and the detail dialog rely on what the
 * last call found. Owner and members are filled in only when an entry exists; the private Show
 * hides the face of anyone missing.
 */
using Orvane.SceneController;
using Orvane.Util;
using Orvane.VO;
using Scenes.Ranking;
using Scenes.Shared;

namespace Scenes.World;

/// <summary>In place of a raid's quest: who has won it fastest, and how fast.</summary>
public sealed class RaidTimes : Component
{
    public bool HasWinner => entry is not null;

    /// <param name="isLocked">The player can't go there yet, whoever else has won it.</param>
    public void Show(QuestMasterVO quest, TimeAttackRankingResultVO times, bool isLocked)
    {
        // Set as a field for the later tap and as a local for the null checks below; null when no
        // row carries this quest's code.
        var entry = this.entry = times.rankings.Find(row => row.quest_code == quest.code);
        _questNameText.Text = quest.name;
        _lock.Active = isLocked;
        // Apart from the lock above: this one marks that there is no entry to look into, whatever
        // the player may enter.
        _detailLock.Active = entry is null;
        _detailButton.Interactable = entry is not null;
        _topTitleText.Node.Active = _owner.Active = _members.Active = entry is not null;
        _totalTimeText.Text = entry is null ? "--:--.---" : Utils.ConvertMiliSecToTimeStringWithFewSec(entry.total_time);
        // What follows needs an entry; the owner, members and title were hidden above, so their
        // old contents don't show.
        if (entry is null)
            return;
        bool isTop = times.ranking_view_type == (int)TimeAttackRankingResultVO.RANKING_VIEW_TYPE.ForTop;
        _topTitleText.Text = isTop ? "BestTime" : "ClearTime";
        _rankingBase.Picture = entry.GetRankingBaseIcon();
        _rankText.Text = $"{entry.order}";
        _ownerNameText.Text = entry.owner?.name ?? "";
        ShowCrown(entry.owner);
        // The owner has no mark for being lent, hence the null.
        Show(_ownerFace, null, entry.owner);
        Show(_firstFace, _firstNpcMark, entry.member1);
        Show(_secondFace, _secondNpcMark, entry.member2);
    }

    public void OnClickRankingDetailIcon()
    {
        var dialog = Dialogs.New<RaidRankingDetailDialog>();
        // Relies on Show having left the button interactable only with an entry.
        dialog.Init(entry!);
        DialogManager.Open(dialog);
    }

    [Bound]
    private Label _questNameText = null!,
        _topTitleText = null!,
        _totalTimeText = null!,
        _ownerNameText = null!,
        _rankText = null!;

    [Bound]
    private Node _owner = null!,
        _members = null!,
        _detailLock = null!,
        _lock = null!,
        _firstNpcMark = null!,
        _secondNpcMark = null!;

    [Bound]
    private Image _rankingBase = null!,
        _crown = null!;

    [Bound]
    private Button _detailButton = null!;

    [Bound]
    private ProfileFaceIcon _ownerFace = null!,
        _firstFace = null!,
        _secondFace = null!;

    private TimeAttackRankingVO? entry;

    private void ShowCrown(TimeAttackRankingMemberVO? owner)
    {
        _crown.Node.Active = owner is { IsPutCrown: true };
        // An active crown means the pattern above matched, so the owner isn't null here.
        if (_crown.Node.Active)
            _crown.Draw(owner!.GetCrownSprite()!);
    }

    /// <param name="npcMark">Tells that the game has lent him.</param>
    private static void Show(ProfileFaceIcon face, Node? npcMark, TimeAttackRankingMemberVO? member)
    {
        face.Node.Active = member is not null;
        npcMark.Show(member is { npc_flg: true });
        if (member is not null)
            face.Initialize(member.rankingVO, showRank: true);
    }
}
