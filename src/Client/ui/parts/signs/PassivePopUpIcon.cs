namespace Orvane.Battle;

/// <summary>What a leader does for somebody: a small picture that rises to its place beside him.</summary>
public sealed class PassivePopUpIcon : Component
{
    public void Initialize(Picture a_texture)
    {
        Get<Image>()!.Picture = a_texture;
        Node.Active = true;
    }
}
