namespace Scenes.Guild;

/// <summary>The two pages of an alliance: its members, and what they hunt.</summary>
public sealed class GuildTab : Component
{
    /// <summary>Only the other page's button leads anywhere.</summary>
    public void Initialize(bool isGuildScreen, Action? onClickGuildButton, Action? onClickGuildHuntButton)
    {
        _guildButtonFrame.Active = isGuildScreen;
        _guildHuntButtonFrame.Active = !isGuildScreen;
        SetActive();
        _guildButton.Click.Clear();
        _guildHuntButton.Click.Clear();
        var (other, lead) = isGuildScreen ? (_guildHuntButton, onClickGuildHuntButton) : (_guildButton, onClickGuildButton);
        if (lead is not null)
            other.Click.Add(lead);
    }

    public void SetActive() => Set(true, Colour.White);

    public void SetInActive() => Set(false, grey);

    private static readonly Colour grey = new(0.5f, 0.5f, 0.5f);

    [Bound]
    private Button _guildButton = null!,
        _guildHuntButton = null!;

    /// <summary>The frames that mark which page is open.</summary>
    [Bound]
    private Node _guildButtonFrame = null!,
        _guildHuntButtonFrame = null!;

    private void Set(bool isOn, Colour colour)
    {
        foreach (var button in (Button[])[_guildButton, _guildHuntButton])
        {
            button.Interactable = isOn;
            button.Node.Find("Image")!.Get<Image>()!.Colour = colour;
        }
    }
}
