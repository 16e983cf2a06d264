namespace Scenes.Guild;

/// <summary>The cloth under an emblem. Alliances belong to no force: which of the four hems theirs has follows from what hangs on it.</summary>
public sealed class GuildCloth : Component
{
    /// <param name="emblem">Where its picture lies; empty for none.</param>
    public void Show(string emblem) =>
        _cloth.Picture = Stage.Assets.Picture($"controls/crest-{1 + emblem.Sum(static sign => sign) % hems}");

    private const int hems = 4;

    [Bound]
    private Image _cloth = null!;
}
