using Orvane.Core;

namespace Client.Tests.ways.players;

internal static partial class Errands
{
    /// <summary>What is done in the rooms, and from there at the camps.</summary>
    private static Errand[] Rooms =>
        [
            new("POST garden_objects/{}/move", Place.Garden, "", "\\.chip|MoveButton|OKBtn"),
            new("POST garden_objects/{}/remove", Place.Garden, "", "\\.chip|StorageBtn|YesButton"),
            new("POST garden_objects", Place.Garden, "", "LayoutButton|Category|GardenObjectCell|OKBtn"),
            new("POST gardens/buy_and_put", Place.Garden, "", "\\.ShopButton|GardenObjectCell|BuyAndSetButton|ShopMovingSetButton"),
            new("POST garden_objects/{}/produce", Place.Garden, "", "TreasureGO"),
            new("POST training_camps/start", Place.Garden, "", camps),
            new("POST training_camps/use_time_saving_item", Place.Garden, "", $"{camps}|{shorter}"),
            new("POST training_camps/complete", Place.Garden, "", $"{camps}|{shorter}|CompleteButton"),
            new("POST training_camps/cancel", Place.Garden, "", $"{camps}|QuitButton|YesButton"),
        ];

    /// <summary>The way to them, and whom he sends there.</summary>
    private const string camps = "TrainingCampButton|CampDetailDialog.*(UnitListItem|StartButton)";

    /// <summary>So that they are back earlier.</summary>
    private const string shorter = "RunningDialog.*ShortenedButton|ShortenedDialog.*(Slider|DecideButton)";
}
