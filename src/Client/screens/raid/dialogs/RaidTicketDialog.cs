/*
 * Shows the item a raid costs beside what the player has, for someone joining a room or for a host
 * opening one. Which of the two it is follows from whether onClickDecide was given to Initialize,
 * and that settles the texts, buttons, size and cost. Joining ends in OnClickDecide; hosting ends
 * in Recruit, which stores the phrase and has it checked before the caller is told. Either way
 * isCreatedParty lets only one tap through.
 */
using System.Numerics;
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared.Icon;

namespace Scenes.Raid;

/// <summary>What a raid asks for, before a room is opened or entered. A host may close his room by a phrase.</summary>
public sealed class RaidTicketDialog : DialogBase
{
    /// <param name="onClickDecide">The player goes into somebody's room; null for a host.</param>
    /// <param name="onClickRecruit">The player opens one: whether it is for his alliance alone. His phrase is saved.</param>
    public void Initialize(RaidMasterVO raid, Action? onClickDecide, Action<bool>? onClickRecruit)
    {
        (this.onClickDecide, this.onClickRecruit) = (onClickDecide, onClickRecruit);
        bool joins = onClickDecide is not null;
        // Both kinds must match, the raid's and its quest's. Such a raid offers a host the
        // alliance button in place of the ordinary one.
        bool isForAlliances = raid is { kind: (int)RaidMasterVO.KIND.Clan, questMaster.kind: (int)QuestMasterVO.KIND.INFLUENCE_RAID };
        string code = joins ? raid.member_required_item_code : raid.required_item_code;
        var item = MasterVO.Instance.ItemMasterDic[code];
        (haveNum, requireNum) = (item.have_num, joins ? raid.member_required_item_num : raid.discountedRequiredItemNum);
        _window.Size = joins ? joinSize : ownerSize;
        _joinDescription.Node.Active = _decideButton.Active = joins;
        _joinDescription.Text = joinDescription.Replace("(itemname)", item.name, StringComparison.Ordinal);
        _ownerDescription.Active = !joins;
        // A host sees exactly one of the two recruit buttons, a guest neither.
        _recruitButton.Node.Active = !joins && !isForAlliances;
        _clanRecruitButton.Node.Active = !joins && isForAlliances;
        // Without an alliance the button stays visible but dead; OnClickDisableClanRecruit holds
        // the message that explains why.
        _clanRecruitButton.Interactable = App.core.playerVO.belongToClan;
        App.prefabs.itemIcon.Create<ItemIcon>(_iconPlace).Initialize(code, iconSize, itemNum: 0);
        _itemNameText.Text = item.name;
        _haveNumText.Text = $"{haveNum}";
        _requireNumText.Text = $"{requireNum}";
        // The hint waits until the dialog has opened. It is for a host in the raid lesson who
        // hasn't fought his first raid.
        if (!joins && !App.core.playerVO.hasFoughtFirstRaid && TutorialPlayer.instance.playingKind == TutorialDatas.KIND.RAID)
            _opendAfterAction += () => TutorialPlayer.instance.dialogmodal.PointAt(_recruitButton);
    }

    public void OnClickDecide()
    {
        if (mode != Mode.Opened || isCreatedParty)
            return;
        // Set before the outcome is known, because the dialog closes in both cases. With 3 items
        // and a need of 5 the player gets the message and onClickDecide isn't called; with 5 of 5
        // it is.
        isCreatedParty = true;
        Close();
        if (haveNum < requireNum)
            ShortMessage.Show("アイテムが不足しています");
        else
            onClickDecide!();
    }

    public void OnClickRecruit() => Recruit(clanOnly: false);

    public void OnClickClanRecruit() => Recruit(clanOnly: true);

    public void OnClickDisableClanRecruit() => ShortMessage.Show("同盟に所属していません");

    /// <summary>The phrase is changed where it is written.</summary>
    public void OnClickChangeKeyRecruit() { }

    public void OnClickBack() => onClickModal();

    private const string joinDescription = "レイドに参加するには(itemname)を消費します。\nよろしいですか？\n（戦闘勝利時に消費されます）";

    private const float iconSize = 84;

    private static readonly Vector2 ownerSize = new(674, 430);
    private static readonly Vector2 joinSize = new(674, 347);

    [Bound]
    private Node _window = null!,
        _ownerDescription = null!,
        _decideButton = null!,
        _iconPlace = null!;

    [Bound]
    private Button _recruitButton = null!,
        _clanRecruitButton = null!;

    [Bound]
    private Label _joinDescription = null!,
        _itemNameText = null!,
        _haveNumText = null!,
        _requireNumText = null!;

    [Bound]
    private TextField _pass = null!;

    private Action? onClickDecide;
    private Action<bool>? onClickRecruit;
    /// <summary>
    /// Both amounts are fixed in Initialize, so OnClickDecide compares the same numbers that the
    /// player sees.
    /// </summary>
    private int haveNum;
    private int requireNum;

    /// <summary>The dialog has done its part: a second tap means nothing.</summary>
    private bool isCreatedParty;

    private void Recruit(bool clanOnly)
    {
        // Saving comes last in the condition because it stores the phrase or shows a message,
        // which a tap at the wrong moment must not do. A phrase of the wrong length leaves the
        // dialog open and isCreatedParty false, so the player can try again.
        if (mode != Mode.Opened || isCreatedParty || !PassPhrase.Save(_pass.Text))
            return;
        isCreatedParty = true;
        var recruit = onClickRecruit;
        Close();
        // An empty phrase passes Save and is sent as null, which means a room without one. The
        // caller is told only from the callback of this check, after the dialog was asked to
        // close.
        App.proxy.matchingProxy.SecretKeyCheck(_pass.Text is { Length: > 0 } phrase ? phrase : null, () => recruit?.Invoke(clanOnly));
    }
}
