using Orvane.Core;
using Scenes.Shop;

namespace Benchmarks;

/// <summary>
/// The evening that makes tomorrow's fighters stronger: a battle, what it brought poured into a fighter, a draw, a purchase, and home again.
/// <c>./bench circle 3</c> for three rounds.
/// </summary>
public sealed class CircleBenchmark : PlayedRounds
{
    public override string Name => "circle";

    protected override string Prefix => "circle";

    protected override void PlayRound()
    {
        Fight();
        Grow();
        Draw();
        Buy();
    }

    private void Grow()
    {
        Go(SceneName.Unit, () => Tap("UnitButton"));
        PlayUntil(() => IsShown("InjectionButton"), () => Tap("Btn_Enhancement"));
        for (int i = 0; i < 30; i++)
            Frame();
        GoHome("Btn_Back");
    }

    private void Draw()
    {
        Go(SceneName.Gacha, () => Tap("SummonButton"));
        PlayUntil(() => IsShown("DecideButton"), () => Tap("ButtonImage"));
        Go(SceneName.GachaResult, () => Tap("DecideButton"), isTimed: false);
        // Everything can be hurried; then the results stand.
        Go(
            SceneName.Gacha,
            () =>
                TapFirst(
                    "GetItemDialog(Clone)",
                    "YesButton",
                    "RedoingDecisionButton",
                    "OkButtonGO",
                    "CancelButtonGO",
                    "StampCardNextButton",
                    "ListTapScrren",
                    "MovieSkipButton",
                    "AllSkipButton",
                    "SkipButtonGO",
                    "GoResultButtonGO",
                    // A single thing has nothing to skip: a tap anywhere takes it.
                    "RewardEffectGroup"
                ),
            isTimed: false
        );
        GoHome("Btn_Back");
    }

    private void Buy()
    {
        Go(SceneName.Shop, () => Tap("ShopButton"));
        // Most goods are sold out after some rounds.
        PlayUntil(
            () => IsShown("DecideButton"),
            () => TapAt(stage.Root.GetAllBelow<ShopListItem>().First(static goods => !goods.IsPurchased).Node)
        );
        PlayUntil(() => !IsShown("DecideButton"), () => Tap("DecideButton"));
        GoHome("Btn_Back");
    }

    /// <summary>What still lies over the scene goes first.</summary>
    private void GoHome(string back) => Go(SceneName.Home, () =>
        {
            TapFirst("OkButton", "CloseButton", "GetItemDialog(Clone)");
            Tap(back);
        });

    private void TapFirst(params string[] names)
    {
        if (names.FirstOrDefault(IsShown) is { } shown)
            Tap(shown);
    }
}
