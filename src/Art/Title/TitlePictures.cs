namespace Art;

/// <summary>Each place of the title in one picture: it stands there until its layers are loaded.</summary>
internal static class TitlePictures
{
    private const double Scale = 0.5;

    private const string Usual = "title";

    public static IEnumerable<Package> All() =>
        Stage
            .All.Where(stage => stage.Name.StartsWith(Usual, StringComparison.Ordinal))
            .Select(stage => new Package("pictures/title/first" + stage.Name[Usual.Length..], () =>
                Drafts.Picture((int)(Stage.Width * Scale), (int)(Stage.Height * Scale), Group(stage.Whole(), 0, 0, Scale))
            ));
}
