using Orvane.Core;

namespace Scenes.Garden.TrainingCamp;

/// <summary>Leads to the camps, and counts those who are back.</summary>
public sealed class TrainingCampButton : Component
{
    public void OnClickTrainingCampButton() => NotYet.Tell("合宿");

    public void UpdateBadge() { }
}
