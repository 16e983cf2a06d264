namespace Orvane.Tools;

/// <summary>
/// A screen or dialog with sample data, for pictures: <c>./play --shot YesNoDialog FILE.png</c> finds the class by its name without "Sample".
/// Data of a player comes from <see cref="SampleGame"/>, or from a server: <c>./play --player advanced --shot ...</c>.
/// </summary>
public interface ISample
{
    /// <summary>
    /// Its states beyond the first: "scrolled", "empty", "refused" ... <c>--shot NAME/STATE</c> draws one, and a test plays them all.
    /// </summary>
    IReadOnlyList<string> States => [];

    /// <summary>The scene that is bare without it: <c>--shot</c> shows this in its place.</summary>
    string Scene => "";

    /// <summary>How long it plays before a picture shows what it is named for.</summary>
    double Seconds => 2;

    /// <summary>It needs a real server: its player is logged in there before it is shown.</summary>
    bool IsOnline => false;

    /// <summary>Opens it on a stage that shows an empty scene.</summary>
    void Show(Stage stage);

    /// <summary>Brings what <see cref="Show"/> opened into one of the <see cref="States"/>, as a player would: by taps, where it can.</summary>
    void Enter(Stage stage, string state) { }
}
