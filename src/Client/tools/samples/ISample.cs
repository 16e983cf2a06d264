namespace Orvane.Tools;

/// <summary>
/// A screen or dialog with sample data, for pictures: <c>./play --shot YesNoDialog FILE.png</c> finds the class by its name without "Sample".
/// </summary>
public interface ISample
{
    /// <summary>Opens it on a stage that shows an empty scene.</summary>
    void Show(Stage stage);
}
