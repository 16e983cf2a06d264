namespace Orvane.Tools;

/// <summary>What marks things, and the drawn pieces of quests, parties and books.</summary>
public sealed class PiecesSample : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/Pieces").Create();
}
