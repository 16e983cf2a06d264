/*
 * Makes one picture package for each control, and one more, "slices", that lists the margins of
 * them all. Both sides go through ControlPictures.All, so a new control gets its picture and its
 * margins together.
 */
using System.Text;
using Engine;

namespace Art;

/// <summary>The controls of single screens, and one list of the margins at which they stretch.</summary>
internal static class ControlPackages
{
    private const string Folder = "pictures/controls/";

    public static IEnumerable<Package> All() =>
        ControlPictures
            .All()
            .Select(control => new Package(Folder + control.Name, () => Draw(control)))
            .Append(new(Folder + "slices", Margins));

    private static Draft Draw(ControlPicture control) =>
        Drafts.Picture(control.Width, control.Height, control.Draw(control.Width, control.Height), control.Outset);

    private static Draft Margins()
    {
        // The list names controls without the folder, just as they are named in ControlPictures.
        string text = PictureFile.Write(ControlPictures.All().Select(control => KeyValuePair.Create(control.Name, Measure(control))));
        return new(text, () => [(".json", Encoding.UTF8.GetBytes(text))]);
    }

    /// <summary>
    /// Draw hands the same outset to the picture, so the margins must count from the outer edge: a
    /// side of 10 with an outset of 3 gives 13. Left and right share one value.
    /// </summary>
    private static Slices Measure(ControlPicture control) =>
        new(
            control.Side + control.Outset,
            control.Top + control.Outset,
            control.Side + control.Outset,
            control.Bottom + control.Outset,
            control.Outset,
            control.Fixed
        );
}
