namespace Art;

/// <summary>
/// Something that the game loads by its path below "build", lower case. Prepare makes the drawings, which is quick;
/// the draft paints and writes them, which is not.
/// </summary>
internal sealed record Package(string Path, Func<Draft> Prepare);
