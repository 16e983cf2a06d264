namespace Scenes.Raid;

/// <summary>The buttons that change the player's party. Whoever is ready has made up his mind.</summary>
public sealed class PartyDeploymenGroup : Component
{
    public void SetButtonSetting(bool ready)
    {
        foreach (var button in _myButtonList)
            button.Interactable = !ready;
    }

    [Bound]
    private Button[] _myButtonList = null!;
}
