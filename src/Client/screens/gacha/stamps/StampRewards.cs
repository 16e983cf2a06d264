using Orvane.Core;
using Orvane.SceneController;
using Orvane.VO;
using Scenes.Shared;

namespace Scenes.Gacha;

/// <summary>Shows what stamps have brought: things first, then fighters, and at last what came in place of those who can learn no more.</summary>
public static class StampRewards
{
    /// <param name="closed">Runs when the player has seen all of it.</param>
    /// <param name="introducesAll">Fighters also step forth when all of them can learn no more.</param>
    public static void Show(List<GachaResultRewardVO> rewards, Action? closed = null, bool introducesAll = false)
    {
        var things = ThingsOf(rewards);
        if (things.Count == 0)
            ShowUnits(rewards, closed, introducesAll);
        else
            DialogManager.Open(
                GetItemDialog.Build(things, "以下のアイテムを入手しました", () => ShowUnits(rewards, closed, introducesAll))
            );
    }

    /// <summary>The things that several stamps bring, the same ones in one stack.</summary>
    public static List<ItemVO> ThingsOf(IEnumerable<GachaResultRewardVO> rewards) =>
        Stacks(
            rewards
                .Select(static reward => (Code: reward.item?.item_code ?? reward.weapon?.master?.itemMaster?.code, reward.quantity))
                .Where(static thing => thing.Code is not null)!
        );

    /// <summary>What those bring who can learn no more.</summary>
    public static List<ItemVO> CoinsOf(IEnumerable<GachaResultRewardVO> rewards) =>
        Stacks(
            rewards
                .Where(static reward => reward is { isMaxLevel: true, unit: not null })
                .Select(static reward => reward.unit.unitMaster)
                .Where(static unit => !string.IsNullOrEmpty(unit.coin_item_code))
                .Select(static unit => (unit.coin_item_code, unit.coin_count))
        );

    private static List<ItemVO> Stacks(IEnumerable<(string Code, int Count)> things) =>
        [.. things.GroupBy(static thing => thing.Code).Select(static same => new ItemVO(same.Key, same.Sum(static thing => thing.Count)))];

    private static void ShowUnits(List<GachaResultRewardVO> rewards, Action? closed, bool introducesAll)
    {
        var arrivals = rewards.FindAll(static reward => reward.unit is not null);
        if (arrivals.Exists(reward => introducesAll || !reward.isMaxLevel))
            ShowArrivals(arrivals, ShowCoins);
        else
            ShowCoins();

        void ShowCoins()
        {
            if (CoinsOf(arrivals) is { Count: > 0 } coins)
                DialogManager.Open(
                    GetItemDialog.Build(coins, "闘士のスキルレベルが最大になったため以下のアイテムに変換されました", closed)
                );
            else
                closed?.Invoke();
        }
    }

    private static void ShowArrivals(List<GachaResultRewardVO> arrivals, Action closed)
    {
        List<string> codes = [.. arrivals.SelectMany(static reward => Enumerable.Repeat(reward.unit.unit_code, reward.quantity))];
        var before = App.core.unitVOs.FindAll(unit =>
            !arrivals.Exists(reward => reward.isNewUnit && reward.unit.unit_code == unit.unit_code)
        );
        // As many of each are shown as one who has learnt more.
        var counts = codes.CountBy(static code => code).Select(static entry => entry.Value).Distinct().ToList();
        bool isEven = counts.Count == 1;
        var screen = Dialogs.New<UnitGetScreen>();
        screen.raisesSkills = true;
        screen.SetUnitNum(isEven ? counts[0] : 1);
        screen.Initialize(
            [.. (isEven ? codes.Distinct() : codes).Select(static code => UnitVO.FindByCode(code)!)],
            closed,
            keptUnits: before
        );
        ScreenManager.Open(screen);
    }
}
