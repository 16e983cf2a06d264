namespace Scenes.EventTower;

/// <summary>A part of the page of an event's towers.</summary>
public abstract class EventTowerPageBase : Component
{
    public EventTowerPageManager manager { get; private set; } = null!;

    public void Initialize(EventTowerPageManager manager) => this.manager = manager;
}
