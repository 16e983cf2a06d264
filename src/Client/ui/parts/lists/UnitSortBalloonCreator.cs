using Orvane.Core;

namespace Scenes.Shared.UnitList;

/// <summary>Gives a list of fighters its buttons for sorting and filtering.</summary>
public sealed class UnitSortBalloonCreator : Component
{
    public UnitSortBalloon sortBalloon =>
        _createdUnitSortBalloon == null
            ? _createdUnitSortBalloon = App.prefabs.unitSortBalloon.Create<UnitSortBalloon>(Node)
            : _createdUnitSortBalloon;

    /// <summary>Makes them while the screen is still being set up, so that the list opens at once.</summary>
    public void Prepare() => _ = sortBalloon;

    /// <summary>One that the template has brought along.</summary>
    [Bound(Optional = true)]
    private UnitSortBalloon? _createdUnitSortBalloon;
}
