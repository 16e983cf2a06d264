namespace Orvane.Core.Tutorial;

/// <summary>The player's name, in the label that shares its object. It is read when it is shown: by then the player has signed.</summary>
public sealed class SignedName : Component
{
    protected override void OnEnabled() => Get<Label>()!.Text = App.core.playerVO.name ?? "";
}
