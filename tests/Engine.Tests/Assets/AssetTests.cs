/*
 * Checks how pictures, templates and sounds are loaded while frames go on, and what happens when a
 * file is missing or damaged. A load of something that isn't there yet returns a handle and calls
 * back in a later frame; what is loaded already comes inside the call, which then returns null.
 * Tests therefore start a load and pump frames through WaitFor before they look at the result.
 * Expect names the reports that a broken file has to cause. The constructor provides one valid
 * picture, which many tests load or copy.
 */
using SkiaSharp;

namespace Engine.Tests.Assets;

public class AssetTests : StageTest
{
    public AssetTests()
    {
        // Writing a text first creates the folder, which WriteAllBytes wouldn't do. The real bytes
        // then replace the empty file.
        Write("icons/Rice.png", "");
        using var bitmap = new SKBitmap(16, 12);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(PathOf("icons/Rice.png"), data.ToArray());
    }

    [Fact]
    public void What_is_loaded_comes_inside_the_call_and_anything_else_later_once()
    {
        var pictures = new List<Picture>();
        // The name has no extension and its case differs from the file's, yet it has to lead to
        // the same picture as icons/Rice below.
        var handle = Stage.Assets.LoadPicture("ICONS/rice", pictures.Add);
        Assert.NotNull(handle);
        Assert.Empty(pictures);
        WaitFor(() => pictures.Count > 0);

        Assert.Null(Stage.Assets.LoadPicture("icons/Rice", pictures.Add));
        Assert.Equal(2, pictures.Count);
        Assert.Same(pictures[0], pictures[1]);
        // The file has 16 × 12 pixels, and a picture's size is half of that.
        Assert.Equal(new(8, 6), pictures[0].Size);
    }

    [Fact]
    public void Its_handle_cancels_it()
    {
        bool called = false;
        bool other = false;
        // Only this listener is cancelled. The second one asks for the same picture, and once it
        // has been called the first would have had its chance too.
        Stage.Assets.LoadPicture("icons/rice", _ => called = true)!.Dispose();
        Stage.Assets.LoadPicture("icons/rice", _ => other = true);
        WaitFor(() => other);
        Assert.False(called);
    }

    [Theory]
    [InlineData("icons/nobody", null)]
    [InlineData("icons/broken", "this is no picture")]
    [InlineData("icons/huge", "huge")]
    public void What_is_missing_or_broken_gets_a_placeholder_and_is_reported_once(string path, string? content)
    {
        if (content is not null)
            Write(path + ".png", content);
        // Write takes text, so the bytes of this case replace the file that it has just made.
        if (content == "huge")
            File.WriteAllBytes(PathOf(path + ".png"), HugePicture());
        Picture? later = null;
        Stage.Assets.LoadPicture(path, picture => later = picture);
        WaitFor(() => later is not null);
        // The placeholder carries the name that was asked for. Asking once more below must not add
        // a second report.
        Assert.Equal(path, Stage.Assets.Picture(path).Name);
        Stage.Assets.Picture(path);
        Expect($"'{path}'; a placeholder");
    }

    [Fact]
    public void A_file_that_could_not_be_read_gets_another_try()
    {
        Write("icons/late.png", "not yet whole");
        Picture? shown = null;
        Stage.Assets.LoadPicture("icons/late", picture => shown = picture);
        WaitFor(() => shown is not null);
        Expect("'icons/late'; a placeholder");

        // The placeholder given for the unreadable file must not be kept as its picture, or the
        // repaired file would go unnoticed. Once it has loaded properly, the same picture is
        // handed out again.
        File.Copy(PathOf("icons/Rice.png"), PathOf("icons/late.png"), overwrite: true);
        shown = null;
        Stage.Assets.LoadPicture("icons/late", picture => shown = picture);
        WaitFor(() => shown is not null);
        Assert.Equal(new(8, 6), shown!.Size);
        Assert.Same(shown, Stage.Assets.Picture("icons/late"));
    }

    [Fact]
    public void A_damaged_figure_place_or_margin_is_reported_and_holds_nobody_up()
    {
        // The picture itself is fine; the files that describe its margins, its figure and the
        // place are damaged. Both children have to be built all the same.
        foreach (string file in new[] { "icons/slices.json", "icons/Rice.figure", "places/vault.json" })
            Write(file, "{ damaged");
        Write("whole.txt", "Node Whole\n    Figure sheet=icons/rice\n    Scenery place=places/vault");
        Template? template = null;
        Stage.Assets.LoadTemplate("whole", loaded => template = loaded);
        WaitFor(() => template is not null);
        Assert.Equal(2, template!.Create().ChildCount);
        Expect("slices.json", "Rice.figure", "'icons/rice'", "vault.json", "'places/vault'");
    }

    [Theory]
    [InlineData("nobody", "there is no template 'nobody'")]
    [InlineData("empty", "the template 'empty' is empty")]
    public void A_template_that_cannot_be_read_is_a_plate_and_holds_nobody_up(string name, string error)
    {
        // One row reads this file of no length, the other a name without a file. Both get a
        // template whose picture bears the name asked for.
        Write("empty.txt", "");
        Template? template = null;
        Stage.Assets.LoadTemplate(name, loaded => template = loaded);
        WaitFor(() => template is not null);
        Assert.Equal(name, template!.Create().Get<Image>()!.Picture!.Name);
        Expect(error);
    }

    [Fact]
    public void A_template_comes_once_its_own_its_styles_and_its_parts_pictures_are_decoded()
    {
        // Three names make three separate loads: one is named by the template itself, one by a
        // style and one by the part it uses.
        foreach (string name in new[] { "own", "styled", "inner" })
            File.Copy(PathOf("icons/Rice.png"), PathOf($"icons/{name}.png"));
        Write("styles.txt", "style plate picture=icons/styled");
        Write("part.txt", "Panel Part picture=icons/inner");
        Write("whole.txt", "Node Whole\n    Panel Own picture=icons/own\n    Panel Styled style=plate\n    use part");
        var templates = new List<Template>();
        Assert.NotNull(Stage.Assets.LoadTemplate("whole", templates.Add));
        Assert.NotNull(Stage.Assets.LoadTemplate("whole", templates.Add));
        // A request that was taken back must not stop the two others, which wait for the same
        // template.
        Stage.Assets.LoadTemplate("whole", _ => Assert.Fail("It was taken back."))!.Dispose();
        Assert.True(Stage.Assets.IsLoading);
        WaitFor(() => templates.Count > 0);

        // From now on nothing is read from the disk: each of them is there already.
        Directory.Delete(PathOf("icons"), recursive: true);
        var whole = templates[0].Create();
        Assert.Equal(
            ["icons/own", "icons/styled", "icons/inner"],
            whole.GetAllBelow<Image>(hiddenToo: true).Select(image => image.Picture!.Name)
        );
        Assert.Null(Stage.Assets.LoadTemplate("whole", templates.Add));
        // Three calls came in all: one for each waiting request and one inside the call just made.
        Assert.Equal(3, templates.Count);
        Assert.False(Stage.Assets.IsLoading);
    }

    [Fact]
    public void A_prepared_template_is_built_before_anybody_needs_it()
    {
        Write("later.txt", "Panel Later picture=icons/rice");
        Template? prepared = null;
        Stage.Assets.PrepareTemplate("later", template => prepared = template);
        WaitFor(() => prepared is not null);
        // The text is gone before Create is called, so the copy can only come from what was
        // prepared.
        File.Delete(PathOf("later.txt"));
        Assert.Equal("icons/rice", prepared!.Create().Get<Image>()!.Picture!.Name);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_damaged_sound_is_reported_and_holds_nobody_up(bool lastsForYears)
    {
        Write("bell.ogg", "rubbish");
        if (lastsForYears)
            File.WriteAllBytes(PathOf("bell.ogg"), EndlessSound());
        // A damaged sound arrives as null, so the variable starts with something else. Otherwise
        // the wait would be over before the callback ran.
        object? loaded = "nothing yet";
        Stage.Assets.Load("bell", sound => loaded = sound);
        WaitFor(() => loaded is null);
        Assert.False(Stage.Assets.IsLoading);
        Expect("bell.ogg");
    }

    /// <summary>A tick whose last page says that it ends after years.</summary>
    private static byte[] EndlessSound()
    {
        byte[] file = File.ReadAllBytes(TestFiles.Tick);
        // The span runs from the last page's mark to the end of the file, so the checksum below
        // covers exactly that page.
        var page = file.AsSpan(file.AsSpan().LastIndexOf("OggS"u8));
        // Bytes 6 to 13 of a page hold its end position in samples, lowest byte first. A 1 in byte
        // 12 stands for 2^48 samples, about 186 years at 48,000 a second.
        page[12] = 1;
        // The page's checksum, so that it is believed.
        page[22..26].Clear();
        // Ogg's checksum starts at 0, takes the highest bit first and isn't inverted at the end.
        // Its own four bytes count as zero, which is why they are cleared before.
        uint sum = 0;
        foreach (byte part in page)
        {
            sum ^= (uint)part << 24;
            for (int bit = 0; bit < 8; bit++)
                sum = sum << 1 ^ (sum >> 31 == 0 ? 0 : 0x04C11DB7u);
        }
        System.Buffers.Binary.BinaryPrimitives.WriteUInt32LittleEndian(page[22..], sum);
        return file;
    }

    /// <summary>A small file that claims 900,000 × 900,000 points.</summary>
    private byte[] HugePicture()
    {
        byte[] file = File.ReadAllBytes(PathOf("icons/Rice.png"));
        const int size = 16;
        // A PNG's width and height are two big-endian numbers at bytes 16 and 20. At four bytes a
        // point the claimed size would need over 3 terabytes, so decoding it can't simply allocate
        // what the header says.
        for (int at = size; at < size + 8; at += 4)
            System.Buffers.Binary.BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(at), 900_000);
        // The header's checksum, so that it is believed.
        uint sum = uint.MaxValue;
        // The checksum covers the chunk's type and its 13 bytes of data, 17 from byte 12, and is
        // stored right behind them at 29. Unlike Ogg's it takes the lowest bit first, starts with
        // all ones and is inverted at the end.
        foreach (byte part in file.AsSpan(12, 17))
        {
            sum ^= part;
            for (int bit = 0; bit < 8; bit++)
                sum = sum >> 1 ^ ((sum & 1) == 0 ? 0 : 0xEDB88320);
        }
        System.Buffers.Binary.BinaryPrimitives.WriteUInt32BigEndian(file.AsSpan(29), ~sum);
        return file;
    }

    /// <summary>Files are read on another thread; a hung one fails the test instead of stopping it.</summary>
    private void WaitFor(Func<bool> condition)
    {
        // Sleeping alone wouldn't do: frames have to run so that callbacks can come. The limit is
        // at least 20 seconds, and a condition that already holds costs no frame.
        for (int i = 0; i < 20_000 && !condition(); i++)
        {
            Thread.Sleep(1);
            Stage.Frame();
        }
        Assert.True(condition());
    }
}
