/*
 * Lets the player put together a party for one camp and send it off. Initialize fills the dialog
 * and hands partyUnits to the list of fighters, whose taps come back through setUnitCallBack. Each
 * change of the party updates its faces and then, through ApplyPartyBonusRatio, the ticks and the
 * success rate. OnClickStartButton checks the party and the time and asks the server; its answer
 * closes this dialog and opens the one for the running camp. The number of things spent on
 * shortening is kept here until then.
 */
using Orvane.Core;
using Orvane.SceneController;
using Orvane.UI;
using Orvane.VO;
using Rules.Formulas;
using Scenes.Garden.UnitList;
using Scenes.Shared.Icon;
using Scenes.Shared.RewardItemList;

namespace Scenes.Garden.TrainingCamp;

/// <summary>Who goes to a camp, what makes a great success likelier, and what it may bring.</summary>
public sealed class TrainingCampDetailDialog : DialogBase
{
    /// <param name="onCallBack">Runs when the party has left and the player has seen it.</param>
    public void Initialize(
        TrainingCampMasterVO trainingCampMasterVO,
        Action? updateBadgeCallback,
        Action? onCallBack,
        Action<bool>? changeColliderCallback
    )
    {
        // Meant to run once for each dialog, since the lines in bonusTexts are added and never
        // cleared. The callbacks are only kept here; onCallBack and changeColliderCallback go on
        // to the running dialog.
        this.trainingCampMasterVO = trainingCampMasterVO;
        (this.updateBadgeCallback, this.onCallBack, this.changeColliderCallback) = (
            updateBadgeCallback,
            onCallBack,
            changeColliderCallback
        );
        _headerText.Text = trainingCampMasterVO.name;
        _picture.ShowWhenLoaded(trainingCampMasterVO.backGroundPath);
        _requiredTimeText.Text = trainingCampMasterVO.RequiredTime;
        Dialogs.New<RewardItemGroup>().Initialize(trainingCampMasterVO.reward_item_masters, _rewardItemGroupParent, itemIconSize);
        bonusList = MasterVO.Instance.training_camp_party_bonus_masters.FindAll(bonus =>
            trainingCampMasterVO.party_bonus_codes.Contains(bonus.code)
        );
        // One line for each bonus, in the order of bonusList: ApplyPartyBonusRatio finds a line by
        // the place of its bonus.
        foreach (var bonus in bonusList)
            bonusTexts.Add(AddBonus(bonus));
        // Nobody has been chosen yet, so the base rate stands alone.
        ShowRate(trainingCampMasterVO.base_success_ratio);
        _gardenUnitListWindow.Initialize(
            App.core.unitVOs,
            App.core.gardenVOs[0],
            partyUnits,
            null,
            null,
            null,
            setUnitCallBack,
            isTrainingCamp: true
        );
        _gardenUnitListWindow.Show();
        _leftTimerParent.Active = trainingCampMasterVO.IsLimited;
        // When the time is up only the display changes. The start button compares the end with the
        // clock for itself.
        if (trainingCampMasterVO.IsLimited)
            _leftTimer.Initialize(trainingCampMasterVO.endAt, () =>
            {
                _leftTimerParent.Active = false;
                _expiredTextGameObject.Active = true;
            });
    }

    public override float modalAlpha => 0;

    /// <summary>A tap lets somebody join, or takes him out again.</summary>
    public void setUnitCallBack(UnitVO unitVO)
    {
        // Taking out is asked first, so that a full party can still be reduced. The limit holds
        // only for those who join.
        if (partyUnits.Contains(unitVO))
            RemoveUnit(unitVO);
        else if (partyUnits.Count < PartySize)
        {
            partyUnits.Add(unitVO);
            AddFace(unitVO);
            ApplyPartyBonusRatio(bonusList);
        }
        else
            ShortMessage.Show($"出撃できる闘士は{PartySize}体までです");
    }

    /// <summary>
    /// Called from the list and from a tap on the face. It leaves the list as it is; the face's tap
    /// has to refresh that itself.
    /// </summary>
    public void RemoveUnit(UnitVO unitVO)
    {
        partyUnits.Remove(unitVO);
        DestroyFaceIcon(unitVO.unit_code);
        ApplyPartyBonusRatio(bonusList);
    }

    public void DestroyFaceIcon(string unitCode)
    {
        // A code without a face is passed over. The entry leaves the dictionary together with its
        // icon, so the same fighter can be chosen again.
        if (iconDict.Remove(unitCode, out var icon))
            icon.Node.DestroyNow();
    }

    /// <summary>Marks the wishes that the party meets, and tells how likely a great success is with them.</summary>
    public void ApplyPartyBonusRatio(List<TrainingCampPartyBonusMasterVO> bonuses)
    {
        // Counted anew from the base each time, so nothing has to be subtracted when somebody
        // leaves. With a base of 10 and bonuses of 5, 20 and 15, of which the first and last are
        // met, the rate is 30. The list must have the order of bonusTexts.
        int rate = trainingCampMasterVO.base_success_ratio;
        var party = partyUnits.ConvertAll(MemberOf);
        foreach (var (place, bonus) in bonuses.Index())
        {
            bool isMet = CampBonus.IsMet(bonus.kind, bonus.kind_values ?? [], bonus.kind_codes ?? [], bonus.target_num, party);
            bonusTexts[place].Find("Tick")!.Active = isMet;
            if (isMet)
                rate += bonus.success_ratio;
        }
        ShowRate(rate);
    }

    public void OnClickStartButton()
    {
        // Only a full party may go. With a size of 5 and 3 chosen, the message asks for 2 more.
        if (partyUnits.Count != PartySize)
        {
            ShortMessage.Show($"出撃する闘士をあと{PartySize - partyUnits.Count}体編成してください");
            return;
        }
        // The party must be back by the end of a limited camp; exactly at the end is still
        // allowed. Four hours until 18:00 can start at 14:00, but not a minute later. RequiredTime
        // takes the shortening into account.
        if (trainingCampMasterVO.IsLimited && App.Now + RequiredTime > trainingCampMasterVO.endAt)
        {
            ShortMessage.Show("合宿開催終了時刻を過ぎるため、出撃できません");
            return;
        }
        // Fighters go by their own id, not by unit_code. Without shortening the item's code is
        // null, and the dialog stays open until showRunningDialog gets the party.
        App.proxy.trainingCampProxy.StartTrainingCamp(
            trainingCampMasterVO.code,
            partyUnits.ConvertAll(static unit => unit.id),
            shortenedItemNum,
            shortenedItemNum > 0 ? TrainingCampShortenedDialog.TimeSavingItem.code : null,
            showRunningDialog,
            updateBadgeCallback
        );
    }

    public void OnClickShortenedButton()
    {
        // The party has not left yet, hence isRunning is false. The choice comes back through
        // updateItemNumAndTime and is sent along with the start.
        var dialog = Dialogs.New<TrainingCampShortenedDialog>();
        dialog.Initialize(updateItemNumAndTime, null, trainingCampMasterVO, isRunning: false, null, null);
        DialogManager.Open(dialog);
    }

    /// <summary>Notes how many things are spent to shorten the training camp, and how long it will take.</summary>
    public void updateItemNumAndTime(int itemNum, string time) => (shortenedItemNum, _requiredTimeText.Text) = (itemNum, time);

    private const float itemIconSize = 54;

    [Bound]
    private Label _headerText = null!,
        _successRateText = null!,
        _requiredTimeText = null!;

    [Bound]
    private Image _picture = null!;

    [Bound]
    private TrainingCampCountdownTimer _leftTimer = null!;

    [Bound]
    private Node _leftTimerParent = null!,
        _expiredTextGameObject = null!,
        _rewardItemGroupParent = null!,
        _faceIconParent = null!;

    /// <summary>Copied for each wish.</summary>
    [Bound]
    private Node _bonus = null!;

    [Bound]
    private GardenUnitListWindow _gardenUnitListWindow = null!;

    [Bound]
    private Template _faceIcon = null!;

    private readonly List<Node> bonusTexts = [];
    private readonly Dictionary<string, SimpleUnitIcon> iconDict = [];

    /// <summary>In the order in which they were chosen; the list of fighters reads it too.</summary>
    private readonly List<UnitVO> partyUnits = [];

    private List<TrainingCampPartyBonusMasterVO> bonusList = [];
    private TrainingCampMasterVO trainingCampMasterVO = null!;
    private int shortenedItemNum;
    private Action? updateBadgeCallback;
    private Action? onCallBack;
    private Action<bool>? changeColliderCallback;

    /// <summary>
    /// Read afresh at each use, so the limit, the check at the start and both messages agree.
    /// </summary>
    private static int PartySize => App.core.gameInfoVO.training_camp_unit_max_count;

    /// <summary>With what is spent to have them back earlier.</summary>
    private TimeSpan RequiredTime =>
        TrainingCampShortenedDialog.After(TimeSpan.FromHours(trainingCampMasterVO.required_hour), shortenedItemNum);

    /// <summary>
    /// Reduces a fighter to the values that CampBonus compares. They are passed by position, so
    /// their order has to follow CampMember. Without a SpecialLevelGroupVO the level counts as 0.
    /// </summary>
    private static CampMember MemberOf(UnitVO unit) =>
        new(
            unit.unit_code,
            unit.attribute_kind,
            unit.unitMaster.cost,
            unit.job_level,
            unit.grade,
            (int)unit.soulGradeColor,
            unit.unitMaster.additional_roles,
            unit.unitMaster.forceGroup,
            unit.SpecialLevelGroupVO?.level ?? 0
        );

    /// <summary>
    /// The pattern must hold a "BonusText" with a label, and a "Tick" that ApplyPartyBonusRatio
    /// looks up later. The copy is switched on by itself, so the pattern can stay hidden.
    /// </summary>
    private Node AddBonus(TrainingCampPartyBonusMasterVO bonus)
    {
        var line = _bonus.Copy(_bonus.Parent);
        line.Active = true;
        line.Find("BonusText")!.Get<Label>()!.Text = bonus.description;
        return line;
    }

    private void AddFace(UnitVO unit)
    {
        var face = _faceIcon.Create<SimpleUnitIcon>(_faceIconParent);
        face.Set(unit.unitMaster.code);
        // This tap does not come from the list, so the list must be told to draw its choice anew
        // after the fighter has left.
        face.ListenToTaps(() =>
        {
            RemoveUnit(unit);
            _gardenUnitListWindow.UpdateContent();
        });
        face.Get<MyButton>()!.seKind = MyButton.SE_KIND.SELECT;
        iconDict[unit.unit_code] = face;
    }

    private void ShowRate(int rate) => _successRateText.Text = App.core.GetRateLabel(rate);

    private void showRunningDialog(TrainingCampPartyVO party)
    {
        // This dialog goes before the next one opens, so closing the running camp does not lead
        // back to a party that has already left.
        Close();
        var dialog = Dialogs.New<TrainingCampRunningDialog>();
        dialog.Initialize(party, updateBadgeCallback, onCallBack, changeColliderCallback);
        DialogManager.Open(dialog);
    }
}
