using System.Globalization;
using Orvane.SceneController;

namespace Orvane.Tools;

/// <summary>A whole screen with sample data.</summary>
public abstract class PageSample(string template) : ISample
{
    public void Show(Stage stage) => stage.Assets.Template("templates/samples/" + template).Create();
}

public sealed class AllianceSample() : PageSample("Alliance");

public sealed class HuntSample() : PageSample("Hunt");

public sealed class RankingSample() : PageSample("Ranking");

public sealed class EventSample() : PageSample("Event");

public sealed class AlbumSample() : PageSample("Album");

/// <summary>A page whose lists are filled from tables: one line is one part, one column one of its objects.</summary>
public abstract class SamplePage : Component
{
    protected override void OnStarted()
    {
        foreach (var (purse, amount) in purses)
            if (Node.Find(purse) != null)
                Node.Find(purse)!.Find("Amount")!.Get<Label>()!.Text = amount;
    }

    /// <param name="lines">Texts, pictures, gauges from 0 to 1 and rarities from 1 to 5; "-" hides the object, "+" shows it. The column "." is the part itself.</param>
    protected void Fill(string list, string part, string columns, params string[] lines)
    {
        foreach (string line in lines)
        {
            var made = Stage.Assets.Template("templates/parts/" + part).Create(Node.Find(list)!);
            foreach (var (name, value) in Split(columns).Zip(Split(line)))
                Set(name.Split('/').Aggregate(made, (node, step) => step == "." ? node : node.Find(step)!), value);
        }
    }

    protected const string face = "texture2d/face_icon/unit_face_";
    protected const string item = "texture2d/item_icon/item_";

    private static readonly (string, string)[] purses = [("Stamina", "50/60"), ("Coins", "48,200"), ("Orbs", "1,350")];

    private static string[] Split(string line) => line.Split('|', StringSplitOptions.TrimEntries);

    private void Set(Node node, string value)
    {
        if (value is "-" or "+")
            node.Active = value == "+";
        else if (node.Get<RarityFrame>() != null)
            node.Get<RarityFrame>()!.Rarity = int.Parse(value, CultureInfo.InvariantCulture);
        else if (node.Get<Label>() != null)
            node.Get<Label>()!.Text = value;
        else if (node.Find("Fill") != null)
            SetFill(node, float.Parse(value, CultureInfo.InvariantCulture));
        else
            node.Get<Image>()!.Picture = Stage.Assets.Picture(value);
    }

    protected static void SetFill(Node gauge, float share) => gauge.Find("Fill")!.Get<Image>()!.Fill = share;
}
