namespace Art;

/// The whole title place in one picture: it stands there until its layers are loaded.
static class TitlePictures
{
    const double Scale = 0.5;

    public static IEnumerable<Package> All()
    {
        yield return new("pictures/title/first", () =>
            Drafts.Picture(
                (int)(Stage.Width * Scale),
                (int)(Stage.Height * Scale),
                Group(Stage.All.First(stage => stage.Name == "title").Whole(), 0, 0, Scale)
            )
        );
    }
}
