/*
 * Builds the reference scene from nodes, images, masks, labels and figures on a stage with its own
 * manual clock. The constructor loads everything from the scene's folder, which must exist by
 * then. Frame then changes turns and texts and draws, while AllocatedAtRest draws without changing
 * anything, to tell what an idle frame allocates.
 */
using Engine;

namespace Benchmarks;

/// <summary>The reference scene made of our layer's objects.</summary>
internal sealed class StagedScene
{
    public StagedScene(ReferenceScene scene)
    {
        stage = new Stage(time, new AssetFolders(scene.Folder));
        for (int i = 0; i < ReferenceScene.Pictures; i++)
        {
            var node = new Node("picture") { Position = ReferenceScene.PicturePlace(i), Extent = new(32) };
            node.Add<Image>().Picture = stage.Assets.Picture("leaf");
            pictures.Add(node);
        }
        for (int i = 0; i < ReferenceScene.Labels; i++)
        {
            // Each mask holds a row of labels.
            if (i % (ReferenceScene.Labels / ReferenceScene.Masks) == 0)
            {
                // A new mask starts at labels 0, 8, 16 and so on. It takes the row's height, so
                // the labels below it are placed at Y 0 relative to it.
                mask = new Node("mask") { Position = new(0, ReferenceScene.LabelPlace(i).Y), Extent = new(1100, 24) };
                mask.Add<Mask>();
            }
            var node = new Node("label", mask) { Position = new(ReferenceScene.LabelPlace(i).X, 0), Extent = new(120, 20) };
            labels.Add(node.Add<Label>());
            labels[i].Text = ReferenceScene.LabelText(i, 0);
        }
        for (int i = 0; i < ReferenceScene.Figures; i++)
        {
            var figure = new Node("figure") { Position = ReferenceScene.FigurePlace(i) }.Add<Engine.Figure>();
            figure.Sheet = stage.Assets.Figure("figure");
            figures.Add(figure);
        }
    }

    public void Frame(IDisplay display, int frame)
    {
        // Time moves by a sixtieth with each call, whatever the frame number; that number only
        // decides turns and texts.
        time.Advance(1.0 / 60);
        for (int i = 0; i < pictures.Count; i++)
            pictures[i].Turn = ReferenceScene.PictureTurn(i, frame);
        for (int i = 0; i < ReferenceScene.ChangingLabels; i++)
            labels[i].Text = ReferenceScene.LabelText(i, frame);
        stage.Frame(display);
    }

    /// <summary>Managed memory that a frame allocates when nothing on the stage changes but the figures, which go on breathing.</summary>
    public double AllocatedAtRest(IDisplay display)
    {
        const int frames = 120;
        for (int i = 0; i < frames; i++)
            Rest(display);
        // The 120 frames before this go uncounted, so that what only the first idle frames
        // allocate stays out of the average. Only this thread's memory counts.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < frames; i++)
            Rest(display);
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)frames;
    }

    private readonly ManualTime time = new();
    private readonly Stage stage;
    private readonly List<Node> pictures = [];
    private readonly List<Label> labels = [];
    private readonly List<Engine.Figure> figures = [];
    /// <summary>
    /// Only used while building: the mask of the row being filled, and at the end that of the last
    /// row.
    /// </summary>
    private readonly Node mask = null!;

    private void Rest(IDisplay display)
    {
        time.Advance(1.0 / 60);
        stage.Frame(display);
    }
}
