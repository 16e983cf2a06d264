using Orvane.SceneController;

namespace Scenes.Shared.UnitList;

/// <summary>Gives a list of fighters its buttons for sorting and filtering.</summary>
public sealed class UnitSortBalloonCreator : Component
{
    public UnitSortBalloon sortBalloon =>
        _createdUnitSortBalloon == null ? _createdUnitSortBalloon = Dialogs.New<UnitSortBalloon>(Node) : _createdUnitSortBalloon;

    /// <summary>One that the template has brought along.</summary>
    [Bound(Optional = true, Below = true)]
    private UnitSortBalloon? _createdUnitSortBalloon;
}
