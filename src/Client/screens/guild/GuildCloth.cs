namespace Scenes.Guild;

/// <summary>The cloth under an emblem. Alliances belong to no force: each keeps the one of four hems that it was given.</summary>
public sealed class GuildCloth : Component
{
    public void Show(int guildId) => _cloth.Picture = Stage.Assets.Picture($"controls/crest-{1 + Math.Abs(guildId) % hems}");

    private const int hems = 4;

    [Bound(Below = true)]
    private Image _cloth = null!;
}
