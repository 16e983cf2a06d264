/*
 * Counts rewards that can be collected and checks whether units, boxes, trades and draws offer the
 * player something to do. The answers come from the player's data and the master rows at the
 * moment of reading, and Update copies many of them into the reactive badges. Missions are split
 * into three separate counts, for the book, the memorial ones and the rest, so that none is
 * counted twice between the last two. DrawsInHand carries the rules for what a draw costs and
 * which currencies count.
 */
using Orvane.Core;
using Orvane.Util;

namespace Orvane.VO;

/// <summary>Rewards that wait, and units and things that can be used.</summary>
public partial class BadgeVO
{
    public bool HasAbleToEnhanceUnit => App.core.unitVOs.Exists(static unit => unit.ableToEnhance || unit.ableToGradeUp);

    public int AchievementRewardCount => MissionsToReceive.Count();

    /// <summary>Missions whose rewards the player can take now.</summary>
    public static IEnumerable<AchievementMasterVO> MissionsToReceive
    {
        get
        {
            // Read once, before the query, so every row is compared with the same moment. The
            // query itself is lazy and looks at the rows' status each time it is enumerated.
            var now = App.Now;
            return AchievementMasterVO.notBookAchievements.Where(row => !row.IsMemorialCars && row.EndAt > now && IsAchieved(row));
        }
    }

    public int BookAchievementRewardCount => AchievementMasterVO.bookAchievements.Count(IsAchieved);

    /// <summary>
    /// The counterpart of MissionsToReceive for rows with IsMemorialCars; here IsOpen decides about
    /// the time instead of EndAt alone.
    /// </summary>
    public int MemorialAchievementRewardCount =>
        AchievementMasterVO.notBookAchievements.Count(row => row.IsMemorialCars && row.IsOpen && IsAchieved(row));

    public int BountyRewardCount => App.core.playerVO.displayable_bounties.Count(row => row.status == (int)BountyVO.STATUS.ACHIEVED);

    /// <summary>
    /// Adds up the packs, not the stacks: stacks of 3 and 2 give 5.
    /// </summary>
    public int HaveMemorialPackRewardCount =>
        App
            .core.items.Where(stack =>
                stack.master
                    is { kind: (int)ItemMasterVO.ITEM_KIND.MEMORIAL_NOMAL_PACK or (int)ItemMasterVO.ITEM_KIND.MEMORIAL_SPECIAL_PACK }
            )
            .Sum(stack => stack.num);

    public bool CheckCompletedTrainingCamps
    {
        get
        {
            // A finished training keeps the status RUNNING here, so the end time tells it apart.
            // An end equal to now counts as finished.
            var now = App.Now;
            return App.core.playerVO.training_camp_parties.Exists(party =>
                party.status == (int)TrainingCampPartyVO.STATUS.RUNNING && party.EndAt <= now
            );
        }
    }

    /// <summary>Somebody who comes in exchange is not there yet, or could still be taught.</summary>
    public bool CheckUnitTrade
    {
        get
        {
            // Compares by number: with 3 units on offer and 2 of them owned, the mark is lit. With
            // equal numbers, it is lit only if an owned unit's first active ability is below its
            // highest level; a unit without active abilities does not match the pattern.
            var offered = UnitTradeMasterVO.Availables.ConvertAll(static offer => offer.unit_code);
            var owned = App.core.unitVOs.FindAll(unit => offered.Contains(unit.unit_code));
            return owned.Count != offered.Count || owned.Exists(static unit => unit.active_abilities is [{ GetIsMaxLevel: false }, ..]);
        }
    }

    public int existPayableRankUpPack => App.core.playerVO.totalPayablePayments;

    public bool IsLimitedAvailable => MasterVO.Instance.gacha_masters.Exists(static row => row is { isOpen: true, isLimitedGacha: true });

    /// <summary>The player can pay for some draw without premium currency.</summary>
    public bool GachaCount => MasterVO.Instance.gacha_masters.Exists(row => row.isOpen && DrawsInHand(row) != 0);

    public int TowerChestCount => 0;

    public bool HasNewGuardianSlot => false;

    public bool HasMageWars => false;

    public bool AbleToReceiveClanPt => false;

    public bool HasOpenBox
    {
        get
        {
            // Boxes and the items that open them are tied by code: the item's kind_code names the
            // box. Collecting the held codes into a set first keeps the lookup for each box cheap.
            var held = MasterVO
                .Instance.item_masters.Where(row => row.kind == (int)ItemMasterVO.ITEM_KIND.BOX && row.have_num > 0)
                .Select(row => row.kind_code)
                .ToHashSet();
            return MasterVO.Instance.box_masters.Exists(row => held.Contains(row.code) && row.IsAbleToOpen);
        }
    }

    private static bool IsAchieved(AchievementMasterVO row) => row.status == (int)AchievementVO.STATUS.ACHIEVED;

    /// <summary>
    /// How many draws the held currency pays for; 0 also stands for draws that are not to be
    /// counted at all.
    /// </summary>
    private static int DrawsInHand(GachaMasterVO row)
    {
        var currency = MasterVO.Instance.ItemMasterDic.Find(row.currency_item_code);
        // An unknown currency cannot be counted, and POWER and PAID_POWER are left out so that
        // premium currency alone does not light the mark.
        if (currency is null or { kind: (int)ItemMasterVO.ITEM_KIND.POWER or (int)ItemMasterVO.ITEM_KIND.PAID_POWER })
            return 0;
        // Only a state that says closed rules the draw out; a gacha for which the player has no
        // state yet passes.
        if (App.core.playerVO.gachas.Find(state => state.gacha_code == row.code) is { isOpen: false })
            return 0;

        // The first match wins: GODDESS is measured by its five-draw price, even if it is stepable
        // or countable, those two by the ten-draw price, and the rest by the single price.
        var price =
            row.kind == (int)GachaMasterVO.KIND.GODDESS ? row.five_shot_price
            : row.stepable || row.countable ? row.ten_shot_price
            : row.price;
        // Whole division drops the remainder: 25 held at a price of 10 gives 2, and 9 gives 0. The
        // check also keeps a price of 0 from dividing by zero; such a row is logged with its code
        // and counts as no draws.
        if (price > 0)
            return currency.have_num / price;
        Utils.LogError(row.code + " : このガチャコードの値段か回数に問題があります。");
        return 0;
    }
}
