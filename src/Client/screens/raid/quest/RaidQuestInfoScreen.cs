/*
 * Shows one raid with its enemy, costs and drops, and leads from there into a room as host or as
 * guest. Initialize takes the quest, derives the raid from it and fills the whole screen; only the
 * costs are drawn again later, through App.core.updateApAction, which Close gives back. A host
 * goes through the ticket dialog and the party screen to a Create request and then EnterRoom. A
 * guest goes through RaidSearchDialog, which calls EnterFoundRoom once he has a place.
 */
using Orvane.Core;
using Orvane.Core.Tutorial;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Ranking;
using Scenes.Shared;
using Scenes.Shared.Icon;
using Scenes.Shared.UnitList;

namespace Scenes.Raid;

/// <summary>The file of a raid: who waits there, what hosts and guests find and pay, and the two ways into a room.</summary>
public sealed class RaidQuestInfoScreen : ScreenBase
{
    /// <param name="viewjoin">The player comes from where raids can be joined.</param>
    /// <param name="onClose">He has gone back.</param>
    public static void Show(QuestMasterVO quest, bool viewjoin, Action? onClose)
    {
        var screen = Dialogs.New<RaidQuestInfoScreen>();
        // The data must be there before the screen opens, since OnStarted reads the quest for the
        // tutorial check.
        screen.Initialize(quest, viewjoin, onClose);
        ScreenManager.Open(screen, backModal: true);
    }

    public static string RankIsTooLow(RaidMasterVO raid) => $"ランク{raid.required_rank}から入れます";

    /// <summary>
    /// Both master fields are set before anything is drawn, because ShowEnemy, ShowCosts and the
    /// drop lists all read them.
    /// </summary>
    public void Initialize(QuestMasterVO questMasterVO, bool viewjoin, Action? onClose)
    {
        (this.questMasterVO, joinButtonFlg, onCloseCallback) = (questMasterVO, viewjoin, onClose);
        // The first target code alone decides which raid is shown; a quest without target codes
        // fails here.
        raidMasterVO = MasterVO.Instance.RaidMasterDic[questMasterVO.target_codes[0]];
        _titleText.Text = questMasterVO.Under(questMasterVO.RaidGroupMasterVO?.name);
        _raidRanking.Init(questMasterVO);
        ShowEnemy(raidMasterVO.enemyUnitMaster);
        ShowCosts();
        _ownerCostIcon.ListenToTaps(() => OnClickItemIcon(OwnerItem.code));
        _memberCostIcon.ListenToTaps(() => OnClickItemIcon(MemberItem.code));
        _beginnerBonusBanner.Node.Active = false;
        // The banner turns itself on only if the quest has beginner bonuses left; at zero it stays
        // hidden.
        _beginnerBonusBanner.InitializeStandBy(questMasterVO);
        Show(_ownerDrops, DropItem.DropType.OWNER);
        Show(_memberDrops, DropItem.DropType.MEMBER);
        // What is bought meanwhile counts at once.
        App.core.updateApAction = ShowCosts;
    }

    public override void Close()
    {
        base.Close();
        // Delegates are equal when target and method are, so this clears only the hook of this
        // very screen. If another screen has put its own there meanwhile, that one stays.
        if (App.core.updateApAction == ShowCosts)
            App.core.updateApAction = null;
        onCloseCallback?.Invoke();
    }

    public void Leave() => onReturnClick();

    /// <summary>Opens a room.</summary>
    public void OnClickRecruitButton()
    {
        // The dialog gets OpenPartyEditForRecruit as its callback, and its answer decides whether
        // the room is for the clan only.
        var dialog = Dialogs.New<RaidTicketDialog>();
        dialog.Initialize(raidMasterVO, null, OpenPartyEditForRecruit);
        DialogManager.Open(dialog);
    }

    /// <summary>Into somebody else's room, whichever has a free place.</summary>
    public void OnClickJoinButton()
    {
        if (!Ways.IsUnlockTutorial(Place.RaidRooms))
            return;
        // The group filter is reset only for a player who comes from elsewhere; one who comes from
        // where raids can be joined keeps his choice.
        if (!joinButtonFlg)
            FilterStatus.Instance.raid_group = 0;
        var search = Dialogs.New<RaidSearchDialog>();
        search.Initialize(questMasterVO, EnterFoundRoom);
        DialogManager.Open(search);
    }

    public void OnClickTipsButton() => TipsDialog.Show(questMasterVO.description);

    /// <summary>Nothing calls it: <see cref="RaidRanking"/> leads to the fastest.</summary>
    public void OnClickRankingButton() => ShortMessage.Show("未実装");

    public void OnClickDisableBattleButton() => ShortMessage.Show(WhatIsMissing(OwnerItem));

    public void OnClickDisableJoinButton() => ShortMessage.Show(WhatIsMissing(MemberItem));

    public void OnClickRaidEnemy()
    {
        var dialog = Dialogs.New<EnemyInfoDialog>();
        dialog.Initialize(raidMasterVO.enemyUnitMaster);
        DialogManager.Open(dialog);
    }

    public void OnClickItemIcon(string code) => DialogManager.OpenItemDetailDialog(code);

    protected override void OnStarted() => CheckTutorial();

    [Bound]
    private Label _titleText = null!,
        _enemyNameText = null!,
        _descriptionText = null!,
        _ownerCostText = null!,
        _memberCostText = null!,
        _discountText = null!;

    [Bound]
    private BattleFilePicture _picture = null!;

    [Bound]
    private AttrIcon _barrierIcon = null!;

    [Bound]
    private Image _ownerCostIcon = null!,
        _memberCostIcon = null!;

    [Bound]
    private Node _barrier = null!,
        _discount = null!;

    [Bound]
    private FindList _ownerDrops = null!,
        _memberDrops = null!;

    [Bound]
    private Button _recruitButton = null!,
        _joinButton = null!;

    [Bound]
    private BeginnerBonusBanner _beginnerBonusBanner = null!;

    [Bound]
    private RaidRanking _raidRanking = null!;

    private QuestMasterVO questMasterVO = null!;
    private RaidMasterVO raidMasterVO = null!;
    private bool joinButtonFlg = true;
    private Action? onCloseCallback;

    /// <summary>
    /// Looked up anew at each read, so ShowCosts and WhatIsMissing work with the amount held at
    /// that moment.
    /// </summary>
    private ItemMasterVO OwnerItem => MasterVO.Instance.ItemMasterDic[raidMasterVO.required_item_code];

    private ItemMasterVO MemberItem => MasterVO.Instance.ItemMasterDic[raidMasterVO.member_required_item_code];

    /// <summary>
    /// The required rank itself is enough: with 10 required, rank 10 may enter and rank 9 may not.
    /// </summary>
    private bool IsRankHighEnough => App.core.playerVO.rank >= raidMasterVO.required_rank;

    /// <summary>
    /// Rank goes before items: a player who lacks both is told only of the rank, since more items
    /// would not let him in.
    /// </summary>
    private string WhatIsMissing(ItemMasterVO item) => IsRankHighEnough ? item.name + "が足りません" : RankIsTooLow(raidMasterVO);

    private void ShowEnemy(EnemyUnitMasterVO enemy)
    {
        _picture.Show(questMasterVO.image_name?.FirstOrDefault(), [enemy]);
        _enemyNameText.Text = enemy.name;
        // The enemy's own description wins; the raid's stands in when that is null or empty.
        _descriptionText.Text = string.IsNullOrEmpty(enemy.description) ? raidMasterVO.description : enemy.description;
        // Kind 0 means no barrier, and the icon is then left unset under its hidden node.
        _barrier.Active = enemy.attribute_barrier_kind != 0;
        if (_barrier.Active)
            _barrierIcon.Set(enemy.attribute_barrier_kind);
    }

    /// <summary>
    /// Can run any number of times: it sets each text, icon and button from the current amounts and
    /// keeps nothing from the last run. Only the host's price knows a discount; guests pay the
    /// plain number.
    /// </summary>
    private void ShowCosts()
    {
        var (owner, member) = (OwnerItem, MemberItem);
        int required = raidMasterVO.discountedRequiredItemNum;
        bool isDiscounted = raidMasterVO.enableDiscounted;
        _ownerCostIcon.DrawWhenLoaded(owner.asset_bundle_icon_path);
        _memberCostIcon.DrawWhenLoaded(member.asset_bundle_icon_path);
        _ownerCostText.Text = Held(owner, required) + (isDiscounted ? $"<color={HeldAmount.Discounted}>{required}</color>" : $"{required}");
        _memberCostText.Text = Held(member, raidMasterVO.member_required_item_num) + raidMasterVO.member_required_item_num;
        _discount.Active = isDiscounted;
        if (isDiscounted)
            _discountText.Text = $"割引 1/{raidMasterVO.ownerRequiredItemDiscountRate}";
        // The button is measured against the same discounted number that the text shows, so the
        // two cannot disagree. Holding exactly that number is enough.
        _recruitButton.Interactable = IsRankHighEnough && owner.have_num >= required;
        _joinButton.Interactable = IsRankHighEnough && raidMasterVO.CanPayAsMember;
    }

    /// <summary>
    /// Gives the part before the price, slash included. Holding 2 of 3 gives a coloured 2 and a
    /// slash; holding 3 of 3 gives a plain "3/". The caller adds the price.
    /// </summary>
    private static string Held(ItemMasterVO item, int required) =>
        item.have_num < required ? $"<color={HeldAmount.Lacking}>{item.have_num}</color>/" : $"{item.have_num}/";

    /// <summary>What only a special fighter or weapon brings comes first, for hosts and guests alike.</summary>
    private void Show(FindList list, DropItem.DropType own)
    {
        list.Clear(tellsWhenEmpty: questMasterVO.money == 0);
        // The drops come from the raid's own quest where it has one, else from the quest shown.
        // Special drops pass the filter in both lists, ordinary ones only in the list of their
        // type. The sort is stable, so drops of equal SortOrder keep their given order.
        list.AddBest(
            (raidMasterVO.questMaster ?? questMasterVO)
                .currentDropItemMasters.Where(drop =>
                    drop.drop_type == (int)own
                    || drop.drop_type is (int)DropItem.DropType.UNIT_SPECIAL or (int)DropItem.DropType.WEAPON_SPECIAL
                )
                .OrderBy(static drop => drop.SortOrder)
        );
    }

    private void OpenPartyEditForRecruit(bool clanOnly)
    {
        // The ticket dialog calls back later, when this screen may be gone already.
        if (this == null)
            return;
        var parties = Dialogs.New<PartyEditScreen>();
        // The inner function runs when the party is confirmed, not when the screen is set up.
        // Secret key and comment are therefore read at that moment, and a comment changed on the
        // party screen still reaches the server. A clan code is sent only for a clan room,
        // otherwise null.
        parties.Initialize(
            questMasterVO.code,
            PartyEditScreen.PARTY_KIND_FOR_RAID,
            partyNum: 1,
            (unitIds, supportUnitIds) =>
                App.proxy.matchingProxy.Create(
                    questMasterVO.code,
                    unitIds,
                    supportUnitIds,
                    SecretRoomKey.Instance.secretKey,
                    RaidCommentText.Instance.commentText,
                    clanOnly ? App.core.playerVO.clan_code : null,
                    leaderIndex: 0,
                    _ => EnterRoom()
                ),
            beginnerKind: questMasterVO.isBeginnerBonus
                ? PartyEditScreen.BEGINNERBONUS_KIND.HOLD
                : PartyEditScreen.BEGINNERBONUS_KIND.NON_BUFF
        );
        parties.DisplayCommentButton();
        parties.Present();
    }

    /// <summary>The parties have done their part.</summary>
    private void EnterRoom()
    {
        // Goes back one step before the lobby opens, whereas EnterFoundRoom leaves through
        // onReturnClick and closes all dialogs.
        ScreenManager.Return();
        RaidLobbyScreen.Show(questMasterVO.code);
    }

    private void EnterFoundRoom()
    {
        onReturnClick();
        // Those that have led to the file are in sight again, and would lie over the room.
        DialogManager.CloseAll();
        RaidLobbyScreen.Show(questMasterVO.code);
    }

    /// <summary>The first raid is one's own: the hand leads to its room.</summary>
    private void CheckTutorial()
    {
        // Both must hold: the player has yet to fight a first raid, and this is the tutorial's
        // quest.
        if (App.core.playerVO.hasFoughtFirstRaid || questMasterVO.code != TutorialDatas.TUTORIAL_RAID_CODE)
            return;
        var hand = TutorialPlayer.instance.modal;
        hand.TouchInvalid(false);
        var dialog = Dialogs.New<NavigationMessageDialog>();
        dialog.Initialize(TutorialDatas.naviTextList[TutorialDatas.KIND.RAID][0], () => hand.PointAt(_recruitButton));
        DialogManager.Open(dialog);
    }
}
