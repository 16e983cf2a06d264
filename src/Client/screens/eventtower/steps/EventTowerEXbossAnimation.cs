namespace Scenes.EventTower;

/// <summary>The boss of a step that nobody knew of, as he comes out of the dark.</summary>
public sealed class EventTowerEXbossAnimation : Component
{
    /// <summary>Holds his figure.</summary>
    [Bound]
    public Node bossObj = null!;

    /// <summary>Lets him come once more.</summary>
    public void StartEXBossAnim() => Get<Animator>()!.Play("tower_exboss_in");

    public void ShowBoss() => bossObj.Active = true;

    public void Clear()
    {
        bossObj.ClearChildren();
        bossObj.Active = false;
    }
}
