using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>A whole screen with sample data.</summary>
public abstract class PageSample(string template) : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/" + template).Create();
}

public sealed class RankingSample() : PageSample("Ranking");

/// <summary>A page whose lists are filled from tables: one line is one part, one column one of its objects.</summary>
public abstract class SamplePage : Component
{
    protected override void OnStarted()
    {
        foreach (var (purse, amount) in purses)
            if (Node.Find(purse) != null)
                Node.Find(purse)!.Find("Amount")!.Get<Label>()!.Text = amount;
    }

    /// <param name="lines">One part each; see <see cref="SampleTable.Set"/>.</param>
    protected void Fill(string list, string part, string columns, params string[] lines)
    {
        foreach (string line in lines)
            SampleTable.SetAll(Stage.Assets.Template("templates/parts/" + part).Create(Node.Find(list)!), columns, line);
    }

    protected const string face = "texture2d/face_icon/unit_face_";
    protected const string item = "texture2d/item_icon/item_";

    private static readonly (string, string)[] purses = [("Stamina", "50/60"), ("Coins", "48,200"), ("Orbs", "1,350")];

    protected static void SetFill(Node gauge, float share) => gauge.Find("Fill")!.Get<Image>()!.Fill = share;
}
