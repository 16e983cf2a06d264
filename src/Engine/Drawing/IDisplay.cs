namespace Engine;

/// <summary>Where a stage's frames are shown.</summary>
public interface IDisplay
{
    void Show(Stage stage);
}
