/*
 * Holds the state of every badge as reactive properties that screens can subscribe to. Update
 * takes one kind, computes its check and writes the result into the matching property; UpdateAll,
 * UpdateAllForHome and UpdateAchievement are just different selections of kinds passed to it.
 * Nothing refreshes by itself, so whoever changes the data behind a badge has to call Update for
 * each kind that depends on it. The server's counts take another way: UpdateBy or deserialization
 * fills the plain fields, and OnAfterDeserialize passes the presents on to their property.
 */
using Newtonsoft.Json.Linq;
using R3;

namespace Orvane.VO;

/// <summary>
/// The marks and numbers on the buttons of the home screen and the menus. The server counts presents and invitations;
/// everything else is found out here, for the kinds that a screen asks for.
/// </summary>
public partial class BadgeVO : IRecordHooks
{
    /// <summary>
    /// The plain number as the server sends it. Setting it alone notifies nobody:
    /// OnAfterDeserialize must follow to carry it into presentProperty.
    /// </summary>
    public int present;
    public int guild_invitation;

    /// <summary>
    /// Assigning an equal value does not notify subscribers, so repeated updates with the same
    /// result cost the screens nothing.
    /// </summary>
    public ReactiveProperty<bool> unit = new(false);
    public ReactiveProperty<bool> gacha = new(false);
    public ReactiveProperty<int> bounty = new(0);
    public ReactiveProperty<int> achievement = new(0);
    public ReactiveProperty<int> presentProperty = new(0);
    public ReactiveProperty<int> tower = new(0);
    public ReactiveProperty<bool> information = new(false);
    public ReactiveProperty<bool> mainQuest = new(false);
    public ReactiveProperty<bool> world = new(false);
    public ReactiveProperty<bool> garden = new(false);
    public ReactiveProperty<bool> mageWar = new(false);
    public ReactiveProperty<int> achievementAndBounty = new(0);
    public ReactiveProperty<int> achievementInBook = new(0);
    public ReactiveProperty<bool> shop = new(false);
    public ReactiveProperty<bool> clanPt = new(false);
    public ReactiveProperty<bool> box = new(false);
    public ReactiveProperty<bool> kizuna = new(false);
    public ReactiveProperty<bool> events = new(false);
    public ReactiveProperty<bool> slope = new(false);
    public ReactiveProperty<bool> free = new(false);
    public ReactiveProperty<bool> questList = new(false);
    public ReactiveProperty<int> memorialAchivement = new(0);
    public ReactiveProperty<int> haveMemorialPack = new(0);
    public ReactiveProperty<bool> scoreAttack = new(false);
    public ReactiveProperty<bool> unitTrade = new(false);
    public ReactiveProperty<int> rankUpPack = new(0);

    /// <summary>
    /// What UpdateAllForHome refreshes. Present and Information have no case in Update, so their
    /// entries change nothing; their values arrive through UpdateBy and UpdateInformation. Kizuna,
    /// Event, Slope, Free and ScoreAttack can be absent because QuestList runs their checks itself.
    /// </summary>
    public static readonly List<Kinds> HomeSceneKinds =
    [
        Kinds.Unit,
        Kinds.Present,
        Kinds.Information,
        Kinds.Achievement,
        Kinds.Garden,
        Kinds.Achievement_And_Bounty,
        Kinds.Book_Achievement,
        Kinds.QuestList,
        Kinds.Gacha,
        Kinds.MemorialAchivement,
        Kinds.HaveMemorialPack,
        Kinds.UnitTrade,
        Kinds.RankUpPack,
    ];

    /// <summary>
    /// The numbers must stay without gaps, since UpdateAll counts from Unit to RankUpPack. A kind
    /// added after RankUpPack is reached only if that loop's end moves with it.
    /// </summary>
    public enum Kinds
    {
        Unit = 1,
        Gacha = 2,
        Bounty = 3,
        Achievement = 4,
        Present = 5,
        Tower = 6,
        Information = 7,
        MainQuest = 8,
        World = 9,
        Garden = 10,
        MageWar = 11,
        Achievement_And_Bounty = 12,
        Book_Achievement = 13,
        Shop = 14,
        ClanPT = 15,
        Box = 16,
        Kizuna = 17,
        Event = 18,
        Slope = 19,
        Free = 20,
        QuestList = 21,
        MemorialAchivement = 22,
        HaveMemorialPack = 23,
        ScoreAttack = 24,
        UnitTrade = 25,
        RankUpPack = 26,
    }

    /// <summary>Finds the badge out anew; a kind that only the server knows stays as it is.</summary>
    public void Update(Kinds kind)
    {
        // There is no default case: a kind without a branch, such as Bounty, World or Box, passes
        // through silently and its property keeps its value. A new kind therefore needs its own
        // branch here before its badge can move.
        switch (kind)
        {
            case Kinds.Unit:
                unit.Value = HasAbleToEnhanceUnit;
                break;
            case Kinds.Gacha:
                // The mark follows open limited gachas only; whether the player can pay for a draw
                // is answered apart from it, by GachaCount.
                gacha.Value = IsLimitedAvailable;
                break;
            case Kinds.Achievement:
                achievement.Value = AchievementRewardCount;
                break;
            case Kinds.MainQuest:
                mainQuest.Value = HasNewMainQuest;
                break;
            case Kinds.Garden:
                garden.Value = CheckCompletedTrainingCamps;
                break;
            case Kinds.Achievement_And_Bounty:
                // One number for both lists: 3 missions and 2 bounties to collect show 5. It has
                // to be refreshed when either side changes, as TakeBounties does for the bounties.
                achievementAndBounty.Value = AchievementRewardCount + BountyRewardCount;
                break;
            case Kinds.Book_Achievement:
                achievementInBook.Value = BookAchievementRewardCount;
                break;
            case Kinds.Kizuna:
                kizuna.Value = CheckKizuna;
                break;
            case Kinds.Event:
                events.Value = CheckEvents;
                break;
            case Kinds.Slope:
                slope.Value = CheckSlope;
                break;
            case Kinds.Free:
                free.Value = CheckFree;
                break;
            case Kinds.QuestList:
                // Runs the checks again instead of reading kizuna, slope and the other properties,
                // so it does not matter whether those were updated before.
                questList.Value = CheckQuestList;
                break;
            case Kinds.MemorialAchivement:
                memorialAchivement.Value = MemorialAchievementRewardCount;
                break;
            case Kinds.HaveMemorialPack:
                haveMemorialPack.Value = HaveMemorialPackRewardCount;
                break;
            case Kinds.ScoreAttack:
                scoreAttack.Value = CheckScoreAttack;
                break;
            case Kinds.UnitTrade:
                unitTrade.Value = CheckUnitTrade;
                break;
            case Kinds.RankUpPack:
                rankUpPack.Value = existPayableRankUpPack;
                break;
        }
    }

    /// <summary>
    /// Steps through the enum by number, both ends included. Each check runs anew and some search
    /// whole master tables, so this is the costliest way to refresh.
    /// </summary>
    public void UpdateAll()
    {
        for (var kind = Kinds.Unit; kind <= Kinds.RankUpPack; kind++)
            Update(kind);
    }

    public void UpdateAllForHome() => HomeSceneKinds.ForEach(Update);

    /// <summary>
    /// For a change in missions: the first two kinds share AchievementRewardCount, the third has
    /// the book's. The memorial badge is not among them and needs its own Update.
    /// </summary>
    public void UpdateAchievement()
    {
        Update(Kinds.Achievement);
        Update(Kinds.Achievement_And_Bounty);
        Update(Kinds.Book_Achievement);
    }

    /// <summary>
    /// The caller must know the answer, as Update has no check for this kind.
    /// </summary>
    public void UpdateInformation(bool isNew) => information.Value = isNew;

    /// <summary>Takes the counts that a message of the server brings; what it leaves out stays.</summary>
    public void UpdateBy(JObject? info)
    {
        if (info is null)
            return;
        // A missing key reads as null and keeps the old count, while a 0 that was sent replaces
        // it: {"present": 0} empties the presents and leaves the invitations alone.
        present = info.Value<int?>("present") ?? present;
        guild_invitation = info.Value<int?>("guild_invitation") ?? guild_invitation;
        // Publishes the new count just as loading the record does; without it the badge would keep
        // the old number.
        OnAfterDeserialize();
    }

    public void OnBeforeSerialize() { }

    /// <summary>
    /// Only presents have a property to fill; guild_invitation is read as a plain field.
    /// </summary>
    public void OnAfterDeserialize() => presentProperty.Value = present;
}
